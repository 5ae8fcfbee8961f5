/*
 * Builds the "SkillDebuff" table from compact tuples of id, name, series, damage share and tick
 * interval. The last two may be left out, and the mapping then fills in 0. Skills refer to debuffs
 * by number, so the ids are fixed by hand and have gaps.
 */
import { Series } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table } from '#bundles/excel/table';

/**
 * Short names for the series keep each debuff on one line.
 */
const { Arcane, Fire, Ice, Electric, Wind, Physical } = Series;

/** What a debuff does, the fraction of the skill's damage that each hit or tick deals, and seconds between ticks. */
const debuffs: readonly (readonly [
  id: number,
  name: string,
  series: number,
  share?: number,
  every?: number,
])[] = [
  [301, 'Explosion where a shot hits', Fire, 0.8],
  [302, 'Fiery explosion around an enemy', Fire, 0.6],
  [303, 'Electric burst around an enemy', Electric, 0.5],
  [304, 'Thunder around a struck enemy', Electric, 0.28],
  [305, 'Lightning that leaps to another enemy', Electric],
  [306, 'Charged ground that slows', Electric, 0.25],
  [308, 'Blow at the target', Physical, 0.5],
  [309, 'Arcane explosion around an enemy', Arcane, 0.5],
  [310, 'Casts arcane missiles at the target', Arcane],
  [311, 'Blow at everything in a small circle', Physical, 0.5],
  [312, 'Trap that strikes the first enemy in it', Physical, 1],
  [314, 'Casts a great tornado at the target', Wind],
  [317, 'Vacuum burst around a point', Wind, 0.5],
  [332, 'Weakness: the target deals less damage', Wind],
  [401, 'Burning', Fire, 0.1, 0.5],
  [402, 'Knock-back', Physical],
  [403, 'Death mark: the target explodes when it dies', Fire, 0.6],
  [404, 'Frostbite, which stacks', Ice, 0.06, 0.5],
  [405, 'Paralysis', Electric],
  [406, 'Slow', Ice],
  [407, 'Stun', Physical],
  [408, 'The target takes more damage', Arcane],
  [409, 'Brittle: the target takes more damage from the skill while frozen', Ice],
  [410, 'Freeze', Ice],
  [412, 'Decay: the target loses 1% of its full health each second', Arcane, 0, 1],
  [413, 'Burning ground', Fire, 0.2, 0.5],
  [414, 'One pull towards a point', Wind],
  [415, 'Lasting pull, or a mark that makes burns hurt more', Fire],
  [416, 'Frost damage over time', Ice, 0.125, 0.5],
  [422, 'Singularity that pulls enemies in and hurts them', Electric, 0.25, 0.5],
];

/**
 * A share applies to each tick, so the damage per second depends on both numbers: burning deals
 * 0.1 every 0.5 seconds, or 0.2 of the skill's damage per second, and debuff 416 deals 0.125 / 0.5
 * = 0.25. Decay writes its share of 0 explicitly because the interval of 1 comes after it; its 1%
 * of full health stands only in the name and has no column.
 */
const skillDebuffTable = table(
  'SkillDebuff',
  debuffs.map(([_id, name, series, share = 0, every = 0]) => ({
    _id,
    name,
    effect: 0,
    series,
    baseDamage: 0,
    damageCalculation: share,
    injuryFrequency: every,
    specialEffects: '',
    repeatedApplication: 1,
  })),
);

export default skillDebuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillDebuff: ColumnsOf<typeof skillDebuffTable>;
  }
}
