/*
 * Picks a look by bullet type and switches damage off in `prepare`. Types missing from `looks`
 * share one default look.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

const looks: Readonly<Partial<Record<EmBulletType, string>>> = {
  [EmBulletType.SpeedIceGun]: 'ParticleAnimation02',
  [EmBulletType.IceConeWallSkinSkill]: 'Sword',
};

export class CConeOfColdView extends CBulletView {
  showByBulletType(type: EmBulletType): void {
    this.showLook(looks[type] ?? 'ParticleAnimation01');
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
