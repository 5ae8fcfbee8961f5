import { EventBus } from '#engine/EventBus';
import { stage } from '#engine/Stage';

/** Everything visible with bars beside it, or the design's width across the whole window. */
export type FitPolicy = 'show-all' | 'fixed-width';

/** Distances from the edges of the window that notches and round corners take, in pixels of the window. */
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
  /** The world was fitted to the window again. */
  'design-change': [];
  /** The player left the game. */
  hide: [];
  /** The player came back. */
  show: [];
}

/** How the world fits the window. The world's origin is the lower left corner of the visible area. */
class Screen {
  /** The window, or the part of it that the game has, in its own pixels. Tests set it with `setWindow`. */
  windowWidth = 1080;
  windowHeight = 2160;
  /** Where the game's part of the window begins. */
  windowLeft = 0;
  /** The visible part of the world. */
  width = 1080;
  height = 2160;
  policy: FitPolicy = 'show-all';
  safeInsets: Insets = { top: 0, bottom: 0, left: 0, right: 0 };
  isShown = true;
  readonly events = new EventBus<ScreenEvents>();

  /** Pixels of the window for one point of the world. */
  get scale(): number {
    const across = this.windowWidth / this.width;
    return this.policy === 'fixed-width' ? across : Math.min(across, this.windowHeight / this.height);
  }

  /** Width of the bar on the left, in pixels of the window. */
  get barX(): number {
    return this.windowLeft + (this.windowWidth - this.width * this.scale) / 2;
  }

  /** Height of the bar on top, in pixels of the window. */
  get barY(): number {
    return (this.windowHeight - this.height * this.scale) / 2;
  }

  /** The browser's side reports every change of the window. */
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

  /** The browser's side reports when the player looks elsewhere. */
  setShown(shown: boolean): void {
    if (shown === this.isShown) return;
    this.isShown = shown;
    this.events.emit(shown ? 'show' : 'hide');
  }

  /** Sets what part of the world the window shows. */
  setDesign(width: number, height: number, policy: FitPolicy): void {
    this.policy = policy;
    this.width = width;
    this.height = height;
    stage.root.setSize(width, height);
    this.events.emit('design-change');
  }

  /** From a pixel of the window, y downwards, to the world. */
  toWorld(x: number, y: number): { x: number; y: number } {
    return { x: (x - this.barX) / this.scale, y: this.height - (y - this.barY) / this.scale };
  }
}

export const screen = new Screen();
