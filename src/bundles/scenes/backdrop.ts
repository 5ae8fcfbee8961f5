/** The static parts of a scene, in scene points from the upper left corner. */
import { type Coat, coatsOf, framed, transformed } from '#bundles/art/paint';
import { type Drawing, type Outline, type Palette, type Point, pointsOf } from '#bundles/art/pen';
import { boundsOf } from '#bundles/art/points';
import type { Colors, Layer, Picture } from '#engine/Picture';

export const WIDTH = 1080;
export const HEIGHT = 2160;

interface Wash extends Coat {
  /** Colours from the top of the coat to its bottom. */
  ramp?: Colors;
}

/** Coats from back to front; may be nested. */
export type Painting = Wash | readonly Painting[];

/** A strip of a scene. */
export interface Backdrop extends Picture {
  top: number;
}

/** Where a stamp goes; a negative scale mirrors it. */
export type Stand = readonly [x: number, y: number, scale?: number];

/** The strip is painted on first draw, so headless runs never pay for it. */
export function backdrop(top: number, bottom: number, paint: () => Painting, width = WIDTH): Backdrop {
  const height = bottom - top;
  let layers: Layer[] | undefined;
  return {
    top,
    width,
    height,
    get layers() {
      layers ??= layersOf(coatsIn(paint()), top, width, height);
      return layers;
    },
  };
}

const coatsIn = (painting: Painting): Wash[] =>
  'polygons' in painting ? [painting] : painting.flatMap(coatsIn);

function layersOf(coats: readonly Wash[], top: number, width: number, height: number): Layer[] {
  return framed(coats, { left: 0, top, width, height }).layers.map((layer, i) => {
    const { ramp, polygons } = coats[i];
    if (!ramp) return layer;
    const bounds = boundsOf(polygons);
    return { ...layer, fill: ramp, span: [bounds.top - top, bounds.top + bounds.height - top] };
  });
}

/** Shapes without a line, in one colour or a vertical gradient; colours may have an alpha. */
export const wash = (colors: string | Colors, ...outlines: Outline[]): Painting => ({
  polygons: outlines.map(pointsOf),
  ...(typeof colors === 'string' ? { color: colors } : { ramp: colors }),
});

/** A drawing, computed once and stamped at each position. */
export function stamps(drawing: Drawing, palette: Palette, stands: readonly Stand[], weight = 1): Painting {
  const coats = coatsOf(drawing, palette, weight);
  return stands.map(([x, y, scale = 1]) => transformed(coats, [scale, 0, 0, Math.abs(scale), x, y]));
}

/** The scene's full width between two heights. */
export const band = (top: number, bottom: number): Outline => ridge(() => top, bottom);

/** Everything between a skyline and `bottom`. */
export const ridge =
  (heightAt: (x: number) => number, bottom: number): Outline =>
  () => [
    ...times(94, (i): Point => [i * 12 - 18, heightAt(i * 12 - 18)]),
    [WIDTH + 18, bottom],
    [-18, bottom],
  ];

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

export type Dice = (from: number, to: number) => number;

/** A seeded generator: the same sequence on every device, independent of the game's random numbers. */
export function dice(seed: number): Dice {
  let state = seed * 7919;
  return (from, to) => {
    state = (state * 48271) % 2147483647;
    return from + (state / 2147483647) * (to - from);
  };
}
