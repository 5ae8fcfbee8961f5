import { Combat } from '#game/battle/Combat';
import type { WallSkillValues } from '#game/battle/wall/charges';
import type { CSRollingWoodCtrl } from '#game/skills/rollingWood/CSRollingWoodCtrl';
import rollingWoodSkill from '#game/skills/rollingWood/skill';
import { EmBulletType } from '#game/skills/SkillConst';

/** Returns a skill for the wall's tanks. Values 2 to 5 are the burn's seconds, the damage, the burn's and the size. */
export function createWallTanks(attack: number, values: WallSkillValues): CSRollingWoodCtrl {
  const skill = rollingWoodSkill.create(1, attack * (values[3] || 0.8), Combat.player, Combat.combatSystem);
  const { wallParams } = skill.model;
  wallParams.time = values[2] || 3;
  wallParams.debuffDamage = attack * (values[4] || 0.3);
  wallParams.range = values[5] || 1;
  return skill;
}

/** Sends a row of as many tanks as value 1, centred on `x`. */
export function sendWallTanks(skill: CSRollingWoodCtrl, values: WallSkillValues, x: number): void {
  skill.castSkillByTrigger(EmBulletType.SuperTankWallSkinSkill2, values[1] || 1, undefined, x);
}
