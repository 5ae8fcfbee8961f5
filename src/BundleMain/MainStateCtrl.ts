import { StateMachine } from '#boot/StateMachine';
import type { Node } from '#engine/Node';

/** Brings the client up to the game root, and then rests. */
export class MainStateCtrl extends StateMachine {
  constructor(readonly canvas: Node) {
    super();
  }
}
