import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import type { CElectricShockCtrl } from '#game/skills/electricShock/CElectricShockCtrl';

/** The shocks that a skill's moving projectiles keep releasing. All projectiles of the skill share them. */
export class CarriedShocks {
  /** Seconds until the next release. */
  private _electricShockInterval = FRACTIONAL_ZERO;
  private readonly _electricShockCtrls: CElectricShockCtrl[] = [];

  doUpdate(dt: number): void {
    this._electricShockInterval -= dt;
  }

  /** Makes the next release due at once. */
  recharge(): void {
    this._electricShockInterval = 0;
  }

  /** Returns true if a release is due, and then waits `interval` seconds for the next. */
  release(interval: number): boolean {
    if (this._electricShockInterval > 0) return false;
    this._electricShockInterval = interval;
    return true;
  }

  add(shock: CElectricShockCtrl): void {
    this._electricShockCtrls.push(shock);
  }

  /** Moves the start of each live shock to the projectile, or to the point that `place` derives from it. */
  follow(position: Readonly<Point>, place?: (position: Readonly<Point>) => Point): void {
    const shocks = this._electricShockCtrls;
    for (let i = shocks.length - 1; i >= 0; i--) {
      if (shocks[i].isDead()) shocks.splice(i, 1);
      else shocks[i].setNewPosition(place?.(position) ?? position);
    }
  }

  endAll(): void {
    for (const shock of this._electricShockCtrls.splice(0)) shock.disappear();
  }
}
