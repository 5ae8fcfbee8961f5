/*
 * Keeps the month and battle pass data for its readers. Only the task reward acts at once, by
 * passing its items to the interface; the others just hold the body or some of its elements.
 */
import { Component } from '#engine/Component';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, whole } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

@answers(protocol_id.MSG_LOGIC_MONTH_PASS_NOTIFY)
export class SCMonthPassNotify extends reply({ _passData: whole }) {}

@answers(protocol_id.MSG_LOGIC_MONTH_PASS_TASK_NOTIFY)
export class SCMonthPassTaskNotify extends reply({ _taskInfoList: whole }) {}

@answers(protocol_id.MSG_LOGIC_GET_MONTH_PASS_AWARD)
export class SCGetMonthPassAward extends reply({ _rewardData: 1 }) {}

@answers(protocol_id.MSG_LOGIC_GET_MONTH_PASS_TASK_AWARD)
export class SCGetMonthPassTaskAward extends reply({ _rewardData: at<unknown[] | undefined>(1) }) {
  override store(): void {
    const ui = UIFunctions.getInstance();
    // The same reward value goes to both calls. It is undefined if the response has no position 1,
    // and no check stops it here.
    ui.AddPropData(this._rewardData, true);
    ui.showRewardBox(this._rewardData);
  }
}

/** A component by type only. It is never attached to a node. */
@answers(protocol_id.MSG_LOGIC_MONTH_PASS_BUY_LEVEL)
export class SCMonthPassBuyLevel extends reply({ _passExpData: whole }, { base: Component }) {}

/**
 * The four values are kept as they are, with no reward box opened from here.
 */
@answers(protocol_id.MSG_LOGIC_BATTLE_PASS_REWARD)
export class SCBattlePassReward extends reply({ _passType: 0, _bitmap: 1, _reward: 2, _pay: 3 }) {}
