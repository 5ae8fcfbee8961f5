/*
 * Brings together the texts for outfits and for the player's profile and titles, under one group
 * of keys.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * In profilePromoted {val} is the name of the new title, not a number: "Mage" gives "Your new
 * title: Mage!".
 */
export const texts = {
  fashionBattleSkills: ['战斗技能', 'In battle'],
  fashionHint: [
    '晋升身份可获得皮肤，它们会带来战力和战斗技能。',
    'Higher titles bring outfits, which add power and a battle skill.',
  ],
  fashionWorn: ['已穿戴', 'In use'],
  profileRename: ['修改昵称', 'Rename'],
  profileCopy: ['复制', 'Copy'],
  profileFeedback: ['反馈', 'Feedback'],
  profileService: ['客服', 'Help'],
  profilePromote: ['晋升', 'Promote'],
  profilePromoted: ['你已晋升为「{val}」', 'Your new title: {val}!'],
  profileHighest: ['已达到最高身份', 'You hold the highest title'],
  profileTitles: ['身份预览', 'Titles'],
  profileRewards: ['晋升奖励', 'Promotion rewards'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    fashion: keyof typeof texts;
  }
}
