/*
 * Supplies the wording for the battle pass, the funds, the month card offers and the energy popup,
 * then publishes the keys together as `pass`. The key prefixes `offers_`, `pass_`, `fund_` and
 * `stamina_` keep these areas apart within the one group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * `stamina_regenerates` carries outline and colour tags, so it needs a label that reads rich text.
 * Its two numbers swap places between the languages: with `val` 10 the English reads "1 energy
 * returns every 10 minutes", while the Chinese names the 10 first.
 */
export const texts = {
  offers_cards: ['月卡', 'Cards'],
  offers_pass: ['战令', 'Battle Pass'],
  offers_guardFund: ['守卫基金', 'Guard Fund'],
  offers_mageFund: ['法师基金', 'Mage Fund'],
  offers_cardsPitch: ['一次开通，30天天天有礼，还能享受特权', 'Thirty days of daily gifts and privileges.'],
  offers_passPitch: ['边战斗边升级，\n50级奖励等你来拿', 'Fight on, and earn\n50 levels of rewards.'],
  pass_advanced: ['进阶', 'Advanced'],
  pass_luxury: ['豪华', 'Luxury'],
  pass_yours: ['已拥有', 'Yours'],
  pass_daysLeft: ['剩余天数', 'Days left'],
  pass_reset: ['重置', 'Reset'],
  pass_resetTerms: [
    '战令将回到1级，奖励可以再领一轮；进阶与豪华奖励需重新解锁。每个赛季限一次。',
    'The pass goes back to level 1, and you can earn its rewards again. The paid tracks must be bought again. Once a season.',
  ],
  pass_exp: ['经验+', 'EXP +'],
  fund_terms: [
    '一次购买永久有效，已达成的奖励可立即领取',
    'Buy once, keep it forever. Rewards you have reached are yours at once.',
  ],
  stamina_title: ['补充体力', 'Get Energy'],
  stamina_regenerates: [
    '<outline color=black width=3>每隔<color=#14FF00>{val}</color>分钟恢复<color=#14FF00>1</color>点体力</outline>',
    '<outline color=black width=3><color=#14FF00>1</color> energy returns every <color=#14FF00>{val}</color> minutes</outline>',
  ],
  stamina_leftToday: ['今日剩余', 'Left today'],
  stamina_recovery: ['体力找回', 'Missed Energy'],
  stamina_station: ['体力补给站', 'Supply Station'],
  stamina_go: ['前往', 'Go'],
  stamina_supply: ['免费补给', 'Free supply'],
  stamina_next: ['下次补给', 'Arrives in'],
  stamina_noneMissed: ['暂无可找回的体力', 'Nothing missed'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    pass: keyof typeof texts;
  }
}
