import { type Points, parsePath } from '#bundles/art/points';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { BoxLayer, Colors, Layer, PathLayer, Picture } from '#engine/Picture';
import { Mask } from '#engine/widgets/Mask';
import type { Sprite } from '#engine/widgets/Sprite';

export type Rgb = readonly [red: number, green: number, blue: number];
type Paint = readonly [color: Rgb, alpha: number];

/** Texts are only checked against what is drawn, and the stage behind all is as good as black. */
const NOTHING: Rgb = [0, 0, 0];

/** Returns the colour that a player sees at a point of the screen. `sprites` are in the order of drawing. */
export function colorBehind(point: Point, sprites: readonly Sprite[]): Rgb {
  return paintsAt(point, sprites).reduceRight((behind, [color, alpha]) => mix(behind, color, alpha), NOTHING);
}

/** Whether the sprites hide what is behind them at a point of the screen. */
export function isCovered(point: Point, sprites: readonly Sprite[]): boolean {
  return paintsAt(point, sprites).some(isOpaque);
}

/** The paints at a point of the screen, down to the first opaque one. */
function paintsAt({ x, y }: Point, sprites: readonly Sprite[]): Paint[] {
  const paints: Paint[] = [];
  for (let i = sprites.length - 1; i >= 0 && !paints.some(isOpaque); i--) {
    const { node } = sprites[i];
    const { left, right, bottom, top } = node.worldBox;
    if (x < left || x > right || y < bottom || y > top || isMasked(node, x, y)) continue;
    paints.push(...paintsOf(sprites[i], node.toLocal(x, y)).reverse());
  }
  return paints;
}

const isOpaque = ([, alpha]: Paint) => alpha > 0.99;

/** Whether a mask around the node cuts it off at this point of the screen. */
export function isMasked(node: Node, x: number, y: number): boolean {
  for (let at = node.parent; at; at = at.parent) if (at.getComponent(Mask) && !at.contains(x, y)) return true;
  return false;
}

export function mix(from: Rgb, to: Rgb, share: number): Rgb {
  return [0, 1, 2].map((i) => from[i] + (to[i] - from[i]) * share) as unknown as Rgb;
}

/** Returns a colour, and its alpha if it has one. */
export function parse(color: string): Paint {
  const value = Number.parseInt(color.slice(1, 7), 16);
  const alpha = color.length === 9 ? Number.parseInt(color.slice(7), 16) / 255 : 1;
  return [[value >> 16, (value >> 8) & 0xff, value & 0xff], alpha];
}

export function opacityOf(node: Node): number {
  let opacity = 1;
  for (let at: Node | null = node; at; at = at.parent) opacity *= at.opacity / 255;
  return opacity;
}

/** The paints of a sprite at a point of its node, lowest first. */
function paintsOf({ node, frame, isSliced, color: tintColor, grayscale }: Sprite, local: Point): Paint[] {
  const picture = frame!.picture;
  const x = local.x + node.anchorX * node.width;
  const y = (1 - node.anchorY) * node.height - local.y;
  const [left, top, right, bottom] = (isSliced && picture.slice) || [0, 0, 0, 0];
  const at = {
    x: unstretch(x, node.width, picture.width, left, right),
    y: unstretch(y, node.height, picture.height, top, bottom),
  };
  const [tint, tintAlpha] = parse(tintColor);
  const opacity = opacityOf(node) * tintAlpha;
  return picture.layers.flatMap((layer) => {
    if (!('path' in layer ? isInPath(layer, at) : 'radius' in layer && isInBox(layer, picture, at)))
      return [];
    const [color, alpha] = fillAt(layer, picture, at);
    const tinted = color.map((part, i) => (part * tint[i]) / 255) as unknown as Rgb;
    return [[grayscale ? grey(tinted) : tinted, alpha * (layer.alpha ?? 1) * opacity]];
  });
}

/** Maps a distance along a sprite to one along its picture, whose borders don't stretch. */
function unstretch(at: number, size: number, drawn: number, start: number, end: number): number {
  if (at < start) return at;
  if (at > size - end) return drawn - (size - at);
  return start + ((at - start) * (drawn - start - end)) / (size - start - end);
}

/** The corners don't matter, since no text reaches into them. */
function isInBox({ inset = [0, 0, 0, 0], fill }: BoxLayer, { width, height }: Picture, { x, y }: Point) {
  const [left, top, right, bottom] = inset;
  return !!fill && x >= left && x <= width - right && y >= top && y <= height - bottom;
}

const polygons = new WeakMap<PathLayer, readonly Points[]>();

function isInPath(layer: PathLayer, { x, y }: Point): boolean {
  if (!layer.fill) return false;
  let runs = polygons.get(layer);
  if (!runs) polygons.set(layer, (runs = readPath(layer.path)));
  let isInside = false;
  for (const points of runs) {
    for (let i = 0, j = points.length - 1; i < points.length; j = i++) {
      const [[ax, ay], [bx, by]] = [points[i], points[j]];
      if (ay > y !== by > y && x < ax + ((bx - ax) * (y - ay)) / (by - ay)) isInside = !isInside;
    }
  }
  return isInside;
}

/** Paths with arcs and relative commands are those of small signs, on which no text stands. */
function readPath(path: string): Points[] {
  if (/[^MLQCZ\d\s.,-]/.test(path)) return [];
  return path.match(/M[^M]+/g)!.map(parsePath);
}

function fillAt(layer: Layer, { width, height }: Picture, { x, y }: Point): Paint {
  const colors: Colors = layer.fill!;
  const [top, bottom] = ('span' in layer && layer.span) || [0, height];
  const share = layer.radial
    ? (2 * Math.hypot(x - width / 2, y - height / 2)) / Math.max(width, height)
    : (y - top) / (bottom - top);
  const place = Math.max(0, Math.min(1, share)) * (colors.length - 1);
  const [from, fromAlpha] = parse(colors[Math.floor(place)]);
  const [to, toAlpha] = parse(colors[Math.ceil(place)]);
  return [mix(from, to, place % 1), fromAlpha + (toAlpha - fromAlpha) * (place % 1)];
}

function grey([red, green, blue]: Rgb): Rgb {
  const light = 0.299 * red + 0.587 * green + 0.114 * blue;
  return [light, light, light];
}
