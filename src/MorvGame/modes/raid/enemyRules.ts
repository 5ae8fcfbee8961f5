import { Debuff } from '#game/rules/debuffs/Debuff';
import type { Cells } from '#main/tables/store/TableRow';

/** The numbers of a team buff. What each means depends on the buff. */
export interface BuffValues {
  readonly val1: number;
  readonly val2: number;
  readonly val3: number;
  readonly val4: number;
}

export const NO_VALUES: BuffValues = { val1: 0, val2: 0, val3: 0, val4: 0 };

const FOREVER = 9999;
const FIRE = 2;
const PHYSICAL = 6;

const immuneToDebuff = (debuff: Debuff) => ({ id: 2006, debuff });
const immuneToSeries = (series: number) => ({ id: 2007, series });

/** The affixes that a team buff gives every enemy, by buff id. */
export const enemyRules: Readonly<Record<string, (values: BuffValues) => Cells[]>> = {
  // Each wound adds a layer of damage reduction.
  1008: ({ val1, val2 }) => [{ id: 3009, value: val1 / 100, time: val2, number: 10 }],
  // Untouchable for a while when badly hurt.
  1009: ({ val2, val3 }) => [{ id: 2014, hp: val2, time: val3 }],
  // Faster when hurt.
  1011: ({ val2, val3 }) => [{ id: 2015, hp: val2, time: FOREVER, value: val3 / 100 }],
  // A shield, and on death one for its neighbours.
  1012: ({ val2, val3 }) => [
    { id: 2009, value: val2 },
    { id: 3005, value: val3, range: 100, rate: 1 },
  ],
  // Rises again once, at full health.
  1017: () => [{ id: 3002, value: 1, hp: 1 }],
  1018: () => [immuneToDebuff(Debuff.burning), immuneToSeries(FIRE)],
  1019: () => [immuneToSeries(PHYSICAL)],
  // Heals every second once it is wounded.
  1020: ({ val2 }) => [{ id: 2025, time1: FOREVER, time2: 1, hp: val2 / 100 }],
  1022: () => [Debuff.freeze, Debuff.paralysis, Debuff.stun].map(immuneToDebuff),
};
