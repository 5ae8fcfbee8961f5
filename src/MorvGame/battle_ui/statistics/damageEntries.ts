import type { CombatModel } from '#game/battle/CombatModel';

export interface DamageEntry {
  readonly skillId: number;
  readonly total: number;
  readonly perSecond: number;
  readonly cardCount: number;
  /** Of all damage dealt, from 0 to 1. */
  readonly share: number;
}

/** Returns the skills' figures in the order in which the skills entered the battle. */
export function damageEntries({ combatData, secondsFought }: CombatModel): DamageEntry[] {
  const { skillDamage } = combatData;
  let sum = 0;
  for (const { total } of skillDamage.values()) sum += total;
  return Array.from(skillDamage, ([skillId, { total, cardCount }]) => ({
    skillId,
    total,
    cardCount,
    perSecond: secondsFought > 0 ? Math.floor(total / secondsFought) : 0,
    share: sum > 0 ? total / sum : 0,
  }));
}
