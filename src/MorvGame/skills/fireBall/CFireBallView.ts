/*
 * Chooses one of two looks by bullet type and shows it at the scale the controller worked out.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

export class CFireBallView extends CBulletView {
  showByBulletType(type: EmBulletType, scale: number): void {
    this.showLook(
      type === EmBulletType.FlameExplosion ? 'ParticleAnimation02' : 'ParticleAnimation01',
      scale,
    );
  }
}
