/*
 * Lets views follow a bag entry through four observable values: the count and lock that the
 * subclass supplies in `data`, and two filters created here. Listeners are passed straight to the
 * value concerned, together with their owner, so removal takes the same pair as registration. The
 * filters start at the None members of their enums.
 */
import { EGemAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';

/** Observable state of a bag entry: its count, its lock, and the page's slot and attribute filters. */
export abstract class BagEntry<Lock> {
  /**
   * Read at each call rather than in a constructor, so a subclass may assign it in its own. It
   * must be there before a count or lock listener is added or removed.
   */
  protected abstract readonly data: { readonly count: ValueEx<number>; readonly isLock: ValueEx<Lock> };
  /**
   * Created per entry, so filtering one entry leaves the others unchanged.
   */
  private readonly slotFilter = new ValueEx<number>(EquipType.None);
  private readonly attributeFilter = new ValueEx<number>(EGemAttrType.None);

  addCountListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.count.addListener(listener, owner);
  }

  removeCountListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.count.removeListener(listener, owner);
  }

  addLockListener(listener: ValueListener<Lock>, owner: unknown): void {
    this.data.isLock.addListener(listener, owner);
  }

  removeLockListener(listener: ValueListener<Lock>, owner: unknown): void {
    this.data.isLock.removeListener(listener, owner);
  }

  get filterValue(): number {
    return this.slotFilter.value;
  }

  setFilterValue(slot: number): void {
    this.slotFilter.setNewData(slot);
  }

  addFilterValueListener(listener: ValueListener<number>, owner: unknown): void {
    this.slotFilter.addListener(listener, owner);
  }

  removeFilterValueListener(listener: ValueListener<number>, owner: unknown): void {
    this.slotFilter.removeListener(listener, owner);
  }

  get filterValue2(): number {
    return this.attributeFilter.value;
  }

  setFilterValue2(kind: number): void {
    this.attributeFilter.setNewData(kind);
  }

  addFilterValueListener2(listener: ValueListener<number>, owner: unknown): void {
    this.attributeFilter.addListener(listener, owner);
  }

  removeFilterValueListener2(listener: ValueListener<number>, owner: unknown): void {
    this.attributeFilter.removeListener(listener, owner);
  }
}
