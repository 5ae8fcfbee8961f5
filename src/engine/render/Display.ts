import { WebGLRenderer } from 'pixi.js';
import { assets } from '#engine/assets';
import { sound } from '#engine/audio/sound';
import { drawing } from '#engine/drawing';
import { OUTLINE } from '#engine/Picture';
import { loadFirstFonts, loadOtherFonts, measureWithFonts } from '#engine/render/fonts';
import { listenToPage } from '#engine/render/listenToPage';
import { PageCursor } from '#engine/render/PageCursor';
import { PageFrames } from '#engine/render/PageFrames';
import { PageKeyboard } from '#engine/render/PageKeyboard';
import { measureRemoteImages } from '#engine/render/remoteTexture';
import { Scene } from '#engine/render/Scene';
import { SoundPlayer } from '#engine/render/SoundPlayer';
import { stockUp } from '#engine/render/stockUp';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { EditBox } from '#engine/widgets/EditBox';

/** Cap on the device pixel ratio. Higher ones look no better but cost frame time and heat. */
const MOST_DENSITY = 2;

/** Mounts the stage on the page, keeps it fitted to the window and runs the frame loop. */
export class Display {
  readonly renderer = new WebGLRenderer();
  private scene: Scene;
  private cursor: PageCursor;
  private last = 0;
  private due = 0;

  async open(parent: HTMLElement): Promise<void> {
    await Promise.all([
      loadFirstFonts(),
      this.renderer.init({
        backgroundColor: OUTLINE,
        antialias: false,
        autoDensity: true,
        // The engine handles input itself; the library's event system would also reset the cursor.
        skipExtensionImports: true,
      }),
    ]);
    await assets.needAfterStart(loadOtherFonts);
    this.canvas.style.visibility = 'hidden';
    parent.append(this.canvas);
    measureWithFonts();
    measureRemoteImages();
    this.scene = new Scene(this.renderer);
    this.cursor = new PageCursor(this.canvas);
    drawing.warm = (wanted, onProgress) => stockUp(this.renderer, wanted, onProgress);
    drawing.textureBytes = () => this.textureBytes;
    listenToPage(this.canvas);
    EditBox.keyboard = new PageKeyboard();
    sound.output = new SoundPlayer();
    new PageFrames();
    window.addEventListener('resize', () => this.followWindow());
    this.canvas.addEventListener('webglcontextrestored', () => this.scene.invalidate());
    screen.events.on('show', () => this.scene.invalidate());
    screen.events.on('canvas-resize', () => this.fit());
    screen.events.on('design-change', () => this.fit());
    document.addEventListener('visibilitychange', () => screen.setShown(!document.hidden));
    document.addEventListener('fullscreenchange', () => screen.events.emit('fullscreen-change'));
    this.followWindow();
    stage.addSystem('draw', () => this.draw());
    requestAnimationFrame((now) => {
      this.last = now;
      this.frame(now);
    });
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  private get textureBytes(): number {
    const { managedTextures } = this.renderer.texture;
    return managedTextures.reduce(
      (sum, { pixelWidth, pixelHeight }) => sum + pixelWidth * pixelHeight * 4,
      0,
    );
  }

  private draw(): void {
    if (!this.scene.draw()) return;
    this.cursor.refresh();
    const { style } = this.canvas;
    // The canvas stays hidden until the game has something to show, so the page's loading note is visible.
    if (style.visibility && !this.scene.isEmpty) style.visibility = '';
  }

  /** In a landscape window the game gets a centred portrait column. */
  private followWindow(): void {
    const { innerWidth, innerHeight } = window;
    const width = innerWidth > innerHeight ? innerHeight / 2 : innerWidth;
    screen.setWindow(width, innerHeight, safeInsets(), (innerWidth - width) / 2);
  }

  /** The canvas covers only the visible world; the letterbox bars belong to the page. */
  private fit(): void {
    const { scale, barX, barY, width, height } = screen;
    // The ratio changes when the page is zoomed or moved to another screen.
    const density = Math.min(window.devicePixelRatio, MOST_DENSITY);
    this.renderer.resize(width * scale, height * scale, density);
    this.canvas.style.left = `${barX}px`;
    this.canvas.style.top = `${barY}px`;
    textures.changeDensity(sharpness(scale * density));
    this.scene.invalidate();
  }

  /**
   * Throttles to the game's frame rate, which need not divide the display's refresh rate. The delta time is
   * capped, so nothing jumps after a long pause.
   */
  private frame(now: number): void {
    requestAnimationFrame((next) => this.frame(next));
    if (now < this.due - 2) return;
    const pace = 1000 / stage.frameRate;
    this.due = Math.max(this.due + pace, now);
    const passed = now - this.last;
    this.last = now;
    stage.step(Math.min(passed / 1000, 0.1));
  }
}

/** Quantised, so resizing the window doesn't re-rasterise everything repeatedly. */
function sharpness(pixelsAPoint: number): number {
  return [0.5, 0.75, 1, 1.5].find((step) => step >= pixelsAPoint * 0.98) ?? 2;
}

/** The safe area insets, which are only available through CSS. */
function safeInsets() {
  const probe = document.createElement('div');
  probe.style.cssText =
    'position:fixed;padding:env(safe-area-inset-top) env(safe-area-inset-right) env(safe-area-inset-bottom) env(safe-area-inset-left)';
  document.body.append(probe);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  probe.remove();
  const points = (text: string) => Number.parseFloat(text) || 0;
  return {
    top: points(paddingTop),
    right: points(paddingRight),
    bottom: points(paddingBottom),
    left: points(paddingLeft),
  };
}
