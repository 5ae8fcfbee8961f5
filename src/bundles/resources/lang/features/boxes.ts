/*
 * Holds the texts for opening boxes and for the shop's packs and gifts, in two objects that feed
 * two separate key types. Most entries go through texts and TextKeys, while the guide's line goes
 * through codeTexts and CodeTextKeys.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * A few keys, such as gem and hero, have no prefix, so they are easy to repeat by accident in
 * another file. dailySpecialValue and dailySpecialPack share their Chinese words and differ only
 * in English, as plural and singular.
 */
export const texts = {
  gem: ['宝石', 'Gem'],
  boxGear: ['装备', 'Gear'],
  hero: ['英雄', 'Hero'],
  boxOpenOne: ['开启1次', 'Open 1'],
  boxOpenTen: ['开启10次', 'Open 10'],
  boxFreeIn: ['下次免费', 'Free again in'],
  boxOdds: ['奖励概率（已含保底）', 'Odds, guarantee included'],
  boxSoldOut: ['已售罄', 'Sold out'],
  boxTapToSkip: ['点击屏幕跳过', 'Tap to skip'],
  boxAcclaim: ['{val}！', '{val}!'],
  boxFullBottles: ['装满的许愿瓶', 'Full bottles'],
  boxHowToFill: ['每次十连都会注入许愿值', 'Every 10 draws fill the bottle a little'],
  weaponOffer: ['武器特惠', 'Weapon Special'],
  weaponOfferNote: ['购买后可任选一把下列极品武器', 'Buy, then choose one of these premium weapons'],
  skillPacks: ['技能礼包', 'Spell Packs'],
  skillPacksNote: ['每个礼包限购一次', 'Each pack is sold once'],
  mallTitle: ['礼包商城', 'Gift Store'],
  mallDays: ['累计购买天数奖励', 'Rewards for days with a purchase'],
  mallFree: ['免费礼包', 'Free Gifts'],
  mallGems: ['宝石礼包', 'Gem Gifts'],
  mallDaily: ['每日礼包', 'Daily Gifts'],
  mallWeekly: ['每周礼包', 'Weekly Gifts'],
  mallMonthly: ['每月礼包', 'Monthly Gifts'],
  mallRefresh: ['刷新', 'Refresh'],
  dailySpecialValue: ['超值礼包', 'Value Bundles'],
  dailySpecialPack: ['超值礼包', 'Value Bundle'],
  dailySpecialMust: ['必买礼包', 'Must-Buy Bundle'],
  dailySpecialShout: ['必买！', 'Must-Buy!'],
  dailySpecialRebate: ['返利', 'Value'],
  olderFirstGift: ['首充礼包', 'Starter Gift'],
  olderFirstGiftNote: ['首充即得极品装备', 'Your first top-up brings premium gear'],
  olderRecharge: ['前往充值', 'Top Up'],
  olderLevelGifts: ['通关礼包', 'Stage Gifts'],
  olderChoose: ['选择奖励', 'Choose'],
} satisfies TextPairs;

/**
 * Kept apart from texts because its key belongs to the other interface. Moving the entry would
 * change which key type accepts it.
 */
export const codeTexts = {
  box_guide_tenth: [
    '每开启十次，必得一颗精良或更好的宝石！',
    'Every tenth draw brings a superior gem or better!',
  ],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    boxes: keyof typeof texts;
  }
  interface CodeTextKeys {
    boxes: keyof typeof codeTexts;
  }
}
