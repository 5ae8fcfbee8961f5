/*
 * Pushes back enemies other than bosses; canMove is static so that the view applies the same test
 * to its effects.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';
import { MonsterType } from '#main/tables/monsters/MonsterType';

/** The trick door's push. */
export class ExplosiveDoorCtrl extends TrapCtrl {
  static canMove(enemy: CEnemyCtrl): boolean {
    return enemy.model.type !== MonsterType.Boss;
  }

  protected override affect(enemy: CEnemyCtrl): void {
    // A missing or 0 entry falls back to 200.
    if (ExplosiveDoorCtrl.canMove(enemy)) enemy.sendBack(this.view.values[2] || 200);
  }
}
