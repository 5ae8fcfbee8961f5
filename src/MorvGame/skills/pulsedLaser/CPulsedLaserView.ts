import { CBeamView, HERO_CLEARANCE } from '#game/skills/beams/CBeamView';
import { EmBulletType } from '#game/skills/SkillConst';

const BEAM = { body: 'ParticleAnimation01', muzzle: 'ParticleAnimationMuzzle01' };
const RAY_SHOCK = { body: 'ParticleAnimation02', muzzle: 'ParticleAnimationMuzzle02' };

export class CPulsedLaserView extends CBeamView {
  private looks = BEAM;

  /** Call it once the node is scaled: the muzzle undoes the stretch, and grows with the width. */
  showByBulletType(type: EmBulletType): void {
    this.looks = type === EmBulletType.RayShock ? RAY_SHOCK : BEAM;
    const { scaleX, scaleY } = this.node;
    const start = type === EmBulletType.UnreinforcedLaser ? HERO_CLEARANCE / scaleX : 0;
    for (const name of Object.values(this.looks)) {
      this.showLook(name);
      this.node.getChildByName(name)!.x = start;
    }
    this.node.getChildByName(this.looks.muzzle)!.setScale(scaleY / scaleX, 1);
  }

  setRotateByAngle(degrees: number): void {
    this.setRotate(degrees);
  }

  /** The beam surges with each pulse. */
  override startOnceDamage(): void {
    super.startOnceDamage();
    this.showLook(this.looks.body);
  }
}
