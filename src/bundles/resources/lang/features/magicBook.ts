/*
 * Supplies the wording for the spell book's card details and its scripts, and publishes the keys
 * under `magicBook`.
 */
import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  bookScripts: ['秘籍', 'Secret Scripts'],
  bookScriptsHint: [
    '在战斗中选择这些卡牌，即可领取奖励\n宝箱和转盘送出的卡牌不计入',
    "Pick these cards in battle to earn rewards.\nCards from chests and wheels don't count.",
  ],
  bookSeconds: ['{val}秒', '{val} s'],
  bookPacks: ['技能礼包', 'Spell Packs'],
  bookTree: ['卡牌路线', 'Card Path'],
  bookExcludes: ['不能同时拥有', 'Can’t be combined with'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The property name must be unique among the text files, because merged interfaces reject one
     * property with two different types.
     */
    magicBook: keyof typeof texts;
  }
}
