/*
 * Supplies the wording for two-player raids and publishes the keys as `raid`. The texts follow a
 * raid from the choice of plans and the day's rule, through inviting or joining a partner, to the
 * rewards and the report of the result. Separate texts cover the ways a step can stop, such as an
 * empty partner list or a lacking ticket, so that the player learns the cause.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * Some texts state game rules as fixed words: `raid_speed` spells out 1.5 in both languages, and
 * `raid_invitedHint` promises that the ticket and energy are spent only when the battle starts.
 * They have no placeholder, so they must be edited together with the rule. `raid_resultRefused`
 * and `raid_resultKept` are not interchangeable: the first reports a final refusal, the second a
 * saved result whose rewards are still to come.
 */
export const texts = {
  raid_plans: ['方案', 'Plans'],
  raid_plansNote: ['该玩法默认选择当前配置', 'Until you switch, raids use your current plans'],
  raid_switch: ['切换', 'Switch'],
  raid_todaysRule: ['今日规则', "Today's rule"],
  raid_boon: ['己方加成', 'For you'],
  raid_bane: ['敌方加成', 'Against you'],
  raid_invitePartner: ['邀请队友', 'Invite a Partner'],
  raid_waitForOwner: ['等待队长开始战斗…', 'Waiting for the host to start…'],
  raid_nobodyOnline: [
    '这里暂时没有能参加该难度的在线玩家。\n可以发布招募，也可以独自出战。',
    'Nobody on this list is online and ready for this difficulty. Recruit in the chat, or fight alone.',
  ],
  raid_noFriendOnline: [
    '暂时没有能参加该难度的在线好友',
    'None of your friends is online and ready for this difficulty.',
  ],
  raid_noGuildmateOnline: [
    '暂时没有能参加该难度的在线协会成员',
    'Nobody in your guild is online and ready for this difficulty.',
  ],
  raid_noGuild: ['你还没有加入协会', 'You are in no guild yet.'],
  raid_joinGuild: ['加入协会', 'Join a Guild'],
  raid_inviteHint: [
    '两位英雄，一道城墙！邀请在线玩家，或发布招募，在聊天中寻找队友。',
    'Two heroes, one wall! Invite a player who is online, or recruit one in the chat.',
  ],
  raid_invitedHint: [
    '有人邀请你并肩守城！战斗开始时才会消耗组队券和体力。',
    'Come and hold the wall together! A ticket and energy are spent only when the battle starts.',
  ],
  raid_noInvitations: ['没有待处理的邀请', 'No invitation is waiting'],
  raid_eliteReward: ['协助精英关卡时领取奖励', 'Take rewards for helping on elite stages'],
  raid_fight: ['开始战斗', 'Fight!'],
  raid_accept: ['同意', 'Join'],
  raid_decline: ['拒绝', 'Decline'],
  raid_double: ['我的分身', 'Your double'],
  raid_speed: ['联合守卫固定为1.5倍速', 'Team raids always run at ×1.5'],
  raid_extra: ['额外奖励', 'Extra Reward'],
  raid_extraQuestion: ['是否观看视频获得额外奖励?', 'Watch a video for an extra reward?'],
  raid_extraFree: ['免费领取额外奖励', 'An extra reward, for free!'],
  raid_cardHint: ['开启月卡，可免除广告直接获得奖励', 'With the Privilege Card you get it without the video'],
  raid_unlockCard: ['去解锁', 'Unlock'],
  raid_claimed: ['已领取', 'Claimed'],
  raid_chestReady: ['点击宝箱领取奖励！', 'Tap the chest to open it!'],
  raid_allChests: ['已领取全部成就宝箱', 'You have opened every chest'],
  raid_noTicket: ['组队券不足', 'You have no raid ticket'],
  raid_partnerLacksItems: ['队友的组队券或体力不足', 'Your partner lacks a ticket or energy'],
  raid_resultRefused: ['服务器未接受本场战绩', 'The server did not accept this result'],
  raid_resultKept: [
    '暂时无法连接服务器。战绩已保存，恢复连接后将自动发放奖励。',
    "The server can't be reached. Your result is saved, and its rewards follow when the connection is back.",
  ],
  raid_retry: ['立即重试', 'Retry now'],
  raid_gmPreviousRule: ['调试：上一规则', 'Debug: previous rule'],
  raid_gmTest: ['调试：测试战斗', 'Debug: test fight'],
  raid_gmNextRule: ['调试：下一规则', 'Debug: next rule'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    raid: keyof typeof texts;
  }
}
