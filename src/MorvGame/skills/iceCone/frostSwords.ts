import { Combat } from '#game/battle/Combat';
import type { WallSkillValues } from '#game/battle/wall/charges';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';

/**
 * Sends a row of the wall's swords through the hero's ice cone skill. Values 1 and 2 are the damage and the
 * push-back, and stay on that skill for the rest of the battle.
 */
export function castFrostSwords(attack: number, values: WallSkillValues): void {
  const skill = Combat.skillSystem.getSkillOrHelper(EmSkillGroup.IceConeTechnique);
  if (!skill) return;
  skill.model.wallParams.debuffDamage = attack * (values[1] || 1);
  skill.model.wallParams.range = values[2] || 1;
  skill.castSkillByTrigger(EmBulletType.IceConeWallSkinSkill, 1);
}
