/*
 * Serves the glyph slots, the rune circle and the level-up popup with texts, and derives one group
 * of keys from them. glyphBonus adds the percent sign itself, so it takes 15 and not 0.15 to read
 * "Damage +15%".
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The glyph tab, the rune circle and the heroes' popups. */
export const texts = {
  glyphNoSlot: ['请拖到槽位上', 'Drop the glyph on a slot to use it'],
  glyphWearFailed: ['装配失败，请重试', "The glyph couldn't be equipped. Please try again."],
  glyphFirstSlot: ['初始技能', 'Starting Spell'],
  glyphExtraSlot: ['额外技能', 'Extra Spell'],
  glyphEmpty: ['未装配', 'Empty'],
  glyphBonus: ['伤害+{val}%', 'Damage +{val}%'],
  glyphDragHint: ['点击查看，长按拖入槽位', 'Tap to view, hold to drag into a slot'],
  glyphLocked: ['未解锁', 'Locked'],

  circleTabLevel: ['法阵', 'Circle'],
  circleTabLooks: ['图鉴', 'Collection'],
  circleTabSkills: ['技能', 'Runes'],
  circleAttributes: ['法阵属性', 'Circle Bonuses'],
  circleNextBonuses: ['下一级：{val}', 'Next level: {val}'],
  circleHighest: ['已达最高等级', 'Highest level reached'],
  circleRuneHint: ['集齐60份即可激活，激活后永久生效', 'Collect 60 copies to activate it for good'],
  circleWorn: ['使用中', 'In use'],
  circlePlan: ['方案{val}', 'Plan {val}'],
  circleSlotHint: [
    '槽位仅用于展示，已激活的符文在战斗中全部生效',
    'Slots are only for show. Every activated rune works in battle',
  ],
  circleTierNow: ['当前', 'Now'],
  circleTierNext: ['突破后', 'Next'],

  heroLevelUp: ['升级成功', 'Level Up!'],
  heroDetails: ['英雄详情', 'Hero'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The 60 copies in circleRuneHint are written out in both languages instead of passed in, so a
     * different number means editing both wordings.
     */
    hero: keyof typeof texts;
  }
}
