import { CBulletView } from '#game/skills/CBulletView';

const NET = 'ParticleAnimation';

export class CElectromagneticNetworkView extends CBulletView {
  showNet(): void {
    this.setStrength(1);
    this.showLook(NET);
  }

  /** Sends a wave of light through the net. */
  showPulse(): void {
    this.showLook('Pulse');
  }

  /** Fades the net, from 1 to 0. */
  setStrength(share: number): void {
    this.node.getChildByName(NET)!.opacity = 255 * share;
  }

  protected override prepare(): void {
    this.stopDamage();
  }
}
