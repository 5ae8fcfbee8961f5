/*
 * Passes on one scaled hit: attack 200 with values[4] missing or 0 gives 200 * 0.3 = 60.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';

/** The powder barrel's damage. */
export class ExplosiveCtrl extends TrapCtrl {
  protected override affect(enemy: CEnemyCtrl): void {
    enemy.beingHit(this.attack * (this.view.values[4] || 0.3), false, 0);
  }
}
