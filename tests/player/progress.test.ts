/*
 * Checks how level results turn into stars and boxes, and how phantom records are kept. Levels are
 * read from plain records into an HPVE, which then updates its level objects in place. The phantom
 * part is filled from a server record first and then moved on by single progress reports.
 */
import { expect, it } from 'vitest';
import { HPhantom } from '#main/player/progress/HPhantom';
import { HPVE } from '#main/player/progress/HPVE';
import type { LevelRecord, PhantomMonster, PhantomPart } from '#main/player/records';
import { load } from '#tests/tables/load';

// Level 1 has 20 as its last wave, so a result with 19 is no win.
load({ LevelWaves: [1, 20].map((wave) => ({ _id: `1_${wave}`, level: 1, wave })) });

const result = (changes: Partial<LevelRecord>): LevelRecord => ({
  levelId: 1,
  time: 60,
  hpRate: 100,
  passCount: 1,
  pipeCount: 20,
  pickReward1: false,
  pickReward2: false,
  pickReward3: false,
  ...changes,
});

// Full health earns 3 stars, 99 earns 2 and 49 earns 1. Level 77 has no waves in the table, so a
// pipeCount of 0 does not stand in the way of a win.
it.each([
  [{}, 3, true],
  [{ hpRate: 99 }, 2, true],
  [{ hpRate: 49 }, 1, true],
  [{ hpRate: 0 }, 0, false],
  [{ pipeCount: 19 }, 0, false],
  [{ levelId: 77, pipeCount: 0, hpRate: 1 }, 1, true],
])('a level result of %j earns %i stars, won: %s', (changes, stars, isWon) => {
  const level = new HPVE({ 1: result(changes) }).levels.values().next().value!;
  expect([level.stars, level.hasPass()]).toEqual([stars, isWon]);
});

it('a level that is played again stays the same object; its boxes count by its stars', () => {
  // Health 50 earns 2 stars, so boxes 1 and 2 count and the picked box 3 does not. The replay at
  // full health earns the third star, and its record has only box 1 picked.
  const pve = new HPVE({ 1: result({ hpRate: 50, pickReward1: true, pickReward3: true }) });
  const level = pve.getLevelDataById(1)!;
  expect(pve.allLevelBoxHasGot()).toBe(false);
  pve.updateLevelDataById(1, 2);
  expect(pve.allLevelBoxHasGot()).toBe(true);
  expect(pve.updateOneLevel(result({ pickReward1: true }))).toBe(level);
  expect([level.stars, pve.allLevelBoxHasGot(), pve.getMaxLevel()]).toEqual([3, false, 1]);
  expect(pve.updateOneLevel(result({ levelId: 0 }))).toBeUndefined();
});

it('phantom records only rise, and buffs come in lists of lists', () => {
  const phantom = new HPhantom();
  expect([phantom.maxLevel, phantom.buffs]).toEqual([0, []]);
  // The input mixes single buffs with a nested list, numeric ids and missing weights; the result
  // is flat, with string ids and weight 0.
  const buffList = [{ id: 3 }, [{ id: 5, weight: 2 }, { id: 6 }]] as unknown as PhantomMonster['buffList'];
  const boss = { id: '9', maxHp: 0, maxHarm: 50, maxLevel: 5, refreshCount: 0, time: 0, buffList };
  phantom.parsersInitData({
    monsterId: '9',
    count: 2,
    pickList: {},
    monsterList: { 9: boss },
  } as unknown as PhantomPart);
  expect(phantom.monster?.buffList).toEqual([
    { id: '3', weight: 0 },
    { id: '5', weight: 2 },
    { id: '6', weight: 0 },
  ]);
  // Level 4 is below the record of 5 and changes nothing.
  phantom.updateProgress('9', 4);
  expect(phantom.monster).toMatchObject({ maxLevel: 5, maxHarm: 50 });
  phantom.updateProgress('9', 6, 60, 7);
  expect(phantom.monster).toMatchObject({ maxLevel: 6, maxHarm: 60, maxHp: 7 });
});
