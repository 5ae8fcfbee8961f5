/*
 * Waits with a small circle, then spreads into a larger one that lasts longer. Slowing works by
 * setting the enemy's `slow` to this view, not through the controller, whose base `affect` does
 * nothing. If nobody comes before the armed timer ends, the trap finishes without spreading.
 */
import type { CircleCollider } from '#engine/contact/CircleCollider';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Blast } from '#game/skills/traps/Blast';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';
import { TrapState, TrapView } from '#game/skills/traps/TrapView';

/** The ice trap: the first enemy turns it into a sheet of ice. It slows all that touch it. */
export class ExplosiveIceView extends TrapView<CircleCollider> {
  static readonly prefab = 'prefab/combat/Bullet/ExplosiveIce';
  static readonly skillId = 'wallskill1301';

  readonly ctrl: TrapCtrl = new TrapCtrl(this);

  override update(dt: number): void {
    super.update(dt);
    this.blinkAtEnd();
  }

  protected onArmed(): void {
    this.collider.radius = this.values[2] || 50;
    this.enter(TrapState.Armed, this.values[1] || 3);
  }

  protected override onEnemy({ model }: CEnemyCtrl): void {
    // Set before the state test, so the enemy that triggers the trap is slowed as well as later
    // ones.
    model.slow = this;
    if (this.state !== TrapState.Armed) return;
    const radius = this.values[3] || 100;
    this.goOff(radius, this.values[4] || 10);
    Blast.show('IceBlast', this.node, radius);
  }
}
