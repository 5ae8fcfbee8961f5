import { Component } from '#engine/Component';
import { screen } from '#engine/screen';

/** Scales its node to cover the screen. Unlike `Edges`, it keeps the aspect ratio. */
export class Cover extends Component {
  override onEnable(): void {
    this.listen(screen.events, 'design-change', this.fit);
    this.fit();
  }

  private fit(): void {
    const { node } = this;
    node.setScale(Math.max(screen.width / node.width, screen.height / node.height));
  }
}
