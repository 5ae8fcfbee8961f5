/*
 * Builds the rows of each skill's detail view in one language. The lists name attributes by their
 * key in `captions`, and `skillAttributes` turns each into a caption and that key. `codeTextsOf`
 * spreads the result into its table.
 */
import type { SkillAttributeName, TextPair } from '#main/lang/codeTexts/CodeTexts';
import type { SkillId } from '#main/player/skills/skillIds';

/**
 * Each key is also emitted as `attr`, the field that the value is read from, so renaming one here
 * alone breaks that lookup.
 */
const captions = {
  damage: ['伤害', 'Damage'],
  penetrationCount: ['穿透次数', 'Penetration Count'],
  burial: ['冷却', 'Cooldown'],
  rangeDamageValue: ['范围伤害', 'Area Damage'],
  damageRangeRadius: ['伤害范围', 'Damage Range'],
  continuousDamage: ['持续伤害', 'Continuous Damage'],
  damageCount: ['伤害次数', 'Hits'],
  damageInterval: ['伤害间隔', 'Damage Interval'],
  catapult: ['弹射次数', 'Bounce Count'],
} satisfies Record<string, TextPair>;

type Attribute = keyof typeof captions;

/**
 * Several skills share these arrays, so a change to one reaches every skill that uses it.
 */
const bolt: Attribute[] = ['damage', 'penetrationCount', 'burial'];
const burst: Attribute[] = ['damage', 'burial', 'rangeDamageValue', 'damageRangeRadius'];
const blast: Attribute[] = ['rangeDamageValue', 'damageRangeRadius', 'burial'];
const field: Attribute[] = [
  'continuousDamage',
  'damageCount',
  'damageInterval',
  'damageRangeRadius',
  'burial',
];

/** Attributes shown in each skill's detail view, in display order. */
const shown: Record<SkillId, Attribute[]> = {
  101: bolt,
  105: burst,
  110: bolt,
  115: burst,
  121: blast,
  127: field,
  133: ['continuousDamage', 'damageCount', 'damageInterval', 'burial'],
  137: [
    'rangeDamageValue',
    'damageRangeRadius',
    'burial',
    'continuousDamage',
    'damageCount',
    'damageInterval',
  ],
  141: ['damage', 'catapult', 'burial'],
  146: blast,
  149: field,
  152: field,
  154: blast,
  157: bolt,
  164: field,
};

/**
 * For column 1, skill 141 yields `skillAttributesName_141` with Damage, Bounce Count and Cooldown,
 * in that order.
 */
export function skillAttributes(column: 0 | 1): Record<string, SkillAttributeName[]> {
  return Object.fromEntries(
    Object.entries(shown).map(([skill, attributes]) => [
      `skillAttributesName_${skill}`,
      attributes.map((attr) => ({ des: captions[attr][column], attr })),
    ]),
  );
}
