/*
 * Carries out what triggers do when a skill hits, kills, starts or ends a cast, or has projectiles
 * in flight. A rule gets the trigger first and then the hook's arguments, takes its figures from
 * the trigger's values, and answers with a further cast, a debuff or a shorter cooldown. Small
 * factories wrap the shared conditions, such as a chance or every so many hits, around the act
 * itself. No counts are kept here: callers pass hits, casts and times in, and stackedOnHit writes
 * to the caller's map.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { type Act, always, Hook, targeted, value1 } from '#game/rules/triggers/Hook';
import {
  addDebuff,
  debuffParam,
  debuffThrough,
  directDebuff,
  directDebuffOn,
  helperSkill,
} from '#game/rules/triggers/hooks/actions';
import type { Trigger } from '#game/rules/triggers/Trigger';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

/** Takes the skill, the enemy and the skill's hit count. */
type HitRule = Act<void, CSkillCtrl, CEnemyCtrl, number>;

/**
 * The default for 1068, 1073 and 1076; their counterparts 10101 to 10103 read the volley from the
 * trigger's fourth value instead.
 */
const STORM_VOLLEY = 7;
const SPLIT_BALLS = 6;
const CASTS_PER_CURTAIN = 10;

/**
 * Trigger values hold milliseconds: 2500 becomes 2.5.
 */
const seconds = (t: Trigger, index = 1) => t.value(index) / 1000;
const value4 = (t: Trigger) => t.value(4);
/**
 * Effects whose debuff is 0 or absent drop out. Repeated ids stay, so two effects with the same
 * debuff count twice.
 */
const debuffsOf = (t: Trigger): number[] => t.effects.map((effect) => effect.getDebuff()).filter(Boolean);

const mayInflict =
  (debuff: Debuff, time: Act<number>, chance: Act<number> = value1): HitRule =>
  (t, skill, enemy) => {
    // The hit may already have killed the enemy, hence the check. The time is read only once the
    // roll has succeeded.
    if (rolls(chance(t)) && !enemy.isDead()) debuffThrough(skill, debuffParam(debuff, time(t)), enemy);
  };

/** Acts while the cast has struck only this enemy. */
const onLoneVictim =
  (act: HitRule): HitRule =>
  (t, skill, enemy, hits) => {
    if (skill.isFirstHit(enemy.uniqueId)) act(t, skill, enemy, hits);
  };

/** Whether a skill's count comes round for a trigger that acts every so many hits or casts. */
const comesRound = (count: number, every: number) => count > 0 && count % every === 0;

/** Acts every so many hits as the trigger's first value says. */
const counted =
  (act: HitRule): HitRule =>
  (t, skill, enemy, hits) => {
    // With a value of 5 this acts at hits 5, 10 and 15. A value of 0 never acts, because the
    // remainder is NaN. A count that jumps over a multiple misses that round, so the caller has to
    // report each hit.
    if (comesRound(hits, t.value())) act(t, skill, enemy, hits);
  };

/**
 * The first value is the number of hits between storms and the second goes along as the last
 * argument. No enemy is passed, unlike in the helper below, whose name the parameter hides inside
 * this function.
 */
const storm = (type: EmBulletType, volley: Act<number> = () => STORM_VOLLEY) =>
  counted((t, skill) =>
    skill.castSkillByTriggerWave(type, volley(t), undefined, undefined, undefined, t.value(2)),
  );

const volley = (type: EmBulletType) =>
  counted((t, skill, enemy) => skill.castSkillByTrigger(type, t.value(2), enemy));

/**
 * Casts through the lightning chain's helper skill rather than the one that hit, looked up with
 * the same `other` as that skill. Without such a helper nothing happens.
 */
function chainFrom(enemy: CEnemyCtrl, count: number, { model }: CSkillCtrl): void {
  helperSkill(EmSkillGroup.LightningChain, model.other)?.castSkillByTrigger(
    EmBulletType.UnreinforcedLightningChain,
    count,
    enemy,
  );
}

/**
 * Where a chance applies, it is the first value, so 1065 takes its time from the second and the
 * others have fixed times. 10108 multiplies its chance by ten: a value of 30 is rolled as 300.
 */
export const hit = new Hook<void, CSkillCtrl, CEnemyCtrl, number>(
  targeted(
    1065,
    mayInflict(Debuff.paralysis, (t) => seconds(t, 2)),
  ),
  targeted(
    1066,
    mayInflict(Debuff.freeze, () => 1),
  ),
  targeted(
    1082,
    mayInflict(Debuff.stun, () => 1),
  ),
  targeted(
    1092,
    mayInflict(Debuff.sureFreeze, () => 2),
  ),
  targeted(
    10108,
    mayInflict(
      Debuff.sureFreeze,
      () => 2,
      (t) => 10 * t.value(),
    ),
  ),
  targeted(1072, (t, skill, enemy) => {
    // No roll here: the first value is the burning time, not a chance.
    if (!enemy.isDead()) debuffThrough(skill, debuffParam(Debuff.burning, seconds(t)), enemy);
  }),

  targeted(1120, (t, _, enemy) => enemy.doReducedHealingAmount(seconds(t, 2), t.value())),

  targeted(1068, storm(EmBulletType.ShadowStorm)),
  targeted(1073, storm(EmBulletType.FireStorm)),
  targeted(1076, storm(EmBulletType.IceStorm)),
  targeted(10101, storm(EmBulletType.ShadowStorm, value4)),
  targeted(10102, storm(EmBulletType.FireStorm, value4)),
  targeted(10103, storm(EmBulletType.IceStorm, value4)),
  targeted(
    1080,
    counted((t, skill, enemy) => skill.AdditionalRangeDamage(t.value(2), enemy)),
  ),
  targeted([1103, 10114], volley(EmBulletType.LightningVortex)),
  targeted([1104, 10110], volley(EmBulletType.LittleMeteor)),

  targeted(
    1114,
    onLoneVictim((t, skill, enemy) => skill.castSkillByTrigger(EmBulletType.ShadowBolt, t.value(2), enemy)),
  ),
  targeted(
    1134,
    onLoneVictim((t, skill, enemy) =>
      skill.castSkillByTrigger(EmBulletType.LightningChainSkinSkill, t.value(), enemy, t.value(2)),
    ),
  ),
  targeted(1116, (t, skill, enemy) => {
    // 1116 also has a rule in the kill hook, which reads the first value. Skipping dead enemies
    // here keeps one hit from setting off both.
    if (!enemy.isDead()) skill.castSkillByTrigger(EmBulletType.SkinLittleFlames, t.value(2), enemy);
  }),

  targeted(1075, (_, skill, enemy) =>
    skill.castUnreinforcedFireballByTrigger(EmBulletType.UnreinforcedFireball, 1, enemy),
  ),
  targeted(1277, (t, skill, enemy) =>
    skill.castUnreinforcedFireballByTrigger(EmBulletType.UnreinforcedFireball, 1, enemy, t.value()),
  ),
  targeted([1077, 10104], (t, skill, enemy) => chainFrom(enemy, t.value(), skill)),
  targeted(1287, (t, skill, enemy) => {
    if (enemy.inField()) chainFrom(enemy, t.value(), skill);
  }),
  targeted(1286, (t, skill, enemy) =>
    skill.castSkillByTrigger(EmBulletType.SphericalLightning01, t.value(), enemy, t.value(2)),
  ),
  targeted(1090, (t, skill, enemy) => {
    // Both conditions must hold: the roll succeeds and the enemy is frozen at the time of the hit.
    if (!rolls(t.value()) || !enemy.hasDebuff(EmStateType.Frozen)) return;
    skill.castLaserRefractionByTrigger(EmBulletType.FocusingLaserRefraction, 1, enemy);
  }),

  targeted([1074, 1276], (t, skill, enemy) => {
    if (enemy.isDead()) return;
    // Each debuff of the trigger's effects lasts one second, whatever the trigger's values are.
    for (const id of debuffsOf(t)) addDebuff(directDebuffOn(skill, debuffParam(id, 1), enemy));
  }),
  targeted(1278, (t, skill, enemy) => {
    if (enemy.isDead() || !enemy.hasDebuff(EmStateType.Burning)) return;
    // With a total attack of 2000 and a second value of 50, this gives 10000.
    const damagePercentage = (LogicFormula.calculateTotalAttack() * t.value(2)) / 10;
    // A first value of 150 becomes a percentage of 15. All debuffs of the loop below get the same
    // strength.
    const strength = { probability: 1000, percentage: t.value() / 10, damagePercentage };
    for (const id of debuffsOf(t)) addDebuff(directDebuffOn(skill, debuffParam(id, 3, strength), enemy));
  }),
);

/** Hit debuffs whose times add up to one debuff of each kind. Takes the seconds so far, by debuff. */
export const stackedOnHit = new Hook<void, Map<number, number>>(
  targeted(1097, (t, times) => {
    // Adds to what other triggers have put in: 1500 and then 2000 for the same debuff make 3.5
    // seconds. The caller has to start with a map free of earlier hits, since nothing is cleared
    // here.
    for (const id of debuffsOf(t)) times.set(id, (times.get(id) ?? 0) + seconds(t));
  }),
);

/**
 * Lengthens the projectile that is already out, by the first value in milliseconds. If the lookup
 * finds none, the kill has no effect.
 */
const prolong =
  (type: EmBulletType): Act<void, CSkillCtrl, CEnemyCtrl> =>
  (t, { model }) =>
    Combat.skillSystem.getBulletByType(type, model.other)?.increaseDuration(seconds(t));

/**
 * These rules do not check for death, since the enemy has just been killed and serves as the place
 * or target of what follows.
 */
export const kill = new Hook<void, CSkillCtrl, CEnemyCtrl>(
  targeted(1078, (t, { model }) => Combat.getSkillSystem(model.other).reduceAllSkillCD(t.value())),
  targeted([1088, 10107], prolong(EmBulletType.FocusingLaser)),
  targeted([1098, 1239, 10111], prolong(EmBulletType.Tornado)),
  targeted(1116, (t, skill, enemy) =>
    skill.castSkillByTrigger(EmBulletType.SkinLittleFlames, t.value(), enemy),
  ),
  targeted(1096, (t, skill, enemy) =>
    debuffThrough(
      skill,
      debuffParam(Debuff.chargedGround, seconds(t), { interval: 0.45, range: 128 }),
      enemy,
    ),
  ),
);

/** Takes the skill, the unique ids of the enemies that it hit, and their number. */
export const castEnded = new Hook<void, CSkillCtrl, readonly number[], number>(
  targeted(1083, (t, skill, enemyIds) => {
    for (const id of enemyIds) {
      // Only ids are handed over, so an enemy may be gone or dead by the end of the cast; both
      // cases are skipped.
      const enemy = Combat.enemySystem.getEnemyByUniqueId(id);
      if (enemy && !enemy.isDead()) debuffThrough(skill, debuffParam(Debuff.stun, seconds(t, 2)), enemy);
    }
  }),
  targeted(1093, (t, skill, _, hits) => {
    // Exactly one enemy must have been hit; a cast that hit nobody gets no reduction.
    if (hits === 1) skill.reduceSkillCD(t.value());
  }),
);

export const castStarted = new Hook<void, CSkillCtrl>(
  always(1132, (t, skill) => skill.castSkillByTrigger(EmBulletType.FocusingLaserSkinSkill, t.value())),
);

/** Takes the skill and its cast count. */
export const cast = new Hook<void, CSkillCtrl, number>(
  targeted([1086, 10106], (t, skill, casts) => {
    // The first value is the period and the second the count: with 4 and 2, casts 4, 8 and 12 each
    // send 2.
    if (comesRound(casts, t.value())) skill.castSkillByTrigger(EmBulletType.XRayScanning, t.value(2));
  }),
  targeted(1118, (t, skill, casts) => {
    // The period is fixed, so the first value is free to be the count. The second and third values
    // of 1118 feed the damage ticks and freeze time of the same projectile in the shape hooks.
    if (comesRound(casts, CASTS_PER_CURTAIN)) skill.castSkillByTrigger(EmBulletType.IceFall, t.value());
  }),
);

/** Runs each time the skill's projectiles have been active for the trigger's first value, in milliseconds. */
export const projectilePeriod = new Hook<void, CSkillCtrl, CBulletCtrl, Point>(
  targeted([1106, 10115], (t, skill, bullet) =>
    skill.castSkillByTrigger(EmBulletType.SphericalLightning01, SPLIT_BALLS, undefined, t.value(2), bullet),
  ),
  targeted(1290, (t, skill, _, position) => {
    // The time comes from the second value, because the first is already the period of this hook.
    const field = directDebuff(
      skill,
      debuffParam(Debuff.singularity, seconds(t, 2), { range: 100 }),
      position,
    );
    // The place is set before the debuff is added, so that it is never added without one.
    field.setPosition(position);
    addDebuff(field);
  }),
);

/** Runs each time the skill's projectiles have together been active for half of one projectile's life. */
export const projectileHalfTime = new Hook<void, CSkillCtrl, CBulletCtrl>(
  targeted(1138, (t, skill, bullet) =>
    skill.castSkillByTrigger(EmBulletType.LittleTornadoSkinSkill, t.value(), undefined, 0, bullet),
  ),
);

export const explosionEnded = new Hook<void, CSkillCtrl, Point>(
  targeted(1070, (t, skill, position) =>
    skill.createOneDebuff(
      debuffParam(Debuff.burningGround, seconds(t)),
      skill.model.id,
      position,
      undefined,
      0,
    ),
  ),
);
