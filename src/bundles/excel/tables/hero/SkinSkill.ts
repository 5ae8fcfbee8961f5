/*
 * Defines four outfit skills whose strength grows over five stars. Effect values go into one
 * column per star, each holding a pair of numbers, while the cooldowns of all five stars share the
 * single cd list, shortest last. Both are written as strings in array form.
 */
import { type ColumnsOf, numbered, table, text } from '#bundles/excel/table';

/** Lists are stored as strings. */
const list = (...values: number[]) => `[${values.join(',')}]`;

/**
 * Each inner array is one star, so the first star of 1001 becomes "[30,8]": 30% more damage for 8
 * seconds. The order is the one that {X} and {Y} in the texts rely on. Skills 1003 and 1004 show
 * only {X}, but still carry a second number, so that every pair has the same shape.
 */
const byStar = (values: readonly (readonly number[])[]) =>
  numbered(
    'value',
    values.map((value) => list(...value)),
  );

/** The outfits' active skills. {X} and {Y} are the values at the current star. */
const skinSkillTable = table('SkinSkill', [
  {
    _id: '1001',
    name: text('战意高涨', 'Battle Fervor'),
    desc: text('{Y}秒内伤害提高{X}%，冷却{cd}秒', 'Damage +{X}% for {Y} s. Cooldown {cd} s'),
    icon: 'skill_1001',
    ...byStar([
      [30, 8],
      [36, 9],
      [42, 10],
      [50, 11],
      [60, 12],
    ]),
    cd: list(60, 57, 54, 50, 45),
  },
  {
    _id: '1002',
    name: text('生命汲取', 'Siphon'),
    desc: text(
      '{Y}秒内每击杀一个敌人，城墙恢复{X}点血量，冷却{cd}秒',
      'For {Y} s, each kill heals the wall by {X}. Cooldown {cd} s',
    ),
    icon: 'skill_1002',
    ...byStar([
      [20, 10],
      [30, 11],
      [45, 12],
      [65, 13],
      [90, 15],
    ]),
    cd: list(70, 66, 62, 58, 52),
  },
  {
    _id: '1003',
    name: text('战车冲锋', 'Tank Charge'),
    desc: text(
      '十辆战车碾过战场，造成{X}%伤害并击退敌人，冷却{cd}秒',
      'Ten tanks deal {X}% damage and knock foes back. Cooldown {cd} s',
    ),
    icon: 'skill_1003',
    ...byStar([
      [200, 100],
      [240, 110],
      [290, 120],
      [350, 135],
      [420, 150],
    ]),
    cd: list(60, 57, 54, 50, 45),
  },
  {
    _id: '1004',
    name: text('天降陨星', 'Falling Star'),
    desc: text(
      '巨大的陨星砸向战场，造成{X}%伤害，冷却{cd}秒',
      'A huge star falls on the field for {X}% damage. Cooldown {cd} s',
    ),
    icon: 'skill_1004',
    ...byStar([
      [300, 0],
      [360, 0],
      [430, 0],
      [520, 0],
      [650, 0],
    ]),
    cd: list(80, 76, 72, 67, 60),
  },
]);

export default skinSkillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkinSkill: ColumnsOf<typeof skinSkillTable>;
  }
}
