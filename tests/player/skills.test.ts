/*
 * Drives one SkillSystem through level changes, upgrade results and the init event, over small
 * tables loaded once. The system is shared by the tests, so before each one a new HSkills with
 * skill 101 at level 3 goes into SPlayer.Inst, and the event makes the system take it up.
 */
import { beforeEach, expect, it } from 'vitest';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { HSkills } from '#main/player/skills/HSkills';
import { SkillSystem } from '#main/player/skills/SkillSystem';
import { ValueEx } from '#main/player/ValueEx';
import { load } from '#tests/tables/load';

/**
 * Level 0 has a row too, so levels(101, 5) gives six rows, 101_0 to 101_5.
 */
const levels = (skill: number, highest: number) =>
  Array.from({ length: highest + 1 }, (_, level) => ({ _id: `${skill}_${level}` }));

load({
  Skill: [{ _id: 101 }, { _id: 105 }, { _id: 110 }],
  SkillUpgrade: [...levels(101, 5), ...levels(105, 2), ...levels(110, 2)],
  SkillUpgradeConsumption: levels(101, 5).map((row, i) => ({ ...row, consumptionCoins: 100 * i })),
  SkillUnlock: [
    { _id: 1, level: 1, unlockSkills: 101 },
    { _id: 2, level: 3, unlockSkills: 105 },
    { _id: 3, level: 6, unlockSkills: 110 },
  ],
});

const system = new SkillSystem();
const held = () => [...SPlayer.Inst.hSkills.getAllUnlockedSkill()];

beforeEach(() => {
  const hSkills = new HSkills({ list: { 101: { id: '101', level: 3 } } });
  Object.assign(SPlayer.Inst, { level: new ValueEx(1), hSkills });
  Core.message.dispatchEvent('OnMorvSkillSystemInitSkillData');
});

it('a level-up opens the skills of every level passed on the way', () => {
  // Going from 1 to 5 passes level 3, which opens 105 at skill level 0. Skill 110 needs level 6
  // and stays closed.
  SPlayer.Inst.level.setNewData(5);
  expect(held()).toEqual([
    [101, 3],
    [105, 0],
  ]);
  expect(system.getSkillDataById(105)?.skillUid).toBe('105_0');
  expect(system.getSkillDataById(110)).toBeUndefined();
});

it('an upgrade raises the held skill and turns to the next price, which ends at the highest level', () => {
  const skill = system.getSkillDataById('101')!;
  const price = () => skill.excelSkillUpgradeConsumption.consumptionCoins;
  // The price belongs to the next level: a skill at 3 reads row 101_4, so 100 * 4. At level 5
  // there is no next row, and the last price stays.
  expect(price()).toBe(400);
  system.skillUpgradeResult({ id: '101', level: 4 });
  expect([held(), price()]).toEqual([[[101, 4]], 500]);
  system.skillUpgradeResult({ id: '101', level: 5 });
  expect(price()).toBe(500);
  // A result for a skill that isn't held must not add it.
  system.skillUpgradeResult({ id: '999', level: 1 });
  expect(held()).toEqual([[101, 5]]);
});

it('badges of levels that were passed or tapped count as seen', () => {
  const seen = () => system.skillRedPointData.get(101);
  // The index is the skill level. Levels 0 to 2 lie below the held 3 and count as seen, while 3
  // itself waits for a tap.
  expect(seen()).toEqual([true, true, true, false, false, false]);
  system.updateSkillRedPointData(101, 3);
  expect(seen()?.[3]).toBe(true);
  expect(system.skillRedPointData.get(105)).toEqual([false, false, false]);
});

it('a fresh record of a new day keeps the listeners of held skills', () => {
  const heard: number[] = [];
  system.getSkillDataById(101)!.addLevelListener((_, level) => heard.push(level));
  // The new record raises 101 from 3 to 4, so the old listener has to hear that 4 as well as the
  // later 5.
  SPlayer.Inst.hSkills.updateData({ list: { 101: { id: '101', level: 4 }, 105: { id: '105', level: 0 } } });
  Core.message.dispatchEvent('OnMorvSkillSystemInitSkillData');
  system.skillUpgradeResult({ id: '101', level: 5 });
  expect(heard).toEqual([4, 5]);
});
