import { Component } from '#engine/Component';
import { Change } from '#engine/drawing';

/** A component that the renderer draws. */
export class Widget extends Component {
  /** A disabled widget isn't drawn. */
  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    super.enabled = value;
    this.redraw();
  }

  /** Marks the widget dirty for the renderer. */
  redraw(): void {
    this.node?.changed(Change.Content);
  }
}
