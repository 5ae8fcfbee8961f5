import { Component } from '#engine/Component';
import { Change } from '#engine/drawing';

/** A component that the renderer draws. */
export class Widget extends Component {
  /** Switched off, nothing of it is drawn. */
  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    super.enabled = value;
    this.redraw();
  }

  /** Tells the renderer that the look changed. */
  redraw(): void {
    this.node?.changed(Change.Content);
  }
}
