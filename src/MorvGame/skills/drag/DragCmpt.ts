import { Component } from '#engine/Component';

/** Marks the battlefield layer that shows the aim of a dragged wall skill. */
export class DragCmpt extends Component {
  tag(value: unknown): void {
    console.log(value);
  }
}
