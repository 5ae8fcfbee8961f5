import { Sprite, Texture } from 'pixi.js';
import type { Color } from '#engine/color';

/** Where a picture lies around its node's origin, y downwards. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * A textured box of any size that may have children. Its paint colours only itself,
 * while the tint of a plain sprite would colour all below it.
 */
export class Quad extends Sprite {
  declare renderPipeId: string;
  private paint = 0xffffffff;
  private group = 0xffffffff;
  private box: Box = { left: 0, top: 0, right: 0, bottom: 0 };

  constructor() {
    super(Texture.EMPTY);
    this.allowChildren = true;
    this.renderPipeId = '';
  }

  show(texture: Texture, box: Box, paint = 0xffffffff): void {
    this.box = box;
    this.paint = paint;
    this.setDrawn(true);
    this.texture = texture;
    this.onViewUpdate();
  }

  hide(): void {
    this.setDrawn(false);
  }

  override get visualBounds() {
    const { left, top, right, bottom } = this.box;
    return { minX: left, minY: top, maxX: right, maxY: bottom };
  }

  /** Read by the batch for every box that moved. */
  // @ts-expect-error The base has a plain field here.
  override get groupColorAlpha(): number {
    return this.paint === 0xffffffff ? this.group : multiply(this.group, this.paint);
  }
  override set groupColorAlpha(value: number) {
    this.group = value >>> 0;
  }

  protected override updateBounds(): void {
    const { left, top, right, bottom } = this.box;
    this._bounds.set(left, top, right, bottom);
  }

  private setDrawn(drawn: boolean): void {
    const pipe = drawn ? 'sprite' : '';
    if (pipe === this.renderPipeId) return;
    this.renderPipeId = pipe;
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }
}

/** A colour as the batch holds it: alpha, blue, green, red. */
export function paintOf(color: Color): number {
  const value = Number.parseInt(color.slice(1), 16);
  if (color.length === 9) return swap(value >>> 8, value & 0xff);
  return swap(value, 0xff);
}

function swap(rgb: number, alpha: number): number {
  return ((alpha << 24) | ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16)) >>> 0;
}

function multiply(a: number, b: number): number {
  let product = 0;
  for (let shift = 0; shift < 32; shift += 8) {
    product |= Math.round((((a >>> shift) & 0xff) * ((b >>> shift) & 0xff)) / 255) << shift;
  }
  return product >>> 0;
}
