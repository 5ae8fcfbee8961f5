import { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';

/** All particle systems of a node and below it, driven as one. */
export class ParticleCtrl extends Component {
  /** Set: the particles wait for `play` each time the node is enabled. */
  unPlayOnEnable = false;
  private particles: readonly Particles[] = [];

  get particlesLength(): number {
    return this.particles.length;
  }

  override onLoad(): void {
    this.particles = this.node.getComponentsInChildren(Particles);
  }

  override onEnable(): void {
    if (!this.unPlayOnEnable) return;
    // Those below are enabled after this component and must not start by themselves.
    for (const particles of this.particles) particles.playOnEnable = false;
    this.stop();
  }

  play(): void {
    for (const particles of this.particles) particles.play();
  }

  stop(): void {
    for (const particles of this.particles) particles.stop();
  }

  /** Starts the particles again that play when their node is enabled. */
  show(): void {
    this.node.active = false;
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }
}
