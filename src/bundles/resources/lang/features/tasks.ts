/*
 * Supplies the wording for quests, the welfare page and two sign-up events, and publishes the keys
 * as `tasks`. The prefixes `task_`, `welfare_`, `seven_` and `fourteen_` divide the table. The
 * welfare tabs have short labels of their own beside the longer page titles, so the two can be
 * reworded separately.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * `task_askMakeUp` needs both `{val}` and `{name}`, and the languages order them differently: with
 * "20 diamonds" and "Day 3" the English reads "Make up Day 3 for 20 diamonds?".
 */
export const texts = {
  task_claimed: ['已领取', 'Claimed'],
  task_sign: ['签到', 'Check In'],
  task_make_up: ['可补签', 'Missed: catch up'],
  task_askMakeUp: ['用{val}补签{name}？', 'Make up {name} for {val}?'],
  task_not_open: ['未开启', 'Not yet'],
  task_main: ['主线任务', 'Main Quest'],
  task_rewards: ['任务奖励', 'Rewards'],
  task_skip: ['跳过', 'Skip'],
  task_daily: ['每日任务', 'Daily Tasks'],
  task_weekly: ['每周任务', 'Weekly Tasks'],
  task_tab_daily: ['每日', 'Daily'],
  task_tab_weekly: ['每周', 'Weekly'],
  task_tab_monthly: ['每月', 'Monthly'],
  task_board: ['任务告示板', 'Quest Board'],
  task_points: ['活跃度', 'Points'],
  task_claim_all: ['一键领取', 'Claim All'],

  welfare_tab_packs: ['必买', 'Deals'],
  welfare_tab_gifts: ['礼包', 'Gifts'],
  welfare_tab_sign: ['签到', 'Check-in'],
  welfare_tab_tasks: ['任务', 'Tasks'],
  welfare_tab_recharge: ['累充', 'Top-up'],
  welfare_tab_cards: ['月卡', 'Cards'],
  welfare_title1: ['每日礼包', 'Daily Gifts'],
  welfare_title2: ['每周礼包', 'Weekly Gifts'],
  welfare_title3: ['每月礼包', 'Monthly Gifts'],
  welfare_title4: ['七日签到', 'Weekly Check-in'],
  welfare_title7: ['累计充值', 'Top-up Rewards'],
  welfare_title8: ['月卡福利', 'Monthly Cards'],
  welfare_title9: ['每日必买', 'Daily Deals'],
  welfare_gifts_pitch: [
    '用钻石换取超值物资，\n到期自动补货。',
    'Supplies for diamonds, restocked when the time is up.',
  ],
  welfare_sign_pitch: [
    '每天签到领奖励，\n漏签可用钻石补签。',
    'Check in every day. Diamonds make up for a missed one.',
  ],
  welfare_packs_pitch: [
    '每天一份免费礼包，\n其余礼包打包更划算！',
    'One pack is free each day. The rest cost less together!',
  ],
  welfare_cards_note: [
    '月卡生效的三十天里，每天都可以在这里领取一份奖励。两张月卡可以同时生效。',
    'A monthly card pays its reward here on each of its thirty days. You can hold both cards at once.',
  ],
  welfare_free: ['免费', 'Free'],
  welfare_buy_all: ['一键打包', 'All three packs'],
  welfare_apart: ['单买合计', 'One by one'],
  welfare_exchange: ['兑换商店', 'Exchange'],
  welfare_pass: ['进阶奖励', 'Premium'],
  welfare_pass_pitch: ['解锁本轮全部进阶奖励', "Unlock this week's premium rewards"],
  welfare_pass_owned: ['已解锁', 'Unlocked'],

  seven_pitch: [
    '每天解锁新任务，\n集满积分赢取角色皮肤！',
    'New tasks every day. Fill the track to win an outfit!',
  ],
  seven_levels_pitch: [
    '通关主线关卡，\n累计领取一百把宝石钥匙！',
    'Clear stages to earn a hundred gem keys!',
  ],
  fourteen_title: ['新人签到', 'Welcome Gifts'],
  fourteen_pitch: [
    '每登录一天领一份，\n第14天送角色皮肤！',
    'A gift for each day you play, and an outfit on day 14!',
  ],
  fourteen_signed: ['今日已签到，明天再来吧！', 'You have checked in. Come back tomorrow!'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The numbered titles run from `welfare_title1` to `welfare_title4` and from `welfare_title7`
     * to `welfare_title9`, so a name built with 5 or 6 is not in this union. Several counts are
     * plain words: thirty card days, day 14 for the outfit, and the three packs of
     * `welfare_buy_all`, which only the English mentions.
     */
    tasks: keyof typeof texts;
  }
}
