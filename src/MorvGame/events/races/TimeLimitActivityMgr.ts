import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the state of the time-limited rank events. */
export class TimeLimitActivityMgr extends ModuleBase {
  /** When each event's sale in the main shop ends, by event kind. */
  readonly giftEndTimes = new Map<number, number>();

  static get Instance(): TimeLimitActivityMgr {
    return ModuleBase.instanceOf(TimeLimitActivityMgr);
  }

  showGiftItemEndTime(kind: number): number {
    return this.giftEndTimes.get(kind) ?? 0;
  }
}
