import { type Text, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/** Element series of a skill. */
export const Series = { Arcane: 1, Fire: 2, Ice: 3, Electric: 4, Wind: 5, Physical: 6 } as const;

/** How a skill travels. Ground skills can't hit flying monsters. */
export const Path = { Straight: 1, Free: 2, Ground: 3 } as const;

/** Card tiers, named after their tags. Harmony cards combine two skills; ultimate cards transform a skill. */
export const Tier = { Basic: 1, Promote: 2, Harmony: 3, Ultimate: 4 } as const;
export type Tier = (typeof Tier)[keyof typeof Tier];

/** A debuff and its parameters, as applied by a skill, a card or an upgrade. */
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
  damagePercentage?: number;
  lifePercentage?: number;
}

/** A card that strengthens a skill during one battle. */
export interface Card {
  id: number;
  name: Text;
  about: Text;
  /** Attribute values; percentages are in thousandths. */
  values: readonly number[];
  /** How many times it can be picked; 0 means an upgrade has to unlock it. */
  times: number;
  tier: Tier;
  /** Prerequisite cards and skills. The card's own skill is always required. */
  needs: readonly number[];
  /** Mutually exclusive cards. */
  not: readonly number[];
  /** The skill level from which it is offered. */
  unlock: number;
  /** All skills it affects, if more than its own. */
  acts?: readonly number[];
  debuffs: readonly Debuff[];
}

/**
 * Whether a card is in the player's collection: harmony and ultimate cards that need no upgrade to appear.
 */
export const isCollected = ({ tier, times }: Card): boolean => tier >= Tier.Harmony && times > 0;

type CardOptions = Partial<Omit<Card, 'id' | 'name' | 'about' | 'values'>>;

type Words = readonly [cn: string, en: string];

export const card = (
  id: number,
  name: Words,
  about: Words,
  values: readonly number[] = [],
  options: CardOptions = {},
): Card => ({
  id,
  name: text(...name),
  about: text(...about),
  values,
  times: 1,
  tier: Tier.Basic,
  needs: [],
  not: [],
  unlock: 0,
  debuffs: [],
  ...options,
});

/** What a skill gains at one of its higher levels. */
export interface Upgrade {
  id: number;
  about: Text;
  values: readonly number[];
  /** The card it affects. */
  card?: number;
  debuffs: readonly Debuff[];
}

/** A card name between <u> and </> links to the card. */
export const upgrade = (
  id: number,
  about: Words,
  values: readonly number[] = [],
  options: { card?: number; debuffs?: readonly Debuff[] } = {},
): Upgrade => ({ id, about: text(...about), values, debuffs: [], ...options });

/** A damage bonus for a whole series. Only a skill's strongest mastery applies. */
export const mastery = (id: number, series: number, share: number): Upgrade => {
  const { cn, en } = seriesNames[series - 1]!;
  return upgrade(id, [`${cn}伤害+${share / 10}%`, `${en} damage +${share / 10}%`], [series, share]);
};

/** One of the fifteen skills, with its stats at level 0. */
export interface Skill {
  id: number;
  name: Text;
  about: Text;
  /** The text of the card that adds the skill in a battle. */
  card: Text;
  series: number;
  /** Player level that unlocks it. */
  unlock: number;
  /** Projectiles fly at twice this many points per second; some kinds are slower. */
  speed: number;
  /** Range up the field from the hero. */
  reach: number;
  path: number;
  /** Damage of a hit or of a tick, as a multiple of the attack. */
  damage: number;
  /** Seconds. */
  cooldown: number;
  pierce?: number;
  radius?: number;
  ticks?: number;
  /** Seconds between two ticks. */
  interval?: number;
  bounces?: number;
  debuffs?: readonly Debuff[];
  cards: readonly Card[];
  /** Its level upgrades, in unlock order. */
  upgrades: readonly Upgrade[];
}
