import type { CBeamView } from '#game/skills/beams/CBeamView';
import { CBulletCtrl } from '#game/skills/CBulletCtrl';

/** What the lasers share. A beam doesn't travel, and passes through the battlefield's edges. */
export abstract class CBeamCtrl<View extends CBeamView> extends CBulletCtrl<View> {
  override collisionWithWall(): void {}

  /** Returns the damage factor of the n-th hit on one enemy; `growth` is reached with the last pulse. */
  protected ramp(hit: number, growth: number): number {
    return hit < 2 ? 1 : 1 + ((hit / this.model.damageCount) * growth) / 1000;
  }
}
