/*
 * Goes off at the first walking enemy and hurts each walker that touches the blast once. The blast
 * keeps the collider's own radius, so a mine needs no skill values.
 */
import type { CircleCollider } from '#engine/contact/CircleCollider';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Blast } from '#game/skills/traps/Blast';
import { MineCtrl } from '#game/skills/traps/MineCtrl';
import { BLAST_SECONDS, TrapState, TrapView } from '#game/skills/traps/TrapView';

/** A mine: it waits without a time limit for a walking enemy. */
export class MineView extends TrapView<CircleCollider> {
  static readonly prefab = 'prefab/combat/Bullet/Mine';

  readonly ctrl: MineCtrl = new MineCtrl(this);

  protected onArmed(): void {
    // Subtracting frame time from infinity leaves infinity, so the armed state cannot time out.
    this.enter(TrapState.Armed, Number.POSITIVE_INFINITY);
  }

  protected override onEnemy(enemy: CEnemyCtrl): void {
    if (enemy.model.isFly()) return;
    if (this.state === TrapState.Armed) {
      this.goOff(this.collider.radius, BLAST_SECONDS);
      Blast.show('MineBlast', this.node, this.collider.radius);
    }
    // The restarted collider can report the triggering enemy again; hitOnce drops the repeat.
    this.hitOnce(enemy);
  }
}
