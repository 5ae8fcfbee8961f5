import { BossView } from '#game/battle_ui/enemies/BossView';

/** A boss figure that runs or stands. */
export class BossView2 extends BossView {
  /** 0 runs, any other value stands. Set it before the figure loads. */
  type = 0;

  protected override get clip(): string {
    return this.type === 0 ? 'run' : 'idle';
  }
}

/** A boss figure that runs in slow motion. */
export class BossView3 extends BossView {
  override onLoad(): void {
    super.onLoad();
    this.setSpeed(0.5);
  }

  override doDestroy(): void {
    this.setSpeed(1);
    super.doDestroy();
  }

  private setSpeed(speed: number): void {
    if (this.skeleton) this.skeleton.timeScale = speed;
  }
}
