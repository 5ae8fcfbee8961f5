/*
 * Receives the responses about sign-in, online, VIP and treasure rewards. The classes are
 * registered on load and rely on `reply` to copy values by position and emit the event; one of
 * them also works out a bit from its index.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

@answers(protocol_id.GET_DAILY_SIGN_INFO)
export class SCGetDailySighInfo extends reply({}) {}

@answers(protocol_id.DAILY_SIGN_INFO_NOTIFY)
export class SCDailySignInfoNotify extends reply({ _status: 0, _signPos: 1, _month: 2 }) {}

@answers(protocol_id.GET_DAILY_RECHARGE_SIGN_BONUS)
export class SCGetDailyRechargeSignBonus extends reply({ _rewardList: 0 }) {}

@answers(protocol_id.GET_ONLINE_BONUS)
export class SCGetOnlineBonus extends reply({ _arrBonus: 1 }) {
  /** The bit of the claimed bonus. */
  _serverIndex: number;

  /**
   * Runs after the fields are copied and before the event, so listeners can read the bit. Index 0
   * gives 1 and index 3 gives 8. The shift works on 32 bits: index 31 gives a negative number, and
   * 32 wraps round to 1.
   */
  override store([index]: readonly number[]): void {
    this._serverIndex = 1 << index;
  }
}

@answers(protocol_id.MSG_LOGIC_GET_VIP_DAILY_AWARD)
export class SCGetVipDailyAward extends reply({ _vipLevelIndex: 0, _rewardData: 1 }) {}

@answers(protocol_id.DIT_TIME_TREASURE)
export class SCDitTimeTreasure extends reply({ _ditIndex: 0, _rewardList: 1 }) {}

@answers(protocol_id.GET_TREASURE_ITEM)
export class SCGetTreasureItem extends reply({ _timetreasureDigStatus: 0 }) {}

/**
 * Only position 2 is kept; the two values before it are dropped.
 */
@answers(protocol_id.GET_TIME_TREASURE_ONLINE_AWARD)
export class SCGetTimeTreasureOnlineAward extends reply({ _rewardList: 2 }) {}
