import { Container, WebGLRenderer } from 'pixi.js';
import { stage } from '#engine/Stage';

/** Puts the stage on the page and runs its frames. */
export class Display {
  readonly world = new Container();
  private readonly renderer = new WebGLRenderer();
  private last = 0;

  async open(parent: HTMLElement): Promise<void> {
    await this.renderer.init({
      backgroundColor: '#1b1730',
      antialias: false,
      autoDensity: true,
      resolution: Math.min(window.devicePixelRatio, 2),
      width: window.innerWidth,
      height: window.innerHeight,
    });
    parent.append(this.renderer.canvas);
    stage.addSystem('draw', () => this.renderer.render(this.world));
    requestAnimationFrame((now) => {
      this.last = now;
      this.frame(now);
    });
  }

  /** A frame after a long pause counts as a short one, so that nothing jumps. */
  private frame(now: number): void {
    requestAnimationFrame((next) => this.frame(next));
    const seconds = Math.min((now - this.last) / 1000, 0.1);
    this.last = now;
    stage.step(seconds);
  }
}
