import { random, randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { type Act, always, filtered, Hook, targeted, value1, value2, wins } from '#game/rules/triggers/Hook';
import { GLYPHS, LEARNING_GEMS } from '#game/rules/triggers/hooks/start';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { REPLACING_GEMS, span } from '#game/rules/triggers/TriggerConfig';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';

/** The debuff is `none` for a direct hit. */
type DamageRule = Act<number, CEnemyCtrl, Debuff, CSkillModel>;

const EXPLOSIONS = new Set<Debuff>([
  Debuff.explosion,
  Debuff.fireExplosion,
  Debuff.thunder,
  Debuff.arcaneExplosion,
  Debuff.deathMark,
]);
const BURNS = new Set<Debuff>([
  Debuff.burning,
  Debuff.frostbite,
  Debuff.burningGround,
  Debuff.steadyPull,
  Debuff.chill,
]);
const SPLASHES = new Set<Debuff>([Debuff.electricBurst, Debuff.thunder]);

/** From the wall's position to where attackers stand. */
const WALL_DEPTH = 220;
const NEAR_WALL = 400;
const MOST_SKILLS_COUNTED = 4;
const FULL_SERIES = 4;

/** Adds the trigger's value while the condition holds. */
const valueIf =
  (holds: (enemy: CEnemyCtrl, debuff: Debuff, skill: CSkillModel) => boolean): DamageRule =>
  (t, enemy, debuff, skill) =>
    holds(enemy, debuff, skill) ? t.value() : 0;

const inState = (state: EmStateType) => valueIf((enemy) => enemy.hasDebuff(state));
const weakened = valueIf((enemy) => enemy.hasNegativeEffects());
const byEffects = (t: Trigger, enemy: CEnemyCtrl) => t.getDamageAddition(enemy);
const wallPercent = () => Combat.model.getRemainHPercentage();
const wallStepsLost = (percentPerStep: number) => Math.floor((100 - wallPercent()) / percentPerStep);
const wavesPassed = () => (Combat.model.waveNow || 1) - 1;

function isNearWall(enemy: CEnemyCtrl): boolean {
  const foot = Combat.areaCtrl.getDefensiveWallPosition().y + WALL_DEPTH;
  return Math.abs(enemy.getPosition().y - foot) <= NEAR_WALL;
}

/** Per mille. */
export const damageAddition = new Hook<number, CEnemyCtrl, Debuff, CSkillModel>(
  // By skill
  targeted([...span(1005, 1014), 1016, 1233, 1263, ...span(14101, 14106)], value1),
  targeted(1105, value2),
  // Gems whose main effect grows by whole numbers, or not at all
  targeted([1075, 1114, 1256], value1),
  // It has no record to name its skill.
  filtered(1258, (_, { id }) => id === EmSkillGroup.PulsedLaser, value1),
  targeted([1077, 1095, 10104], value2),
  always(1026, value2),
  targeted(
    [1017, 1019, 1020, 1022, 1063, 1081, 1094, 1099, 1101, 1107, 1108, ...span(1201, 1213)],
    byEffects,
  ),
  // A glyph's value is in percent.
  targeted(GLYPHS, (t) => 10 * t.value()),
  always(1272, value1),

  // By kind of hit
  targeted(1069, (t, _, debuff) => (debuff ? t.value() : 0)),
  targeted(1071, (t, enemy, debuff) => (debuff ? 0 : byEffects(t, enemy))),
  always(
    1015,
    valueIf((_, debuff) => EXPLOSIONS.has(debuff)),
  ),
  always(
    1251,
    valueIf((_, debuff) => BURNS.has(debuff)),
  ),

  // By enemy
  always(1024, weakened),
  targeted(1264, weakened),
  always(1252, inState(EmStateType.Frozen)),
  targeted(1260, inState(EmStateType.Frozen)),
  always(1253, inState(EmStateType.Vertigo)),
  targeted(1067, inState(EmStateType.Vertigo)),
  always(1254, inState(EmStateType.ReduceSpeed)),
  always(1255, inState(EmStateType.Paralysis)),
  always(
    1025,
    valueIf(({ model }) => model.isBoss() || model.isElite()),
  ),
  always(span(1216, 1220), (t, { model }) => (model.monstertype === t.id - 1215 ? t.value() : 0)),
  always(1054, valueIf(isNearWall)),

  // By the wall's health
  always(
    1059,
    valueIf(() => wallPercent() < 30),
  ),
  always(
    1227,
    valueIf(() => wallPercent() >= 100),
  ),
  targeted(1267, (t) => t.value() * wallStepsLost(30)),
  always(1237, (t) => t.value() * wallStepsLost(10)),

  // By progress
  always(
    1234,
    valueIf((_enemy, _debuff, skill) => Combat.cardSystem.getSkillNumBySeries(skill.series) >= FULL_SERIES),
  ),
  always(1033, (t) => t.value() * Math.min(Combat.cardSystem.activatedSkillCount, MOST_SKILLS_COUNTED)),
  always(1262, (t) => t.value() * Combat.cardSystem.activatedSkillSeries1Count),
  always(1245, (t) => t.value() * wavesPassed()),
  always(1246, (t) => t.value() - t.value(2) * wavesPassed()),

  // By chance
  always(1027, (t) => randomInt(-200, t.value())),
  targeted(1280, (t) => (wins(t, 1000) ? t.value(2) : 0)),

  // Drawbacks
  targeted([1064, 1283], (t) => -t.value()),
  targeted([1085, 1274], (t) => -t.value(2)),
  targeted(1289, (t, { model }) => (model.isFly() ? (t.value() || 400) - 1000 : 0)),
  filtered(
    LEARNING_GEMS,
    (t, skill) => t.isInitialSkills(skill),
    (t) => -t.value(),
  ),
  filtered(
    REPLACING_GEMS,
    (t, skill) => t.isReplaceSkills(skill),
    (t) => -t.value(2),
  ),
);

const shareOf =
  (types: readonly EmBulletType[], index: number) =>
  (t: Trigger, type: EmBulletType): number =>
    types.includes(type) ? t.value(index) / 1000 : 0;

/** The share of their skill's damage that the projectiles of a gem deal; 0 for all of it. */
export const projectileShare = new Hook<number, EmBulletType>(
  targeted([1106, 10115], shareOf([EmBulletType.SphericalLightning01], 3)),
  targeted([1104, 10110], shareOf([EmBulletType.LittleMeteor], 3)),
  always(1132, shareOf([EmBulletType.FocusingLaserSkinSkill, EmBulletType.FocusingLaserSkinSkill01], 3)),
  targeted(1138, shareOf([EmBulletType.LittleTornadoSkinSkill], 2)),
);

/** By raid buff: the series that gains `val1`, and those that lose `val2` and `val3`. */
export const RAID_SERIES: Readonly<Record<number, readonly [number, number, number] | undefined>> = {
  1001: [4, 5, 6],
  1002: [2, 3, 1],
  1003: [3, 2, 1],
  1004: [5, 4, 6],
  1005: [1, 6, 2],
  1006: [6, 1, 2],
};

/** A share of the enemy's maximum HP, capped at a share of the attack. Both values are out of `whole`. */
const cappedShare = (t: Trigger, enemy: CEnemyCtrl, attack: number, whole: number) =>
  Math.min(enemy.model.maxHP * t.value(), attack * t.value(2)) / whole;

function executionOdds(t: Trigger, { model }: CEnemyCtrl): number {
  if (model.isOrdinary()) return 100;
  return (model.isBoss() ? 200 : 100) * (t.value(2) || 10);
}

/** Flat damage of a separate hit. Takes the enemy, the hero's attack and whether the hit was critical. */
export const extraDamage = new Hook<number, CEnemyCtrl, number, boolean>(
  always(1029, (t, enemy, attack, critical) => (critical ? cappedShare(t, enemy, attack, 1000) : 0)),
  always(10210, (t, enemy, attack, critical) => (critical ? cappedShare(t, enemy, attack, 100) : 0)),
  targeted(1074, (t, { model }) => (model.maxHP * t.value()) / 1000),
  targeted(1276, (t, enemy, attack) => cappedShare(t, enemy, attack, 1000)),
  always(1238, (t, { model }) => (model.isOrdinary() && wins(t, 1000) ? model.currHP : 0)),
  // It is drawn for every hit, so this chance in percent can be a fraction.
  always(10206, (t, enemy) => (random() * executionOdds(t, enemy) < t.value() ? enemy.model.currHP : 0)),
);

const isUnhurt = ({ model }: CEnemyCtrl) => model.currHP > 0 && model.currHP >= model.maxHP;

export const certainCritical = new Hook<boolean, CEnemyCtrl>(always(1035, (_, enemy) => isUnhurt(enemy)));

export const criticalChance = new Hook<number | undefined, CEnemyCtrl>(
  always(1271, (t, enemy) => (isUnhurt(enemy) ? t.value() : undefined)),
);

export const criticalSpread = new Hook<number>(targeted(1266, (t) => randomInt(-200, t.value() - 1000)));

export const debuffDamage = new Hook<number, Debuff>(
  targeted(1079, (t, debuff) => (SPLASHES.has(debuff) ? t.value(2) : 0)),
);

export const reductionPierced = new Hook<number | undefined>(
  always([1032, 10204], (t) => (wins(t, 1000) ? 1000 : undefined)),
  always(1270, (t) => (wins(t, 1000) ? randomInt(0, 1000) : undefined)),
);

export const affixOverride = new Hook<number>(always(1236, value1));

export const immunityPierced = new Hook<number>(always(10205, value1));

export const sendsBack = new Hook<boolean>(always(10207, (t) => wins(t, 100 * (t.value(2) || 5))));
