/*
 * Controls one net from placement to fade-out. Loading places it and sets its scale from the
 * model's damage radius, then the active state shows the net before the base class goes on. The
 * working state counts the lifetime down, dims the net near the end and lets the inherited pulse
 * decide when to light the wave.
 */
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { CElectromagneticNetworkView } from '#game/skills/electromagneticNetwork/CElectromagneticNetworkView';
import type { BulletKind } from '#game/skills/volley';

/** The net stays this long after its pulses' time, and fades meanwhile. */
const LINGER_SECONDS = 1.2;
const NARROW_NET_TRIGGER = 1105;
const NARROW_NET_WIDTH = 0.7;

/** A wedge that stays where it was spread. Each pulse hits every enemy inside once. */
export class CElectromagneticNetworkCtrl extends CBulletCtrl<CElectromagneticNetworkView> {
  private _duration = this.model.duration + LINGER_SECONDS;

  override viewOnLoaded(): void {
    const { damageRangeRadius: scale, skill } = this.model;
    const isNarrow = skill.getTrigger(NARROW_NET_TRIGGER) !== undefined;
    this.placeAndAim();
    this.view.setScale(scale, scale * (isNarrow ? NARROW_NET_WIDTH : 1));
  }

  override collisionWithWall(): void {}

  protected override doStateActive(dt: number): void {
    this.view.showNet();
    super.doStateActive(dt);
  }

  protected override doStateWorking(dt: number): void {
    // Tested before the countdown, so the net is removed one update after its time runs out.
    if (this._duration <= 0) {
      this.disappear();
      return;
    }
    this._duration -= dt;
    // Full strength lasts until 1.2 seconds remain; at 0.6 seconds the strength is 0.5. The lower
    // bound of 0 keeps the last step from giving a negative opacity.
    if (this._duration < LINGER_SECONDS) this.view.setStrength(Math.max(this._duration, 0) / LINGER_SECONDS);
    if (this.pulse(dt)) this.view.showPulse();
  }
}

export const net: BulletKind<CElectromagneticNetworkCtrl> = {
  prefab: 'prefab/combat/Bullet/ElectromagneticNetwork',
  View: CElectromagneticNetworkView,
  Ctrl: CElectromagneticNetworkCtrl,
  layer: ShowLayer.Skill,
};
