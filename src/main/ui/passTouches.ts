import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { TouchPasser } from '#engine/widgets/TouchPasser';

/** Nobody notices a new screen and aims at it sooner. */
const NOTICE_SECONDS = 0.4;

/** From now on the screen is only looked at, and touches go to what it covers. */
export function passTouches(screen: Node, seconds = Number.POSITIVE_INFINITY): void {
  const passer = screen.getComponent(TouchPasser) ?? screen.addComponent(TouchPasser);
  passer.end = stage.time + seconds;
}

/** For a screen that opens by itself: a touch right after that was aimed at what it covers, and goes there. */
export const passEarlyTouches = (screen: Node): void => passTouches(screen, NOTICE_SECONDS);
