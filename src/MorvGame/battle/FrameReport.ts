import { afterFrame } from '#engine/afterFrame';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { NetworkClient } from '#main/net/NetworkClient';
import { systemConfigs } from '#main/tables/initConfig';

const FULL_RATE = 60;

/** Counts a battle's frames per second of real time, and reports them to the server every few seconds. */
export class FrameReport {
  /** The frame counts of the seconds since the last report. */
  private readonly seconds: number[] = [];
  private frames = 0;
  private frameIndex = 0;
  private frameTime = 0;
  private lastFrame = 0;

  /** Call it on every update. A long frame may have several. */
  countFrame(dt: number): void {
    const { timeScale } = GameSpeed.Inst;
    // A developer has stopped the game.
    if (timeScale === 0) return;
    this.frameTime += dt / timeScale;
    if (this.frameTime >= 1) this.endSecond();
    if (stage.frame !== this.lastFrame) this.frames++;
    this.lastFrame = stage.frame;
  }

  /** The first second is never reported, since it includes the battle's set-up. */
  private endSecond(): void {
    if (this.frameIndex > 0) this.seconds.push(this.frames);
    if (this.seconds.length && this.frameIndex % systemConfigs.frameReportTime === 0) {
      this.send(this.seconds.splice(0));
    }
    this.frameIndex++;
    this.frameTime = 0;
    this.frames = 0;
  }

  private send(counts: readonly number[]): void {
    const { model, combatSystem, combatWall } = Combat;
    const fields = [
      model.combatMode,
      combatSystem.level || -1,
      model.waveNow || -1,
      this.frameIndex,
      counts.reduce((sum, count) => sum + count) / counts.length,
      Math.min(FULL_RATE, ...counts),
      Math.max(...counts),
      GameSpeed.Inst.timeScale,
      combatWall.isPause ? 1 : 0,
    ];
    afterFrame(() => NetworkClient.ddreport('FightFrame', '10001', fields.join('|')));
  }
}
