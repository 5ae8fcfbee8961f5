/*
 * Sets a missile's scale and animation from its bullet type.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

/**
 * Types not listed fall back to anim1, so SecondaryArcaneMissile shows anim1 at 0.6 scale.
 */
const looks: Readonly<Partial<Record<EmBulletType, string>>> = {
  [EmBulletType.FlameArcaneMissile]: 'anim2',
  [EmBulletType.ShadowStorm]: 'shadow',
  [EmBulletType.ShadowBolt]: 'shadow',
};

export class CArcaneMissilesView extends CBulletView {
  showByBulletType(type: EmBulletType): void {
    this.setScale(type === EmBulletType.SecondaryArcaneMissile ? 0.6 : 1);
    this.showLook(looks[type] ?? 'anim1');
  }
}
