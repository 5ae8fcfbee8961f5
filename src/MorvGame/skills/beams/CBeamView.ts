import { CBulletView } from '#game/skills/CBulletView';

/** A beam that starts at the hero's body is drawn from this far out, clear of the figure. */
export const HERO_CLEARANCE = 230;

/** A laser's node: it points along +x, and its collider is off until the first damage. */
export abstract class CBeamView extends CBulletView {
  /** Reports every enemy in the beam again, even if the collider is still on. */
  override startOnceDamage(): void {
    this.clearEnemy();
    this.stopDamage();
    super.startOnceDamage();
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
