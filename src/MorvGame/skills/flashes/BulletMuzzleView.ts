import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { BulletEffectView } from '#game/skills/flashes/BulletEffectView';

/** The flash at the hero's staff. It waits for the swing. */
export class BulletMuzzleView extends BulletEffectView {
  private delay = FRACTIONAL_ZERO;
  private isWaiting = true;

  setDelay(seconds: number): void {
    this.delay = seconds;
  }

  override update(dt: number): void {
    if (!this.isWaiting) super.update(dt);
    else if (this.delay > 0) this.delay -= dt;
    else this.isWaiting = false;
  }
}
