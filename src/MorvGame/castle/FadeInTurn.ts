import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';

const FADE_SECONDS = 0.15;

/**
 * Fades its node in, once. At most one such node starts per frame, so a list of large pictures is
 * rasterised over several frames instead of stalling one.
 */
export class FadeInTurn extends Component {
  private static takenFrame = -1;
  private age: number | undefined;

  override onLoad(): void {
    this.node.opacity = 0;
  }

  override update(dt: number): void {
    if (this.age === undefined) {
      if (FadeInTurn.takenFrame === stage.frame) return;
      FadeInTurn.takenFrame = stage.frame;
    }
    this.age = (this.age ?? 0) + dt;
    this.node.opacity = 255 * Math.min(1, this.age / FADE_SECONDS);
    if (this.age >= FADE_SECONDS) this.enabled = false;
  }
}
