import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';

const LAST_STAGE = 2;

/** A goblin bomb's damage, which grows along a chain. */
export class ExplosiveGoblinCtrl extends TrapCtrl {
  /** 0 for a bomb that goes off by its own fuse. */
  chainStage = 0;

  chainAfter(other: ExplosiveGoblinCtrl): void {
    this.chainStage = Math.min(LAST_STAGE, other.chainStage + 1);
  }

  protected override affect(enemy: CEnemyCtrl): void {
    enemy.beingHit(this.attack * (this.view.values[2 + this.chainStage] || 1), false, 0);
  }
}
