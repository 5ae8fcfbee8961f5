/*
 * Keeps one iframe for each web view in WebView.shown. Every drawn frame it first drops the
 * iframes of views no longer shown, then opens missing ones and lays each over its node.
 */
import { layOver } from '#engine/render/layOver';
import { stage } from '#engine/Stage';
import { WebView } from '#engine/widgets/WebView';

/** Overlays the iframes of web views on the canvas. Their pages have no access to the game. */
export class PageFrames {
  private readonly frames = new Map<WebView, HTMLIFrameElement>();

  constructor() {
    stage.addSystem('draw', () => this.follow());
  }

  private follow(): void {
    for (const [view, frame] of this.frames) {
      if (WebView.shown.has(view)) continue;
      frame.remove();
      this.frames.delete(view);
    }
    for (const view of WebView.shown) {
      const frame = this.frames.get(view) ?? this.open(view);
      // Setting src reloads the page, so it is set only on a change. The attribute keeps the text
      // as given, whereas the property would return a resolved address.
      if (frame.getAttribute('src') !== view.url) frame.setAttribute('src', view.url);
      layOver(frame, view.node);
    }
  }

  private open(view: WebView): HTMLIFrameElement {
    const frame = document.createElement('iframe');
    // Without allow-same-origin, the browser gives the page an opaque origin.
    frame.setAttribute('sandbox', 'allow-scripts allow-forms allow-popups');
    frame.style.cssText = 'position:absolute;border:0;background:white';
    this.frames.set(view, frame);
    document.body.append(frame);
    return frame;
  }
}
