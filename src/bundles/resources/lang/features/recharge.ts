/*
 * Supplies the wording for top-ups, month cards, one-time gifts and limited packs, and publishes
 * the keys as `recharge`. Amounts that vary come in through placeholders, while some perks, such
 * as double battle speed and ten sweeps, are fixed words that must change along with the perk.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Vouchers, month cards and gifts. */
export const texts = {
  card_buyNamed: ['用{val}购买“{name}”？', 'Buy “{name}” for {val}?'],
  card_buyThis: ['用{val}购买？', 'Buy this for {val}?'],
  card_spent: ['累计使用{val}', 'Spend {val} in total'],
  voucher_balance: ['拥有 / 需要', 'Owned / Price'],
  recharge_title: ['充值', 'Top Up'],
  card_title: ['月卡', 'Monthly Cards'],
  card_value: ['超值月卡', 'Value Card'],
  card_privilege: ['特权月卡', 'Privilege Card'],
  card_terms: ['有效期{val}天，每天可领奖励', 'Lasts {val} days, with a reward each day'],
  card_daily: ['每日领取', 'Every day'],
  card_atOnce: ['购买即得', 'At once'],
  card_active: ['生效中', 'ACTIVE'],
  card_noAds: ['免看广告，直接领奖', 'Ad rewards without the ads'],
  card_dailyGoods: ['每日领取钻石、体力和图纸', 'Diamonds, energy, blueprints daily'],
  card_stamina: ['体力上限+{val}', 'Energy limit +{val}'],
  card_patrol: ['巡逻收益+{val}%', 'Patrol income +{val}%'],
  card_speed: ['战斗2倍速', 'Battle speed ×2'],
  card_sweeps: ['第{val}关后扫荡次数不限', 'Unlimited sweeps after stage {val}'],
  card_batch: ['一键扫荡10次', 'Sweep 10 times with one tap'],
  firstGift_terms: ['购买一次，连领三天', 'Buy once, claim on three days'],
  levelGift_terms: ['每个礼包限购一次', 'Each pack can be bought once'],
  pack_title: ['限时礼包', 'Limited Packs'],
  pack_pitch: ['助你更进一步，限时供应', 'Help for your next step. For a short time only!'],
  pack_endsIn: ['剩余时间', 'Time left'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * Placeholders are named because word order differs by language. In `card_buyNamed` the
     * Chinese puts `{val}` first and the English `{name}`: with 30 and Value Card the English
     * reads "Buy “Value Card” for 30?".
     */
    recharge: keyof typeof texts;
  }
}
