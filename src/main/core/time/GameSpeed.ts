import { stage } from '#engine/Stage';
import { Singleton } from '#main/core/Singleton';

/** The game time scale. Real time, such as the server clock, is unaffected. */
export class GameSpeed extends Singleton<GameSpeed>() {
  private _bInit = false;
  private _timeScale = 1;
  private _oldTimeScale = 1;

  init(): void {
    this._bInit = true;
    stage.timeScale = this._timeScale;
  }

  get timeScale(): number {
    return this._timeScale;
  }

  setTimeScale(factor: number): void {
    if (!this._bInit) console.error('[GameSpeed>setTimeScale]>>未初始化,设置不起作用!');
    this._oldTimeScale = this._timeScale;
    this._timeScale = factor;
    if (this._bInit) stage.timeScale = factor;
  }

  // Nothing calls the members below

  get oldTimeScale(): number {
    return this._oldTimeScale;
  }
}
