import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

/** The skin meteor has no look: the skin's own animation shows it. */
export class CMeteorView extends CBulletView {
  showByBulletType(type: EmBulletType, scale: number): void {
    if (type === EmBulletType.SkinMeteor) return;
    this.showLook(type === EmBulletType.BurnMeteor ? 'ParticleAnimation02' : 'ParticleAnimation01', scale);
  }

  /** Shows the impact, and begins to hit. */
  enterPhaseTwo(type: EmBulletType, scale: number): void {
    this.startOnceDamage();
    this.hideLooks();
    if (type === EmBulletType.SkinMeteor) return;
    this.showLook(type === EmBulletType.BigMeteor ? 'ParticleAnimation04' : 'ParticleAnimation03', scale);
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
