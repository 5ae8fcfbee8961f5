import { WebGLRenderer } from 'pixi.js';
import { measureWithFonts } from '#engine/render/fonts';
import { measureRemoteImages } from '#engine/render/remoteTexture';
import { Scene } from '#engine/render/Scene';
import { stage } from '#engine/Stage';

/** Puts the stage on the page and runs its frames. */
export class Display {
  readonly renderer = new WebGLRenderer();
  scene: Scene;
  private last = 0;

  async open(parent: HTMLElement): Promise<void> {
    await this.renderer.init({
      backgroundColor: '#1b1730',
      antialias: false,
      autoDensity: true,
      resolution: Math.min(window.devicePixelRatio, 2),
    });
    parent.append(this.renderer.canvas);
    measureWithFonts();
    measureRemoteImages();
    this.scene = new Scene();
    this.fit();
    window.addEventListener('resize', () => this.fit());
    stage.addSystem('draw', () => this.draw());
    requestAnimationFrame((now) => {
      this.last = now;
      this.frame(now);
    });
  }

  private draw(): void {
    this.scene.update();
    this.renderer.render(this.scene.world);
  }

  private fit(): void {
    const scale = Math.min(window.innerWidth / 1080, window.innerHeight / 2160);
    this.renderer.resize(1080 * scale, 2160 * scale);
    this.scene.world.scale.set(scale);
    this.scene.world.position.set(0, 2160 * scale);
    this.scene.changeDensity(sharpness(scale * this.renderer.resolution));
  }

  /** A frame after a long pause counts as a short one, so that nothing jumps. */
  private frame(now: number): void {
    requestAnimationFrame((next) => this.frame(next));
    const seconds = Math.min((now - this.last) / 1000, 0.1);
    this.last = now;
    stage.step(seconds);
  }
}

/** A few steps only, so that dragging a window's edge doesn't draw everything over and over. */
function sharpness(pixelsAPoint: number): number {
  return [0.5, 0.75, 1, 1.5].find((step) => step >= pixelsAPoint * 0.98) ?? 2;
}
