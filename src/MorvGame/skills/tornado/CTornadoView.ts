/*
 * Shows one of two looks for a tornado, the second for the lightning type and the first for all
 * others, and hides the one not used.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

export class CTornadoView extends CBulletView {
  showByBulletType(type: EmBulletType, scale: number): void {
    const isCharged = type === EmBulletType.LightningTornado;
    this.hideLook(isCharged ? 'ParticleAnimation01' : 'ParticleAnimation02');
    this.showLook(isCharged ? 'ParticleAnimation02' : 'ParticleAnimation01', scale);
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
