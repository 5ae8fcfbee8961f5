/*
 * Loads a few hand-made rows into the tables for wall skills, wall levels, circle levels and
 * runes, then checks what their lookups answer. The rows leave out fields or give them as empty,
 * zero or text, so the checks pin down defaults and conversions. Tests that use a shared Inst
 * parse their own rows into it before reading; the circle tests build a fresh table instead.
 */
import { expect, it } from 'vitest';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelWallSkillConsume } from '#main/tables/wall/ExcelWallSkillConsume';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';

it('a wall skill without a value for its level acts as every skill does', () => {
  const skills = ExcelWallSkillNew.Inst;
  skills.parsingJsonData([
    { _id: 'a', skilltype: '1', skillitemid: 7, cooldown: [30, 25, 0], val2: [5, 6], upgrade1: 'basic_atk' },
    { _id: 'b', skilltype: 2, upgradevalue1: [1] },
    { _id: 'c', skilltype: 3 },
  ]);
  const skill = skills.getExcelWallSkillDataByKey('a')!;
  // Levels count from 1. Level 3 holds a 0 and level 4 lies past the list, and both fall back to
  // 99.
  expect([1, 2, 3, 4].map((level) => skill.getCD(level))).toEqual([30, 25, 99, 99]);
  expect([skill.getReleasevalue(1), skill.getMaxquantity(1), skill.getInitialquantity(1)]).toEqual([
    500, 1, 1,
  ]);
  // getValues is indexed by the number of the value, so [2] at level 1 is the first entry of val2,
  // 5. A level past the list gives 0.
  expect([skill.getValue(2, 2), skill.getValue(2, 3), skill.getValues(1)[2]]).toEqual([6, 0, 5]);
  expect(skill.getForamt(2)).toMatchObject({ val1: undefined, val2: 6, cooldown: 25 });
  expect(skill.getAttr(1, 3)).toEqual({ id: 'basic_atk', value: 0 });
  expect(skill.getCombatData(2)).toMatchObject({ skillId: 'a', cd: 25, stayquantity: 0, level: 2 });

  const ids = (kind: number) => skills.getWallSkillsByType(kind).map(({ id }) => id);
  // The skill of type 2 is listed under kind 1, and kind 2 itself stays empty. The type may be
  // text or a number.
  expect([ids(1), ids(2), ids(3)]).toEqual([['a', 'b'], [], ['c']]);
  expect([skills.getWallSkillIdByItemId('7'), skills.getWallSkillIdByItemId('8')]).toEqual(['a', null]);
});

it('wall levels open their skills one after the other', () => {
  const wall = ExcelWallUpgrade.Inst;
  wall.parsingJsonData([{ _id: '1', unlockSkill: 'a' }, { _id: '5' }, { _id: '10', unlockSkill: 'b' }]);
  // Skills add up over the levels: 9 has passed only the row that opens a, 10 reaches b as well.
  // The row for 5 opens none and must not leave a gap.
  expect([wall.getWallSkillByLevel(9), wall.getWallSkillByLevel('10')]).toEqual([['a'], ['a', 'b']]);
  ExcelWallSkillConsume.Inst.parsingJsonData([{ _id: '7', consume1: 10, consume2: 20, consume3: '40' }]);
  // The list starts with consume1 at index 0, so index 2 is consume3, turned from text into a
  // number.
  expect(ExcelWallSkillConsume.Inst.getExcelWallSkillDataByKey('7')?.consumes[5 - 3]).toBe(40);
});

it('a cost that a row lacks is absent', () => {
  const cost = [{ id: 'x', count: 1 }];
  const wall = new ExcelWallUpgrade();
  wall.parsingJsonData([{ _id: '1' }, { _id: '2', breakconsume: '' }, { _id: '3', breakconsume: '4' }]);
  const runes = ['1', '2', '3'].map((level) => wall.getWallUpgradeDataByKey(level)!.breakconsume);
  expect(runes).toEqual([undefined, undefined, 4]);
  const circle = new ExcelMCircleLevel();
  circle.parsingJsonData([
    { _id: '1', fragmentConsumption: cost, breakThroughConsumption: [] },
    { _id: '2', breakThroughConsumption: cost },
  ]);
  expect(['1', '2'].map((level) => circle.getDataById(level))).toMatchObject([
    { fragmentConsumption: cost, breakThroughConsumption: undefined },
    { fragmentConsumption: undefined, breakThroughConsumption: cost },
  ]);
});

it('the circle adds up its levels and the breakthroughs that are done', () => {
  const circle = new ExcelMCircleLevel();
  circle.parsingJsonData(
    Array.from({ length: 30 }, (_, i) => ({
      _id: `${i + 1}`,
      burstRateBonus: 1,
      breakThroughBonus1: (i + 1) % 10 === 0 ? 100 : '',
      breakThroughConsumption: (i + 1) % 10 === 0 ? [{ id: 'x', count: 1 }] : '',
      AttributesType1: i % 2 ? 'basic_atk' : '',
      AttributesTypeParameter1: '5',
    })),
  );
  // Level 20 with the breakthrough of 10 done: 20 levels give 20 and one breakthrough 100, so 120.
  // Part 1 is the 200 of both breakthrough rows, part 2 the levels alone.
  expect([0, 1, 2].map((part) => circle.getDataSum('20', 10, part).burstRateBonus)).toEqual([120, 200, 20]);
  expect(circle.getDataSum(20).cfg?._id).toBe('20');
  expect(circle.getDataSum(0)).toEqual({ burstRateBonus: 0, blastBonus: 0, cfg: null });
  // Of the first four levels only 2 and 4 carry the attribute, and their '5' must be added as
  // numbers: 10, not '55'.
  expect(circle.getDataSumNew(4)).toMatchObject({ cfg: { _id: '4' }, triggers: { basic_atk: 10 } });
  expect(circle.getDataSumNew('')).toEqual({ cfg: null, triggers: {} });
  expect([circle.getDataById(0)?._id, circle.maxLevel]).toEqual(['30', 30]);

  const points = (level: number, broken: number | undefined, pending?: boolean) => {
    const { cfg, cfgNext, breakCount } = circle.getBreakCfg(level, broken, pending);
    return [cfg?._id ?? null, cfgNext?._id ?? null, breakCount];
  };
  // The pending flag moves both rows one breakthrough on, from 10 and 20 to 20 and 30, but leaves
  // the count at 1.
  expect(points(20, 10)).toEqual(['10', '20', 1]);
  expect(points(20, 10, true)).toEqual(['20', '30', 1]);
  expect(points(25, 20)).toEqual(['20', '30', 2]);
  expect(points(3, undefined)).toEqual([null, '10', 0]);
});

it('stepping through the runes ends at both ends', () => {
  ExcelMCircleRunes.Inst.parsingJsonData([{ _id: 'r1' }, { _id: 'r2' }]);
  const next = (id: string, offset: number) => ExcelMCircleRunes.Inst.getNext(id, offset)?._id;
  // An unknown id must not be taken for index -1, or a step of 1 from r9 would land on r1.
  expect([next('r1', 1), next('r2', 1), next('r1', -1), next('r9', 1)]).toEqual([
    'r2',
    undefined,
    undefined,
    undefined,
  ]);
});
