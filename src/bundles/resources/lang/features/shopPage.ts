/*
 * Supplies the wording for the shop's sections, tabs and shopkeeper lines, and publishes the keys
 * as `shopPage`.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The shop page, the exchange shop and the coin offer. */
export const texts = {
  shop_greeting: [
    '欢迎光临！每天都有免费好货，别错过喵～',
    'Welcome, Archmage! Something is free here every day.',
  ],
  shop_chests: ['宝箱', 'Treasure Chests'],
  shop_levelGifts: ['通关礼包', 'Stage Gifts'],
  shop_cards: ['月卡', 'Monthly Cards'],
  shop_tabChests: ['宝箱', 'Chests'],
  shop_tabGifts: ['礼包', 'Gifts'],
  shop_tabResources: ['资源', 'Resources'],
  shop_tabCoins: ['金币', 'Coins'],
  shop_tabDiamonds: ['钻石', 'Diamonds'],
  shop_tabBoosts: ['冲榜', 'Boosts'],
  shop_tabCards: ['月卡', 'Cards'],
  shop_viewCard: ['查看', 'View'],
  shop_exchange: ['兑换商店', 'Exchange Shop'],
  shop_exchangePitch: [
    '活动里赚到的星钻，都能在我这儿换好东西！',
    'Earned Star Diamonds in an event? I keep my best wares for those!',
  ],
  shop_coinAid: ['金币援助', 'Coin Aid'],
  shop_coinAidPitch: ['手头有点紧？这箱金币归你了！', 'Short of coins? This chest is yours!'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * Two keys with equal Chinese are not duplicates: `shop_chests` and `shop_tabChests` both read
     * "宝箱", but the English is "Treasure Chests" for one and the shorter "Chests" for the other.
     * Merging them would lose that difference.
     */
    shopPage: keyof typeof texts;
  }
}
