import { Component } from '#engine/Component';
import { setting } from '#engine/setting';

/** Keeps a decoration moving while the screen waits for the player. */
export class IdleMotion extends Component {
  /** Degrees per second. */
  @setting spin = 0;
  /** How far the opacity dips, from 0 to 1. */
  @setting flicker = 0;
  /** Seconds per flicker. */
  @setting period = 1.4;
  private time = 0;

  override update(dt: number): void {
    this.time += dt;
    if (this.spin) this.node.angle = (this.node.angle + this.spin * dt) % 360;
    if (!this.flicker) return;
    const dip = (1 - Math.cos((2 * Math.PI * this.time) / this.period)) / 2;
    this.node.opacity = 255 * (1 - this.flicker * dip);
  }
}
