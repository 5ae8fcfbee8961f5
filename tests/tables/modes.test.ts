/*
 * Checks the tables of the two modes, abyss and phantom, on rows made up for each test. Every
 * table is constructed afresh, so no rows pass from one test to the next. The abyss tests are
 * about sums of rewards and weighted draws, the phantom ones about keys, texts and chests. The
 * random source is seeded before each test, which makes the draws repeatable.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { ExcelMAbyssBoss } from '#main/tables/abyss/ExcelMAbyssBoss';
import { ExcelMAbyssBuffGrade } from '#main/tables/abyss/ExcelMAbyssBuffGrade';
import { ExcelMAbyssBuffLevel } from '#main/tables/abyss/ExcelMAbyssBuffLevel';
import { ExcelMAbyssLevels } from '#main/tables/abyss/ExcelMAbyssLevels';
import { ExcelMAbyssLevelWaves } from '#main/tables/abyss/ExcelMAbyssLevelWaves';
import { ExcelMAbyssVictoryNew } from '#main/tables/abyss/ExcelMAbyssVictoryNew';
import { ExcelMAbyssVictoryStreak } from '#main/tables/abyss/ExcelMAbyssVictoryStreak';
import { ExcelMPhantomBuff } from '#main/tables/phantom/ExcelMPhantomBuff';
import { ExcelMPhantomBuff2 } from '#main/tables/phantom/ExcelMPhantomBuff2';
import { ExcelMPhantomLevel } from '#main/tables/phantom/ExcelMPhantomLevel';
import { ExcelMPhantomRewards } from '#main/tables/phantom/ExcelMPhantomRewards';
import type { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow } from '#main/tables/store/TableRow';
import { texts } from '#tests/tables/load';

/** A fresh table with these rows. */
// biome-ignore lint/suspicious/noExplicitAny: any row table will do
function filled<T extends RowTable<any, any>>(Table: new () => T, rows: AnyRow[]): T {
  const table = new Table();
  table.parsingJsonData(rows);
  return table;
}

/**
 * A row that pays one kind of thing. The count may be a text, which shows whether sums treat it as
 * a number.
 */
const pays = (_id: number, id: string, count: number | string) => ({
  _id: String(_id),
  reward: [{ id, count }],
});

beforeEach(() => {
  seed(11);
  texts({});
});

describe('abyss', () => {
  it('pays each new layer once, in a cycle of ten', () => {
    // Rows 1 to 10 pay 1, 10, 100, 1000, 1, 10, 100, 1000, 1 and 10, so the sum tells which rows
    // were taken. The counts are texts and would be strung together if they were not converted.
    const rewards = filled(
      ExcelMAbyssVictoryNew,
      Array.from({ length: 10 }, (_, i) => pays(i + 1, 'gem', String(10 ** (i % 4)))),
    );
    // The first number is the layer reached, the second the one already paid. With nothing new
    // between them the result is undefined, not an empty list.
    expect(rewards.getRewards(12, 12)).toBeUndefined();
    // Layers 10 to 13 are the rows 10, 1, 2 and 3.
    expect(rewards.getRewards(13, 9)).toEqual({ gem: { id: 'gem', count: 10 + 1 + 10 + 100 } });
  });

  it('pays a run for every threshold it reached', () => {
    const rewards = filled(ExcelMAbyssVictoryStreak, [
      pays(5, 'coin', 5),
      pays(10, 'coin', '3'),
      pays(20, 'coin', 100),
    ]);
    // A run of 12 has passed 5 and 10 but not 20, so it gets 5 + 3 coins.
    expect(rewards.getRewards(12)).toEqual({ coin: { id: 'coin', count: 8 } });
    // Below the first threshold the answer is an empty object, unlike the layer rewards above.
    expect(rewards.getRewards(3)).toEqual({});
    expect(rewards.getRewards(0)).toEqual({});
  });

  it('draws one enemy a slot and skips a slot without weights', () => {
    // Each column holds the weights of one slot. The first can only give 201 and the third only
    // 202; the second adds up to 0 and is left out, so two enemies come back.
    const levels = filled(ExcelMAbyssLevels, [
      { _id: '201', monster1: 1, monster2: 0, monster3: 0 },
      { _id: '202', monster1: 0, monster2: 0, monster3: 5 },
    ]);
    expect(levels.getThreeEnemies()).toEqual([201, 202]);
    // A boss draw without any weight gives null.
    expect(filled(ExcelMAbyssBoss, [{ _id: '301', weight: 0 }]).getBossId()).toBeNull();
  });

  it('never sends an enemy kind of weight 0', () => {
    const waves = filled(ExcelMAbyssLevelWaves, [
      { _id: '1', weight1: 10, weight2: 0, weight3: 30 },
      { _id: '2' },
    ]);
    // Index 0 has 10 of 40 parts and index 2 has 30, so 200 draws are plenty to meet both. Index 1
    // has weight 0 and must not turn up.
    const drawn = new Set(Array.from({ length: 200 }, () => waves.getDataById(1)?.getMonsterIndex()));
    expect([...drawn].sort()).toEqual([0, 2]);
    // A row without weights still answers, with index 0.
    expect(waves.getDataById(2)?.getMonsterIndex()).toBe(0);
  });

  it('gives layers beyond the table the highest one', () => {
    // The highest layer comes first here, so taking the last row would give the wrong one.
    const levels = filled(ExcelMAbyssBuffLevel, [{ _id: '20', buff1: 3 }, { _id: '1' }]);
    expect(levels.getDataById(999)?.buff1).toBe(3);
  });

  it('draws three different affixes, or as many as there are', () => {
    const buffGrade = [{ id: 1, value: 0.1 }];
    const affix = (id: number) => ({
      _id: String(id),
      buffGrade1: buffGrade,
      buffGrade2: [{ id: 1, value: 0.2 }],
      buffGrade3: buffGrade,
    });
    const affixes = filled(ExcelMAbyssBuffGrade, [301, 302, 303, 304].map(affix));
    // One draw could be free of repeats by chance, so it is done fifty times. Four affixes for
    // three places leave room for a repeat.
    for (let i = 0; i < 50; i++) expect(new Set(affixes.getThreeBuffGrade()).size).toBe(3);
    expect(filled(ExcelMAbyssBuffGrade, [301, 302].map(affix)).getThreeBuffGrade()).toHaveLength(2);

    // The text is set after the rows were parsed, so it has to be looked up later than that.
    texts({ 'AbyssBuffGrade:desc:301': 'health {value}%' });
    const described = affixes.getDataById(301);
    // Grades count from 1, and 0 reads as the first one. The value is a fraction: 0.1 is shown as
    // 10%, and 0.2 of the second grade as 20%.
    expect([0, 1, 2].map((grade) => described?.getDesc(grade))).toEqual([
      'health 10%',
      'health 10%',
      'health 20%',
    ]);
  });
});

describe('phantom', () => {
  it('is keyed by text and counts its levels by rows', () => {
    const levels = filled(ExcelMPhantomLevel, [
      { _id: '7', hpValue: 100 },
      { _id: '7', hpValue: '150' },
    ]);
    // Both rows have the id 7. The level count takes them as two, while the lookup finds the later
    // one.
    expect(levels.maxLevel).toBe(2);
    expect(levels.getDataById('7')?.hpValue).toBe(150);
    expect(levels.getDataById(7 as unknown as string)).toBeUndefined();
  });

  it('fills the numbers into the texts of the first buffs only', () => {
    texts({ 'phatombuff:desc:1': '{value}%', 'phatombuff2:desc:1': '{value}%' });
    const row = { _id: '1', buffGrade1: [{ id: 1, value: 0.3 }] };
    expect(filled(ExcelMPhantomBuff, [row]).getDataById('1')?.desc).toBe('30%');
    // The same row and the same kind of text, but here the placeholder stays in the description.
    expect(filled(ExcelMPhantomBuff2, [row]).getDataById('1')?.desc).toBe('{value}%');
  });

  it('finds the last tier with a chest', () => {
    const tiers = filled(ExcelMPhantomRewards, [
      { _id: 'A', itemBox_rewards: 'box1' },
      { _id: 'B', reward: [{ id: 'coin', count: 5 }] },
      { _id: 'C', itemBox_rewards: 'box2' },
    ]);
    // Tier B has a reward but no chest. The last tier with one is C, and the search gives
    // undefined if there is none.
    expect(tiers.getFinalItemBoxRewards()?.id).toBe('C');
    // The cell says `count`, the parsed reward `num`.
    expect(tiers.getAllData()[1].rewards).toMatchObject([{ id: 'coin', num: 5 }]);
    expect(filled(ExcelMPhantomRewards, [{ _id: 'A' }]).getFinalItemBoxRewards()).toBeUndefined();
  });
});
