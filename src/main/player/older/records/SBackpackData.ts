import { ValueEx } from '#main/player/ValueEx';

/** An item's id, count, next open time, open count, lock flag, new flag, state and level. */
export type BackpackArray = readonly [
  id: number,
  count?: number,
  nextOpenTime?: number,
  openedCount?: number,
  isLock?: boolean,
  isNew?: boolean,
  state?: number,
  level?: number,
];

/** An item in the legacy bag. */
export class SBackpackData {
  id = 0;
  readonly count = new ValueEx(0);
  readonly nextOpenTime = new ValueEx(0);
  readonly openedCount = new ValueEx(0);
  readonly isLock = new ValueEx(false);
  readonly isNew = new ValueEx(false);
  /** One bit for each plan in which a gem is inlaid. */
  readonly state = new ValueEx(0);
  readonly level = new ValueEx(0);

  parsingData([
    id,
    count = 0,
    nextOpenTime = 0,
    openedCount = 0,
    isLock = false,
    isNew = false,
    state = 0,
    level = 0,
  ]: BackpackArray): this {
    this.id = id;
    this.count.setNewData(count);
    this.nextOpenTime.setNewData(nextOpenTime);
    this.openedCount.setNewData(openedCount);
    this.isLock.setNewData(isLock);
    this.isNew.setNewData(isNew);
    this.state.setNewData(state);
    this.level.setNewData(level);
    return this;
  }
}
