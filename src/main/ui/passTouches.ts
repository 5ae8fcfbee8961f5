import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';

/** Nobody notices a new screen and aims at it sooner. */
const NOTICE_SECONDS = 0.4;

/** From now on the screen is only looked at, and touches go to what it covers. */
export function passTouches(screen: Node, seconds = Number.POSITIVE_INFINITY): void {
  const end = stage.time + seconds;
  const pass = (touch: Touch) => {
    if (stage.time < end) input.passUnder(touch, screen);
  };
  screen.on('touch-start', pass, undefined, true);
}

/** For a screen that opens by itself: a touch right after that was aimed at what it covers, and goes there. */
export const passEarlyTouches = (screen: Node): void => passTouches(screen, NOTICE_SECONDS);
