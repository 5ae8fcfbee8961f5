import { GameTime } from '#main/core/time/GameTime';
import { ENDLESS, type HundredEventRecord } from '#main/net/contracts/smallEvents';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { hundredEventRewardsConfig, systemConfigs } from '#main/tables/initConfig';

export const HundredEventState = { absent: -1, ended: 0, open: 1 } as const;

/** What `SpecialActivityMgr` fetched of the hundred event, which shares the newcomers' challenge's screen. */
export const hundredEvent = {
  record: null as HundredEventRecord | null | undefined,

  /** A `HundredEventState`. */
  get state(): number {
    const { record } = this;
    if (!record || highestPassedLevel() < systemConfigs.hundredevent_open) return HundredEventState.absent;
    const hasEnded = record.endTime < GameTime.Now && systemConfigs.hundredevent_time !== ENDLESS;
    if (hasEnded) return HundredEventState.ended;
    return record.list ? HundredEventState.open : HundredEventState.absent;
  },

  get hasReward(): boolean {
    if (this.state !== HundredEventState.open) return false;
    const stages = this.record?.list ?? {};
    return hundredEventRewardsConfig.GetArrConfig().some(({ _id }) => stages[_id] && !stages[_id].isPicked);
  },
};
