/*
 * Reads the outfit table once and keeps the player's choice in it, both as an id and as an index.
 * What the player owns or wears is not stored here but asked from the player's data at each call.
 */
import type { Fashion } from '#game/hero/fashion/fashionRules';
import type { SkinRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

/** The outfits of the dress tab, and which one is chosen. */
export class FashionModel {
  readonly fashionMap = ExcelMPlayerSkin.Inst.getAllData();
  readonly fashionList = ExcelMPlayerSkin.Inst.getAllListData();
  readonly totalCount = this.fashionList.length;
  /**
   * The worn outfit is chosen at first, or else the first row; an empty table leaves undefined.
   * Fields are set in order, so this one has to stay below fashionList.
   */
  chooseFashionID: string | undefined = this.equipFashionID ?? this.fashionList[0]?.id;
  /** The chosen outfit's index in the table. */
  curIndex = 0;

  get equipFashionID(): string | null {
    return SPlayer.Inst.hSkin.getEquipFashionID();
  }

  getCurFashionData(): Fashion | undefined {
    return this.fashionMap.get(this.chooseFashionID ?? '');
  }

  getMyFashionData(skinId: string): SkinRecord | undefined {
    return SPlayer.Inst.hSkin.getSkinData(skinId);
  }

  updateCurFashionID(): void {
    this.chooseFashionID = this.fashionList[this.curIndex]?.id;
  }
}
