import { type Text, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/** Element series of a skill. */
export const Series = { Arcane: 1, Fire: 2, Ice: 3, Electric: 4, Wind: 5, Physical: 6 } as const;

/** How a skill travels: what runs along the ground can't hit what flies. */
export const Path = { Straight: 1, Free: 2, Ground: 3 } as const;

/** Tiers of cards, as their tags name them. Harmony cards bring two skills together, ultimate ones change a skill for good. */
export const Tier = { Basic: 1, Promote: 2, Harmony: 3, Ultimate: 4 } as const;
export type Tier = (typeof Tier)[keyof typeof Tier];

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
  damagePercentage?: number;
  lifePercentage?: number;
}

/** A card that strengthens a skill during one battle. */
export interface Card {
  id: number;
  name: Text;
  about: Text;
  /** Attribute values; shares are thousandths. */
  values: readonly number[];
  /** How often it can be taken; 0 leaves it to an upgrade to open it. */
  times: number;
  tier: Tier;
  /** Cards and skills that must have been taken before. Its own skill always must. */
  needs: readonly number[];
  /** Cards that rule it out. */
  not: readonly number[];
  /** Level of the skill from which it is offered. */
  unlock: number;
  /** Every skill it acts on, when that is more than its own. */
  acts?: readonly number[];
  debuffs: readonly Debuff[];
}

/** Cards for the player's collection: harmony and ultimate ones that can turn up by themselves. */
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
  /** The card it is about. */
  card?: number;
  debuffs: readonly Debuff[];
}

/** A card's name between <u> and </> leads to the card. */
export const upgrade = (
  id: number,
  about: Words,
  values: readonly number[] = [],
  options: { card?: number; debuffs?: readonly Debuff[] } = {},
): Upgrade => ({ id, about: text(...about), values, debuffs: [], ...options });

/** More damage for a whole series; of several, the strongest of a skill counts. */
export const mastery = (id: number, series: number, share: number): Upgrade => {
  const { cn, en } = seriesNames[series - 1]!;
  return upgrade(id, [`${cn}伤害+${share / 10}%`, `${en} damage +${share / 10}%`], [series, share]);
};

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
  /** Projectiles fly at twice this many points a second, some kinds slower. */
  speed: number;
  /** Reach up the field from the hero. */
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
  /** What its levels bring, in this order. */
  upgrades: readonly Upgrade[];
}
