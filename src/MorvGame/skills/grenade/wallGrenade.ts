import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { WallSkillValues } from '#game/battle/wall/charges';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';

/**
 * Throws one of the wall's grenades at an enemy or else at the point. Values 1 to 3 are the stun, the damage and
 * the radius; they stay on the hero's own grenade skill.
 */
export function throwWallGrenade(
  attack: number,
  values: WallSkillValues,
  point: Readonly<Point>,
  enemy?: CEnemyCtrl,
): void {
  const skill = Combat.skillSystem.getSkillOrHelper(EmSkillGroup.Grenade);
  if (!skill) return;
  const { wallParams } = skill.model;
  wallParams.time = values[1] || 2;
  wallParams.debuffDamage = attack * (values[2] || 1);
  wallParams.radius = values[3] || 100;
  skill.castSkillByTrigger(EmBulletType.GrenadeWallSkinSkill2, point, enemy);
}
