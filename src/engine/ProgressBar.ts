import { Component } from '#engine/Component';
import type { Sprite } from '#engine/Sprite';
import { setting } from '#engine/setting';

/** Shows a share from 0 to 1 by the length of a bar. */
export class ProgressBar extends Component {
  /** The part that grows; a filled sprite is cut, any other changes its size. */
  @setting bar: Sprite | null = null;
  @setting direction: 'right' | 'left' | 'up' | 'down' = 'right';
  /** Length of the full bar; 0 takes the node's own. */
  @setting totalLength = 0;

  private _progress = 1;

  @setting
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = Math.max(0, Math.min(1, value || 0));
  }
}
