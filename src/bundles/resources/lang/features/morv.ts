/*
 * Supplies the wording for a seasonal boss challenge, from building a deck to fighting, claiming
 * and ranking, and publishes its keys as the `morv` group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * `morv_endsIn` stops in mid-sentence in both languages, so the remaining time has to be shown
 * right after it.
 */
export const texts = {
  morv_title: ['莫尔夫挑战', 'Morv Challenge'],
  morv_endsIn: ['赛季周一结束，剩余', 'Ends on Monday, in'],
  morv_bestLevel: ['最高等级', 'Best level'],
  morv_bestDamage: ['最高伤害', 'Best damage'],
  morv_rewards: ['首领等级奖励', 'Boss level rewards'],
  morv_claim: ['领取', 'Claim'],
  morv_ranking: ['排行榜', 'Ranking'],
  morv_deck: ['卡组', 'Deck'],
  morv_buildDeck: ['组建卡组', 'Build Your Deck'],
  morv_deckHelp: [
    '点击卡牌加入或移出，前置卡牌会一并加入',
    'Tap a card to add it, along with any cards it needs.',
  ],
  morv_deckFirst: ['先组建卡组，再开始挑战', 'Build a deck to fight with'],
  morv_fight: ['开始挑战', 'Fight!'],
  morv_save: ['保存', 'Save'],
  morv_clear: ['清空', 'Clear'],
  morv_skillCard: ['技能', 'Spell'],
  morv_excluded: ['互斥', 'Excluded'],
  morv_notFull: ['卡组未满', 'Deck Not Full'],
  morv_goBack: ['返回', 'Back'],
  morv_noReminder: ['今日不再提示', 'Do not show again today'],
  morv_deckRefused: ['卡组不符合规则，请调整后重试', 'This deck breaks the rules. Please change it.'],
  morv_refused: ['赛季已更新，请重试', 'The season has changed. Please try again.'],
} satisfies TextPairs;

/**
 * The import and export above make this file a module, so the block extends the existing `TextKey`
 * module instead of declaring a new one.
 */
declare module '#main/lang/TextKey' {
  interface TextKeys {
    morv: keyof typeof texts;
  }
}
