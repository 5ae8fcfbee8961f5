import { Component } from '#engine/Component';
import { setting } from '#engine/setting';
import type { Sprite } from '#engine/widgets/Sprite';

/** Shows a value from 0 to 1 as the length of a bar. */
export class ProgressBar extends Component {
  /** The bar. A filled sprite is cropped; any other is resized. */
  @setting bar: Sprite | null = null;
  @setting direction: 'right' | 'left' | 'up' | 'down' = 'right';
  /** Length of the full bar; 0 uses its initial length. */
  @setting totalLength = 0;

  @setting private _progress = 1;

  /** Clamped between 0 and 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = Math.max(0, Math.min(1, value || 0));
    this.show();
  }

  override onLoad(): void {
    this.show();
  }

  /** The bar is anchored at its start, so it grows towards the far end. */
  private show(): void {
    const { bar } = this;
    if (!bar?.node) return;
    if (bar.type === 'filled') {
      bar.fillRange = this._progress;
      return;
    }
    const across = this.direction === 'right' || this.direction === 'left';
    this.totalLength ||= across ? bar.node.width : bar.node.height;
    const length = this.totalLength * this._progress;
    if (across) bar.node.width = length;
    else bar.node.height = length;
  }
}
