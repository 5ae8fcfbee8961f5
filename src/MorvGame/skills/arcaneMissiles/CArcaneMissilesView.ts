import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

const looks: Readonly<Partial<Record<EmBulletType, string>>> = {
  [EmBulletType.FlameArcaneMissile]: 'Node/anim2',
  [EmBulletType.ShadowStorm]: 'Node/shadow',
  [EmBulletType.ShadowBolt]: 'Node/shadow',
};

export class CArcaneMissilesView extends CBulletView {
  showByBulletType(type: EmBulletType): void {
    this.setScale(type === EmBulletType.SecondaryArcaneMissile ? 0.6 : 1);
    this.showLook(looks[type] ?? 'Node/anim1');
  }
}
