/**
 * How a picture is drawn: plain data, so that tables can hold it and tests can read it without a screen.
 * The renderer draws it once into a texture. Points count from the upper left corner, y downwards.
 */
export interface Picture {
  width: number;
  height: number;
  /** Drawn from first to last. */
  layers: readonly Layer[];
  /** How far shadows and outlines reach beyond the picture's size. */
  bleed?: number;
  /** Edges that keep their size when the picture is stretched: left, top, right, bottom. */
  slice?: readonly [number, number, number, number];
}

export type Layer = IconLayer | BoxLayer | TextLayer | PathLayer;

/** Colours from top to bottom; a single one is flat. */
export type Colors = readonly string[];

export interface Paint {
  fill?: Colors;
  /** The colours go from the middle to the edges. */
  radial?: boolean;
  /** Width of the dark line around the shape. */
  outline?: number;
  outlineColor?: string;
  alpha?: number;
  /** A hard shadow, so many points below the shape. */
  drop?: number;
  /** A halo of this colour. */
  glow?: string;
  glowSize?: number;
}

/** A drawing of the icon collection, fitted into a square. */
export interface IconLayer extends Paint {
  icon: string;
  /** Centre; the middle of the picture by default. */
  x?: number;
  y?: number;
  /** Edge of the square; the whole picture by default. */
  size?: number;
  angle?: number;
  flip?: boolean;
  /** Share of the height, from the top, that is drawn. */
  cut?: number;
}

/** A box with round corners, raised by a light upper and a dark lower edge. */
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

/** Any shape, as the path of an SVG file. */
export interface PathLayer extends Paint {
  path: string;
  /** Heights between which its colours run; the whole picture's by default. */
  span?: readonly [top: number, bottom: number];
}

/** The one dark line colour of the game. */
export const OUTLINE = '#1b1730';

const drawings = new Map<string, string>();

/** Each bundle brings the drawings that its pictures name; tests without a screen need none. */
export function addDrawings(paths: Readonly<Record<string, string>>): void {
  for (const name in paths) drawings.set(name, paths[name]);
}

/** The SVG path of an icon, in a square of 512 points. */
export function drawingOf(icon: string): string | undefined {
  return drawings.get(icon);
}
