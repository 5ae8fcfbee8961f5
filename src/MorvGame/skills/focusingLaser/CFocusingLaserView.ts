import type { Node } from '#engine/Node';
import { CBeamView, HERO_CLEARANCE } from '#game/skills/beams/CBeamView';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';
import { EmBulletType } from '#game/skills/SkillConst';

/** A beam is never shorter than this, so that its ends can undo the stretch. */
const LEAST_STRETCH = 0.01;
/** On a short beam, the lens sits at this share of the length. */
const FARTHEST_LENS = 0.6;

export class CFocusingLaserView extends CBeamView {
  private body: Node;
  private head: Node;
  /** The lens of a beam that starts at the hero. */
  private muzzle: Node | undefined;
  private power = 1;

  showByBulletType(type: EmBulletType): void {
    const isFromHero = type === EmBulletType.FocusingLaser || type === EmBulletType.FocusingLaserSkinSkill;
    this.body = this.show(isFromHero ? 'ParticleAnimation' : 'ParticleAnimationRefraction');
    this.head = this.show(isFromHero ? 'ParticleAnimationHead' : 'ParticleAnimationRefractionHead');
    this.muzzle = isFromHero ? this.show('ParticleAnimationMuzzle') : undefined;
  }

  /** Stretches the beam to `scale` times its own length; its ends keep their shape. */
  setLaserSize(scale: number): void {
    const stretch = Math.max(scale, LEAST_STRETCH);
    const { body, head, muzzle, power } = this;
    const start = muzzle ? Math.min(HERO_CLEARANCE / stretch, FARTHEST_LENS * BEAM_LENGTH) : 0;
    this.setScale(stretch, 1);
    body.x = start;
    body.setScale(1 - start / BEAM_LENGTH, power);
    head.x = BEAM_LENGTH;
    head.setScale(power / stretch, power);
    muzzle?.setPosition(start, 0);
    muzzle?.setScale(1 / stretch, 1);
  }

  /** Thickens the look, but not the collider, from the next `setLaserSize` on. */
  setPower(factor: number): void {
    this.power = factor;
  }

  private show(name: string): Node {
    this.showLook(name);
    return this.node.getChildByName(name)!;
  }
}
