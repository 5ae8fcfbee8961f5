/*
 * Arms a buried trap that goes off under an enemy and damages whatever its blast touches. The
 * first accepted contact calls goOff, which moves the state to Active and restarts the collider at
 * blast size. Later contacts then go straight to hitOnce.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Blast } from '#game/skills/traps/Blast';
import { BuriedTrapView } from '#game/skills/traps/BuriedTrapView';
import { ExplosiveBoomCtrl } from '#game/skills/traps/ExplosiveBoomCtrl';
import { BLAST_SECONDS, TrapState } from '#game/skills/traps/TrapView';

/** The blast charge: only a walking enemy sets it off, but its blast reaches flying ones too. */
export class ExplosiveBoomView extends BuriedTrapView {
  static readonly prefab = 'prefab/combat/Bullet/ExplosiveBoom';
  static readonly skillId = 'wallskill1302';

  readonly ctrl: ExplosiveBoomCtrl = new ExplosiveBoomCtrl(this);

  protected get armedSeconds(): number {
    // With no configured record the wait has no limit; with one, a missing entry gives 0 and not
    // infinity.
    return this.data?.cfg ? (this.values[1] ?? 0) : Number.POSITIVE_INFINITY;
  }

  protected override onEnemy(enemy: CEnemyCtrl): void {
    if (this.state === TrapState.Armed) {
      // Tested only while armed, so a flyer that touches the active blast still reaches hitOnce.
      if (enemy.model.isFly()) return;
      this.goOff(this.blastRadius, BLAST_SECONDS);
      Blast.show('ChargeBlast', this.node, this.blastRadius);
    }
    this.hitOnce(enemy);
  }
}
