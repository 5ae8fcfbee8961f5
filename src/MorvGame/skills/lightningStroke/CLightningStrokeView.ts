/*
 * Shows one of two looks by bullet type, and keeps damage stopped from preparation until the
 * controller starts it.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

export class CLightningStrokeView extends CBulletView {
  showByBulletType(type: EmBulletType, scale = 1): void {
    this.showLook(
      type === EmBulletType.ThunderOfJudgment ? 'ParticleAnimation02' : 'ParticleAnimation01',
      scale,
    );
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
