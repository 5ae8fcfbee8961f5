/*
 * Sends battle events to a TriggerSystem that holds a few chosen triggers, and checks what the
 * system does in answer. `systemOf` takes the triggers as an id followed by its values, with the
 * partner's list second. The answers are recorded in four places: the calls on the casting skill,
 * the calls on the battle, its debuffs, and the helper skills that it hands out. The battle is new
 * for each test, while the player's record is loaded once for all of them.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { WallImmunity } from '#game/rules/triggers/TriggerSystem';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { EmBulletType } from '#game/skills/SkillConst';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';
import { ExcelWallSkinSkill } from '#main/tables/wall/ExcelWallSkinSkill';
import { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';
import {
  enemy,
  fakeBattle,
  type Given,
  joinRaid,
  skill,
  systemOf,
  trigger,
} from '#tests/battle/triggers/fakes';
import { only } from '#tests/battle/triggers/sources';
import { playAdvancedWith } from '#tests/player/advancedRecord';

const { None, Blocked, Dodged } = WallImmunity;
/**
 * Carries both states, so that triggers which ask for a frozen or burning enemy can answer.
 */
const target = enemy({ states: [EmStateType.Frozen, EmStateType.Burning] });
/**
 * Burns as the target does, so that its lack of health is what keeps debuffs off it.
 */
const corpse = enemy({ hp: 0, states: [EmStateType.Burning] });
let battle: ReturnType<typeof fakeBattle>;

beforeAll(() => playAdvancedWith(only()));
beforeEach(() => {
  battle = fakeBattle();
});

const debuffs = () => battle.debuffs.map(({ debuffType, time }) => [debuffType, time]);
/**
 * Casts made through a helper skill, without the method's name. A helper that was not asked for
 * gives an empty list, so "no cast" can be compared like any other result.
 */
const castsOf = (helper: number) => battle.helpers.get(helper)?.calls.map((call) => call.slice(1)) ?? [];

describe('a hit', () => {
  // The three gaps are spelled out because the comparison counts the places of an array: the waves
  // must come last, after them.
  const storm = (type: EmBulletType, waves: number) => [
    'castSkillByTriggerWave',
    type,
    7,
    undefined,
    undefined,
    undefined,
    waves,
  ];

  // biome-ignore format: one case a line
  it.each<[Given, number, unknown[][]]>([
    [[1065, 1000, 600], 101, [['debuff', 405, 0.6]]],
    [[1065, 0, 600], 101, []],
    [[1065, 1000, 600], 105, []],
    [[1092, 1000], 137, [['debuff', 320, 2]]],
    [[1072, 2500], 105, [['debuff', 401, 2.5]]],
    [[1073, 12, 2], 105, [storm(EmBulletType.FireStorm, 2)]],
    [[1073, 13, 2], 105, []],
    [[1080, 12, 400], 115, [['AdditionalRangeDamage', 400, target]]],
    [[1104, 12, 3], 146, [['castSkillByTrigger', EmBulletType.LittleMeteor, 3, target]]],
    [[1277, 200], 105, [['castUnreinforcedFireballByTrigger', EmBulletType.UnreinforcedFireball, 1, target, 200]]],
    [[1286, 2, 90], 152, [['castSkillByTrigger', EmBulletType.SphericalLightning01, 2, target, 90]]],
    [[1090, 1000], 133, [['castLaserRefractionByTrigger', EmBulletType.FocusingLaserRefraction, 1, target]]],
  ])('with %j is answered by skill %i', (given, id, calls) => {
    const caster = skill(id);
    // Each case is the twelfth hit. A trigger set to 12 therefore fires and one set to 13 does
    // not. Durations are given in milliseconds and reach the debuff in seconds, as 600 becomes
    // 0.6. A chance of 0 stops the debuff that 1000 lets through.
    systemOf([given]).checkHitTimes(caster, 12, target);
    expect(caster.calls).toEqual(calls);
  });

  it('counts for each of two gems on its own', () => {
    const caster = skill(101);
    const system = systemOf([
      [1068, 20, 1],
      [10101, 26, 2, 0, 14],
    ]);
    // Hits 20, 40 and 60 call one wave, hits 26 and 52 call two. A counter shared by both gems
    // would break this alternation.
    for (let hits = 1; hits <= 60; hits++) system.checkHitTimes(caster, hits, target);
    const waves = caster.calls.map((call) => call.at(-1));
    expect(waves).toEqual([1, 2, 1, 2, 1]);
  });

  it('calls further bolts only while the cast has struck a single enemy', () => {
    const system = systemOf([
      [1114, 0, 2],
      [1134, 3, 1],
    ]);
    const casters = [101, 141].map((id) => skill(id));
    for (const lone of [true, false]) {
      for (const caster of casters) {
        // The answer of `isFirstHit` decides whether bolts are called. The round with `false` must
        // add nothing, so each caster ends with one call and not two.
        caster.isFirstHit = () => lone;
        system.checkHitTimes(caster, 1, target);
      }
    }
    expect(casters.map(({ calls }) => calls)).toEqual([
      [['castSkillByTrigger', EmBulletType.ShadowBolt, 2, target]],
      [['castSkillByTrigger', EmBulletType.LightningChainSkinSkill, 3, target, 1]],
    ]);
  });

  it('borrows the lightning chain, and for the net only inside a field', () => {
    const system = systemOf([
      [1077, 2],
      [1287, 3],
    ]);
    const inField = enemy({ inField: true });
    system.checkHitTimes(skill(115), 1, target);
    // The first hit is outside a field and casts nothing; the second is inside and casts 3.
    for (const struck of [target, inField]) system.checkHitTimes(skill(152), 1, struck);
    const chain = EmBulletType.UnreinforcedLightningChain;
    // Both casts are recorded on helper 141, although skills 115 and 152 made the hits.
    expect(castsOf(141)).toEqual([
      [chain, 2, target],
      [chain, 3, inField],
    ]);
  });

  it('joins the burns of the chain into one, and puts no debuff on the dead', () => {
    const system = systemOf([
      [1097, 1000],
      [1097, 500],
      [1074, 5],
      [1072, 1000],
      [1278, 20, 5],
    ]);
    const casters = [skill(141), skill(105), skill(149)];
    // The corpse comes first, while the lists are still empty. The same hits on the living target
    // then show that these triggers do fire.
    for (const caster of casters) system.checkHitTimes(caster, 1, corpse);
    expect([debuffs(), casters[1].calls]).toEqual([[], []]);
    for (const caster of casters) system.checkHitTimes(caster, 1, target);
    // The values 1000 and 500 of the two 1097 triggers give one burn of 1.5 seconds, not two
    // burns.
    expect(debuffs()).toEqual([
      [401, 1.5],
      [401, 1],
      [415, 3],
    ]);
    expect(battle.debuffs[2]).toMatchObject({ percentage: 2, target, skill: casters[2] });
  });
});

it('a kill shortens cooldowns, prolongs projectiles and leaves fields', () => {
  const system = systemOf([
    [1078, 100],
    [1088, 300],
    [1239, 200],
    [1096, 4000],
  ]);
  const chain = skill(141);
  for (const killer of [skill(115), skill(133), skill(149), chain]) system.skillKillEnemy(killer, corpse);
  // Projectiles are prolonged in seconds, so 300 becomes 0.3, while the cooldown reduction is
  // passed on as the 100 it was.
  expect(battle.calls).toEqual([
    ['reduceAllSkillCD', 100],
    ['longer', EmBulletType.FocusingLaser, 0.3],
    ['longer', EmBulletType.Tornado, 0.2],
  ]);
  expect(chain.calls).toEqual([['debuff', 306, 4]]);
});

it('the laser stuns the survivors and sweeps every so many casts, cones call a curtain, a lonely nova returns sooner', () => {
  const system = systemOf([
    [1083, 2, 800],
    [1093, 250],
    [1086, 8, 2],
    [1118, 1],
  ]);
  const [laser, nova, cone] = [skill(127), skill(137), skill(110)];
  // Three enemy ids are handed over and one stun is recorded. Enemy 1 of the fake battle is dead,
  // so it gets none.
  system.skillCompleted(laser, [0, 1, 9], 0);
  // With a period of 8, the seventh cast does nothing and the eighth sweeps twice.
  for (const casts of [7, 8]) system.checkCastTimes(laser, casts);
  for (const casts of [9, 10]) system.checkCastTimes(cone, casts);
  // Of the hit counts 0, 1 and 2, a single one shortens the cooldown.
  for (const hits of [0, 1, 2]) system.skillCompleted(nova, [], hits);
  expect(laser.calls).toEqual([
    ['debuff', 407, 0.8],
    ['castSkillByTrigger', EmBulletType.XRayScanning, 2],
  ]);
  expect(nova.calls).toEqual([['reduceSkillCD', 250]]);
  expect(cone.calls).toEqual([['castSkillByTrigger', EmBulletType.IceFall, 1]]);
});

it('ball lightning splits and leaves fields, each on its own timer', () => {
  const system = systemOf([
    [1106, 2000, 150],
    [1290, 1000, 3000],
  ]);
  const [ball, bullet] = [skill(164), {} as CBulletCtrl];
  // Nine steps of 0.25 make 2.25 seconds: the timer of 2000 ms runs out once and the one of 1000
  // ms twice. Quarters add up without rounding error, so the timers end exactly on a step.
  for (let step = 0; step < 9; step++) system.skillWorking(0.25, bullet, ball, 0, { x: 5, y: 6 });
  expect(ball.calls).toEqual([
    ['castSkillByTrigger', EmBulletType.SphericalLightning01, 6, undefined, 150, bullet],
  ]);
  expect(debuffs()).toEqual([
    [422, 3],
    [422, 3],
  ]);
  expect(battle.debuffs[0]).toMatchObject({ range: 100, position: { x: 5, y: 6 } });
});

describe('timed wall skills', () => {
  // As the tests below show, 3 is the debuff's time in seconds, 0.25 its strength (250 in
  // thousandths), 0.8 the damage rate and the final 4 the cooldown in seconds.
  const sweep: Given = [1153, 2, 3, 0.25, 0.8, 4];

  it('wait for the first attack, then cast at once and after every cooldown', () => {
    const system = systemOf([sweep, [1158, 1, 3, 0.2, 0.5, 2, 16]]);
    // A minute is longer than either cooldown, so it is the missing attack that holds the casts
    // back.
    system.doUpdate(60);
    expect(battle.helpers.size).toBe(0);
    system.enemyWalkIntoWall(true);
    const casts = Array.from({ length: 6 }, () => {
      system.doUpdate(1);
      return castsOf(127).length;
    });
    // The counts are running totals: one cast in the first second and the next four seconds later,
    // in the fifth. The other skill has a cooldown of 16 seconds and casts once in this time.
    expect(casts).toEqual([1, 1, 1, 1, 2, 2]);
    expect(castsOf(157)).toEqual([[EmBulletType.HurricaneTechniqueWallSkinSkill, 1, undefined, 2]]);
  });

  it('don’t run for a guest', () => {
    // The identity is set before the system is made. The attack and the update that follow are
    // those that lead to a cast outside a raid.
    joinRaid(2);
    const system = systemOf([sweep]);
    system.enemyWalkIntoWall(true);
    system.doUpdate(1);
    expect(battle.helpers.size).toBe(0);
  });

  it('of a worn skin take their figures from its star, and the stronger of two likes counts', () => {
    const worn = trigger(1153);
    worn.wallSkinSkill = ExcelWallSkinSkill.Inst.getExcelWallSkinSkillDataByKey('wss1001_5');
    const { val1, val3, dmgVal } = worn.wallSkinSkill!;
    const type = EmBulletType.XRayScanningWallSkinSkill;
    const system = systemOf([]);
    // The list is replaced directly, because ids and values alone cannot carry a `wallSkinSkill`.
    system.setTriggers([worn]);
    system.enemyWalkIntoWall(true);
    system.doUpdate(1);
    system.skillHitTarget(skill(127), type, target);
    expect(castsOf(127)).toEqual([[type, val1, undefined, expect.any(Number)]]);
    expect(debuffs()).toEqual([[408, val3]]);

    // Puts an ordinary trigger of the same id beside the worn one. A rate of 0.1 loses to the
    // skin's `dmgVal / 100` and a rate of 9 wins, so the rates are neither added nor taken from
    // the last trigger.
    const rateBeside = (rate: number) => {
      system.setTriggers([worn, trigger(1153, 1, 3, 0.2, rate)]);
      return system.getDamageRate(skill(127).model, type);
    };
    expect([0.1, 9].map(rateBeside)).toEqual([dmgVal / 100, 9]);
  });

  it('leave the nets of other skills as strong as they are', () => {
    const worn = trigger(1156);
    // If it applied, 50 percent would halve the damage; the expected rate of 1 shows that it does
    // not.
    worn.wallSkinSkill = Object.assign(new ExcelWallSkinSkillData(), { dmgVal: 50 });
    const system = systemOf([]);
    system.setTriggers([worn]);
    expect(system.getDamageRate(skill(152).model, EmBulletType.ElectromagneticNetworkWallSkinSkill)).toBe(1);
  });

  it('change only their own projectiles', () => {
    const system = systemOf([sweep]);
    const types = [EmBulletType.XRayScanning, EmBulletType.XRayScanningWallSkinSkill];
    for (const type of types) system.skillHitTarget(skill(127), type, target);
    expect(battle.debuffs).toMatchObject([{ debuffType: 408, time: 3, percentage: 250 }]);
    expect(types.map((type) => system.getDamageRate(skill(127).model, type))).toEqual([1, 0.8]);
  });
});

it('mines come in rows, also before the wall was attacked, and hit harder by their bonuses', () => {
  const system = systemOf([
    [1147, 8],
    [1148, 50],
    [1148, 100],
  ]);
  // No attack is reported here. With 8 seconds between rows, 17 seconds give two, at 8 and 16.
  for (let second = 0; second < 17; second++) system.doUpdate(1);
  const [attack, share] = [battle.model.attack, 0.3];
  // The bonuses of 50 and 100 percent are added before they multiply: 1 + 0.5 + 1 makes 2.5.
  // Multiplied one by one they would make 3.
  expect(battle.calls).toEqual(Array(2).fill(['placingLandmines', attack * share * 2.5]));
});

describe('an attack on the wall', () => {
  // biome-ignore format: one case a line
  it.each<[Given[], WallImmunity[], number]>([
    [[[1053, 3, 1500]], [Blocked, Blocked, Blocked, None], 3],
    [[[10202, 1, 1500], [1268, 1]], [Blocked, Blocked, None, None], 4],
    [[[1053, 1, 1500], [1268, 1]], [Blocked, None, None, None], 1],
    [[[1149, 100], [1053, 2, 1500]], [Dodged, Dodged, Dodged, Dodged], 2],
  ])('meets %j', (given, results, strikes) => {
    const system = systemOf(given);
    // 1268 works with 10202 and not with 1053: the first pair blocks twice and strikes four times,
    // while the second stays at one block and one blow.
    expect([0, 1, 2, 3].map((attacks) => system.defensiveWallInjuryImmunity(attacks, 0))).toEqual(results);
    // A dodge hides the block in the result but does not stop its blows: in the last case all four
    // attacks are dodged, and the two that 1053 would block are still answered.
    expect(battle.enemies[0].beingHit).toHaveBeenCalledTimes(strikes);
    expect(battle.enemies[0].beingHit).toHaveBeenCalledWith(150, false, 0);
  });

  it('is blocked without a blow at an attacker that has died since', () => {
    expect(systemOf([[1053, 1, 1500]]).defensiveWallInjuryImmunity(0, 1)).toBe(Blocked);
    expect(battle.enemies[1].beingHit).not.toHaveBeenCalled();
  });

  it('meets the host’s build and attack on the guest’s client', () => {
    joinRaid(2);
    const system = systemOf([[1268, 9]], [[1053, 1, 1000]]);
    expect([0, 1].map((attacks) => system.defensiveWallInjuryImmunity(attacks, 0))).toEqual([Blocked, None]);
    // Here 1000 yields a blow of 300, while 1500 yielded 150 above, so the blow is reckoned from
    // another attack value, the host's.
    expect(battle.enemies[0].beingHit).toHaveBeenCalledExactlyOnceWith(300, false, 0);
    expect(system.getDefensiveWallInjuryImmunity()).toBe(1);
  });

  it('is softened by the wall’s level, its skin and then by points', () => {
    const [skin] = ExcelWallSkin.Inst.getAllWallSkinList();
    const { hWall } = SPlayer.Inst;
    Object.assign(hWall, {
      level: 20,
      useSkinId: skin.id,
      skinList: { [skin.id]: { id: skin.id, level: 3 } },
    });
    // Level and skin are two separate factors that multiply, and the damage is divided by their
    // product.
    const defence =
      (1 + ExcelWallUpgrade.Inst.getWallUpgradeDataByKey('20')!.reduceDMG / 100) * (1 + skin.val3 / 100);
    const system = systemOf([
      [21052, 4],
      [1052, 200, 6],
      [1269, 200, 50],
    ]);
    // With a factor of 1 the next check would pass even if level and skin were ignored.
    expect(defence).toBeGreaterThan(1);
    // Division brings the damage back to 100, then 4 and 6 points come off, which leaves 90. In
    // the other order the points would weigh more.
    expect(system.defensiveWallReduceInjury(100 * defence)).toBeCloseTo(90);
    hWall.isUnLock = false;
    // A locked wall loses the factors of level and skin but keeps the points.
    expect(system.defensiveWallReduceInjury(100)).toBe(90);
  });

  it('is countered in melee and thrown back from afar, never the other way round', () => {
    const system = systemOf([
      [1144, 100],
      [1146, 100, 3],
    ]);
    for (const melee of [true, false]) system.defensiveWallSkill(40, 0, melee);
    // Both kinds of attack were reported, and one blow came of them: the 40 taken in melee is
    // returned as 80.
    expect(battle.enemies[0].beingHit).toHaveBeenCalledExactlyOnceWith(80, false, 0);
    expect([true, false].map((melee) => system.defensiveWallDamageRebound(0, melee))).toEqual([0, 3]);
  });

  it('casts for every share lost, each trigger by its own tally', () => {
    const system = systemOf([[1055], [1055], [1057, 100, 3]]);
    // Five blows of 20 out of 1000 add up to 100 thousandths. That reaches the 100 of 1057 once,
    // at the last blow, while each 1055 casts twice, four times in all. A shared tally would mix
    // these counts.
    for (let blow = 0; blow < 5; blow++) system.defensiveWallLossHP(20, 1000);
    expect(castsOf(121)).toEqual(Array(4).fill([EmBulletType.RollingWood, 1]));
    expect(castsOf(146)).toEqual([[EmBulletType.Meteor, 3]]);
  });

  it('makes a low wall immune only once', () => {
    const system = systemOf([
      [1058, 3000],
      [1058, 5000],
    ]);
    // The limit is just under 25 percent. Of 3000 and 5000 ms the longer one counts, as 5 seconds
    // and not 8, and the drop to 10 finds the immunity used up.
    expect([25, 24, 10].map((percent) => system.defensiveWallHPChange(percent))).toEqual([
      [false, 0],
      [true, 5],
      [false, 0],
    ]);
  });
});

it('both players’ builds heal the wall', () => {
  joinRaid(1);
  const system = systemOf(
    [
      [1060, 5],
      [1062, 10],
    ],
    [
      [1061, 60],
      [1231, 7],
    ],
  );
  for (const rank of ['ordinary', 'boss'] as const) system.oneEnemyDead(enemy({ rank }));
  system.oneWaveFinished();
  system.getSkillCard();
  // The order tells which death healed what: 5 for each enemy, and 60 after the second 5, so it
  // belongs to the boss.
  expect(battle.calls).toEqual([
    ['defensiveWallRestoreHP01', 5],
    ['defensiveWallRestoreHP01', 5],
    ['defensiveWallRestoreHP', 60],
    ['defensiveWallRestoreHP', 10],
    ['defensiveWallRestoreHP01', 7],
  ]);
});
