import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

/** The length at which one arc looks best. */
const ARC_LENGTH = 400;

/** A link is a row of arcs, as many as suit its length, with a spark at its far end. */
export class CLightningChainView extends CBulletView {
  showByBulletType(type: EmBulletType, length: number): void {
    const name = type === EmBulletType.LightningChainA ? 'ParticleAnimation02' : 'ParticleAnimation';
    const look = this.node.getChildByName(name)!;
    const stretch = length / BEAM_LENGTH;
    const arcs = look.getChildByName('arcs')!.children;
    const count = Math.min(Math.max(Math.round(length / ARC_LENGTH), 1), arcs.length);
    const thickness = Math.min(0.55 + (0.45 * length) / ARC_LENGTH, 1);
    arcs.forEach((arc, index) => {
      arc.active = index < count;
      arc.x = (BEAM_LENGTH * index) / count;
      arc.setScale(1 / count, index % 2 ? -thickness : thickness);
    });
    look.getChildByName('tip')!.setScale(1 / stretch, 1);
    this.setScale(stretch, 1);
    this.showLook(name);
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
