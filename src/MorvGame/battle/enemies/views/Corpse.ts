import { Component } from '#engine/Component';
import type { Skeleton } from '#engine/motion/Skeleton';

const SECONDS = 0.5;
/** The last share of that time, in which the body fades. */
const FADE = 0.45;

/** Plays a dead enemy's fall on the node that its view has left. */
export class Corpse extends Component {
  private skeleton: Skeleton;
  private onGone: () => void;
  private secondsLeft = SECONDS;

  fall(skeleton: Skeleton, onGone: () => void): void {
    this.skeleton = skeleton;
    this.onGone = onGone;
    skeleton.play('dead');
    skeleton.flash();
  }

  override update(dt: number): void {
    this.secondsLeft -= dt;
    const figure = this.skeleton.node;
    figure.opacity = (255 * this.secondsLeft) / (SECONDS * FADE);
    if (this.secondsLeft > 0) return;
    figure.opacity = 255;
    this.destroy();
    this.onGone();
  }
}
