/*
 * Turns a sprite's settings into geometry in `update` and sends that to the batch in `draw`. The
 * result is either a list of patches or, for a radial fill, a triangle fan, which `draw` prefers.
 * Both are cleared at the start of an update, so a disabled sprite or one without a texture draws
 * nothing. Positions are relative to the node's origin, so moving the node needs only a new
 * matrix.
 */
import type { Texture } from 'pixi.js';
import type { SpriteFrame } from '#engine/assets';
import type { Matrix } from '#engine/Matrix';
import { Mode, type Triangles } from '#engine/render/Batch';
import { type Box, cropped, lerp, Patch, sliced, tiled } from '#engine/render/Patch';
import { faded, paintOf, WHITE } from '#engine/render/paint';
import { remoteTexture } from '#engine/render/remoteTexture';
import { textures } from '#engine/render/Textures';
import { boxOf, type Frame, type WidgetView } from '#engine/render/views/WidgetView';
import type { Sprite } from '#engine/widgets/Sprite';

/** Renders a sprite of any type; most are a single patch. */
export class SpriteView implements WidgetView {
  paint = WHITE;
  mode = 0;
  private patches: readonly Patch[] = [];
  private fan: Triangles | null = null;

  constructor(readonly widget: Sprite) {}

  update(): void {
    const { widget } = this;
    const { frame } = widget;
    this.patches = [];
    this.fan = null;
    const texture = frame && widget.enabled && this.textureOf(frame);
    if (!texture) return;
    this.paint = paintOf(widget.color);
    // The modes are bit flags, so a sprite can be grey and glow at once.
    this.mode = (widget.grayscale ? Mode.Grey : 0) | (widget.glow ? Mode.Glow : 0);
    if (widget.isSliced) this.slice(frame, texture);
    else if (widget.type === 'tiled') this.patches = tiled(texture, this.boxOf(frame));
    else if (widget.type === 'filled') this.fill(texture, this.boxOf(frame));
    else this.patches = [new Patch(texture, this.boxOf(frame))];
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    batch.style(faded(this.paint, alpha), this.mode);
    if (this.fan) batch.triangles(this.fan, matrix);
    else batch.patches(this.patches, matrix);
  }

  /** All that is drawn, if that is a single patch. */
  get onlyPatch(): Patch | null {
    return this.patches.length === 1 && !this.fan ? this.patches[0] : null;
  }

  private textureOf(frame: SpriteFrame): Texture | null {
    const { widget } = this;
    // The callback asks the widget for a redraw, so that a later `update` can pick up the picture.
    if (frame.url) return remoteTexture(frame.url, () => widget.redraw());
    return textures.of(frame.picture, widget.isSliced ? widget.node.height : 0);
  }

  /** The node's rectangle, expanded by the picture's bleed. */
  private boxOf({ picture, width, height }: SpriteFrame): Box {
    const { node } = this.widget;
    const bleed = picture?.bleed ?? 0;
    // The bleed stretches with the picture: 4 on a frame 100 wide becomes 8 on a node 200 wide. A
    // bleed of 0 skips the division.
    return boxOf(node, bleed && (bleed * node.width) / width, bleed && (bleed * node.height) / height);
  }

  private slice({ picture }: SpriteFrame, texture: Texture): void {
    const bleed = picture.bleed ?? 0;
    // The bleed isn't stretched here. It widens the fixed borders instead: an edge of 20 with a
    // bleed of 4 is cut at 24.
    const [left, top, right, bottom] = picture.slice!.map((edge) => edge + bleed);
    this.patches = sliced(texture, boxOf(this.widget.node, bleed), { left, top, right, bottom });
  }

  private fill(texture: Texture, box: Box): void {
    const { fillType, fillStart, fillRange } = this.widget;
    // A negative range fills backwards: start 1 with range -0.25 covers 0.75 to 1. Straight fills
    // are clamped to 0..1, while a radial one may cross 0 but is limited to one turn.
    const start = Math.min(fillStart, fillStart + fillRange);
    const end = Math.max(fillStart, fillStart + fillRange);
    const [from, to] = [Math.max(0, start), Math.min(1, end)];
    if (fillType === 'radial') this.fan = fan(new Patch(texture, box), start, Math.min(end, start + 1));
    else if (to <= from) return;
    else if (fillType === 'horizontal') {
      this.patches = [cropped(texture, box, { left: from, top: 0, right: to, bottom: 1 })];
    } else this.patches = [cropped(texture, box, { left: 0, top: 1 - to, right: 1, bottom: 1 - from })];
  }
}

/**
 * The rectangle's corners as fractions of a turn, ascending, over three turns, so that arcs
 * starting anywhere from -1 to 1 find theirs.
 */
const CORNER_TURNS = [-1, 0, 1].flatMap((round) => [0.125, 0.375, 0.625, 0.875].map((at) => round + at));

/**
 * A triangle fan from the centre. `from` and `to` are fractions of a turn, counter-clockwise from the right.
 */
function fan(
  { source, left, top, right, bottom, u0, v0, u1, v1 }: Patch,
  from: number,
  to: number,
): Triangles {
  const corners: number[] = [];
  const add = (x: number, y: number) =>
    corners.push(lerp(left, right, x), lerp(top, bottom, y), lerp(u0, u1, x), lerp(v0, v1, y));
  const addOnRim = (turn: number) => {
    const x = Math.cos(turn * 2 * Math.PI);
    const y = -Math.sin(turn * 2 * Math.PI);
    // Stretches the direction until it meets the edge of the unit square: a turn of 0.125 gives
    // (1, 0), the top right corner.
    const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
    add(0.5 + x * reach, 0.5 + y * reach);
  };
  let last = from;
  const addSlice = (next: number) => {
    add(0.5, 0.5);
    addOnRim(last);
    addOnRim(next);
    last = next;
  };
  // An arc must stop at each corner it passes, or a straight edge would cut the corner off. From 0
  // to 0.25 it stops at 0.125, which gives two triangles.
  for (const at of CORNER_TURNS) if (at > from && at < to) addSlice(at);
  addSlice(to);
  return { source, corners };
}
