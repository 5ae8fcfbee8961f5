/** Covers the screen, whatever its size. */
export const WHOLE = { w: 1080, h: 2160, edges: 'all' } as const;

/** The origin is the middle of the design's height, counted from the lower edge. On taller screens its pieces go down with that edge. */
export const FROM_BOTTOM = { w: 0, h: 0, edges: { bottom: 1080 } } as const;

/** The same from the upper edge. */
export const FROM_TOP = { w: 0, h: 0, edges: { top: 1080 } } as const;

export const HIDDEN = { active: false } as const;

/** The anchor of a piece whose `x` is its left edge. */
export const FROM_LEFT = [0, 0.5] as const;

export const square = (side: number) => ({ w: side, h: side });

/** The touch area of an icon and its caption, which reaches this far below the icon's middle. */
export const withCaption = (side: number, depth: number) => {
  const h = side / 2 + depth;
  return { w: side, h, anchor: [0.5, depth / h] } as const;
};
