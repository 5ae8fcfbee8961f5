/*
 * Words the choice of a card, the treasure chest and the rules between cards, and offers the keys
 * to the type checker as one group. cardRequired and cardExcluded are opposites: a card needed
 * first, and one that rules another out.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The screens on which cards are won. */
export const texts = {
  cardPickTitle: ['选择一张卡牌', 'Choose a Card'],
  cardNewSkill: ['新技能', 'New Spell!'],
  cardNew: ['新', 'New'],
  cardRecommended: ['推荐', 'Best Pick'],
  cardRefresh: ['刷新', 'Refresh'],
  cardChestTitle: ['发现宝箱', 'Treasure Found'],
  cardTakeAll: ['全部领取', 'Take All'],
  cardUseKey: ['使用钥匙', 'Use a Key'],
  cardKeyFailed: ['钥匙使用失败，请重试', "The key couldn't be used. Please try again."],
  cardSkip: ['跳过', 'Skip'],
  cardCollect: ['点击任意处领取', 'Tap anywhere to collect'],
  cardAllOfSkill: ['秘籍', 'Secret Scripts'],
  cardRequired: ['前置', 'Required'],
  cardExcluded: ['互斥', 'Excluded'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    cards: keyof typeof texts;
  }
}
