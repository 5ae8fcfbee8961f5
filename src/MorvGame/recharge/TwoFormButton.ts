import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

/** A button with an active form and a greyed one. */
export class TwoFormButton extends Component {
  activeForm: Node;
  greyForm: Node;

  setUsable(isUsable: boolean): void {
    this.activeForm.active = isUsable;
    this.greyForm.active = !isUsable;
  }
}
