/*
 * Chooses which child of the prefab a hurricane shows, with a default for types not in the table,
 * and switches the whole node on or off.
 */
import { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';

const looks: Readonly<Partial<Record<EmBulletType, string>>> = {
  [EmBulletType.LightningVortex]: 'ParticleAnimation02',
  [EmBulletType.HurricaneTechniqueWallSkinSkill]: 'Node',
};

export class CHurricaneTechniqueView extends CBulletView {
  showByBulletType(type: EmBulletType): void {
    this.showLook(looks[type] ?? 'ParticleAnimation01');
  }

  /** A hidden hurricane touches nothing. */
  setShown(isShown: boolean): void {
    this.node.active = isShown;
  }
}
