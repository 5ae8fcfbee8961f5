import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import { drawn, setting } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/** How a picture fills its node: stretched, with edges that keep their size, repeated, or a part of it. */
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';

/** Shows a picture on its node. */
export class Sprite extends Widget {
  @drawn type: SpriteType = 'simple';
  /** Tint, with alpha. */
  @drawn color: Color = '#ffffff';
  /** Shown without its colours, as things are that can't be had. */
  @drawn grayscale = false;
  /** Adds its light to what lies below instead of covering it. */
  @drawn glow = false;
  /** Which way a filled picture is cut. */
  @drawn fillType: 'horizontal' | 'vertical' | 'radial' = 'horizontal';
  /** Where the shown part begins, from 0 to 1; radial ones begin at the right and run against the clock. */
  @drawn fillStart = 0;
  /** The share that is shown, from 0 to 1; below 0 it runs the other way. */
  @drawn fillRange = 1;
  /** The node takes the size of every picture it shows, or keeps its own. */
  @setting sizeMode: 'custom' | 'frame' = 'custom';

  private _frame: SpriteFrame | null = null;

  @setting
  get frame(): SpriteFrame | null {
    return this._frame;
  }
  set frame(frame: SpriteFrame | null) {
    if (frame === this._frame) return;
    this._frame = frame;
    this.fitNode();
    this.redraw();
  }

  /** Pictures that have edges keep them, without being asked to. */
  get isSliced(): boolean {
    return !!this._frame?.picture?.slice && (this.type === 'sliced' || this.type === 'simple');
  }

  /** Gives the node the size of the picture. */
  fitNode(force = false): void {
    if (this._frame && this.node && (force || this.sizeMode === 'frame'))
      this.node.setSize(this._frame.width, this._frame.height);
  }
}
