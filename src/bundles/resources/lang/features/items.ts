/*
 * Pairs each text key with its Chinese wording, then its English one, and adds the keys to the
 * shared `TextKeys` interface. `late.ts` picks the table up through its glob over `features`, so a
 * new key needs no other registration.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Item popups, item sources and rewards. */
export const texts = {
  item_sources: ['获取途径', 'Where to get it'],
  item_foundAt: ['获取途径：{val}', 'Where to get it: {val}'],
  item_effect: ['效果', 'Effect'],
  item_go: ['前往', 'Go'],
  item_open: ['打开', 'Open'],
  item_goToSources: ['前往获取', 'Go there'],
  item_power: ['战力', 'Power'],
  item_inUse: ['使用中', 'In use'],
  item_allBoxesClaimed: ['已达成的宝箱都领完了！', 'You have opened every chest you earned!'],
  source_mainStage: ['主线关卡', 'Stages'],
  source_shopGold: ['金币商城', 'Coin Store'],
  source_shopDiamond: ['钻石商城', 'Diamond Store'],
  source_shopResource: ['资源商城', 'Resource Store'],
  source_dailyTask: ['每日任务', 'Daily Tasks'],
  source_weeklyTask: ['每周任务', 'Weekly Tasks'],
  source_firstGift: ['首充礼包', 'Starter Gift'],
  source_highGemDraw: ['高级宝石抽奖', 'Radiant Gem Chest'],
  source_phantom: ['封魔之地', 'The Sealed Land'],
  source_abyss: ['深渊挑战', 'The Abyss'],
  source_equipDisassemble: ['分解装备', 'Dismantling Gear'],
  source_guildShop: ['公会商店', 'Guild Shop'],
  source_activityNotOpen: ['商业化活动', 'Special Events'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * `satisfies` checks the pairs without widening the object, so this stays a union of the
     * literal keys and follows the table by itself when a row is added or removed.
     */
    items: keyof typeof texts;
  }
}
