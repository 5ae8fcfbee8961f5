/** Seconds that the bars take to slide in or out. Leaving a battle waits one second for them. */
export const SLIDE_SECONDS = 0.9;

/** How far the side bars slide. */
export const SIDE_WAY = 118;

/** How far the top bar slides. */
export const TOP_WAY = 280;
