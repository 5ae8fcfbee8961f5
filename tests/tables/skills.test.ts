/*
 * Gives hand-made rows to fresh readers, not to a shared one, so each test sees its own rows
 * alone. The tests cover keys and levels, conversion of cells, built-in rows and what a lookup
 * returns when it finds nothing.
 */
import { expect, it } from 'vitest';
import { ExcelMSkillDebuff } from '#main/tables/skills/ExcelMSkillDebuff';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { expectError } from '#tests/log';

it('skill levels are found by skill and level, and open upgrade effects', () => {
  const upgrades = new ExcelMSkillUpgrade();
  // The place in the list becomes the level, from 105_0 to 105_5. The cells "0", 0 and "" all
  // stand for no effect.
  upgrades.parsingJsonData(
    ['0', '510', 0, '511', '', 512].map((unlockSkills, level) => ({ _id: `105_${level}`, unlockSkills })),
  );
  expect(upgrades.getSkillMaxLevel(105)).toBe(5);
  expect(upgrades.getSkillMaxLevel(999)).toBeUndefined();
  expect(upgrades.getDataById(105, 0)?.str_index).toBe('105_0');
  // Effects add up from level 0 to the level asked for: 510 from level 1 and 511 from level 3. The
  // 512 of level 5 is not yet open.
  expect(upgrades.getUpgradeEffectIds(105, 3)).toEqual([510, 511]);
  expect(upgrades.getUpgradeEffectIds(999, 3)).toEqual([]);
});

// An empty key, one without a level and one without a skill id each have their own message. The
// fault is logged, and parsing does not throw.
it.each([
  ['', '技能索引不能为空!'],
  ['105', '技能索引格式错误!'],
  ['_3', '技能id不能为空或0!'],
])('the skill level key "%s" is told as wrong', (_id, message) => {
  new ExcelMSkillUpgrade().parsingJsonData([{ _id }]);
  expectError(message, 1);
});

it('a skill reads its coefficient and its debuffs', () => {
  const skills = new ExcelMSkills();
  skills.parsingJsonData([
    { _id: '101', debuff: [{ id: '301', time: '1.5', magnification: '2', amplitude: 40, tractionForce: 9 }] },
    { _id: '105', coef: '0' },
  ]);
  // A magnification of 2 is kept as a percentage of 2000, and tractionForce is filled from
  // amplitude, not from the cell of its own name. A missing coef means 1, but an explicit "0"
  // stays 0.
  expect(skills.getAll()).toMatchObject([
    {
      coef: 1,
      debuffs: [{ id: 301, time: 1.5, percentage: 2000, tractionForce: 40, probability: 0 }],
    },
    { coef: 0, debuffs: [] },
  ]);
});

it('the lasting damage of skills exists whatever the table holds', () => {
  const without = new ExcelMSkillDebuff();
  without.parsingJsonData([{ _id: '301' }]);
  // The table has no row 416, so this one is built in; below, a row from the table takes its
  // place.
  expect(without.getDataById(416)).toMatchObject({
    series: 3,
    damageCalculation: 0.03,
    repeatedApplication: 4,
  });
  const own = new ExcelMSkillDebuff();
  own.parsingJsonData([{ _id: '416', series: 1 }]);
  expect(own.getDataById(416)?.series).toBe(1);
});

it('tells which level opens a skill', () => {
  const unlocks = new ExcelMSkillUnlock();
  unlocks.parsingJsonData([
    { _id: '1', level: 1, unlockSkills: 101 },
    { _id: '2', level: 4, unlockSkills: 105 },
  ]);
  expect(unlocks.getDataByUnlockSkills(105)?.level).toBe(4);
  expect(unlocks.getDataByUnlockSkills(999)).toBeNull();
});
