/*
 * Deals the full attack, with no factor from the view's values.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';

/** A mine's damage. */
export class MineCtrl extends TrapCtrl {
  protected override affect(enemy: CEnemyCtrl): void {
    enemy.beingHit(this.attack, false, 0);
  }
}
