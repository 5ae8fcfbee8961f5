import { DailyManager } from '#game/activity/DailyManager';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { ModuleBase } from '#main/core/ModuleBase';
import type {
  CustomActivities,
  EventAttachment,
  EventRecord,
  EventRecords,
} from '#main/net/contracts/calendar';
import { PayType, ShopType } from '#main/net/contracts/shop';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { SPlayer } from '#main/player/SPlayer';
import { shopNewConfig } from '#main/tables/initConfig';

/** A family's records, by activity type. */
type Filed<Family extends keyof EventRecords> = Record<number, EventRecords[Family][]>;

/** By the remainder of the activity type, divided by 600. */
const FAIRS: Readonly<Record<number, keyof EventRecords>> = {
  1: 'SkillResearch',
  2: 'LabourDayData',
  3: 'YrjData',
};

const familyOf = (type: number): keyof EventRecords | undefined =>
  type % 500 < 100 ? 'TimeLimitedData' : FAIRS[type % 600];

/** Fetches the running events and files them by family. */
export class ActivityMgr extends DailyManager {
  TimeLimitedData: Filed<'TimeLimitedData'> = {};
  LabourDayData: Filed<'LabourDayData'> = {};
  YrjData: Filed<'YrjData'> = {};
  SkillResearch: Filed<'SkillResearch'> = {};

  static get Instance(): ActivityMgr {
    return ModuleBase.instanceOf(ActivityMgr);
  }

  Init(): void {
    NetworkClient.DoGamePostAsync(MsgNames.task_getCustomActivity, {}, (reply) => {
      if (reply.r === 0) this.getData(reply.CustomActivity);
    });
  }

  checkClear(): void {
    this.TimeLimitedData = {};
    this.LabourDayData = {};
    this.YrjData = {};
    this.SkillResearch = {};
  }

  /** Replaces all filed records. Those of an unknown family are dropped. */
  getData(activities: CustomActivities = {}): void {
    this.checkClear();
    for (const record of withAttachments(activities)) {
      const family = familyOf(record.activityType);
      if (!family) continue;
      const filed: Record<number, EventRecord[]> = this[family];
      filed[record.activityType] ??= [];
      filed[record.activityType].push(record);
    }
    TimeLimitActivityMgr.Instance.Init();
    this.dispatchEventWith('customActivitiesFiled');
  }

  /** Counts a purchase whose confirmation doesn't carry the new counts. */
  updateShowNewExchange(id: string | number): void {
    const { hGlobal } = SPlayer.Inst;
    hGlobal.shopNewExchange ??= {};
    hGlobal.shopNewExchange[id] ??= { id: String(id), count: 0 };
    hGlobal.shopNewExchange[id].count++;
  }

  /** Whether a free row of the exchange shop that the player has taken before can be taken again. */
  getShowNewExchangeRed(): boolean {
    const bought = SPlayer.Inst.hGlobal.shopNewExchange ?? {};
    return shopNewConfig
      .GetArrConfig()
      .some(
        ({ _id, shopType, payType, payTimes }) =>
          Number(shopType) === ShopType.Exchange &&
          Number(payType) === PayType.Free &&
          !!bought[_id] &&
          bought[_id].count < Number(payTimes),
      );
  }
}

const isEvent = (entry: EventRecord | EventAttachment): entry is EventRecord => !!entry.activityType;

/** Returns the events. An attachment becomes the `sign` of its parent, if that came before it. */
function withAttachments(activities: CustomActivities): EventRecord[] {
  const events = new Map<string, EventRecord & { sign?: EventAttachment }>();
  for (const [key, entry] of Object.entries(activities)) {
    if (isEvent(entry)) {
      events.set(key, entry);
      continue;
    }
    const parent = events.get(String(entry.parentActivity));
    if (parent) parent.sign = entry;
  }
  return [...events.values()];
}
