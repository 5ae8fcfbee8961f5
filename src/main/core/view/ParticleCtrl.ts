import { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';

/** Controls all particle systems on a node and its descendants together. */
export class ParticleCtrl extends Component {
  /** If set, the particles don't autoplay when the node is enabled, and wait for `play`. */
  unPlayOnEnable = false;
  private particles: readonly Particles[] = [];

  override onLoad(): void {
    this.particles = this.node.getComponentsInChildren(Particles);
  }

  override onEnable(): void {
    if (!this.unPlayOnEnable) return;
    // Descendants are enabled after this component, so turn off their autoplay.
    for (const particles of this.particles) particles.playOnEnable = false;
    this.stop();
  }

  play(): void {
    for (const particles of this.particles) particles.play();
  }

  stop(): void {
    for (const particles of this.particles) particles.stop();
  }

  /** Reactivates the node, which restarts the particles that play on enable. */
  show(): void {
    this.node.active = false;
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  // Nothing calls the members below

  get particlesLength(): number {
    return this.particles.length;
  }
}
