/*
 * Turns trigger values into the figures that alter a skill and its debuffs, such as cooldown,
 * projectile count, radius and time. Each rule reads the trigger and the hook's own arguments, and
 * returns its share without touching the skill itself. Rules bound to one projectile type or
 * debuff return 0 for the others. One id may serve several hooks with different values, so a
 * change to its value order has to be followed through all of them.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { type Act, always, Hook, one, targeted, value1, value2, wins } from '#game/rules/triggers/Hook';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { EmBulletType } from '#game/skills/SkillConst';
import { GM } from '#main/core/config/GM';

/**
 * Read from the enum at run time, so EmBulletType cannot become a const enum.
 */
const { IceFall, FocusingLaserSkinSkill, FocusingLaserSkinSkill01 } = EmBulletType;

// Skills

export const cooldown = new Hook<number>(
  always([1003, 1228], (t) => -(GM.E3 ?? t.value())),
  targeted([1087, 1091, 1109, 1265], (t) => -t.value()),
  targeted(1263, () => 200),
);

export const moveSpeed = new Hook<number>(always(1023, value1));

export const penetration = new Hook<number>(always(1026, value1), targeted([1063, 1102], value1));

/**
 * 1257 adds one to its value, so a value of 2 gives 3 bounces, while 1095 passes its value on as
 * it is.
 */
export const bounces = new Hook<number>(
  targeted(1095, value1),
  targeted(1256, one),
  targeted(1257, (t) => 1 + t.value()),
);

/**
 * For 1274 and 1275 a value of 0 counts as one projectile; for 1085 a 0 stays 0.
 */
export const projectiles = new Hook<number>(
  targeted([1064, 1283, 1284], one),
  targeted([1274, 1275], (t) => t.value() || 1),
  targeted(1085, value1),
);

/** Takes the projectile type, if the skill asks for one in particular. */
export const damageTicks = new Hook<number, EmBulletType | undefined>(
  targeted([1083, 1084], value1),
  targeted(1118, (t, type) => (type === IceFall ? t.value(2) : 0)),
  always(1132, (t, type) =>
    type === FocusingLaserSkinSkill || type === FocusingLaserSkinSkill01 ? t.value(2) : 0,
  ),
);

/**
 * 1105, 1140 and 10112 give the same value to attackRange, so radius and range grow together.
 */
export const damageRadius = new Hook<number>(
  targeted([1069, 1094], value2),
  targeted([1105, 1140, 1142, 10112], value1),
);

export const attackRange = new Hook<number>(targeted([1105, 1140, 10112], value1), targeted(1130, value2));

export const duration = new Hook<number>(targeted(1089, value1));

/**
 * A value of 3 gives 30.
 */
export const size = new Hook<number>(targeted(1124, (t) => 10 * t.value()));

export const reachesFlyer = new Hook<boolean, CEnemyCtrl>(
  targeted([1124, 1289], (_, enemy) => enemy.model.isFly()),
);

/** Takes the number of interceptions so far. */
export const ignoresInterception = new Hook<boolean, number>(
  targeted(1124, (t, passed) => passed < t.value(2)),
);

const oneByChance = (t: Trigger) => Number(wins(t, 1000));

export const extraCasts = new Hook<number>(
  always([1034, 10201, 1230], oneByChance),
  targeted(1242, oneByChance),
);

// Debuffs

/** The debuffs that count as negative states. */
export const NEGATIVE: readonly Debuff[] = [
  Debuff.burning,
  Debuff.frostbite,
  Debuff.paralysis,
  Debuff.slow,
  Debuff.stun,
  Debuff.exposure,
  Debuff.brittleness,
  Debuff.freeze,
  Debuff.burningGround,
  // These have no behaviour.
  326,
  327,
  330,
];
/** The debuffs that count as control effects. */
export const CONTROL: readonly Debuff[] = [Debuff.paralysis, Debuff.slow, Debuff.stun, Debuff.freeze];

/**
 * The amount is worked out only after the debuff has matched, so a rule with a chance makes no
 * draw for other debuffs.
 */
const on =
  (debuffs: readonly Debuff[], amount: Act<number>) =>
  (t: Trigger, debuff: Debuff): number =>
    debuffs.includes(debuff) ? amount(t) : 0;

const seconds = (t: Trigger) => t.value(2) / 1000;
const secondsByChance = (t: Trigger) => (wins(t, 1000) ? seconds(t) : 0);

/**
 * 1118 returns its third value undivided, unlike the others, which turn milliseconds into seconds.
 */
export const debuffSeconds = new Hook<number, Debuff, EmBulletType>(
  targeted(1118, (t, debuff, type) => (debuff === Debuff.freeze && type === IceFall ? t.value(3) : 0)),
  targeted(1081, on([Debuff.paralysis], seconds)),
  targeted(1108, on([Debuff.slow], seconds)),
  always(1235, on(CONTROL, secondsByChance)),
  targeted(1240, on([Debuff.freeze], secondsByChance)),
);

/**
 * Values go out undivided here, unlike in debuffSeconds, so rules cannot move between the two
 * hooks unchanged. Freeze matches both 1247 and 1018; sureFreeze matches only 1247, as NEGATIVE
 * lacks it.
 */
export const debuffTime = new Hook<number, Debuff>(
  always(1247, on([Debuff.freeze, Debuff.sureFreeze], value1)),
  always(1248, on([Debuff.stun], value1)),
  always(1249, on([Debuff.slow], value1)),
  always(1250, on([Debuff.paralysis], value1)),
  always(1018, on(NEGATIVE, value1)),
);

export const debuffRange = new Hook<number, Debuff>(
  targeted(1069, on([Debuff.explosion], value2)),
  targeted(
    1116,
    on([Debuff.explosion], (t) => 10 * t.value(3)),
  ),
  targeted(1079, on([Debuff.electricBurst, Debuff.thunder], value1)),
);

export const debuffDistance = new Hook<number, Debuff>(
  targeted([1071, 1101, 1107], on([Debuff.knockBack], value2)),
  targeted(1241, on([Debuff.knockBack], value1)),
);

export const debuffPull = new Hook<number>(targeted(1099, value2));
