import { CBulletView } from '#game/skills/CBulletView';
import type { EmBulletType } from '#game/skills/SkillConst';

export class CSphericalLightningView extends CBulletView {
  /** All types look alike. */
  showByBulletType(_type: EmBulletType, scale: number): void {
    this.showLook('ParticleAnimation', scale);
  }

  /** Shows the rings that close in on a ball that pulls. */
  showMagnetism(scale: number): void {
    this.showLook('Magnetism', scale);
  }
}
