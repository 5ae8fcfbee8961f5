import type { Text } from '#bundles/excel/table';

/** Element series of a skill. */
export const Series = { Arcane: 1, Fire: 2, Ice: 3, Electric: 4, Wind: 5, Physical: 6 } as const;

/** One debuff with its parameters, as a skill, a card or an upgrade applies it. */
export interface Debuff {
  id: number;
  range?: number;
  /** Thousandths. */
  probability?: number;
  /** Thousandths. */
  percentage?: number;
  distance?: number;
  traction?: number;
  tractionForce?: number;
  /** Seconds. */
  time?: number;
  interval?: number;
  count?: number;
  magnification?: number;
  damagePercentage?: number;
  lifePercentage?: number;
}

/** One of the fifteen skills with its numbers at level 0. */
export interface Skill {
  id: number;
  name: Text;
  about: Text;
  /** On the card that adds the skill to a battle. */
  card: Text;
  series: number;
  /** Player level that unlocks it. */
  unlock: number;
  speed: number;
  range: number;
  /** 3 can't hit what flies. */
  ballistic: 1 | 2 | 3;
  rangeType?: number;
  /** Bolts of the lightning chain, otherwise unused. */
  parameter?: number;
  /** Damage as a multiple of the attack. */
  damage: number;
  /** Seconds. */
  cooldown: number;
  pierce?: number;
  radius?: number;
  hits?: number;
  interval?: number;
  bounces?: number;
  debuffs?: readonly Debuff[];
}
