// The affixes that decide the outcome of a skill's hit or of a debuff. They never change an affix's record.

import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyBuff } from '#game/battle/enemies/CEnemyBuff';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { EmEnemyDebuff as Affix } from '#main/tables/monsters/EmEnemyDebuff';
import { ExcelMMonsterBuff } from '#main/tables/monsters/ExcelMMonsterBuff';

export type SkillTraits = Pick<CSkillModel, 'id' | 'series' | 'ballisticType'>;

/** The enemy whose affixes act. */
export interface AffixBearer {
  /** Shows the affix's cue over the enemy. */
  showAffix(affixId: Affix): void;
  /** Shows the cue, and the monster's note if the affix has one. */
  affixActed(affixId: Affix): void;
}

type Affixes = readonly CEnemyBuff[];

const Ballistic = { Projectile: 1, Ground: 3 } as const;

/** What a shield or an immunity to negative states keeps off. */
const KEPT_OFF_BY_SHIELDS: readonly Debuff[] = [
  Debuff.frostbite,
  Debuff.paralysis,
  Debuff.slow,
  Debuff.stun,
  Debuff.freeze,
];

/** Rolls a chance that is given as a fraction. */
export function rollChance(rate: number): boolean {
  return randomInt(0, 100) < 100 * rate;
}

export const needsExplaining = (affixId: Affix): boolean =>
  ExcelMMonsterBuff.Inst.getDataById(affixId)?.note === 1;

/** Shows the monster's note if the affix is one that needs explaining. */
export function checkDebuffNote(affixId: Affix, monsterKey: string): void {
  if (needsExplaining(affixId)) Combat.uiRootCtrl.showDebuffNote(monsterKey);
}

/** Returns the change of the skill's damage, per mille. */
export function enemyBuffDamage(affixes: Affixes, skill: SkillTraits, bearer: AffixBearer): number {
  let sum = 0;
  for (const { data } of affixes) {
    const resists = data.id === Affix.Debuff2012 && data.series === skill.series;
    const isWeak =
      (data.id === Affix.Debuff1001 && data.series === skill.series) ||
      (data.id === Affix.Debuff2013 && data.ballisticType === skill.ballisticType);
    if (!resists && !isWeak) continue;
    sum += (resists ? -1000 : 1000) * data.value;
    bearer.affixActed(data.id);
  }
  return sum;
}

/** Returns how many seconds the debuff lasts on this enemy. */
export function enemyBuffExtendTime(
  affixes: Affixes,
  debuff: Debuff,
  duration: number,
  bearer: AffixBearer,
): number {
  let seconds = duration;
  for (const { data } of affixes) {
    if (data.id !== Affix.Debuff1002 || data.debuff !== debuff) continue;
    // Unlike other affixes, this one gives its time in milliseconds.
    seconds = Math.max(0, seconds * (1 + data.value) + data.time / 1000);
    bearer.affixActed(data.id);
  }
  return seconds;
}

/** `neglectChance` is the player's chance, in percent, to pierce the protection of an affix. */
export function enemyBuffImmuneDebuff(
  affixes: Affixes,
  debuff: Debuff,
  shieldCharges: number,
  immuneToNegativeStates: boolean,
  bearer: AffixBearer,
  neglectChance: number,
): boolean {
  for (const affix of affixes) {
    if (!protectsFrom(affix, debuff)) continue;
    if (neglectChance && randomInt(0, 100) < neglectChance) continue;
    bearer.affixActed(affix.data.id);
    return true;
  }
  return (shieldCharges > 0 || immuneToNegativeStates) && KEPT_OFF_BY_SHIELDS.includes(debuff);
}

function protectsFrom({ data }: CEnemyBuff, debuff: Debuff): boolean {
  const isNamed = data.debuff === debuff;
  if (data.id === Affix.Debuff2004) return (isNamed || debuff === Debuff.knockBack) && rollChance(data.rate);
  if (data.id === Affix.Debuff2005) return isNamed && rollChance(data.rate);
  return data.id === Affix.Debuff2006 && isNamed;
}

/** Whether the skill does no damage at all. */
export function enemyBuffImmuneInjury(
  affixes: Affixes,
  skill: SkillTraits,
  immuneByState: boolean,
  bearer: AffixBearer,
): boolean {
  for (const { data } of affixes) {
    const isImmune =
      (data.id === Affix.Debuff2007 && data.series === skill.series) ||
      (data.id === Affix.Debuff2008 && data.ballisticType === skill.ballisticType);
    if (!isImmune) continue;
    bearer.affixActed(data.id);
    return true;
  }
  return immuneByState;
}

/** Whether the skill's projectile loses its penetration at this enemy. */
export function enemyBuffSkillCanBeIntercepted(
  affixes: Affixes,
  skill: SkillTraits,
  bearer: AffixBearer,
): boolean {
  if (!affixes.some(({ data }) => data.id === Affix.Debuff2011)) return false;
  if (skill.ballisticType === Ballistic.Projectile) {
    bearer.showAffix(Affix.Debuff2011);
    return true;
  }
  if (skill.ballisticType !== Ballistic.Ground || skill.id !== EmSkillGroup.RollingWood) return false;
  bearer.affixActed(Affix.Debuff2011);
  return true;
}

/** Whether the skill's projectile ends at this enemy. */
export function enemyBuffSkillCanBeAbsorbed(
  affixes: Affixes,
  skill: SkillTraits,
  bearer: AffixBearer,
): boolean {
  for (const { data } of affixes) {
    if (data.id !== Affix.Debuff2021 || !Array.isArray(data.skill) || !data.skill.includes(skill.id))
      continue;
    bearer.affixActed(data.id);
    return true;
  }
  return false;
}

/** Returns the evasion that the affixes add, per mille. */
export function enemyBuffEvasion(affixes: Affixes, bearer: AffixBearer): number {
  let sum = 0;
  for (const { data } of affixes) {
    if (data.id !== Affix.Debuff3003) continue;
    sum += 1000 * data.value;
    bearer.affixActed(data.id);
  }
  return sum;
}

/** Rolls whether the enemy dodges the skill. `evasion` is per mille. */
export function enemyBuffCanAvoidanceSkills(
  affixes: Affixes,
  evasion: number,
  skill: SkillTraits,
  bearer: AffixBearer,
): boolean {
  for (const { data } of affixes) {
    if (data.id !== Affix.Debuff2016 || data.skill !== skill.id) continue;
    if (!rollChance(data.value)) continue;
    bearer.affixActed(data.id);
    return true;
  }
  return randomInt(0, 1000) < evasion;
}
