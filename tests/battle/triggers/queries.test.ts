/*
 * Asks real trigger systems, built from a few triggers each, what they would add, allow or change,
 * and compares the answers with fixed figures. Most cases are table rows that hold the triggers,
 * the skill or debuff and the expected answer. Before each test the shared battle is replaced and
 * the random numbers are seeded again, so neither changes to the battle nor earlier draws carry
 * over. Answers that depend on chance are asked thousands of times and judged by their rate or
 * their bounds.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { CPlayerModel } from '#game/battle/hero/CPlayerModel';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import { EmBulletType } from '#game/skills/SkillConst';
import { GM } from '#main/core/config/GM';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';
import {
  type EnemyTraits,
  enemy,
  fakeBattle,
  type Given,
  joinRaid,
  skill,
  systemOf,
} from '#tests/battle/triggers/fakes';
import { only } from '#tests/battle/triggers/sources';
import { playAdvancedWith } from '#tests/player/advancedRecord';

const { Frozen, Vertigo } = EmStateType;
/**
 * Replaced before each test, so tests may freely change its fields. It must not be read while the
 * tests are being declared, since it is still unset then.
 */
let battle: ReturnType<typeof fakeBattle>;

beforeAll(() => playAdvancedWith(only()));
beforeEach(() => {
  battle = fakeBattle();
  // With the same seed before each test, the measured rates don't depend on which tests ran
  // earlier.
  seed(7);
});

/** Returns how often, out of 1, the answer is truthy. */
function rateOf(ask: () => unknown): number {
  // The answers needn't be booleans: a number such as an extra damage counts as a success when it
  // isn't 0.
  return Array.from({ length: 20_000 }, ask).filter(Boolean).length / 20_000;
}

/**
 * The inherited wave belongs to the enemy, while waveNow is the wave that the battle has reached.
 * The field wall is the wall's remaining health in percent, and debuff is the type of the debuff
 * that deals the damage.
 */
interface Hit extends EnemyTraits {
  debuff?: number;
  wall?: number;
  waveNow?: number;
}

// Many rows come in pairs that differ in one detail, to pin down a limit or an exception. Trigger
// 1059 adds 50 with the wall at 29 percent and nothing at 30; trigger 1022 still counts for an
// enemy of wave 5 but not of wave 6. When changing a row, keep its partner on the other side of
// the limit.
describe('the damage addition', () => {
  // biome-ignore format: one case a line
  it.each<[Given, number, Hit, number]>([
    [[1005, 50], 101, {}, 50],
    [[1005, 50], 105, {}, 0],
    [[1009, 50], 137, {}, 50],
    [[1105, 10, 70], 152, {}, 70],
    [[1022, 50], 101, { wave: 5 }, 50],
    [[1022, 50], 101, { wave: 6 }, 0],
    [[1071, 50], 105, {}, 50],
    [[1071, 50], 105, { debuff: 301 }, 0],
    [[1015, 50], 105, { debuff: 301 }, 50],
    [[1015, 50], 105, { debuff: 413 }, 0],
    [[1251, 50], 105, { debuff: 413 }, 50],
    [[1251, 50], 105, {}, 0],
    [[1024, 50], 101, { states: [Frozen] }, 50],
    [[1264, 50], 101, { states: [Frozen] }, 0],
    [[1260, 50], 146, { states: [Frozen] }, 50],
    [[1067, 50], 101, { states: [Frozen] }, 0],
    [[1067, 50], 101, { states: [Vertigo] }, 50],
    [[1025, 50], 101, { rank: 'elite' }, 50],
    [[1025, 50], 101, {}, 0],
    [[1218, 50], 101, { monstertype: 3 }, 50],
    [[1054, 50], 101, { y: -80 }, 50],
    [[1054, 50], 101, { y: -79 }, 0],
    [[1059, 50], 101, { wall: 29 }, 50],
    [[1059, 50], 101, { wall: 30 }, 0],
    [[1227, 50], 101, { wall: 99 }, 0],
    [[1267, 50], 121, { wall: 41 }, 50],
    [[1237, 50], 101, { wall: 41 }, 250],
    [[1234, 50], 101, {}, 50],
    [[1234, 50], 105, {}, 0],
    [[1033, 50], 101, {}, 200],
    [[1262, 50], 105, {}, 100],
    [[1245, 50], 101, {}, 0],
    [[1246, 50, 10], 101, { waveNow: 4 }, 20],
    [[1064, 50], 101, {}, -50],
    [[1274, 1, 50], 101, {}, -50],
    [[1289, 0], 154, { monstertype: 1 }, -600],
    [[1289, 1000], 154, { monstertype: 1 }, 0],
    [[1038, 50], 146, {}, -50],
    [[1038, 50], 101, {}, 0],
    [[1048, 250, 50], 105, {}, -50],
  ])('of %j for skill %i on %j is %i', (given, skillId, hit, addition) => {
    battle.wallPercent = hit.wall ?? 100;
    battle.model.waveNow = hit.waveNow ?? 1;
    // Without a debuff the system gets null, which means that the skill itself hits. Otherwise it
    // gets an object with nothing but a debuff type.
    const debuff = hit.debuff ? ({ model: { debuffType: hit.debuff } } as CDebuffCtrl) : null;
    expect(systemOf([given]).getDamageAddition(skill(skillId), enemy(hit), debuff)).toBe(addition);
  });

  it('sums triggers, and follows the battle from one hit to the next', () => {
    // At full wall health, trigger 1059 adds nothing, so skill 101 gets 50 + 20 = 70. At 10
    // percent it adds 300 for both skills: 101 gets 370, and 105, which the 1005 triggers don't
    // cover, gets 300. The system isn't rebuilt in between, so it can't have kept the old wall
    // health.
    const system = systemOf([
      [1005, 50],
      [1005, 20],
      [1059, 300],
    ]);
    expect(system.getDamageAddition(skill(101), enemy())).toBe(70);
    battle.wallPercent = 10;
    expect([101, 105].map((id) => system.getDamageAddition(skill(id), enemy()))).toEqual([370, 300]);
  });

  it('takes each side’s own triggers, and the raid’s buff for both', () => {
    joinRaid(1, 1002);
    // The values 1 and 2 show whose trigger was used. Without them, the raid's buff is left: 500
    // for skill 105 on either side, -250 for skill 101 and 0 for skill 115.
    const system = systemOf([[1016, 1]], [[1016, 2]]);
    const skills = [skill(105), skill(105, true), skill(101, true), skill(115)];
    expect(skills.map((each) => system.getDamageAddition(each, enemy()))).toEqual([501, 502, -248, 1]);
  });

  it('varies within its bounds', () => {
    const system = systemOf([
      [1027, 400],
      [1266, 1500],
    ]);
    // The exact ends are expected, so the sample must be large enough to reach both. From -200 to
    // 399 there are 600 whole numbers, which makes about 13 draws for each.
    const bounds = (ask: () => number) => {
      const answers = Array.from({ length: 8000 }, ask);
      return [Math.min(...answers), Math.max(...answers)];
    };
    const [tornado, target] = [skill(149), enemy()];
    expect(bounds(() => system.getDamageAddition(tornado, target))).toEqual([-200, 399]);
    expect(bounds(() => system.getDamageAdditionFD(tornado))).toEqual([-200, 499]);
  });
});

// biome-ignore format: one case a line
it.each<[Given, boolean, EnemyTraits, number]>([
  [[1029, 20, 500], true, {}, 20],
  [[1029, 90, 500], true, {}, 50],
  [[1029, 20, 500], false, {}, 0],
  [[10210, 9, 50], true, {}, 50],
  [[1074, 30], false, {}, 30],
  [[1276, 30, 100], false, {}, 10],
  [[1238, 1000], false, { hp: 640 }, 640],
  [[1238, 1000], false, { rank: 'elite' }, 0],
])('the extra damage of %j (critical: %s) on %j is %i', (given, critical, traits, extra) => {
  // The third argument stays at 100 in all rows. For trigger 1029, raising the first value from 20
  // to 90 raises the answer only from 20 to 50, which shows its cap.
  expect(systemOf([given]).getAdditionalAdditionsDamage(skill(105), enemy(traits), 100, critical)).toBe(extra);
});

it('unhurt enemies invite critical hits', () => {
  // Asks about an unhurt enemy and one that lacks a single HP.
  const chances = (...given: Given[]) =>
    [1000, 999].map((hp) => systemOf(given).checkCriticalStrike(enemy({ hp })));
  // Two triggers of the same kind don't add up: 500 and then 300 give 300, not 800.
  expect(chances([1271, 500], [1271, 300])).toEqual([300, 0]);
  expect(chances([1035], [1271, 300])).toEqual([1000, 0]);
});

/**
 * Called while the table below is declared, before any battle is faked. That works because skill
 * and enemy don't touch Combat. The caster and target are made once and serve all 20,000
 * questions.
 */
const slays = (rank: EnemyTraits['rank']) => {
  const [caster, target] = [skill(101), enemy({ rank })];
  return (system: TriggerSystem) => system.getAdditionalAdditionsDamage(caster, target, 100, false);
};
/**
 * Shared by several tests, so calls recorded on it would pile up from one test to the next.
 */
const missiles = skill(101);

// biome-ignore format: one case a line
it.each<[string, Given, (system: TriggerSystem) => unknown, number]>([
  ['slays an ordinary enemy', [10206, 39, 2], slays('ordinary'), 0.4],
  ['seldom slays an enemy', [10206, 0.1, 2], slays('ordinary'), 0],
  ['slays an elite', [10206, 39, 2], slays('elite'), 0.2],
  ['slays a boss', [10206, 39, 2], slays('boss'), 0.1],
  ['pierces a reduction', [10204, 300], (system) => system.neglectingDamageReduction(missiles.model), 0.3],
  ['sends an enemy back', [10207, 49], (system) => system.teleportBackToBirthPoint(), 0.1],
  ['casts again', [10201, 200], (system) => system.extraReleaseOnce(missiles), 0.2],
  ['casts only its own skill again', [1242, 1000], (system) => system.extraReleaseOnce(missiles), 0],
  ['gives a first pick', [10208, 19], (system) => system.cardSelectBeforeGameStarts(), 0.2],
  ['limits new skills', [10203, 600], (system) => system.cardSelectLimit(), 0.6],
  ['dodges an attack', [1149, 19], (system) => system.defensiveWallInjuryImmunity(0, 0), 0.2],
  ['throws a projectile back', [1146, 29], (system) => system.defensiveWallDamageRebound(0, false), 0.3],
])('a chance %s', (_, given, ask, rate) => {
  const system = systemOf([given]);
  // For a rate of 0.6, the standard deviation over 20,000 questions is about 0.0035, so 0.012
  // leaves more than three of them. An expected 0 also accepts a rare success, such as a rate of
  // 0.01.
  expect(Math.abs(rateOf(() => ask(system)) - rate)).toBeLessThan(0.012);
});

describe('the shape of a skill', () => {
  // biome-ignore format: one case a line
  it.each([
    ['getSkillCD', [[1003, 50], [1087, 100]], 127, -150],
    ['getSkillCD', [[1263, 50], [1087, 100]], 105, 200],
    ['getMoveSpeed', [[1023, 80]], 110, 80],
    ['getPenetrationCount', [[1026, 2], [1063, 1], [1102, 5]], 101, 3],
    ['getSkillCatapult', [[1256], [1256], [1257, 2]], 110, 5],
    ['getBulletCountAddUp', [[1274, 0], [1064, 300], [1275, 2]], 101, 4],
    ['getDamageCount', [[1083, 2], [1084, 3]], 127, 5],
    ['getDamageRangeRadius', [[1069, 10, 40]], 105, 40],
    ['getSkillAttackRange', [[1105, 200]], 152, 200],
    ['getSkillAttackRange', [[1130, 9, 200]], 154, 200],
  ] as const)('%s with %j for %i is %i', (query, given, id, answer) => {
    // The rows are constants so that the query keeps its literal type and can index the system.
    expect(systemOf(given)[query](skill(id).model)).toBe(answer);
  });

  // biome-ignore format: one case a line
  it.each([
    ['getDebuffTimeAddUp', [1081, 50, 600], 115, 405, 0.6],
    ['getDebuffTimeAddUp', [1081, 50, 600], 115, 406, 0],
    ['getDebuffTimeAddUp', [1240, 1000, 500], 110, 410, 0.5],
    ['getDebuffTimeAddUp', [1240, 1000, 500], 137, 410, 0],
    ['getDebuffTimeAddUp', [1235, 1000, 500], 137, 407, 0.5],
    ['getDebuffTimeAddUp', [1118, 1, 2, 3], 110, 410, 0],
    ['getDebuffTimeAddition', [1247, 90], 137, 320, 90],
    ['getDebuffTimeAddition', [1018, 90], 105, 401, 90],
    ['getDebuffTimeAddition', [1018, 90], 105, 402, 0],
    ['getDebuffRangeAddition', [1079, 90, 40], 115, 303, 90],
    ['getDebuffRangeAddition', [1079, 90, 40], 115, 304, 90],
    ['getDebuffRangeAddition', [1069, 90, 40], 105, 301, 40],
    ['getDebuffRangeAddition', [1116, 2, 1, 4], 105, 301, 40],
    ['getDebuffDistanceAddition', [1107, 10, 90], 121, 402, 90],
    ['getDebuffTractionForceAddition', [1099, 10, 90], 149, 414, 90],
  ] as const)('%s with %j for %i and debuff %i is %d', (query, given, id, debuff, answer) => {
    // The two time queries use different units: getDebuffTimeAddUp turns a value of 600 into 0.6,
    // while getDebuffTimeAddition returns 90 as it is.
    expect(systemOf([given])[query](skill(id).model, EmBulletType.Meteor, debuff)).toBe(answer);
  });

  it('gains from a raid’s buff', () => {
    // Built before the player joins a raid, so the answers below show that the buff is looked up
    // at each question. The second joinRaid replaces the first.
    const system = systemOf([]);
    joinRaid(1, 1010);
    expect(system.getPenetrationCount(missiles.model)).toBe(1);
    joinRaid(1, 1020);
    const times = [401, 402].map((debuff) =>
      system.getDebuffTimeAddition(missiles.model, EmBulletType.Meteor, debuff),
    );
    expect(times).toEqual([300, 0]);
  });

  it('obeys the developer’s cooldown', ({ onTestFinished }) => {
    // GM is shared by all tests, so the reset is registered before the value is set and runs even
    // if the expectation fails.
    onTestFinished(() => void (GM.E3 = undefined));
    GM.E3 = 900;
    // The answer is -900 and not -950: the developer's value takes the place of the trigger's 50.
    expect(systemOf([[1003, 50]]).getSkillCD(missiles.model)).toBe(-900);
  });
});

describe('the start of a battle', () => {
  it('learns and replaces skills, and counts picks and refreshes', () => {
    // All the triggers sit in one system, so each query has to pick out those that concern it.
    const system = systemOf([[1038], [1049], [1113], [1036], [1233], [10209, 2]]);
    expect([system.getInitialSkills(), system.getReplaceSkills()]).toEqual([[146, 154], [110]]);
    expect([system.cardSelectBeforeGameStarts(), system.getSkillRefreshCount()]).toEqual([2, 2]);
  });

  it('raises the hero and the wall, and ignores a partner who isn’t there', () => {
    const hero = new CPlayerModel();
    // The hero is a real model with a ratio of its own, so only the rise is compared.
    const critical = hero.criticalStrikeRatio;
    Object.assign(Combat, { player: { model: hero } });
    const [skin] = ExcelWallSkin.Inst.getAllWallSkinList();
    // The skin's level 2 is why hp2 is expected in the last recorded call.
    SPlayer.Inst.hWall.skinList = { [skin.id]: { id: skin.id, level: 2 } };
    const system = systemOf([
      [1002, 40],
      [1302, 7],
      [14002, 5],
      [1225, 3],
      [1215, 80],
      [1052, 200, 2],
    ]);
    system.doBeforeGameStarts();
    // Asks for the partner's side, though no partner exists. If this changed anything, the rise of
    // 40 or the list of exactly three calls below would no longer match.
    system.doBeforeGameStarts(true);
    expect(hero.criticalStrikeRatio - critical).toBe(40);
    // Skill 105 gets 12, the sum of the 7 and the 5 given above, while skill 149 gets nothing.
    expect([105, 121, 149].map((id) => hero.getSkillAttackAdd(id))).toEqual([12, 3, 0]);
    expect(battle.calls).toEqual([
      ['addShieldMax', 80],
      ['addDefensiveWallMaxHP', 200],
      ['addDefensiveWallMaxHP', ExcelWallUpgrade.Inst.getWallUpgradeDataByKey('1')!.wallHP + skin.hp2],
    ]);
  });
});
