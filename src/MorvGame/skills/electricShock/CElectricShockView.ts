import { CBulletView } from '#game/skills/CBulletView';

/** The arc never hits by contact. */
export class CElectricShockView extends CBulletView {
  protected override prepare(): void {
    this.stopDamage();
    this.showLook('ParticleAnimation01');
  }
}
