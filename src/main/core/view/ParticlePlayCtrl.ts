import { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';

/** Starts the particles of its node anew whenever the node is enabled. */
export class ParticlePlayCtrl extends Component {
  override onEnable(): void {
    const particles = this.getComponent(Particles);
    particles?.stop();
    particles?.play();
  }
}
