import type { LevelBoxView } from '#game/city/levels/LevelBoxView';
import { openRewardShow } from '#game/city/levels/RewardShowView';

export enum EmRewardState {
  NotGet,
  CanGet,
  HasGet,
}

/** Controls one star box of a level. */
export class LevelBoxCtrl {
  showTips = '';
  private _flag = 1;
  private _level = 0;
  private _state = EmRewardState.NotGet;
  private _callback: ((box: LevelBoxCtrl) => void) | undefined;

  constructor(private readonly _view: LevelBoxView) {}

  /** The box's number, 1 to 3. */
  get flag(): number {
    return this._flag;
  }

  setData(number: number, level: number): void {
    if (level !== this._level) this._view.hideGide();
    this._flag = number;
    this._level = level;
  }

  /** Sets what claims the box. */
  setCallback(callback: (box: LevelBoxCtrl) => void): void {
    this._callback = callback;
  }

  setShowTips(text: string): void {
    this.showTips = text;
    this._view.setShowTips(text);
  }

  setRewardState(state: EmRewardState): void {
    this._state = state;
    this._view.showState(state);
  }

  canGet(): boolean {
    return this._state === EmRewardState.CanGet;
  }

  /** Claims the box, or shows what it holds if it can't be claimed. */
  openBox(): void {
    if (!this.canGet()) {
      this.openRewardShowDialog();
      return;
    }
    this._callback?.(this);
    this._view.hideGide();
  }

  openRewardShowDialog(): void {
    openRewardShow(this._flag, this._level);
  }

  showGide(): void {
    this._view.showGide();
  }
}
