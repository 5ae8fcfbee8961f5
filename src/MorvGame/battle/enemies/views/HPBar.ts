import { Component } from '#engine/Component';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';

/** The share of the bar per second by which the pale trail catches up. */
const TRAIL_SPEED = 0.5;

/** The bar over an elite or a boss. A pale trail shows the health that was just lost. */
export class HPBar extends Component {
  private _bloodBar: ProgressBar;
  private trail: Sprite;

  override onLoad(): void {
    const bar = this.node.getChildByName('BloodBar')!;
    this._bloodBar = bar.getComponent(ProgressBar)!;
    this.trail = bar.getChildByName('Trail')!.getComponent(Sprite)!;
  }

  override onEnable(): void {
    this._bloodBar.progress = 1;
    this.trail.fillRange = 0;
  }

  override update(dt: number): void {
    this.trail.fillRange = Math.max(this._bloodBar.progress, this.trail.fillRange - TRAIL_SPEED * dt);
  }

  /** Does nothing while the bar is hidden. */
  setProgress(fraction: number): void {
    if (this.isRunning) this._bloodBar.progress = fraction;
  }
}
