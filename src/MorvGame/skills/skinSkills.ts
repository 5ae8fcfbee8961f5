import { Combat } from '#game/battle/Combat';
import meteorSkill from '#game/skills/meteor/skill';
import rollingWoodSkill from '#game/skills/rollingWood/skill';
import { EmBulletType } from '#game/skills/SkillConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import type { SkinSkillState } from '#main/player/hero/SkinSkillState';

/** These cast nothing: the battle asks `hSkin.inSkill` for as many seconds as their second value. */
export const TIMED_SKIN_SKILLS = ['1001', '1002'];

const TANKS = 10;
const METEOR_RANGE = 3000;

function sendTanks(attack: number, distance: number | undefined): void {
  const skill = rollingWoodSkill.create(1, attack, Combat.player, Combat.combatSystem);
  const { wallParams } = skill.model;
  wallParams.radius = distance || 100;
  wallParams.time = wallParams.radius / 100;
  skill.castSkillByTrigger(EmBulletType.SuperTankSkinSkill, TANKS);
}

function dropStar(attack: number): void {
  const skill = meteorSkill.create(1, attack, Combat.player, Combat.combatSystem);
  const { enemySystem, playerPosition } = Combat;
  const target = enemySystem.getEnemiesWithinAttackRange01(
    playerPosition,
    skill,
    METEOR_RANGE,
    [],
    false,
    true,
    false,
  );
  if (target) skill.dropMeteors(EmBulletType.SkinMeteor, [target]);
}

const casts: Readonly<Record<string, typeof sendTanks>> = { 1003: sendTanks, 1004: dropStar };

/** Fires the projectiles of an outfit skill, if it has any. Its first value is their damage in percent. */
export function castSkinSkill({ skillId, value }: SkinSkillState): void {
  casts[skillId]?.(LogicFormula.calculateTotalAttack() * (value[0] / 100 || 2), value[1]);
}
