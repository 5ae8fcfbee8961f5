/*
 * Pairs an item id with an observable count, so that a view can follow the amount through
 * listeners. The configuration row is looked up from the current id at each access, which keeps
 * rarity and icon in step with the id.
 */
import type { Done, SpriteFrame } from '#engine/assets';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import type { MItemExcelData } from '#main/tables/items/MItemExcelData';

/** An amount of an item, for display. */
export class ItemModel {
  id: string;
  private count: ValueEx<number>;

  constructor(
    id: string | number = '',
    public type = 0,
    count = 0,
  ) {
    this.id = String(id);
    this.count = new ValueEx(count);
  }

  get num(): number {
    return this.count.value;
  }

  get row(): MItemExcelData | undefined {
    return ExcelMItem.Inst.getDataById(this.id);
  }

  get rare(): boolean {
    return this.row?.rare ?? false;
  }

  addNumListener(listener: ValueListener<number>, owner: unknown): void {
    this.count.addListener(listener, owner);
  }

  removeNumListener(listener: ValueListener<number>, owner: unknown): void {
    this.count.removeListener(listener, owner);
  }

  /**
   * Without a row or an icon name the callback gets its error before this method returns, so
   * callers must be ready for an immediate answer.
   */
  getItemIcon(callback: Done<SpriteFrame>): void {
    const { row } = this;
    if (row?.icon) PoolSystem.Inst.getSpriteFrame(BundleID.PropIcon, row.getIconSprite(), callback);
    else callback(new Error('asset not found'));
  }

  doDestroy(): void {
    this.id = '';
    this.type = 0;
    // The number survives, but in a new ValueEx: listeners added earlier stay on the old object
    // and can no longer be removed through this model.
    this.count = new ValueEx(this.num);
  }

  // Nothing calls the members below

  initFromSPackItem({ id, type, num }: { id: string | number; type: number; num: number }): void {
    this.id = String(id);
    this.type = type;
    this.count.setNewData(num);
  }
}
