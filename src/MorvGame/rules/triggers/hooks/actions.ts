import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

export function debuffParam(id: number, time: number, more?: Partial<DebuffParam>): DebuffParam {
  return Object.assign(new DebuffParam(), more, { id, time });
}

/** Applies a debuff as the skill's own, so the modifiers of cards and triggers count. */
export function debuffThrough(skill: CSkillCtrl, param: DebuffParam, enemy: CEnemyCtrl): void {
  skill.createOneDebuff(param, skill.model.id, enemy.getWeaknessPointPosition(), enemy, 0);
}

/** Prepares a debuff that takes its figures as they are. */
export function directDebuff(skill: CSkillCtrl, param: DebuffParam, position: Point): CDebuffModel {
  const debuff = new CDebuffModel(param.id);
  debuff.setSkill(skill);
  debuff.setBulletPosition(position);
  debuff.setDebuffParam(param, true);
  return debuff;
}

export function directDebuffOn(skill: CSkillCtrl, param: DebuffParam, enemy: CEnemyCtrl): CDebuffModel {
  const debuff = directDebuff(skill, param, enemy.getWeaknessPointPosition());
  debuff.setTarget(enemy);
  return debuff;
}

export function addDebuff(debuff: CDebuffModel): void {
  Combat.debuffSystem.addDebuff(debuff.debuffType, debuff);
}

/**
 * Returns the skill of the player, or of the team partner. If it isn't learned, it is a stand-in that casts only on
 * request.
 */
export function helperSkill(id: number, other = false): CSkillCtrl | undefined {
  return Combat.getSkillSystem(other).getSkillOrHelper(id);
}
