/*
 * Puts wall skills into a small fight, makes the wall take a blow and reads off which charges,
 * projectiles and damage follow. The blow comes from an enemy that walks up or from strike, which
 * dispatches the same event by hand with a chosen damage. Charges are read live from the skill
 * records, launched projectiles through a spy on addBullet. Some tests first swap one value of a
 * skill with setValue, which has to happen before the blow. The last test runs hero skills
 * instead, and compares the strength of their hits when the wall launches projectiles of the same
 * family.
 */
import { expect, it, vi } from 'vitest';
import { lastLevel } from '#bundles/excel/balance';
import { curve } from '#bundles/excel/table';
import { wallCards } from '#bundles/excel/world/wallRewards';
import { cardOf, lastWallSkillLevel } from '#bundles/excel/world/wallSkills';
import { Combat } from '#game/battle/Combat';
import { WallSkillMgr } from '#game/battle/wall/WallSkillMgr';
import { effectAt } from '#game/castle/wall/wallMarkup';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { MathUtils } from '#main/core/util/MathUtils';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { damageTo, startArena } from '#tests/battle/skills/arena';
import { post, recordOf, strike, wallFight } from '#tests/battle/wall/wallFight';
import { HeadlessGame } from '#tools/battle/HeadlessGame';
import { raiseTo } from '#tools/bench/balance/expectedPlayer';

// Awaited at module level, so the game is open before the tests below are registered, and is
// opened once for the whole file.
await HeadlessGame.open();

const [TANKS, SWORDS, NET, GRENADES, MINES] = [3301, 3401, 3402, 3501, 2402];
const ALL = [TANKS, SWORDS, NET, GRENADES];

/** The skills whose projectiles the wall borrows, with a card that makes them hurt for a while. */
const BORROWED: readonly (readonly [wallSkill: number, skill: EmSkillGroup, cards: readonly number[]])[] = [
  [2601, EmSkillGroup.PulsedLaser, []],
  [TANKS, EmSkillGroup.RollingWood, [237, 126]],
  [SWORDS, EmSkillGroup.IceConeTechnique, [113, 223, 223]],
  [NET, EmSkillGroup.ElectromagneticNetwork, []],
  [GRENADES, EmSkillGroup.Grenade, [156]],
  [3601, EmSkillGroup.HurricaneTechnique, [281, 159]],
];

/**
 * Reads the live records in the order of the given skills. A count may fall below zero, since a
 * volley can spend more than is left.
 */
const charges = (skills = ALL) => skills.map((skill) => recordOf(skill).initialquantity);

/**
 * The spy still lets addBullet do its work. It sees just the bullets added after this call, so it
 * has to be set up before the blow. The returned function reads the recorded calls afresh, so one
 * watcher can be asked repeatedly while the fight goes on.
 */
function watchBullets() {
  const added = vi.spyOn(Combat.skillSystem, 'addBullet');
  return (type: EmBulletType) =>
    added.mock.calls.flatMap(([batch]) => batch).filter((bullet) => bullet.bulletType === type);
}

/**
 * Changes one value of a skill for the current record alone. The values are copied, and the new
 * cfg merely inherits from the old one, so the shared table row stays as it was. The replaced
 * getValues ignores the level it is asked for.
 */
function setValue(skill: number, index: number, value: number): void {
  const record = recordOf(skill);
  const values = Object.assign([...record.cfg!.getValues(record.level)], { [index]: value });
  record.cfg = Object.create(record.cfg!, { getValues: { value: () => values } });
}

it.each([
  [TANKS, EmBulletType.SuperTankWallSkinSkill2],
  [SWORDS, EmBulletType.IceConeWallSkinSkill],
  [NET, EmBulletType.ElectromagneticNetworkWallSkinSkill],
  [GRENADES, EmBulletType.GrenadeWallSkinSkill2],
])('wall skill %i hurts an enemy that strikes the wall, once per charge', async (skill, type) => {
  const fight = await wallFight([skill]);
  // A cooldown of 60 seconds outlasts the test, so no charge refills and a further launch could
  // not be explained by one.
  Object.assign(recordOf(skill), { cooldown: 60, cd: 60 });
  const launched = watchBullets();
  const { model } = fight.spawn({ id: 106, x: 150, y: -420, attack: 1 });
  fight.until(() => launched(type).length, 10);
  const count = launched(type).length;
  // The enemy keeps striking during these five seconds. With the charge gone, the number of
  // projectiles has to stay the same.
  fight.run(5);
  expect(model.currHP).toBeLessThan(model.maxHP);
  expect([launched(type).length, ...charges([skill])]).toEqual([count, 0]);
});

it.each([NET, MINES])('each hit of wall skill %i deals the damage that its text tells', async (number) => {
  const fight = await wallFight([number]);
  // Takes the random spread out of the damage, so that the ratio below is the same on each run.
  vi.spyOn(MathUtils, 'makeRandomByRange').mockReturnValue(0);
  const enemy = post(fight, { x: 90, y: -400 });
  strike(1);
  // Stops at the first damage, so that a second hit cannot be added to the one that is compared.
  fight.until(() => damageTo(enemy), 20);
  // Captures the number before the words for "times attack". A text that tells 1.5 with a total
  // attack of 200 would call for a hit of about 300, give or take 5%.
  const [, told] = effectAt(recordOf(number).cfg!, 1).match(/([\d.]+)倍攻击/)!;
  expect(damageTo(enemy) / LogicFormula.calculateTotalAttack() / Number(told)).toBeCloseTo(1, 1);
});

it('keeps its tanks and nets, but not its swords and grenades, when nobody is near', async () => {
  const fight = await wallFight(ALL);
  post(fight, { y: 300 });
  strike(0);
  fight.run(0.1);
  // In the order of ALL: tanks and net keep their charge, swords and grenades spend theirs,
  // although the blow did no damage and the enemy stands far up the field.
  expect(charges()).toEqual([1, 0, 1, 0]);
});

it('throws tanks half a second apart at different enemies, overdrawing its charges', async () => {
  const fight = await wallFight([TANKS]);
  WallSkillMgr.Instance.Init();
  setValue(TANKS, 6, 4);
  for (const x of [-200, 0, 200]) post(fight, { x, y: -450 });
  const launched = watchBullets();
  strike(1);
  // Looks at 0.25, 0.75, 1.25 and 1.75 seconds, a quarter second away from the moments when throws
  // fall due. The first throw takes the one charge, the next two push the count to -1 and -2, and
  // then there is no fourth enemy to throw at.
  const left = [0.25, 0.5, 0.5, 0.5].flatMap((seconds) => {
    fight.run(seconds);
    return charges([TANKS]);
  });
  expect(left).toEqual([0, -1, -2, -2]);
  const xs = launched(EmBulletType.SuperTankWallSkinSkill2).map((tank) => tank.getPosition().x);
  expect(xs.sort((a, b) => a - b)).toEqual([-200, 0, 200]);
});

it('throws its grenades at the enemies closest to the wall', async () => {
  const fight = await wallFight([GRENADES]);
  setValue(GRENADES, 5, 2);
  const enemies = [300, -300, 0].map((y) => post(fight, { y }));
  const launched = watchBullets();
  strike(1);
  const targets = launched(EmBulletType.GrenadeWallSkinSkill2).map(({ model }) => model.target!);
  // The wall lies at the bottom, so the enemy at -300 (index 1) comes first and the one at 0
  // (index 2) second. The one at 300 gets nothing. No time passes after the blow, so both grenades
  // are launched within it.
  expect(targets.map((target) => enemies.indexOf(target))).toEqual([1, 2]);
});

it('drops the throws that fall due after the battle', async () => {
  const fight = await wallFight([NET]);
  setValue(NET, 5, 3);
  for (const x of [-200, 0, 200]) post(fight, { x, y: -450 });
  const record = recordOf(NET);
  strike(1);
  fight.run(0.2);
  Core.message.dispatchEvent('GameFailed');
  fight.run(3);
  // The first net took the charge. A later throw would have pulled the count below zero, as the
  // tanks do, so zero shows that the rest were dropped.
  expect(record.initialquantity).toBe(0);
});

it.each(BORROWED)(
  "wall skill %i makes the hero's own skill %i no weaker, and at most half as strong again",
  async (wallSkill, skillId, cards) => {
    const id = `wallskill${wallSkill}`;
    // The curve starts at level 1, so index 4 would mean level 5: the first level at which the
    // card of this wall skill turns up.
    const found = curve(1, lastLevel, wallCards).findIndex(([card]) => card?.id === cardOf(id)) + 1;
    for (const [level, wallLevel] of [
      [found, 1],
      [lastLevel, lastWallSkillLevel],
    ]) {
      // Twelve monsters stand in three rows of four, with x from -120 to 120 and y from 0 to 180.
      // Their huge health keeps them alive, so the targets do not thin out between the
      // measurements.
      const { fight, skill } = await startArena(skillId, {
        cards,
        monsters: Array.from({ length: 12 }, (_, i) => ({
          x: 80 * (i % 4) - 120,
          y: 90 * (i >> 2),
          hp: 1e9,
        })),
        build(player, world) {
          raiseTo(level, player, world);
          player.character.wall.skillList = { [id]: { id, level: wallLevel } };
          player.character.wall.useSkill[1] = { 2: { skillId: id } };
        },
      });
      const damageIn = watchOwnDamage(skill.model);
      const before = damageIn(() => fight.run(12));
      strike(1);
      fight.run(4);
      const after = damageIn(() => fight.run(12));
      const total = sumOf([...before.values()].map(({ sum }) => sum));
      // Scales the damage of each source by how much its strongest hit grew, so that the number of
      // hits, which varies with collisions, does not count. Sources of 600 and 400 whose strongest
      // hits go from 100 to 120 and from 50 to 50 give 720 + 400 = 1120 against 1000, a ratio of
      // 1.12.
      const grown = sumOf([...before].map(([what, { sum, most }]) => (sum * after.get(what)!.most) / most));
      expect(grown / total, `stage ${level}`).toBeGreaterThan(0.95);
      expect(grown / total, `stage ${level}`).toBeLessThan(1.5);
    }
  },
  30_000,
);

/** Returns a function that tells, by its source, the damage that the hero's own projectiles deal meanwhile. */
function watchOwnDamage(model: CSkillModel) {
  let dealt = new Map<string, { sum: number; most: number }>();
  vi.spyOn(MathUtils, 'makeRandomByRange').mockReturnValue(0);
  // The originals are bound before they are replaced below. Otherwise the wrappers would call
  // themselves without end.
  const [hit, tick] = [model.calcSkillDamage.bind(model), model.calcDebuffDamage.bind(model)];
  // Books a hit under its bullet type and debuff type, with 0 for a direct hit, and hands the
  // damage back unchanged so that the fight goes on as usual. Types with WallSkin in their name
  // belong to the wall and are left out.
  const note = (bullet: EmBulletType, debuff: number, damage: number) => {
    const what = `${EmBulletType[bullet]} ${debuff}`;
    const { sum, most } = dealt.get(what) ?? { sum: 0, most: 0 };
    if (!what.includes('WallSkin')) dealt.set(what, { sum: sum + damage, most: Math.max(most, damage) });
    return damage;
  };
  // Fixed values stand in for the remaining arguments, whatever the caller passes, so hits are
  // compared on equal terms.
  model.calcSkillDamage = (bullet, enemy) => note(bullet.bulletType, 0, hit(bullet, enemy, 0, false, 1000));
  model.calcDebuffDamage = (debuff, enemy) =>
    note(debuff.model.bulletType, debuff.debuffType, tick(debuff, enemy, 0, false, 1000));
  return (action: () => void) => {
    dealt = new Map();
    action();
    return dealt;
  };
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);
