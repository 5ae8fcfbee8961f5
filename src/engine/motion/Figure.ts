import type { Picture } from '#engine/Picture';

/** One limb, head or prop of a figure. */
export interface FigurePart {
  name: string;
  picture: Picture;
  /** The point of the picture that lies on the part's joint. */
  pivot: readonly [x: number, y: number];
}

/** Where a part lies, measured from the figure's feet with y downwards, as in pictures. */
export interface Placement {
  matrix: readonly [a: number, b: number, c: number, d: number, x: number, y: number];
  alpha: number;
}

/**
 * An animation clip of a figure. Its duration applies in headless runs too, since game logic waits for it.
 */
export interface FigureClip {
  /** Seconds. */
  duration: number;
}

/** A character made of parts. Only the renderer calls `parts` and `place`, so a headless run never draws. */
export interface Figure {
  /** Unique; the renderer caches frames under it. */
  readonly name: string;
  readonly clips: Readonly<Record<string, FigureClip>>;
  /** Returns the parts from back to front. The first call may be slow. */
  parts(): readonly FigurePart[];
  /** Returns one placement for each part at a phase of a clip, from 0 to 1. */
  place(clip: string, phase: number): readonly Placement[];
}
