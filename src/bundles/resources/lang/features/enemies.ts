/*
 * Lists short calls for critical hits and for the affixes of monsters. Unlike most text files here
 * it exports codeTexts and no texts, and so extends only CodeTextKeys.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The words that float over monsters. */
export const codeTexts = {
  combat_floating_crit: ['暴击！', 'CRIT!'],
  affix_weak: ['弱点！', 'Weak Spot!'],
  affix_lingers: ['延长！', 'Lasts Longer!'],
  affix_split: ['分裂！', 'Split!'],
  affix_mend: ['疗伤', 'Mend'],
  affix_dash: ['冲刺！', 'Dash!'],
  affix_unshaken: ['无惧', 'Unshaken'],
  affix_immune: ['免疫', 'Immune'],
  affix_shield: ['护盾', 'Shield'],
  affix_flurry: ['连击！', 'Flurry!'],
  affix_block: ['格挡', 'Block'],
  affix_resist: ['抵抗', 'Resist'],
  affix_invulnerable: ['无敌！', 'Invulnerable!'],
  affix_enraged: ['狂暴！', 'Enraged!'],
  affix_summon: ['召唤！', 'Summon!'],
  affix_absorb: ['吸收', 'Absorb'],
  affix_regenerate: ['再生', 'Regen'],
  affix_slam: ['重击！', 'Slam!'],
  affix_explode: ['自爆！', 'Boom!'],
  affix_sunder: ['破城！', 'Sunder!'],
  affix_hardy: ['强壮', 'Hardy'],
  affix_revive: ['复活！', 'Revive!'],
  affix_charge: ['冲锋！', 'Charge!'],
  affix_lastGift: ['遗赠', 'Last Gift'],
  affix_iceArmor: ['冰甲！', 'Ice Armor!'],
  affix_harden: ['硬化', 'Harden'],
  affix_swift: ['迅捷', 'Swift'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  // These keys are absent from the union of TextKeys in this file. A key typed by that interface
  // alone won't accept affix_dash on the strength of this declaration.
  interface CodeTextKeys {
    enemies: keyof typeof codeTexts;
  }
}
