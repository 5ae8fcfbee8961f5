import type { Palette } from '#bundles/art/colors';
import { type Coat, coatsOf, framed, transformed } from '#bundles/art/paint';
import { boundsOf, type Point, type Points } from '#bundles/art/points';
import type { Drawing } from '#bundles/art/shapes';
import type { Colors, Layer, Paint, Picture } from '#engine/Picture';

export const WIDTH = 1080;
export const HEIGHT = 2160;
/** Below this the wall covers the ground. */
const FOOT = 1700;

/** A battlefield's setting. Its palette's "ink" is softer than the figures', so they stand out. */
export interface Place {
  palette: Palette;
  paint(plot: Plot): void;
}

/** A drawing with its base at (0, 0), its position and its scale. */
export type Stand = readonly [thing: Drawing, x: number, y: number, scale?: number];

const { sin, cos, abs, round, PI } = Math;

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

export const trail = (points: Points): string =>
  `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join(' ')}`;

export const polygon = (points: Points): string => `${trail(points)}Z`;

/** Paints a battlefield from back to front. Randomness is seeded, so it looks the same on every device. */
export class Plot {
  private readonly layers: Layer[] = [];
  private readonly coats = new Map<Drawing, Coat[]>();
  private readonly bend: number;

  constructor(
    private readonly palette: Palette,
    private seed: number,
  ) {
    this.bend = seed * 1.7 - 1.3;
  }

  get picture(): Picture {
    return { width: WIDTH, height: HEIGHT, layers: this.layers };
  }

  random(from = 0, to = 1): number {
    this.seed = (this.seed * 48271 + 11) % 2147483647;
    return from + (this.seed / 2147483647) * (to - from);
  }

  /** Several colours form a gradient from the far end to the wall. */
  fill(path: string, fill: string | Colors, paint: Paint = {}): void {
    this.layers.push({ path, fill: typeof fill === 'string' ? [fill] : fill, span: [0, FOOT], ...paint });
  }

  line(path: string, width: number, color: string): void {
    this.layers.push({ path, outline: width / 2, outlineColor: color });
  }

  /** The earth, with broad light and dark patches. */
  soil(colors: Colors, light: string, dark: string): void {
    this.fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, colors);
    for (const color of [light, dark, light, dark]) {
      const patch = () => this.lump(this.random(0, WIDTH), this.random(100, HEIGHT), this.random(50, 140));
      this.fill(times(18, patch).join(''), color);
    }
  }

  /** A rounded, uneven patch that lies on the ground. */
  lump(x: number, y: number, r: number, phase = this.random(0, 6)): string {
    const at = (t: number): Point => {
      const reach = r * (1 + 0.14 * sin(3 * t + phase) + 0.07 * sin(5 * t + 2 * phase));
      return [x + reach * cos(t), y + reach * 0.45 * sin(t)];
    };
    return polygon(times(48, (i) => at((i * PI) / 24)));
  }

  /** Water, ice or lava within a bank. */
  pool(x: number, y: number, r: number, [bank, deep, shallow, gleam]: Colors): void {
    const phase = this.random(0, 6);
    this.fill(this.lump(x, y, r * 1.14, phase), bank);
    this.fill(this.lump(x, y, r, phase), deep);
    this.fill(this.lump(x, y + r * 0.05, r * 0.88, phase), shallow);
    this.line(
      times(
        4,
        (i) =>
          `M${round(x + this.random(-0.6, 0.2) * r)} ${round(y + (i - 1.2) * r * 0.13)}h${round(r * 0.3)}`,
      ).join(''),
      4,
      gleam,
    );
  }

  /** Returns the road's centre and half-width at `y`. */
  roadAt(y: number): [middle: number, half: number] {
    return [545 + 50 * sin(y / 260 + this.bend), 105 + y * 0.105];
  }

  /** One edge of the road, starting at the far end; `side` is -1 for the left. */
  verge(side: number, grow = 0): Point[] {
    return times(HEIGHT / 12 + 1, (i) => {
      const y = i * 12;
      const [middle, half] = this.roadAt(y);
      return [middle + side * (half + grow + 15 * sin(y / 47 + side) + 7 * sin(y / 19)), y];
    });
  }

  /** A trodden road that lies a little below its verge. */
  road(verge: string, lip: Colors, bed: Colors): void {
    const strip = (grow: number, down = 0) =>
      polygon(
        [...this.verge(-1, grow), ...this.verge(1, grow).reverse()].map(([x, y]) => [x, y && y + down]),
      );
    this.fill(strip(26), verge);
    this.fill(strip(0), lip);
    this.fill(strip(-9, 9), bed);
    for (const color of ['#ffe6c814', '#2a1a3016']) {
      this.fill(
        this.onRoad(20, 0.6)
          .map(([x, y]) => this.lump(x, y, this.random(24, 64)))
          .join(''),
        color,
      );
    }
  }

  onRoad(count: number, spread = 0.75): Point[] {
    return times(count, () => {
      const y = this.random(200, HEIGHT);
      const [middle, half] = this.roadAt(y);
      return [middle + this.random(-spread, spread) * half, y];
    });
  }

  /** Samples `tries` points and returns those that are off the road and at least `margin` from the sides. */
  offRoad(tries: number, margin = 0): Point[] {
    return times(tries, (): Point => [this.random(margin, WIDTH - margin), this.random(200, HEIGHT)]).filter(
      ([x, y]) => {
        const [middle, half] = this.roadAt(y);
        return abs(x - middle) > half + 34;
      },
    );
  }

  /** A wavy line down the picture around `x`: a shore, a cliff or the bank of a river. */
  shore(x: number, sway: number, phase = 0): Point[] {
    return times(HEIGHT / 12 + 1, (i) => [
      x + sway * sin(i / 15 + phase) + sway * 0.3 * sin(i / 4.3 + phase * 2),
      i * 12,
    ]);
  }

  /** Fills the area between a vertical edge and the nearer side of the picture. */
  beyond(edge: Points, fill: string | Colors, paint?: Paint): void {
    const side = edge[0][0] < WIDTH / 2 ? -40 : WIDTH + 40;
    this.fill(polygon([[side, 0], ...edge, [side, HEIGHT]]), fill, paint);
  }

  /** Returns a path of forked cracks that start at the given points. */
  cracks(points: Points, step = 26): string {
    const run = ([x, y]: Point, way: number, count: number): Point[] => {
      if (!count) return [[x, y]];
      const next: Point = [
        x + way * this.random(0.5, 1.2) * step,
        y + (count % 2 ? 1 : -0.6) * this.random(0.2, 0.7) * step,
      ];
      return [[x, y], ...run(next, way, count - 1)];
    };
    return points
      .map((start) => {
        const way = this.random() < 0.5 ? -1 : 1;
        const main = run(start, way, 4);
        return trail(main) + trail(run(main[2], -way * 0.4, 3).map(([x, y], i) => [x, y + i * step * 0.3]));
      })
      .join('');
  }

  /** Copies of a small flat drawing; each of its colours becomes one layer. */
  strew(thing: Drawing, points: Points, smallest = 0.6, largest = 1.1): void {
    const copies = points.map(([x, y]) => {
      const scale = this.random(smallest, largest);
      return transformed(this.coatsOf(thing), [this.random() < 0.5 ? -scale : scale, 0, 0, scale, x, y]);
    });
    // Mirrored copies wind the other way, and would cut holes where they overlap.
    this.add(
      this.coatsOf(thing).map((coat, i) => ({
        ...coat,
        polygons: copies.flatMap((copy) => copy[i].polygons.map(clockwise)),
      })),
    );
  }

  /** Draws props with their shadows, from far to near. */
  stand(...things: Stand[]): void {
    for (const [thing, x, y, scale = 1] of things.sort((a, b) => a[2] - b[2])) {
      const coats = transformed(this.coatsOf(thing), [scale, 0, 0, scale, x, y]);
      const { left, width } = boundsOf(coats[0].polygons);
      const [rx, ry] = [round(width * 0.44), round(8 + width * 0.07)];
      this.fill(
        `M${round(left + width * 0.06 + 8)} ${round(y)}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`,
        '#120f2c40',
      );
      this.add(coats);
    }
  }

  /** Draws something without a shadow, where its own points say. */
  lay(thing: Drawing): void {
    this.add(this.coatsOf(thing));
  }

  /** A row of alternating props down one side, from the far end to `until`. */
  flank(things: readonly Drawing[], x: number, until: number, gap = 100): Stand[] {
    return times(round((until - 250) / gap), (i) => [
      things[i % things.length],
      x + this.random(-26, 26),
      250 + i * gap + this.random(-14, 14),
      this.random(0.9, 1.2),
    ]);
  }

  /** A thicket on both sides of the road's far end. */
  thicket(things: readonly Drawing[]): Stand[] {
    const spots = [
      [90, 190],
      [190, 165],
      [290, 150],
      [365, 200],
      [110, 340],
      [220, 285],
      [720, 150],
      [805, 185],
      [895, 200],
      [990, 175],
      [975, 345],
      [865, 300],
    ];
    return spots.map(([x, y], i) => [things[i % things.length], x, y, this.random(0.85, 1.05)]);
  }

  /** A round, soft light or shadow; `color` is "#rrggbb". */
  haze(x: number, y: number, r: number, color: string, alpha: number): void {
    const inset = [x - r, y - r, WIDTH - x - r, HEIGHT - y - r] as const;
    this.layers.push({
      inset,
      radius: r,
      radial: true,
      alpha,
      fill: [color, `${color}90`, `${color}30`, `${color}00`],
    });
  }

  /** A soft band across the picture. */
  fog(y: number, height: number, color: string, alpha: number): void {
    const path = `M0 ${y - height}H${WIDTH}V${y + height}H0Z`;
    this.layers.push({
      path,
      alpha,
      span: [y - height, y + height],
      fill: [`${color}00`, color, `${color}00`],
    });
  }

  /** Darkens the far end and the sides, and lights the monsters' spawn area. */
  dusk(shadow: string, light: string, depth = 0.85): void {
    this.fog(0, 640, shadow, depth);
    for (const x of [-260, WIDTH + 260]) for (const y of [650, 1350]) this.haze(x, y, 620, shadow, 0.6);
    this.haze(560, 200, 380, light, 0.4);
  }

  private coatsOf(thing: Drawing): Coat[] {
    const coats = this.coats.get(thing) ?? coatsOf(thing, this.palette, 0.9);
    this.coats.set(thing, coats);
    return coats;
  }

  private add(coats: readonly Coat[]): void {
    const { layers } = framed(coats, { left: 0, top: 0, width: WIDTH, height: HEIGHT });
    for (const layer of layers) this.layers.push({ ...layer, outlineColor: this.palette.ink });
  }
}

function clockwise(points: Points): Points {
  const area = points.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % points.length];
    return sum + x * nextY - y * nextX;
  }, 0);
  return area < 0 ? points.toReversed() : points;
}
