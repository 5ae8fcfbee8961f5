/** The gem whose value adds to the attack. */
export const ATTACK_GEM = '6214';

/** The inputs of the combat power formula. */
export interface PowerTerms {
  /** Attack of the best plan. */
  attack: number;
  /** Sums over the battle skills: damage as a multiple of the attack, and levels. */
  injury: number;
  skillLevels: number;
  /** Weight of the best plan's gems. */
  gems: number;
  gemFactor: number;
  skinStars: number;
  lineupLevels: number;
  /** Thousandths. */
  critical: number;
  criticalDamage: number;
  wallHp: number;
  wallSkillLevels: number;
}

/** Computes combat power, a single rating of the player's strength. */
export function combatPower(terms: PowerTerms): number {
  const { attack, gems, gemFactor, critical, criticalDamage } = terms;
  const skills = (terms.injury + 0.08 * terms.skillLevels) / 3;
  const growth = (gems * gemFactor) / 1000 + 0.12 * terms.skinStars + 0.12 * (terms.lineupLevels / 5) + 1;
  const hits = 1 - critical / 1000 + (critical * criticalDamage) / 1000000;
  const wall = (terms.wallHp / 30) * (1 + 0.12 * terms.wallSkillLevels);
  return Math.ceil(attack * skills * growth * hits + wall);
}
