import type { Texture, TextureSource } from 'pixi.js';

/** An axis-aligned rectangle, y down. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const WHOLE: Box = { left: 0, top: 0, right: 1, bottom: 1 };

/** A texture region, and the rectangle it covers relative to a node's origin. */
export class Patch implements Box {
  readonly source: TextureSource;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;

  /** `cut` is in normalised texture coordinates. */
  constructor(texture: Texture, box: Box, cut = WHOLE) {
    const { x0, y0, x2, y2 } = texture.uvs;
    this.source = texture.source;
    this.left = box.left;
    this.top = box.top;
    this.right = box.right;
    this.bottom = box.bottom;
    this.u0 = lerp(x0, x2, cut.left);
    this.v0 = lerp(y0, y2, cut.top);
    this.u1 = lerp(x0, x2, cut.right);
    this.v1 = lerp(y0, y2, cut.bottom);
  }
}

export const lerp = (from: number, to: number, share: number): number => from + (to - from) * share;

/** Nine-slices a texture over a box. The borders keep their size unless the box is too small for them. */
export function sliced(texture: Texture, box: Box, edges: Box): Patch[] {
  const shrink = Math.min(
    1,
    (box.right - box.left) / (edges.left + edges.right || 1),
    (box.bottom - box.top) / (edges.top + edges.bottom || 1),
  );
  const xs = [box.left, box.left + edges.left * shrink, box.right - edges.right * shrink, box.right];
  const ys = [box.top, box.top + edges.top * shrink, box.bottom - edges.bottom * shrink, box.bottom];
  const us = [0, edges.left / texture.width, 1 - edges.right / texture.width, 1];
  const vs = [0, edges.top / texture.height, 1 - edges.bottom / texture.height, 1];
  const fitsHeight = shrink === 1 && Math.abs(box.bottom - box.top - texture.height) < 2;
  const rows = fitsHeight ? [0, 3] : [0, 1, 2, 3];
  const patches: Patch[] = [];
  for (let row = 1; row < rows.length; row++) {
    const [from, to] = [rows[row - 1], rows[row]];
    for (let i = 0; i < 3; i++) {
      if (xs[i + 1] <= xs[i] || ys[to] <= ys[from]) continue;
      const cut = { left: us[i], top: vs[from], right: us[i + 1], bottom: vs[to] };
      patches.push(new Patch(texture, { left: xs[i], top: ys[from], right: xs[i + 1], bottom: ys[to] }, cut));
    }
  }
  return patches;
}

/** Tiles a texture over a box, from the upper left corner. */
export function tiled(texture: Texture, box: Box): Patch[] {
  const { width, height } = texture;
  const patches: Patch[] = [];
  for (let top = box.top; top < box.bottom; top += height) {
    for (let left = box.left; left < box.right; left += width) {
      const right = Math.min(left + width, box.right);
      const bottom = Math.min(top + height, box.bottom);
      const cut = { left: 0, top: 0, right: (right - left) / width, bottom: (bottom - top) / height };
      patches.push(new Patch(texture, { left, top, right, bottom }, cut));
    }
  }
  return patches;
}

/** Crops a texture and its box to the same region. */
export function cropped(texture: Texture, { left, top, right, bottom }: Box, cut: Box): Patch {
  const part = {
    left: lerp(left, right, cut.left),
    top: lerp(top, bottom, cut.top),
    right: lerp(left, right, cut.right),
    bottom: lerp(top, bottom, cut.bottom),
  };
  return new Patch(texture, part, cut);
}
