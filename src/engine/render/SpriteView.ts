/*
 * Draws a sprite widget as a plain quad where that suffices, and otherwise through a nine-slice,
 * tiling or mesh object that takes the quad's place. An update picks the texture and the box, then
 * one of four ways to draw. The quad and the extra object exclude each other: putting up an extra
 * hides the quad, and returning to the quad destroys the extra. Both switches end by having the
 * host rearrange its displays. Boxes are relative to the node's origin, y downwards.
 */
import {
  type Container,
  Mesh,
  MeshGeometry,
  NineSliceSprite,
  Rectangle,
  Texture,
  TilingSprite,
} from 'pixi.js';
import type { SpriteFrame } from '#engine/assets';
import type { NodeView } from '#engine/render/NodeView';
import { type Box, paintOf, type Quad } from '#engine/render/Quad';
import { remoteTexture } from '#engine/render/remoteTexture';
import { type Look, textures } from '#engine/render/Textures';
import type { WidgetView } from '#engine/render/widgets';
import type { Sprite } from '#engine/widgets/Sprite';

/** Draws a sprite in each of its ways; most are one plain box. */
export class SpriteView implements WidgetView {
  /**
   * This may be the host itself, which is why `destroy` compares the two before destroying it.
   */
  private readonly quad: Quad;
  private extra: NineSliceSprite | TilingSprite | Mesh | null = null;
  /**
   * A texture of this view's own for straight fills. Its frame is changed in place, so the texture
   * it was cut from stays untouched.
   */
  private cut: Texture | null = null;

  constructor(
    readonly widget: Sprite,
    private readonly host: NodeView,
  ) {
    this.quad = host.claimPicture(this);
  }

  get display(): Container {
    return this.extra ?? this.quad;
  }

  update(): void {
    const { widget } = this;
    const { frame } = widget;
    if (!frame || !widget.enabled) {
      this.clear();
      return;
    }
    const texture = this.textureOf(frame);
    // Without a texture yet, the view keeps showing what it had.
    if (!texture) return;
    const box = this.boxOf(frame);
    // This must be asked before the type, because a simple sprite is sliced as well if its picture
    // has edges.
    if (isSliced(widget)) this.slice(frame, texture, box);
    else if (widget.type === 'tiled') this.tile(texture, box);
    else if (widget.type === 'filled') this.fill(texture, box);
    else this.plain(texture, box);
  }

  destroy(): void {
    this.extra?.destroy();
    this.cut?.destroy();
    if (this.quad !== this.host) this.quad.destroy();
  }

  private clear(): void {
    this.quad.hide();
    this.dropExtra();
  }

  private dropExtra(): void {
    if (this.extra) {
      this.extra.destroy();
      // The field is emptied before the host rearranges, so that `display` already answers with
      // the quad.
      this.extra = null;
      this.host.arrange();
    }
    this.cut?.destroy();
    this.cut = null;
  }

  private textureOf(frame: SpriteFrame): Texture | null {
    // The callback may come after the node is gone, so it checks validity before asking for a
    // redraw.
    if (frame.url) return remoteTexture(frame.url, () => this.host.owner.isValid && this.widget.redraw());
    const { widget } = this;
    const look: Look = widget.grayscale ? 'grey' : 'plain';
    const height = isSliced(widget) ? widget.node.height : undefined;
    return textures.of(frame.picture, look, height);
  }

  /** The node's size, and around it what the picture's shadow and outline need. */
  private boxOf({ picture, width, height }: SpriteFrame): Box {
    const { node } = this.widget;
    const bleed = picture?.bleed ?? 0;
    const sliced = isSliced(this.widget);
    // The bleed grows with the picture. A picture 100 wide with bleed 4 on a node 200 wide gets 8
    // on either side, so with anchorX 0.5 the box runs from -108 to 108. Sliced borders aren't
    // stretched, so there the bleed stays 4.
    const stretched = sliced ? 1 : node.width / width;
    const raised = sliced ? 1 : node.height / height;
    return {
      left: -node.anchorX * node.width - bleed * stretched,
      right: (1 - node.anchorX) * node.width + bleed * stretched,
      top: (node.anchorY - 1) * node.height - bleed * raised,
      bottom: node.anchorY * node.height + bleed * raised,
    };
  }

  private get paint(): number {
    return paintOf(this.widget.color);
  }

  private plain(texture: Texture, box: Box): void {
    this.dropExtra();
    this.quad.show(texture, box, this.paint);
  }

  private slice(frame: SpriteFrame, texture: Texture, box: Box): void {
    const bleed = frame.picture.bleed ?? 0;
    // `isSliced` has made sure that the slice exists.
    const [left, top, right, bottom] = frame.picture.slice!;
    // The bleed lies outside the picture's own edges, so the fixed borders must include it, or it
    // would be stretched with the middle.
    const edges = {
      leftWidth: left + bleed,
      topHeight: top + bleed,
      rightWidth: right + bleed,
      bottomHeight: bottom + bleed,
    };
    // An existing nine-slice is reused and only given new values, which spares the host a
    // rearrangement.
    if (!(this.extra instanceof NineSliceSprite)) this.putExtra(new NineSliceSprite({ texture, ...edges }));
    const sprite = this.extra as NineSliceSprite;
    sprite.texture = texture;
    Object.assign(sprite, edges);
    sprite.width = box.right - box.left;
    sprite.height = box.bottom - box.top;
    this.placeExtra(box);
  }

  private tile(texture: Texture, box: Box): void {
    // The mode belongs to the source, so it applies to all textures that share it.
    texture.source.addressMode = 'repeat';
    const size = { width: box.right - box.left, height: box.bottom - box.top };
    if (!(this.extra instanceof TilingSprite)) this.putExtra(new TilingSprite({ texture, ...size }));
    Object.assign(this.extra!, { texture }, size);
    this.placeExtra(box);
  }

  private fill(texture: Texture, box: Box): void {
    const { widget } = this;
    // The range may be negative: start 1 and range -0.25 fill from 0.75 to 1. Straight fills are
    // then clamped to 0 to 1, while radial ones may pass the start of the turn.
    const from = Math.min(widget.fillStart, widget.fillStart + widget.fillRange);
    const to = Math.max(widget.fillStart, widget.fillStart + widget.fillRange);
    if (widget.fillType === 'radial') this.fillRound(texture, box, from, to);
    else this.fillStraight(texture, box, Math.max(0, from), Math.min(1, to));
  }

  /** Shows a part of the box with the same part of the texture. */
  private fillStraight(texture: Texture, box: Box, from: number, to: number): void {
    if (this.extra) this.dropExtra();
    if (to <= from) {
      this.quad.hide();
      return;
    }
    const { width, height } = texture.frame;
    // The cut is kept as long as the source is the same. It is marked dynamic because its frame
    // changes after creation, which objects using it have to notice.
    if (this.cut?.source !== texture.source) {
      this.cut?.destroy();
      this.cut = new Texture({
        source: texture.source,
        frame: new Rectangle(0, 0, width, height),
        dynamic: true,
      });
    }
    const part = { ...box };
    const { frame } = this.cut!;
    const full = texture.frame;
    if (this.widget.fillType === 'horizontal') {
      frame.x = full.x + width * from;
      frame.width = width * (to - from);
      frame.height = height;
      part.left = box.left + (box.right - box.left) * from;
      part.right = box.left + (box.right - box.left) * to;
    } else {
      // Vertical fills count from the bottom, textures from the top. For 0 to 0.25 of a height of
      // 200, the frame starts 150 below the top and is 50 high.
      frame.y = full.y + height * (1 - to);
      frame.height = height * (to - from);
      frame.width = width;
      part.top = box.bottom - (box.bottom - box.top) * to;
      part.bottom = box.bottom - (box.bottom - box.top) * from;
    }
    // Changing the frame's fields doesn't recompute the texture coordinates; this call does.
    this.cut!.updateUvs();
    this.quad.show(this.cut!, part, this.paint);
  }

  /** A fan of triangles from the middle to the edges. */
  private fillRound(texture: Texture, box: Box, from: number, to: number): void {
    // More than a full turn would overlap itself, so the end is at most one turn after the start.
    const geometry = fan(box, from, Math.min(to, from + 1));
    if (this.extra instanceof Mesh) {
      this.extra.geometry.destroy();
      this.extra.geometry = geometry;
      this.extra.texture = texture;
    } else this.putExtra(new Mesh({ geometry, texture }));
    // The fan's points already lie in the box's coordinates, so the mesh needs colour but no
    // position.
    this.paintExtra();
  }

  private putExtra(extra: NonNullable<SpriteView['extra']>): void {
    this.dropExtra();
    this.extra = extra;
    this.quad.hide();
    this.host.arrange();
  }

  private placeExtra(box: Box): void {
    this.extra!.position.set(box.left, box.top);
    this.paintExtra();
  }

  private paintExtra(): void {
    const { color } = this.widget;
    // Pixi keeps colour and opacity apart: #ffffff80 becomes a white tint and an alpha of 128/255,
    // about 0.5.
    this.extra!.tint = color.slice(0, 7);
    this.extra!.alpha = color.length === 9 ? Number.parseInt(color.slice(7), 16) / 255 : 1;
  }
}

/** Pictures that have edges keep them, without being asked to. */
function isSliced({ type, frame }: Sprite): boolean {
  return !!frame?.picture?.slice && (type === 'sliced' || type === 'simple');
}

/** Shares of the full turn, against the clock from the right. */
function fan(box: Box, from: number, to: number): MeshGeometry {
  const middleX = (box.left + box.right) / 2;
  const middleY = (box.top + box.bottom) / 2;
  const halfX = middleX - box.left;
  const halfY = middleY - box.top;
  // The box's corners lie at odd eighths of a turn. The copies one turn earlier and later serve
  // ranges that start below 0 or end above 1.
  const corners = [0.125, 0.375, 0.625, 0.875].flatMap((at) => [at - 1, at, at + 1]);
  // Without a point at each corner passed, a triangle would cut straight across it. The corners
  // must be sorted, as the copies come out of order.
  const turns = [from, ...corners.filter((at) => at > from && at < to).sort((a, b) => a - b), to];
  const positions = [middleX, middleY];
  const uvs = [0.5, 0.5];
  for (const turn of turns) {
    const x = Math.cos(turn * 2 * Math.PI);
    const y = -Math.sin(turn * 2 * Math.PI);
    // Stretches the direction until it meets the edge of a square. At 0.125 both parts are about
    // 0.707, so a reach of 1.414 lands on the corner.
    const reach = 1 / Math.max(Math.abs(x), Math.abs(y));
    positions.push(middleX + x * reach * halfX, middleY + y * reach * halfY);
    uvs.push(0.5 + (x * reach) / 2, 0.5 + (y * reach) / 2);
  }
  // Point 0 is the middle. Turns 0, 0.125 and 0.25 give two triangles, 0-1-2 and 0-2-3.
  const indices = turns.slice(1).flatMap((_, i) => [0, i + 1, i + 2]);
  return new MeshGeometry({
    positions: new Float32Array(positions),
    uvs: new Float32Array(uvs),
    indices: new Uint32Array(indices),
  });
}
