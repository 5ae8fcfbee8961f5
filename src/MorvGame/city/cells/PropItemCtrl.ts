import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { PropItemView } from '#game/city/cells/PropItemView';
import { features } from '#main/core/features';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';

/** An item type. */
const WALL_SKILL_CARD = 18;

export interface PropItemCtrlModel {
  id: string;
  /** 0 shows no number. */
  num: number;
  /** Marks the item as already received. */
  showGouMask?: boolean;
  /** False suppresses the glow of a rare item. */
  showRareEffect?: boolean;
  /** Shown under the icon. */
  richText?: string;
}

/** An item in the frame of its quality. */
export class PropItemCtrl {
  private model: PropItemCtrlModel;

  constructor(private readonly view: PropItemView) {}

  getNode(): Node {
    return this.view.node;
  }

  getData(): PropItemCtrlModel {
    return this.model;
  }

  /** Call before the cell's first frame. */
  setData(model: PropItemCtrlModel): void {
    this.model = model;
    features.itemTips?.showItemInfo(this.view.node, model.id);
    this.exchangeWallSkillCard(model.id);
  }

  viewOnStart(): void {
    const { view } = this;
    const { id, num, showGouMask = false, showRareEffect = true, richText = '' } = this.model;
    view.setNum(num);
    view.showGouMask(showGouMask);
    view.setRichText(richText);
    const row = ExcelMItem.Inst.getDataById(id);
    if (!row) return;
    view.setKuang(row.getKuangSprite());
    view.setIcon(row.getIconSprite());
    view.setPtx(row.quality);
    view.showRareBgEffect(showRareEffect && row.rare);
    view.showRareKuangEffect(showRareEffect && row.rare);
    view.showPiece(row.isFragments === 1);
  }

  setNum(count: number): void {
    this.model.num = count;
    this.view.setNum(count);
  }

  effectByDouble(delay: number): void {
    this.setNum(this.model.num * 2);
    tween(this.view.node)
      .delay(delay)
      .to(0.3, { scaleX: 1.3, scaleY: 1.3 })
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .start();
  }

  /** Showing a wall skill's card that the player holds turns it into fragments. */
  private exchangeWallSkillCard(id: string): void {
    if (ExcelMItem.Inst.getDataById(id)?.type !== WALL_SKILL_CARD) return;
    const skillId = ExcelWallSkillNew.Inst.getWallSkillIdByItemId(id);
    if (!skillId || ItemManager.Instance.GetItemCount(id) < 1) return;
    HttpFunction.reqChangePiece(id, () => {
      if (this.view.isValid && SPlayer.Inst.hWall.getSkill(skillId)?.level) this.view.playFlip();
    });
  }
}
