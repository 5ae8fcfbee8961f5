import { type Text, text } from '#bundles/excel/table';

/** The families by which the bag sorts gems. */
export const Family = {
  Ice: 1,
  Fire: 2,
  Electricity: 3,
  Wind: 4,
  Ray: 5,
  Physics: 6,
  Arcane: 7,
  Skill: 8,
  Other: 9,
} as const;

export interface Gem {
  /** The battle looks up a gem's effect by this id. */
  id: number;
  family: number;
  /** Prefixed to the name of the slot that the gem fits. */
  name: Text;
  about: Text;
  /** Equipment slots that the gem can be made for. */
  fits: readonly number[];
  /**
   * The values {X} and {Y} by quality, starting at 1. The gem doesn't exist at qualities without an entry.
   * A share is given in thousandths; `attributeDisplay` lists the gems whose values are counts or times.
   */
  values: readonly (string | undefined)[];
  /** Adds or replaces a starting skill. A slot can hold only one such gem. */
  startsWith?: boolean;
  /** How often it turns up, beside the other gems of its slot and quality. */
  weight: number;
}

const PLAIN_WEIGHT = 100;
const SPECIAL_WEIGHT = 30;

export const offence = [1, 4, 5];
export const defence = [2, 3, 6];
export const everywhere = [1, 2, 3, 4, 5, 6];

/** Values in thousandths by quality, as a multiple of a plain damage gem's. */
export const share = (factor: number, least = 1): (string | undefined)[] =>
  [10, 16, 25, 40, 60, 90, 130, 180].map((value, i) =>
    i + 1 < least ? undefined : String(Math.round(value * factor)),
  );

/** Values starting at the given quality. */
export const from = (quality: number, ...values: (string | number)[]): (string | undefined)[] => [
  ...new Array<undefined>(quality - 1).fill(undefined),
  ...values.map(String),
];

/** The same value at every quality from the given one on, for effects that don't grow. */
export const always = (quality: number, value: string | number = 1): (string | undefined)[] =>
  from(quality, ...new Array<string | number>(9 - quality).fill(value));

type Words = readonly [cn: string, en: string];

export function gem(
  id: number,
  family: number,
  name: Words,
  about: Words,
  fits: readonly number[],
  values: readonly (string | undefined)[],
  startsWith?: boolean,
): Gem {
  return {
    id,
    family,
    name: text(`${name[0]}·`, `${name[1]} `),
    about: text(...about),
    fits,
    values,
    startsWith,
    weight: PLAIN_WEIGHT,
  };
}

/** Makes gems rarer that only some heroes can use, so that the many kinds don't crowd out the plain ones. */
export const special = (gems: readonly Gem[]): Gem[] =>
  gems.map((each) => ({ ...each, weight: SPECIAL_WEIGHT }));
