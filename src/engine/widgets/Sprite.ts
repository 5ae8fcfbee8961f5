import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import { drawn, setting } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/** How a picture fills its node: stretched, nine-sliced, tiled, or partially shown. */
export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';

/** Shows a picture on its node. */
export class Sprite extends Widget {
  @drawn type: SpriteType = 'simple';
  /** Tint, with alpha. */
  @drawn color: Color = '#ffffff';
  /** Greyscale, as used for unavailable items. */
  @drawn grayscale = false;
  /** Additive blending. */
  @drawn glow = false;
  /** The fill direction of a "filled" sprite. */
  @drawn fillType: 'horizontal' | 'vertical' | 'radial' = 'horizontal';
  /** Start of the visible part, from 0 to 1. Radial fills start at the right and run counter-clockwise. */
  @drawn fillStart = 0;
  /** The visible fraction, from 0 to 1; a negative value reverses the direction. */
  @drawn fillRange = 1;
  /** "frame" resizes the node to each picture it shows; "custom" keeps the node's size. */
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

  /** Pictures with nine-slice borders are sliced even when the type is "simple". */
  get isSliced(): boolean {
    return !!this._frame?.picture?.slice && (this.type === 'sliced' || this.type === 'simple');
  }

  /** Resizes the node to the picture. */
  fitNode(force = false): void {
    if (this._frame && this.node && (force || this.sizeMode === 'frame'))
      this.node.setSize(this._frame.width, this._frame.height);
  }
}
