import { Component } from '#engine/Component';
import { Change } from '#engine/drawing';

/** A component that the renderer draws. */
export class Widget extends Component {
  /** Tells the renderer that the look changed. */
  redraw(): void {
    this.node?.changed(Change.Content);
  }
}
