/*
 * Gathers the wording of several small features in one table and publishes the keys as
 * `smallEvents`. Blank lines and key prefixes separate the survey, the new player packs, the
 * check-in gift, the feature preview and the wishing tree.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * The `offers_` prefix is also used in `pass.ts`, so a prefix alone does not tell which file owns
 * a key; look for the full name before adding one. `wish_left` takes its count through `{val}`: 3
 * gives "Left today: 3".
 */
export const texts = {
  survey_title: ['问卷调查', 'Survey'],
  survey_info: ['填写问卷即可领取以下奖励', 'Answer the survey to receive these rewards'],
  survey_go: ['前往问卷', 'Take the Survey'],
  survey_claim: ['领取奖励', 'Claim Rewards'],
  survey_no_url: ['暂时没有问卷', 'There is no survey at the moment'],
  survey_not_loaded: ['界面加载失败', "The survey couldn't be loaded"],
  survey_failed: ['操作失败', 'That did not work'],
  survey_claim_failed: ['领取失败', "That couldn't be claimed"],
  survey_unsupported: ['问卷暂未开放，请稍后再来', 'There are no surveys here yet. Please try again later'],
  survey_busy: ['请求繁忙，请稍后重试', 'The server is busy. Please try again later'],

  offers_title: ['新手礼包优惠发售', 'New Player Special'],
  offers_note: ['购买后可解锁更多优惠项', 'Each pack unlocks the next'],

  checkIn_title: ['新人好礼', 'Newbie Gift'],
  checkIn_how: ['今日好礼，送给初来的你', "Here is today's gift for you"],

  preview_title: ['功能预告', 'The Road Ahead'],
  preview_note: ['每解锁一项新功能，\n都有一份礼物', 'Every feature you unlock comes with a gift'],

  wish_title: ['许愿树', 'Wishing Tree'],
  wish_wish: ['许愿', 'Wish'],
  wish_how: [
    '每次许愿点亮一盏灯，点亮树顶的灯即完成一轮',
    'Each wish lights a lantern. The top one completes a round.',
  ],
  wish_stages: ['完成轮数', 'Rounds'],
  wish_tickets: ['许愿券', 'Wish Tickets'],
  wish_dailyTicket: ['每日赠礼', 'Daily Gift'],
  wish_moreTickets: ['再来一张', 'One More'],
  wish_left: ['今日剩余：{val}', 'Left today: {val}'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    smallEvents: keyof typeof texts;
  }
}
