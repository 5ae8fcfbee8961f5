/*
 * Lies armed for a limited time, then blasts when a walking enemy touches it. goOff changes the
 * state and restarts the collider, so the others inside arrive as new contacts and take the damage
 * set by the controller.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Blast } from '#game/skills/traps/Blast';
import { BuriedTrapView } from '#game/skills/traps/BuriedTrapView';
import { ExplosiveCtrl } from '#game/skills/traps/ExplosiveCtrl';
import { BLAST_SECONDS, TrapState } from '#game/skills/traps/TrapView';

/** The powder barrel: it blows up under walking enemies and spares flying ones. */
export class ExplosiveView extends BuriedTrapView {
  static readonly prefab = 'prefab/combat/Bullet/Explosive';
  static readonly skillId = 'wallskill2301';

  readonly ctrl: ExplosiveCtrl = new ExplosiveCtrl(this);

  protected get armedSeconds(): number {
    return this.values[1] || 30;
  }

  protected override onEnemy(enemy: CEnemyCtrl): void {
    // Stands before the state test, so flyers neither trigger the barrel nor get hurt by its
    // blast.
    if (enemy.model.isFly()) return;
    if (this.state === TrapState.Armed) {
      this.goOff(this.blastRadius, BLAST_SECONDS);
      Blast.show('BarrelBlast', this.node, this.blastRadius);
    }
    this.hitOnce(enemy);
  }
}
