import { StateMachine } from '#boot/StateMachine';
import type { Node } from '#engine/Node';

/** The boot state machine: loads everything up to the game root, then idles. */
export class MainStateCtrl extends StateMachine {
  constructor(readonly canvas: Node) {
    super();
  }
}
