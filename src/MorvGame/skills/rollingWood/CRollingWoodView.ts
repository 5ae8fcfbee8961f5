/*
 * Picks the animation for a bullet type from a table. A type without an entry is shown as a log,
 * so a new kind of tank needs its own line there.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

const LOG = 'ParticleAnimation01';

const tanks: Readonly<Partial<Record<EmBulletType, string>>> = {
  [EmBulletType.FlameThrowingTank]: 'ParticleAnimation02',
  [EmBulletType.SuperTankWallSkinSkill]: 'ParticleAnimation02',
  [EmBulletType.SuperTank]: 'ParticleAnimation03',
  [EmBulletType.SuperTankSkinSkill]: 'anim',
  [EmBulletType.SuperTankWallSkinSkill2]: 'anim2',
};

export class CRollingWoodView extends CBulletView {
  showByBulletType(type: EmBulletType): void {
    this.showLook(tanks[type] ?? LOG);
  }
}
