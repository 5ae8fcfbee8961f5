/**
 * A picture as plain data, so tables can hold it and tests can read it headless. The renderer rasterises it
 * once into a texture. The origin is the upper left corner, y down.
 */
export interface Picture {
  width: number;
  height: number;
  /** Drawn from first to last. */
  layers: readonly Layer[];
  /** How far shadows and outlines extend beyond the picture's size. */
  bleed?: number;
  /** Nine-slice borders: left, top, right, bottom. */
  slice?: readonly [number, number, number, number];
  /** For a picture that is shown enlarged: how many times finer than usual it is rasterised. */
  sharpness?: number;
}

export type Layer = IconLayer | BoxLayer | TextLayer | PathLayer;

/** A gradient from top to bottom; a single colour is a flat fill. */
export type Colors = readonly string[];

export interface Paint {
  fill?: Colors;
  /** The gradient runs from the centre outwards. */
  radial?: boolean;
  /** Width of the dark line around the shape. */
  outline?: number;
  outlineColor?: string;
  alpha?: number;
  /** Vertical offset of a hard drop shadow, in points. */
  drop?: number;
  /** A halo of this colour. */
  glow?: string;
  glowSize?: number;
}

/** An icon from the icon collection, fitted into a square. */
export interface IconLayer extends Paint {
  icon: string;
  /** Centre; the middle of the picture by default. */
  x?: number;
  y?: number;
  /** Side length of the square; the whole picture by default. */
  size?: number;
  angle?: number;
  flip?: boolean;
  /** The fraction of the height that is drawn, from the top. */
  cut?: number;
}

/** A rounded box, bevelled by a light top edge and a dark bottom edge. */
export interface BoxLayer extends Paint {
  /** Corner radius. */
  radius: number;
  /** Distance from the picture's edges: left, top, right, bottom. */
  inset?: readonly [number, number, number, number];
  /** Strength of the light upper edge, from 0 to 1. */
  shine?: number;
  /** Height of the dark lower edge. */
  lip?: number;
}

export interface TextLayer extends Paint {
  text: string;
  size: number;
  x?: number;
  y?: number;
  angle?: number;
}

/** Any shape, as an SVG path. */
export interface PathLayer extends Paint {
  path: string;
  /** Vertical range of the gradient; the whole picture by default. */
  span?: readonly [top: number, bottom: number];
}

/** The game's outline colour. */
export const OUTLINE = '#1b1730';

const drawings = new Map<string, string>();

/** Each bundle registers the icons its pictures use. Headless tests need none. */
export function addDrawings(paths: Readonly<Record<string, string>>): void {
  for (const name in paths) drawings.set(name, paths[name]);
}

/** Returns an icon's SVG path, in a 512-point square. */
export function drawingOf(icon: string): string | undefined {
  return drawings.get(icon);
}
