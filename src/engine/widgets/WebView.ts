import { Component } from '#engine/Component';
import { setting } from '#engine/setting';

/** Shows a web page over its node, on top of everything the game draws. */
export class WebView extends Component {
  /** The visible web views. The browser layer overlays their pages on the canvas. */
  static readonly shown = new Set<WebView>();

  @setting url = '';

  override onEnable(): void {
    WebView.shown.add(this);
  }

  override onDisable(): void {
    WebView.shown.delete(this);
  }
}
