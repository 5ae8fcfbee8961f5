import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { returnNode, takeNode } from '#game/battle/effects/pooledNodes';
import { CEnemyBulletView } from '#game/battle/enemies/CEnemyBulletView';
import { BundleID } from '#main/core/assets/BundleID';

/** Every ranged monster has a projectile prefab of its own. */
export function enemyBulletPath(monsterId: number): string {
  return `prefab/combat/Bullet/EnemyBullet10${monsterId}`;
}

/** Fires a monster's projectile from a position straight at the wall. */
export function createEnemyBullet(
  monsterId: number,
  { x, y }: Readonly<Point>,
  attack: number,
  enemyUniqueId: number,
): void {
  const path = enemyBulletPath(monsterId);
  takeNode(BundleID.MorvBundle, path, (node) => {
    if (Combat.combatSystem.isGameEnd()) {
      returnNode(BundleID.MorvBundle, path, node);
      return;
    }
    const view = node.addComponent(CEnemyBulletView);
    view.setPrefabKey(path);
    view.ctrl.setAttack(attack);
    view.ctrl.setPosition({ x, y });
    view.ctrl.setEnemyUniqueId(enemyUniqueId);
    Combat.enemySystem.addBullet(view);
  });
}
