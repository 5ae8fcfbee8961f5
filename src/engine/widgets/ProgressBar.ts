import { Component } from '#engine/Component';
import { setting } from '#engine/setting';
import type { Sprite } from '#engine/widgets/Sprite';

/** Shows a share from 0 to 1 by the length of a bar. */
export class ProgressBar extends Component {
  /** The part that grows; a filled sprite is cut, any other changes its size. */
  @setting bar: Sprite | null = null;
  @setting direction: 'right' | 'left' | 'up' | 'down' = 'right';
  /** Length of the full bar; 0 takes the length that it has at first. */
  @setting totalLength = 0;

  @setting private _progress = 1;

  /** Held between 0 and 1. */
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

  /** The bar's anchor stands at its beginning, so that it grows to the far end. */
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
