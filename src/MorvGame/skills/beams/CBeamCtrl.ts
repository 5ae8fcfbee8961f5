import type { CBeamView } from '#game/skills/beams/CBeamView';
import { CBulletCtrl } from '#game/skills/CBulletCtrl';

/** What the lasers share. A beam doesn't travel, and passes through the battlefield's edges. */
export abstract class CBeamCtrl<View extends CBeamView> extends CBulletCtrl<View> {
  override collisionWithWall(): void {}

  protected get isSpent(): boolean {
    return this.model.currentDamageCount >= this.model.damageCount;
  }

  /** Returns the damage factor of the n-th hit on one enemy; `growth` is reached with the last pulse. */
  protected ramp(hit: number, growth: number): number {
    return hit < 2 ? 1 : 1 + ((hit / this.model.damageCount) * growth) / 1000;
  }

  /** Ends the beam. Its last pulse is too short for the view to work off a crowd frame by frame. */
  protected finish(): void {
    this.view.flushHits();
    this.disappear();
  }
}
