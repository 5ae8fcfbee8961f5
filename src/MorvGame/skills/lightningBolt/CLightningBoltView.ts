/*
 * Shows the dart's single look, at scale 1 unless the caller gives another.
 */
import { CBulletView } from '#game/skills/CBulletView';
import type { EmBulletType } from '#game/skills/SkillConst';

export class CLightningBoltView extends CBulletView {
  /** All types look alike. */
  showByBulletType(_type: EmBulletType, scale = 1): void {
    this.showLook('ParticleAnimation01', scale);
  }
}
