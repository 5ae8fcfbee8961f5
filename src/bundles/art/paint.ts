import { colorOf, lightOf, type Palette, shadeOf } from '#bundles/art/colors';
import { pointsOf } from '#bundles/art/outlines';
import { type Bounds, boundsOf, crescents, type Point, type Points, simplify } from '#bundles/art/points';
import { type Drawing, shapesOf } from '#bundles/art/shapes';
import type { PathLayer, Picture } from '#engine/Picture';

/** One layer of paint, kept as geometry so it can be posed and fitted. */
export interface Coat {
  polygons: readonly Points[];
  color?: string;
  /** Width of the dark line outside the polygons. */
  line?: number;
  /** Radius of the halo. */
  glow?: number;
  alpha?: number;
}

export type Matrix = readonly [a: number, b: number, c: number, d: number, x: number, y: number];

export interface PictureOptions {
  palette?: Palette;
  /** Picture points per drawing unit. */
  scale?: number;
  /** Line thickness; 1 suits a drawing about 150 units high. */
  weight?: number;
  /** The area of the drawing that becomes the picture; by default its bounds. */
  frame?: Bounds;
}

const SILHOUETTE = 4.2;
const INNER_LINE = 2.1;
const GLOW = 8;
const TO_LIGHT: Point = [-0.53, -0.848];
const FROM_LIGHT: Point = [0.53, 0.848];

/** Converts a drawing to a picture of the same size. */
export function pictureOf(drawing: Drawing, options: PictureOptions = {}): Picture {
  const { palette = {}, scale = 1, weight = 1 } = options;
  const coats = coatsOf(drawing, palette, weight);
  return framed(coats, options.frame ?? boundsOfCoats(coats), scale);
}

/** Converts a drawing to a picture of a given size, centred and scaled to fit including its outline. */
export function fittedPicture(
  drawing: Drawing,
  width: number,
  height = width,
  { palette = {}, weight = 1 }: Pick<PictureOptions, 'palette' | 'weight'> = {},
): Picture {
  return fitted(coatsOf(drawing, palette, weight), width, height);
}

/** One thick line around the whole drawing, then each shape with its thin line, its highlight and its shade. */
export function coatsOf(drawing: Drawing, palette: Palette, weight = 1): Coat[] {
  const silhouette: Points[] = [];
  const coats: Coat[] = [];
  for (const { slot, outline, lined, solid, glows, alpha } of shapesOf(drawing)) {
    const polygon = simplify(pointsOf(outline));
    const color = colorOf(slot, palette);
    const line = lined ? INNER_LINE * weight : undefined;
    coats.push({ polygons: [polygon], color, line, glow: glows ? GLOW : undefined, alpha });
    if (!solid) continue;
    if (lined) silhouette.push(polygon);
    const { width, height } = boundsOf([polygon]);
    const depth = 2.5 + Math.min(width, height) * 0.11;
    coats.push(
      { polygons: crescents(polygon, FROM_LIGHT, depth * 0.42, 0.2), color: lightOf(color), alpha },
      { polygons: crescents(polygon, TO_LIGHT, depth, 0.36), color: shadeOf(color), alpha },
    );
  }
  return [{ polygons: silhouette, line: SILHOUETTE * weight }, ...coats].filter(
    ({ polygons }) => polygons[0]?.length,
  );
}

export const boundsOfCoats = (coats: readonly Coat[]): Bounds =>
  boundsOf(coats.flatMap((coat) => coat.polygons));

export function transformed(coats: readonly Coat[], [a, b, c, d, e, f]: Matrix): Coat[] {
  const scale = Math.sqrt(Math.abs(a * d - b * c));
  const move = ([x, y]: Point): Point => [a * x + c * y + e, b * x + d * y + f];
  return coats.map((coat) => ({
    ...coat,
    polygons: coat.polygons.map((polygon) => polygon.map(move)),
    line: coat.line && coat.line * scale,
    glow: coat.glow && coat.glow * scale,
  }));
}

/** Returns the picture of an area; lines and halos beyond it become the bleed. */
export function framed(coats: readonly Coat[], { left, top, width, height }: Bounds, scale = 1): Picture {
  const placed = transformed(coats, [scale, 0, 0, scale, -left * scale, -top * scale]);
  const reach = Math.max(...placed.map(({ line = 0, glow = 0 }) => Math.max(line, glow * 1.5)));
  return {
    width: width * scale,
    height: height * scale,
    bleed: Math.ceil(reach) + 1,
    layers: placed.map(layerOf),
  };
}

/** Returns a picture of a given size with the coats centred in it. */
export function fitted(coats: readonly Coat[], width: number, height: number): Picture {
  const bounds = boundsOfCoats(coats);
  const margin = 2 * Math.max(...coats.map(({ line = 0 }) => line));
  const scale = Math.min(width / (bounds.width + margin), height / (bounds.height + margin));
  const frame = {
    left: bounds.left + (bounds.width - width / scale) / 2,
    top: bounds.top + (bounds.height - height / scale) / 2,
    width: width / scale,
    height: height / scale,
  };
  return { ...framed(coats, frame, scale), width, height };
}

function layerOf({ polygons, color, line, glow, alpha }: Coat): PathLayer {
  const layer: PathLayer = { path: polygons.map(pathOf).join('') };
  if (color) layer.fill = [color];
  if (line) layer.outline = line;
  if (glow) Object.assign(layer, { glow: color, glowSize: glow });
  if (alpha !== undefined) layer.alpha = alpha;
  return layer;
}

const rounded = (value: number) => Math.round(value * 10) / 10;

const pathOf = (polygon: Points) => `M${polygon.map(([x, y]) => `${rounded(x)} ${rounded(y)}`).join(' ')}Z`;
