// The one definition of combat power. The client and the server each describe the player as a `Build`.

import { PLANS } from '#main/player/equipment/EquipConst';
import { Constants } from '#main/tables/settings/Constants';

/** The gem whose value adds to the attack. */
export const ATTACK_GEM = '6214';

/** What a player owns, with its values looked up in the tables. */
export interface Build {
  /** Every attribute of a piece counts as attack. */
  pieces(planId: number): { uid: string; attack: number }[];
  gems(planId: number): { uid: string; quality: number; attack: number }[];
  /** `injury` is the skill's damage as a multiple of the attack. */
  skills: { id: number | string; level: number; injury: number }[];
  skins: { skinId: string; isEnable: boolean; star: number }[];
  glyphs: { isUnLock: boolean; level: number }[];
  /** Returns the sum of an attribute over the rune circle's levels. */
  circle(attribute: string): number;
  wall: { hp: number; attack: number; skills: { id: string; level: number }[] };
}

/** The game settings that combat power depends on. */
export interface PowerSettings {
  /** Indexed by gem quality minus 1. */
  gemWeights: readonly number[];
  gemFactor: number;
  /** Thousandths. */
  critical: number;
  criticalDamage: number;
}

/** Receives the share of each thing that counts. */
type Explain = (...share: unknown[]) => void;

/** The inputs of the combat power formula. */
export interface PowerTerms {
  /** Attack of the best plan. */
  attack: number;
  /** Sums over the battle skills: damage as a multiple of the attack, and levels. */
  injury: number;
  skillLevels: number;
  /** Weight of the best plan's gems. */
  gems: number;
  gemFactor: number;
  skinStars: number;
  lineupLevels: number;
  /** Thousandths. */
  critical: number;
  criticalDamage: number;
  wallHp: number;
  wallSkillLevels: number;
}

/** Adds up a build. Attack and gems each count from the plan in which they are strongest. */
export function powerTerms(build: Build, settings: PowerSettings, explain?: Explain): PowerTerms {
  const { skills, skins, glyphs, circle, wall } = build;
  const sum = <T>(term: string, things: readonly T[], shareOf: (thing: T) => number): number =>
    things.reduce((total, thing) => {
      const share = shareOf(thing);
      explain?.(term, thing, share);
      return total + share;
    }, 0);
  const bestPlan = (term: string, valueIn: (planId: number) => number): number => {
    const values = PLANS.map(valueIn);
    const best = Math.max(...values);
    explain?.(term, 'of plan', PLANS[values.indexOf(best)], best);
    return best;
  };
  const gearAttack = (planId: number) =>
    sum('equipment', build.pieces(planId), ({ attack }) => attack) +
    sum('gem attack', build.gems(planId), ({ attack }) => attack);
  const gemWeight = (planId: number) =>
    sum('gem', build.gems(planId), ({ quality }) => settings.gemWeights[quality - 1] ?? 0);
  return {
    attack: Constants.InitialAttack + bestPlan('attack', gearAttack) + circle('basic_atk') + wall.attack,
    injury: sum('skill', skills, ({ injury }) => injury),
    skillLevels: sum('skill level', skills, ({ level }) => level),
    gems: bestPlan('gems', gemWeight),
    gemFactor: settings.gemFactor,
    skinStars: sum('skin', skins, ({ isEnable, star }) => (isEnable ? star : 0)),
    lineupLevels: sum('glyph', glyphs, ({ isUnLock, level }) => (isUnLock ? level : 0)),
    // The circle's bonuses are in percent.
    critical: settings.critical + 10 * circle('basic_crit'),
    criticalDamage: settings.criticalDamage + 10 * circle('basic_critd'),
    wallHp: wall.hp,
    wallSkillLevels: sum('wall skill', wall.skills, ({ level }) => level),
  };
}

/** Computes combat power, a single rating of the player's strength. */
export function combatPower(terms: PowerTerms): number {
  const { attack, gems, gemFactor, critical, criticalDamage } = terms;
  const skills = (terms.injury + 0.08 * terms.skillLevels) / 3;
  const growth = (gems * gemFactor) / 1000 + 0.12 * terms.skinStars + 0.12 * (terms.lineupLevels / 5) + 1;
  const hits = 1 - critical / 1000 + (critical * criticalDamage) / 1000000;
  const wall = (terms.wallHp / 30) * (1 + 0.12 * terms.wallSkillLevels);
  return Math.ceil(attack * skills * growth * hits + wall);
}
