import { EventBus } from '#engine/EventBus';
import { stage } from '#engine/Stage';

/** Letterbox the whole design, or fit the design's width to the window. */
export type FitPolicy = 'show-all' | 'fixed-width';

/** Safe area insets (notches and rounded corners), in window pixels. */
export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

interface ScreenEvents {
  'window-resize': [width: number, height: number];
  'orientation-change': [];
  'canvas-resize': [];
  'fullscreen-change': [];
  /** The world was refitted to the window. */
  'design-change': [];
  /** The game went to the background. */
  hide: [];
  /** The game returned to the foreground. */
  show: [];
}

/** Maps the world to the window. The world's origin is the lower left corner of the visible area. */
class Screen {
  /** Size of the game's area of the window, in window pixels. Tests set it with `setWindow`. */
  windowWidth = 1080;
  windowHeight = 2160;
  /** Left offset of the game's area in the window. */
  windowLeft = 0;
  /** Size of the visible world. */
  width = 1080;
  height = 2160;
  policy: FitPolicy = 'show-all';
  safeInsets: Insets = { top: 0, bottom: 0, left: 0, right: 0 };
  isShown = true;
  readonly events = new EventBus<ScreenEvents>();

  /** Window pixels per world point. */
  get scale(): number {
    const across = this.windowWidth / this.width;
    return this.policy === 'fixed-width' ? across : Math.min(across, this.windowHeight / this.height);
  }

  /** Width of the left letterbox bar, in window pixels. */
  get barX(): number {
    return this.windowLeft + (this.windowWidth - this.width * this.scale) / 2;
  }

  /** Height of the top letterbox bar, in window pixels. */
  get barY(): number {
    return (this.windowHeight - this.height * this.scale) / 2;
  }

  /** Called by the browser layer whenever the window changes. */
  setWindow(width: number, height: number, insets = this.safeInsets, left = 0): void {
    const turned = width > height !== this.windowWidth > this.windowHeight;
    this.windowWidth = width;
    this.windowHeight = height;
    this.windowLeft = left;
    this.safeInsets = insets;
    this.events.emit('window-resize', width, height);
    if (turned) this.events.emit('orientation-change');
    this.events.emit('canvas-resize');
  }

  /** Called by the browser layer when the page's visibility changes. */
  setShown(shown: boolean): void {
    if (shown === this.isShown) return;
    this.isShown = shown;
    this.events.emit(shown ? 'show' : 'hide');
  }

  /** Sets the design resolution and the fit policy. */
  setDesign(width: number, height: number, policy: FitPolicy): void {
    this.policy = policy;
    this.width = width;
    this.height = height;
    stage.root.setSize(width, height);
    this.events.emit('design-change');
  }

  /** Converts a window pixel (y down) to a world point. */
  toWorld(x: number, y: number): { x: number; y: number } {
    return { x: (x - this.barX) / this.scale, y: this.height - (y - this.barY) / this.scale };
  }
}

export const screen = new Screen();
