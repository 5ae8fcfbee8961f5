/*
 * Supplies the wording for the spell research event, with its wheel, level rewards, odds and
 * packs, and publishes the keys as `research`.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * `Lv` has no `research_` prefix, although it belongs to this group. It places the number itself,
 * since the order differs: 7 becomes "7级" in Chinese and "Lv.7" in English.
 */
export const texts = {
  Lv: ['{val}级', 'Lv.{val}'],
  research_title: ['技能研究', 'Spell Research'],
  research_pitch: [
    '选定技能，转动星盘赢取卷轴，\n技能升级还有奖励！',
    'Pick a spell, spin for its scrolls and earn more as it levels up!',
  ],
  research_levels: ['等级奖励', 'Levels'],
  research_wheel: ['研究星盘', 'Wheel'],
  research_level: ['技能等级', 'Spell Level'],
  research_paid: ['特惠', 'Special Offer'],
  research_bought: ['已购买', 'Purchased'],
  research_locked: ['未解锁', 'Locked'],
  research_odds: ['概率', 'Odds'],
  research_rules: ['规则', 'Rules'],
  research_packs: ['礼包', 'Packs'],
  research_shop: ['研究礼包', 'Research Packs'],
  research_grand: ['大奖', 'Grand'],
  research_ten: ['十连抽', 'Draw 10'],
  research_hundred: ['百连抽', 'Draw 100'],
  research_skip: ['跳过动画', 'Skip spin'],
  research_points: ['完成每日任务，用活跃度换研究券', 'Daily task points earn tickets'],
  research_odds_note: ['保底抽取不计入以上概率', 'Guaranteed draws come on top of these odds'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    research: keyof typeof texts;
  }
}
