/*
 * Feeds small handmade rows to the campaign and monster tables and checks what their lookups,
 * rewards, weighted draws and descriptions return. The rows mix numbers with numeric strings and
 * leave out columns on purpose of the cases, so conversion and defaults are tested along with the
 * results. Before each test the random generator is seeded and the texts are emptied; a test that
 * needs names or descriptions supplies its own.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { ExcelMMapFormer } from '#main/tables/campaign/ExcelMMapFormer';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import { texts } from '#tests/tables/load';

beforeEach(() => {
  // Makes the weighted draws below come out the same on each run.
  seed(7);
  texts({});
});

describe('levels', () => {
  const levels = new ExcelMLevel();
  // The coin appears in both `rewardBase` and `rewardPer`, once as a string, so the two must be
  // added as numbers and merged into one stack.
  levels.parsingJsonData([
    {
      _id: '1',
      Area: 1,
      rewardBase: [{ id: 'coin', count: '10' }],
      rewardPer: [{ id: 'coin', count: 2 }],
      rewardOne: [{ id: 'one', count: 1 }],
      rewardThree: [{ id: 'three', count: 1 }],
      rewardFour: [{ id: 'four', count: 1 }],
      rewardFiveItem: [{ id: 'drop', Eweight: '3' }],
      rewardSix: [{ id: 'six', count: 1 }],
    },
    { _id: '2', Area: 2, levelBg: 'bg03' },
    { _id: '3', Area: 1 },
  ]);

  // Two waves pay 10 + 2 × 2 = 14 coins, while a single wave still pays the base of 10. The extra
  // items join at later counts: 'one' is there at 2, 'three' at 4 but not yet at 3. Without a
  // count the level is taken as fully cleared, and 50 coins are 10 + 20 × 2.
  it.each([
    [0, { coin: 10 }],
    [1, { coin: 10 }],
    [2, { coin: 14, one: 1 }],
    [3, { coin: 16, one: 1 }],
    [4, { coin: 18, one: 1, three: 1 }],
    [6, { coin: 22, one: 1, three: 1, four: 1, drop: 1 }],
    [undefined, { coin: 50, one: 1, three: 1, four: 1, drop: 1, six: 1 }],
  ])('pay for %s cleared waves, one stack an item', (waves, reward) => {
    const stacks = levels.getDataById(1)?.getAllReward(waves) ?? [];
    expect(Object.fromEntries(stacks.map(({ id, num }) => [id, num]))).toEqual(reward);
    // Building an object hides repeated ids, so the number of stacks is compared separately.
    expect(stacks).toHaveLength(Object.keys(reward).length);
  });

  it('pay the same again: a reward leaves the table as it was', () => {
    const level = levels.getDataById(1);
    // If merging added to the table's own stack, the second call would return more coins than the
    // first.
    expect(level?.getAllReward(6)).toEqual(level?.getAllReward(6));
  });

  it('belong to chapters and have a background', () => {
    // Levels 1 and 3 name no background and get 'bg01'.
    expect(levels.getDataByAreaId(1).map((level) => [level.id, level.levelBg])).toEqual([
      [1, 'bg01'],
      [3, 'bg01'],
    ]);
    expect(levels.getDataByAreaId(9)).toEqual([]);
  });
});

describe('waves', () => {
  const waves = new ExcelMLevelWave();
  const monster = [
    { id: '201', weight: '1' },
    { id: '202', weight: 0 },
    { id: '203', weight: 3 },
  ];
  waves.parsingJsonData([
    { _id: 'a', level: 3, wave: 5, monster },
    { _id: 'b', level: 3, wave: 1, monster: [{ id: 201, weight: 0 }] },
    { _id: 'c', level: 3, wave: 2 },
  ]);

  it('are counted by their highest number', () => {
    // Three rows, but the highest wave number is 5. Gaps such as wave 4 count towards the total
    // and yet have no data.
    expect(waves.getTotalWavesInLevel(3)).toBe(5);
    expect(waves.getTotalWavesInLevel(4)).toBe(0);
    expect(waves.getDataById(3, 4)).toBeUndefined();
  });

  it('draw monsters by weight, and 0 where none has any', () => {
    const drawn = { 201: 0, 202: 0, 203: 0 } as Record<number, number>;
    for (let i = 0; i < 4000; i++) drawn[waves.getDataById(3, 5)?.getOneMonsterId() ?? 0]++;
    expect(drawn[202]).toBe(0);
    // Weights 1 and 3 should give about 1000 and 3000 of the 4000 draws. With 0 digits the ratio
    // may be off by less than 0.5.
    expect(drawn[203] / drawn[201]).toBeCloseTo(3, 0);
    // Wave 1 has a monster of weight 0 and wave 2 has no list at all; both answer 0.
    expect(waves.getDataById(3, 1)?.getOneMonsterId()).toBe(0);
    expect(waves.getDataById(3, 2)?.getOneMonsterId()).toBe(0);
  });
});

it('the opening story keeps every line in table order', () => {
  texts({ 'Former:desc:2': 'second', 'Former:desc:1': 'first' });
  const former = new ExcelMMapFormer();
  former.parsingJsonData([{ _id: '2' }, { _id: '1' }, { _id: '3' }]);
  // The order is that of the rows, not of the ids, and a line without a text stays as an empty
  // string.
  expect(former.getAllContent()).toEqual(['second', 'first', '']);
});

it('monsters are found by their key or by its two numbers', () => {
  texts({ 'MonsterList:name:201_2': '哥布林' });
  const monsters = new ExcelMMonster();
  monsters.parsingJsonData([
    { _id: '201_1', listID: 201, map: 1, show_size: 0 },
    { _id: '201_2', listID: 201, map: 2, show_size: '2', size: '1.2' },
  ]);
  // Both lookups must lead to the same object, not to equal copies.
  expect(monsters.getDataByListIdAndMap(201, 2)).toBe(monsters.getDataById('201_2'));
  expect(monsters.getDataByListIdAndMap(201, 3)).toBeUndefined();
  // A `show_size` of 0 becomes 1, and sizes given as strings become numbers.
  expect([...monsters.getAllMonsterData().values()]).toMatchObject([
    { showSize: 1, name: '' },
    { showSize: 2, size: 1.2, name: '哥布林' },
  ]);
});

describe('monster buffs', () => {
  // The "%" directly after a place decides the scale: 0.15 turns into 15 there, while 0.4
  // elsewhere is rounded to 0. A place that cannot be filled stays in the text as it is.
  it.each([
    ['a fraction before "%" in hundredths', 'slows by {value}%', { value: 0.15 }, 'slows by 15%'],
    ['other numbers rounded', '{value} hits, {time1} s', { value: 0.4, time1: '2.6' }, '0 hits, 3 s'],
    ['only the first place of a name', '{value} and {value}', { value: 3 }, '3 and {value}'],
    ['the name of a monster', 'calls {count} {monster}', { count: 2, monster: 201 }, 'calls 2 哥布林'],
    ['no monster without a name', 'calls {monster}', { monster: 999 }, 'calls {monster}'],
    ['no monster without an id', 'calls {monster}', {}, 'calls {monster}'],
  ])('fill into their description %s', (_, text, cells, filled) => {
    // Monster 201 is named through the text of its key '201_1'; 999 has none, so its place
    // remains.
    texts({ 'MonsterList:name:201_1': '哥布林' });
    expect(new MMonsterDebuffExcelData().parsingData(cells).makeDesc(text)).toBe(filled);
  });

  it('name one skill or several', () => {
    // The shape of the cell is kept: one string gives one number, a list gives a list, and a
    // missing cell stays undefined.
    const skillOf = (skill: unknown) => new MMonsterDebuffExcelData().parsingData({ skill }).skill;
    expect(skillOf('110')).toBe(110);
    expect(skillOf(['101', '105'])).toEqual([101, 105]);
    expect(skillOf(undefined)).toBeUndefined();
  });
});
