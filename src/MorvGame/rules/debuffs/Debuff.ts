import { EmDebuffType } from '#game/rules/debuffs/EmDebuffType';

/** The debuffs that have a behaviour, by what they do. */
export const Debuff = {
  none: EmDebuffType.Invalid,

  explosion: EmDebuffType.Debuff301,
  fireExplosion: EmDebuffType.Debuff302,
  electricBurst: EmDebuffType.Debuff303,
  thunder: EmDebuffType.Debuff304,
  leapingLightning: EmDebuffType.Debuff305,
  chargedGround: EmDebuffType.Debuff306,
  blow: EmDebuffType.Debuff308,
  arcaneExplosion: EmDebuffType.Debuff309,
  arcaneMissiles: EmDebuffType.Debuff310,
  blowAround: EmDebuffType.Debuff311,
  trap: EmDebuffType.Debuff312,
  greatTornado: EmDebuffType.Debuff314,
  vacuumBurst: EmDebuffType.Debuff317,

  /** Ignores immunity. */
  sureFreeze: EmDebuffType.Debuff320,
  weakness: EmDebuffType.Debuff332,

  burning: EmDebuffType.Debuff401,
  knockBack: EmDebuffType.Debuff402,
  /** The target explodes when it dies. */
  deathMark: EmDebuffType.Debuff403,
  frostbite: EmDebuffType.Debuff404,
  paralysis: EmDebuffType.Debuff405,
  slow: EmDebuffType.Debuff406,
  stun: EmDebuffType.Debuff407,
  /** The target takes more damage. */
  exposure: EmDebuffType.Debuff408,
  /** The target takes more damage from the skill while frozen. */
  brittleness: EmDebuffType.Debuff409,
  freeze: EmDebuffType.Debuff410,
  /** The target loses a part of its full health each second. */
  decay: EmDebuffType.Debuff412,
  burningGround: EmDebuffType.Debuff413,
  pull: EmDebuffType.Debuff414,
  /** Also the mark that makes burns hurt more. */
  steadyPull: EmDebuffType.Debuff415,
  /** Frost damage over time. */
  chill: EmDebuffType.Debuff416,
  singularity: EmDebuffType.Debuff422,
} as const;
export type Debuff = EmDebuffType;

/** Whether it is an attack of its own: the numbers from 301 to 319. */
export const isAttack = (debuff: Debuff): boolean => debuff >= Debuff.explosion && debuff < Debuff.sureFreeze;

/** Whether it befalls its target: the numbers from 401, except for the burning ground. */
export const isAffliction = (debuff: Debuff): boolean =>
  debuff >= Debuff.burning && debuff !== Debuff.burningGround;
