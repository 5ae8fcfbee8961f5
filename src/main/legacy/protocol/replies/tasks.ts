/*
 * Receives the responses about tasks, rankings and the awards that belong to them. Importing the
 * module registers the handlers; after that, `reply` fills the declared fields and emits each
 * handler as an event. Nothing is written to the player's data here, so a listener has to take
 * what it needs from the handler.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { whole } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

/**
 * `whole` is a field reader, not a position, so `reply` uses it directly instead of wrapping it in
 * `at`. Its `read` is given the full body and the field's previous value.
 */
@answers(protocol_id.GET_DAILY_TASK_DETAIL)
export class SCGetDailyTaskDetail extends reply({ _taskData: whole }) {}

@answers(protocol_id.GET_DAILY_TASK_GIFT)
export class SCGetDailyTaskGift extends reply({}) {}

@answers(protocol_id.GET_MUTI_STEP_TASK_DETAIL)
export class SCGetMutiStepTaskDetail extends reply({ _taskData: whole }) {}

@answers(protocol_id.GET_MUTI_STEP_TASK_GIFT)
export class SCGetMutiStepTaskGift extends reply({}) {}

/**
 * The id in the decorator decides which responses come here; the class name plays no part in the
 * registration.
 */
@answers(protocol_id.ACCEPT_GUILD_TASK)
export class NotifyCountdownHero extends reply({}) {}

@answers(protocol_id.NOTIFY_ALL_ACTIVITY_TASK)
export class SCNotifyAllActivityTask extends reply({ _taskData: 0 }) {}

@answers(protocol_id.NOTIFY_UPDATE_ACTIVITY_TASK)
export class SCNotifyUpdateActivityTask extends reply({ _taskData: 0 }) {}

/**
 * Starts at position 1, so the first value of the body is not kept.
 */
@answers(protocol_id.AWARD_ACTIVITY_MULTI_TASK)
export class SCAwardActivityMultiTask extends reply({ _rewardList: 1 }) {}

@answers(protocol_id.MSG_LOGIC_GET_FIGHT_POWER_RANK_LIST)
export class SCGetFightPowerRankList extends reply({ _rankData: whole }) {}

@answers(protocol_id.MSG_LOGIC_GET_FIGHT_POWER_ACTIVE_STAGE_BONUS)
export class SCGetFightPowerActiveStageBonus extends reply({ _rewardIndex: 0, _rewardData: 1 }) {}

@answers(protocol_id.MSG_LOGIC_GET_TALENT_SCORE_RANK_LIST)
export class SCGetTalentScoreRankList extends reply({ _rankData: whole }) {}

@answers(protocol_id.MSG_LOGIC_GET_TALENT_SCORE_RANK_STAGE_BONUS)
export class SCGetTalentScoreRankStageBonus extends reply({ _rewardIndex: 0, _rewardData: 1 }) {}

/**
 * The numbers are positions, not an order of importance: the body has to bring the index first,
 * the bitmap second and the rewards third.
 */
@answers(protocol_id.GET_TALENT_AWARD)
export class SCGetTalentAward extends reply({ _receiveIndex: 0, _rewardBitmap: 1, _rewardList: 2 }) {}

@answers(protocol_id.GET_RECOMMENDED_LINEUP_AWARD)
export class SCGetRecommendedLineupAward extends reply({ _receiveID: 0, _rewardList: 1 }) {}
