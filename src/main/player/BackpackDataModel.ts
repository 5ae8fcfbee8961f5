/*
 * Wraps one SBackpackData record, reading its observable values on each access and passing
 * listeners straight to them, so nothing is cached here.
 */
import type { SBackpackData } from '#main/player/SBackpackData';
import type { ValueListener } from '#main/player/ValueEx';

/** One bit for each of the three inlay schemes. */
const INLAID = 0b111;

/** One entry of the older bag, for the screens. */
export class BackpackDataModel {
  constructor(protected readonly data: SBackpackData) {}

  get id(): number {
    return this.data.id;
  }

  get count(): number {
    return this.data.count.value;
  }

  get isLock(): boolean {
    return this.data.isLock.value;
  }

  /**
   * Any positive state counts as in use, while isInlay tests just the low three bits: state 8
   * gives true here and false there, and state 2 gives true for both.
   */
  get isUse(): boolean {
    return this.data.state.value > 0;
  }

  isInlay(): boolean {
    return (this.data.state.value & INLAID) !== 0;
  }

  addCountListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.count.addListener(listener, owner);
  }

  removeCountListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.count.removeListener(listener, owner);
  }

  addLockListener(listener: ValueListener<boolean>, owner: unknown): void {
    this.data.isLock.addListener(listener, owner);
  }

  removeLockListener(listener: ValueListener<boolean>, owner: unknown): void {
    this.data.isLock.removeListener(listener, owner);
  }
}
