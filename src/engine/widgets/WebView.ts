import { Component } from '#engine/Component';
import { setting } from '#engine/setting';

/** Shows a page of the web on its node, above all that the game draws. */
export class WebView extends Component {
  /** Those that are to be seen; the browser's side lays their pages over the canvas. */
  static readonly shown = new Set<WebView>();

  @setting url = '';

  override onEnable(): void {
    WebView.shown.add(this);
  }

  override onDisable(): void {
    WebView.shown.delete(this);
  }
}
