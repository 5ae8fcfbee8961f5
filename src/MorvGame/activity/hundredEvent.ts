/*
 * Derives the state of the hundred event and its badge from the player's record on every read, and
 * stores nothing itself.
 */
import { GameTime } from '#main/core/time/GameTime';
import { ENDLESS, type HundredEventRecord } from '#main/net/contracts/smallEvents';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { hundredEventRewardsConfig, systemConfigs } from '#main/tables/initConfig';

export const HundredEventState = { absent: -1, ended: 0, open: 1 } as const;

/** The rules of the hundred event, which shares the newcomers' challenge's screen. */
export const hundredEvent = {
  get record(): HundredEventRecord | undefined {
    return SPlayer.Inst.playerInfo?.tasks.hundredevent;
  },

  /** A `HundredEventState`. */
  get state(): number {
    const { record } = this;
    // Tested first, so a player below the level gets `absent` even if the event is over.
    if (!record || !hasPassed(systemConfigs.hundredevent_open)) return HundredEventState.absent;
    // With the setting at `ENDLESS`, a past `endTime` doesn't end the event.
    const hasEnded = record.endTime < GameTime.Now && systemConfigs.hundredevent_time !== ENDLESS;
    if (hasEnded) return HundredEventState.ended;
    return record.list ? HundredEventState.open : HundredEventState.absent;
  },

  get hasReward(): boolean {
    if (this.state !== HundredEventState.open) return false;
    const stages = this.record?.list ?? {};
    // A stage counts only if the record has an entry for it that isn't picked yet.
    return hundredEventRewardsConfig.GetArrConfig().some(({ _id }) => stages[_id] && !stages[_id].isPicked);
  },
};
