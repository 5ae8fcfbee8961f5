import type { Done, SpriteFrame } from '#engine/assets';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';

/** An amount of an item, for display. */
export class ItemModel {
  readonly id: string;

  constructor(
    id: string | number = '',
    readonly type = 0,
    readonly num = 0,
  ) {
    this.id = String(id);
  }

  getItemIcon(callback: Done<SpriteFrame>): void {
    const row = ExcelMItem.Inst.getDataById(this.id);
    if (row?.icon) PoolSystem.Inst.getSpriteFrame(BundleID.PropIcon, row.getIconSprite(), callback);
    else callback(new Error('asset not found'));
  }
}
