/*
 * Clones the projectile, swaps its enemy component for the rebound one, gives the new controller
 * its target and damage, and registers it with the battle area. The projectile passed in stays as
 * it is.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { CEnemyBulletView } from '#game/battle/enemies/CEnemyBulletView';
import { DamageReboundView } from '#game/skills/rebound/DamageReboundView';

/** Sends a copy of an enemy's projectile back at its shooter. */
export function throwBack(projectile: Node, shooterId: number, attack: number): void {
  const copy = cloneNode(projectile);
  copy.removeComponent(CEnemyBulletView);
  const { ctrl } = copy.addComponent(DamageReboundView);
  ctrl.setTargetEnemy(shooterId);
  ctrl.setAttack(attack);
  Combat.areaCtrl.addSpecialSkill(ctrl);
}
