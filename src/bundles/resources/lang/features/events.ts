/*
 * Joins the texts of tasks, check-ins, rankings, championships and draw events, and derives their
 * key type. The keys follow no common pattern, so search by wording to find one. Equal words don't
 * make entries equal: Eventover and EventoverZhanShi match in English, but the Chinese of the
 * second adds that the event is now on display. The English of bang and limit_jilv starts with a
 * space, which keeps it apart from a word or number set before it.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Tasks, sign-ins, rankings and limited-time events. */
export const texts = {
  Eventover: ['活动已结束', 'Event is over'],
  EventoverZhanShi: ['活动已结束，现为展示阶段', 'Event is over'],
  CompleteDaily: ['完成任务，领取丰厚奖励。', 'Complete tasks and claim bountiful rewards.'],
  CompleteDaily2: [
    '完成充值任务可获得奖励，全部完成后充值任务将重置。',
    'Top up to claim these rewards. When you have them all, they start again.',
  ],
  PermanentXh: ['永久（循环）', 'Permanent (Cycle)'],
  BuyMonthlyCard: ['请先购买月卡。', 'Buy a monthly card first.'],
  giftseveryday: ['购买月卡，每日领取专属礼包！', 'A monthly card brings a gift every day!'],
  mrzs: ['每日赠送', 'Daily Gift'],
  mrzs2: ['每日赠送', 'Daily Gift'],
  RechargeDD: ['充值达到{val}', 'Total top-ups of {val}'],
  ydkcs: ['已签到次数：{val}', 'Check-ins Completed: {val}'],
  fourteenSingTitle: ['第{val}天', 'Day {val}'],
  hundredeventdesc: ['通关第{val}关后可领取奖励。', 'Clear stage {val}'],
  notRank: ['未上榜', 'Not Ranked'],
  'dqlc:': ['当前轮次：', 'Round: '],
  bsbxjf: ['活动积分达到{val}', 'Reach {val} points in this event'],
  cyj: ['参与奖', 'Participant Award'],
  activity_zhegnba: ['争霸活动', 'Championship'],
  dailychallenge: ['每日挑战', 'Daily Challenge'],
  wanjiamc: ['玩家名称', 'Player Name'],
  rongyudiantang: ['荣誉殿堂', 'Honor Hall'],
  bazhuplayer: [
    '成为霸主的玩家可进入荣誉殿堂',
    'Players who become Overlords can be inducted into the Honor Hall',
  ],
  activityinfo: ['活动内容', 'About the Event'],
  fl: ['福利', 'Benefits'],
  ranking_jiangli: ['排行奖励', 'Ranking Reward'],
  bang: ['({val}榜)', ' ({val} Ranking)'],
  ks1: ['白银', 'Silver'],
  ks2: ['黄金', 'Gold'],
  ks3: ['钻石', 'Diamond'],
  benjie: ['本届', 'Current'],
  shangjie: ['上届', 'Previous'],
  Stagek: ['关卡', 'Stage'],
  ceng1: ['层', 'Floor'],
  ceng1s: ['层数', 'Floors'],
  wyhdtitle: ['本期已累计抽取{val}次', 'Accumulated {val} {val|draw|draws} for this period'],
  wyhd5s: ['抽5次\n×{val}', 'Draw 5\n×{val}'],
  wyhd1s: ['抽1次\n×{val}', 'Draw 1\n×{val}'],
  m200bzdj: [
    '幸运值达到{val}必中幸运水晶大奖',
    'Reach {val} luck points to win the lucky crystal grand prize',
  ],
  limit_tiaozhan: ['限时挑战', 'Challenge'],
  tehui_libao: ['特惠礼包', 'Packs'],
  limit_jilv: ['概率', ' chance'],
  mingziText: ['名', 'place'],
  suipian: ['碎片', 'Shard'],
  khyrj2: ['暗月马戏团', 'Darkmoon Faire'],
  khtz2: ['暗月挑战', 'Tasks'],
  dhsd: ['兑换商店', 'Crystal Shop'],
  dhsd2: ['暗月商店', 'Shop'],
  zgyc5: ['捣蛋{val}次', 'Prank {val} times'],
  ddklq: [
    '达到指定捣蛋次数可领取对应奖励',
    'Reach the specified number of pranks to claim corresponding rewards',
  ],
  srt1: ['再抽{count}次必得{name}', '{name} guaranteed within {count} {count|draw|draws}'],
  srt2: ['活动抽取次数：{count}/{max}', 'Draws in this event: {count}/{max}'],
  srt3: ['请先选择要研究的技能', 'Please select a spell to research first'],
  srt4: ['本次活动的抽取次数已用完', 'No draws remaining for this event'],
  srt5: ['选择技能', 'Select Spell'],
  srt6: [
    '每获得{val}点每日活跃可领取1个{name}',
    'Claim 1 {name} for every {val} Daily Activity points earned',
  ],
  srt7: [
    '是否花费{val}钻石补足{val2}个{name}并抽取{val3}次？',
    'Spend {val} diamonds on the {val2} missing {name}, and draw {val3|once|# times}?',
  ],
  srt8: [
    '请选择一个当前技能作为升级目标，可随时更换；已购买的礼包和已领取的免费奖励不变。',
    'Choose one of your spells to research. You can change it at any time, and keep the packs and free rewards you have.',
  ],
  bqycm: ['抽取次数已满', 'Draw Limit Reached'],
  cq1: ['抽取', 'Draw'],
  cq10: ['抽取{val}次', 'Draw {val}x'],
} satisfies TextPairs;

/**
 * The keys are taken over letter for letter, capitals and punctuation included. That is why
 * 'dqlc:' stands in quotes above: its colon belongs to the key.
 */
declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * In srt7 three numbers must not be mixed up: {val} is the price in diamonds, {val2} the
     * missing items and {val3} the draws. With 300, 3 and 1 the English ends in "draw once?", and
     * with 10 draws it takes the other form, "10 times".
     */
    events: keyof typeof texts;
  }
}
