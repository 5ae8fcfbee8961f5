/*
 * Checks attack, combat power and skill effects against small made-up tables, so that each
 * expected number can be worked out by hand. The tables are loaded once, ahead of initConfig, and
 * the systems that LogicFormula reads are replaced by stubs before each test. The equipment and
 * gem stubs look at `worn` and `gems` when they are called, so a test changes the player by
 * assigning to these. LogicFormula remembers its last results in static fields, which are cleared
 * as well.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { features } from '#main/core/features';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { combatPower } from '#main/player/formulas/combatPower';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import type { EquipmentPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { HSkills } from '#main/player/skills/HSkills';
import { initConfig } from '#main/tables/initConfig';
import { stubFeatures } from '#tests/stubFeatures';
import { load } from '#tests/tables/load';

// Several rows are decoys that a wrong lookup would pick up: circle level 3 lies above the
// player's level 2, basic_crit is no attack, and upgrade 9 belongs to the player rather than the
// raid partner.
load({
  CircleLevel: [
    { _id: '1', AttributesType1: 'basic_atk', AttributesTypeParameter1: 7 },
    { _id: '2', AttributesType1: 'basic_crit', AttributesTypeParameter1: 5 },
    { _id: '3', AttributesType1: 'basic_atk', AttributesTypeParameter1: 1000 },
  ],
  Config: [
    { _id: 'Player_Cri_Basic', integerValue: 50 },
    { _id: 'Player_Cri_Damage_Basic', integerValue: 1500 },
  ],
  Equipment: [{ _id: '1', type: 2, basicAttack: 100 }],
  EquipUpgrade: [
    { _id: '3', attackValue: 45 },
    { _id: '9', attackValue: 900 },
  ],
  PlayerSkin: [{ _id: 'sk1' }],
  SkillUpgrade: [
    { _id: '101_0', unlockSkills: 681 },
    { _id: '101_1', unlockSkills: 682, injuryCoefficient: 3 },
    { _id: '101_2', unlockSkills: 683 },
    { _id: '101_3', unlockSkills: 684 },
    { _id: '101_4', unlockSkills: 685 },
    { _id: '105_1', unlockSkills: 681 },
  ],
  SkillUpgradeEffect: [
    { _id: 681, parameter: 1, parameter2: 999 },
    { _id: 682, parameter: 2, parameter2: 10 },
    { _id: 683, parameter: 3, parameter2: 20 },
    { _id: 684, parameter: 4, parameter2: 20 },
    { _id: 685, parameter: 5, parameter2: 30 },
  ],
  WallUpgrade: [{ _id: '4', wallHP: 3000 }],
});
initConfig();

/**
 * The value for combat power is 10 above the plain attack, so a sum shows which of the two was
 * read. Slots count from 1.
 */
const pieces = (...attacks: number[]) =>
  new Map(attacks.map((attack, i) => [i + 1, { totalAttack: attack, totalAttackCE: attack + 10 }]));
const gem = (id: string | undefined, quality: number) => ({ id, uid: id, quality });

let worn: Record<number, ReturnType<typeof pieces>>;
let gems: Record<number, ReturnType<typeof gem>[]>;

beforeEach(() => {
  worn = { 1: pieces(500), 2: pieces(100.6, 50.2) };
  // The gem without an id stands for an empty socket and must add nothing.
  gems = { 2: [gem('6214', 3), gem('6214', 3), gem('6203', 2), gem(undefined, 0)], 3: [gem('6203', 1)] };
  Object.assign(Morv, {
    hEquipSystem: { getEquipBySchemeIndex: (plan: number) => worn[plan] },
    gemSystem: {
      // Plans without gems and slots other than 2 answer null, which the formulas have to bear.
      getPlanGemstoneData: (plan: number, slot: number) => (slot === 2 ? (gems[plan] ?? null) : null),
      // Gem 6214 gives 30 attack. The 8000 of the other gem is no attack and would stand out in a
      // total.
      getGemstoneByUid: (uid: string) => ({ getValues: uid === '6214' ? [30, 1] : [8000] }),
    },
    skillSystem: { getAllSkillData: () => new Map([[101, { id: 101, level: 1 }]]) },
  });
  Object.assign(SPlayer.Inst, {
    hEquipments: { planId: 2 },
    hSkin: {
      // The skin 'unknown' has no table row, so its 5 stars are left out and the skins count 2.
      getSkinMap: () =>
        new Map([
          ['sk1', { isEnable: true, star: 2 }],
          ['unknown', { isEnable: true, star: 5 }],
        ]),
    },
    hWall: {
      getAtk: () => 4,
      getWallLevel: () => 4,
      getWallSkillList: () => ({ a: { level: 2 }, b: { level: 3 } }),
    },
  });
  stubFeatures({
    runeCircle: { level: () => 2 },
    lineup: {
      // The locked slot's level 9 is left out, which leaves 5 for the lineup.
      slots: () => [
        { isUnLock: true, level: 5 },
        { isUnLock: false, level: 9 },
      ],
    },
    powerEffect: { show: vi.fn() },
  });
  // With null here the next calculation has no earlier power to compare with.
  LogicFormula.lastCE = null;
  LogicFormula.lastValidCE = null;
});

describe('the attack', () => {
  it('adds the current plan, rounded down, its attack gems, the circle and the wall', () => {
    // Plan 2 has 100.6 + 50.2 = 150.8, rounded down after adding to 150. Two gems of 30, the
    // circle's 7 and the wall's 4 bring it to 221.
    expect(LogicFormula.calculateTotalAttack()).toBe(150 + 2 * 30 + 7 + 4);
  });

  it('is that of circle and wall before equipment and gems have arrived', () => {
    [worn, gems] = [{}, {}];
    expect(LogicFormula.calculateTotalAttack()).toBe(7 + 4);
  });

  it('can be set for tests', () => {
    GM.E1 = 500;
    // GM is shared, so the fixed attack must go again even if the test fails.
    onTestFinished(() => void (GM.E1 = undefined));
    expect(LogicFormula.calculateTotalAttack()).toBe(500);
  });

  it('of a raid partner comes from the partner’s plan and slot levels', () => {
    const level = (type: number, value: number) => ({ [type]: { type, level: value } });
    const plan = { 2: { id: '1', uid: 'a' } };
    const holder = (selectPlan: number, slotLevel: number) =>
      new HEquipments({
        selectPlan,
        typeList: level(2, slotLevel),
        equipmentPlan: { 3: plan, 1: { 2: {} } },
      } as unknown as EquipmentPart);
    // The partner wears piece 1 with basic attack 100 in a slot of level 3, which adds 45. Reading
    // the player's own holder instead would meet an empty plan 1 and a slot of level 9.
    Object.assign(SPlayer.Inst, { hEquipments: holder(1, 9), hEquipmentsOther: holder(3, 3) });
    expect(LogicFormula.calculateTotalAttackOther()).toBe(145);
    expect(LogicFormula.totalAttackOther).toBe(145);
  });
});

describe('combat power', () => {
  const known = {
    attack: 1000,
    injury: 3,
    skillLevels: 15,
    gems: 90,
    gemFactor: 1,
    skinStars: 2,
    lineupLevels: 5,
    critical: 100,
    criticalDamage: 1500,
    wallHp: 3000,
    wallSkillLevels: 5,
  };

  // The cases differ in injury and skillLevels alone, so setting these to 0 takes away 2132 of the
  // 2292.
  it.each([
    [{}, 2292],
    [{ injury: 0, skillLevels: 0 }, 160],
  ])('of a known build with %j is %i', (changes, power) => {
    expect(combatPower({ ...known, ...changes })).toBe(power);
  });

  it('takes the best plan for each term', () => {
    // The terms need not come from the same plan. Attack is best in plan 1, with 500 + 10, while
    // the gems are best in plan 2, where qualities 3, 3 and 2 give 90, 90 and 60.
    const power = combatPower({ ...known, attack: 510 + 7 + 4, skillLevels: 1, gems: 90 + 90 + 60 });
    expect(LogicFormula.calculateTotalCE()).toBe(power);
    expect([LogicFormula.lastCE, SPlayer.roleCE]).toEqual([power, power]);
  });

  it('tells everybody, and shows a change from the second time on', () => {
    const told = vi.spyOn(Core.message, 'dispatchEvent');
    const first = LogicFormula.calculateTotalCE(true);
    expect(told.mock.calls).toEqual([['update_CE', first], ['update_CERed']]);
    // The first result is announced but not shown, since there is no difference to show yet.
    expect(features.powerEffect!.show).not.toHaveBeenCalled();
    worn[1] = pieces(900);
    const second = LogicFormula.calculateTotalCE(true);
    expect(features.powerEffect!.show).toHaveBeenCalledWith(first, second, second - first);
    LogicFormula.calculateTotalCE();
    // The silent calculation in between leaves lastValidCE at the power from before the change,
    // while lastCE is the present one.
    expect([LogicFormula.lastValidCE, LogicFormula.lastCE]).toEqual([first, second]);
  });
});

it('the slots are of level 2 only if those of every plan are', () => {
  const wear = (...levels: number[]) => {
    // Each argument becomes one plan with a single slot. Past the last plan the stub gives
    // undefined, so wear() has no plans at all and counts as true.
    const plans = levels.map((level) => new Map([[1, { level }]]));
    Morv.hEquipSystem.getEquipBySchemeIndex = (plan) => plans[plan - 1] as never;
    return LogicFormula.calculatelLevel2();
  };
  expect([wear(), wear(2, 3), wear(2, 3, 1)]).toEqual([true, true, false]);
});

it('each skill gives its strongest effect on a series, the first of equals', () => {
  const list = { 101: { id: '101', level: 3 }, 105: { id: '105', level: 9 } };
  Object.assign(SPlayer.Inst, { hSkills: new HSkills({ list }), hSkillsOther: new HSkills({ list: {} }) });
  // Skill 101 at level 3 has reached 682, 683 and 684 with 10, 20 and 20. The tie goes to 683, the
  // earlier one, and 685 with its 30 needs level 4. The 999 of effect 681 must not show up through
  // either skill.
  expect(LogicFormula.getAllSkillUpgradeEffect()).toEqual([{ series: 3, id: 683, val: 20 }]);
  expect(LogicFormula.getAllSkillUpgradeEffect(true)).toEqual([]);
});
