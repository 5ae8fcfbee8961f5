import type { Palette } from '#bundles/art/colors';
import type { Motion } from '#bundles/art/motions';
import type { Drawing } from '#bundles/art/shapes';

/** A joint's rest position on its parent, which is another joint or "root". */
export type Rest = readonly [parent: string, x: number, y: number, angle?: number];
export type Joint = readonly [name: string, ...rest: Rest];

/** Joints from back to front, and the motions that move them. */
export interface Body {
  joints: readonly Joint[];
  motions: Readonly<Record<string, Motion>>;
  /** Joints that are invisible unless a pose gives them an alpha. */
  hidden?: readonly string[];
}

/**
 * A character as data. Its feet are at (0, 0) and it is about 150 units high; each part is drawn around its
 * joint. A part "arm", drawn for screen right, is used for the joints "armR" and (mirrored) "armL". Parts
 * with "crosses" in their name are hidden unless a pose shows them.
 */
export interface Kind {
  body: Body;
  palette: Palette;
  parts: Readonly<Record<string, Drawing | undefined>>;
  /** Scale; line widths grow less than the figure does. */
  size?: number;
  /** Overrides of the body's rest positions. */
  joints?: Readonly<Record<string, Rest>>;
  /** Overrides of the body's motions. */
  motions?: Readonly<Record<string, Motion>>;
}

/** The left and the right joint of a pair. */
export const twin = (name: string, parent: string, x: number, y: number, angle = 0): Joint[] => [
  [`${name}L`, parent, -x, y, -angle],
  [`${name}R`, parent, x, y, angle],
];

/** Rest positions for both joints of a pair, for a kind's `joints`. */
export const twinAt = (
  name: string,
  parent: string,
  x: number,
  y: number,
  angle = 0,
): Record<string, Rest> => ({
  [`${name}L`]: [parent, -x, y, -angle],
  [`${name}R`]: [parent, x, y, angle],
});

/** The head, with its joint at the chin, and its child joints. */
export const headAt = (parent: string, x: number, y: number): Joint[] => [
  ['head', parent, x, y],
  ['eyes', 'head', 0, 0],
  ['crosses', 'head', 0, 0],
  ['hat', 'head', 0, 0],
];

/** Derives a kind by overriding size, colours, parts, joints or motions. */
export const variant = <K extends Kind>(kind: K, change: Partial<K>): K => ({
  ...kind,
  ...change,
  palette: { ...kind.palette, ...change.palette },
  parts: { ...kind.parts, ...change.parts },
  joints: { ...kind.joints, ...change.joints },
  motions: { ...kind.motions, ...change.motions },
});
