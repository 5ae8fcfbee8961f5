import { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';

/** Restarts the node's particles whenever the node is enabled. */
export class ParticlePlayCtrl extends Component {
  override onEnable(): void {
    const particles = this.getComponent(Particles);
    particles?.stop();
    particles?.play();
  }
}
