/** Covers the screen, whatever its size. */
export const WHOLE = { w: 1080, h: 2160, edges: 'all' } as const;

export const HIDDEN = { active: false } as const;

/** The anchor of a piece whose `x` is its left edge. */
export const FROM_LEFT = [0, 0.5] as const;

export const square = (side: number) => ({ w: side, h: side });
