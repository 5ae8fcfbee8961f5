import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

/** Degrees per second. */
const SPEED = 220;

/** A busy mark that turns clockwise. */
export class LoadingIndicator extends Component {
  loading: Node;
  loading_rotate = 0;

  override update(dt: number): void {
    this.loading_rotate = (this.loading_rotate + SPEED * dt) % 360;
    this.loading.angle = -this.loading_rotate;
  }
}
