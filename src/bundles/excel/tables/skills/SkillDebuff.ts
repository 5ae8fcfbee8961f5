import { Series } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table } from '#bundles/excel/table';

const { Arcane, Fire, Ice, Electric, Wind, Physical } = Series;

/** Fraction of the skill's damage that each hit or tick deals, and seconds between ticks. */
const debuffs: readonly (readonly [
  id: number,
  name: string,
  series: number,
  share?: number,
  every?: number,
])[] = [
  [301, 'Explosion', Fire, 0.8],
  [302, 'Fiery explosion', Fire, 0.6],
  [303, 'Burst', Electric, 0.5],
  [304, 'Thunder', Electric, 0.4],
  [305, 'Chained lightning', Electric],
  [306, 'Charged ground', Electric, 0.25],
  [308, 'Blow', Physical, 0.5],
  [309, 'Arcane burst', Arcane, 0.5],
  [310, 'Arcane missiles', Arcane],
  [311, 'Small circle', Physical, 0.5],
  [312, 'Trap', Physical, 1],
  [314, 'Great tornado', Wind],
  [317, 'Vacuum burst', Wind, 0.5],
  [332, 'Weakness', Wind],
  [401, 'Burning', Fire, 0.1, 0.5],
  [402, 'Knock-back', Physical],
  [403, 'Death mark', Fire, 0.6],
  [404, 'Frostbite', Ice, 0.06, 0.5],
  [405, 'Paralysis', Electric],
  [406, 'Slow', Ice],
  [407, 'Stun', Physical],
  [408, 'More damage taken', Arcane],
  [409, 'Brittle', Ice],
  [410, 'Freeze', Ice],
  [412, 'Decay', Arcane, 0, 1],
  [413, 'Burning ground', Fire, 0.2, 0.5],
  [414, 'Pull', Wind],
  [415, 'Burn mark', Fire],
  [416, 'Frost', Ice, 0.05, 0.2],
  [422, 'Singularity', Electric, 0.25, 0.5],
];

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
