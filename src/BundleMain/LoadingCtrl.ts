import type { LoadingView } from '#boot/LoadingView';
import { Singleton } from '#main/core/Singleton';

/** The progress of whatever the player waits for. The bar only rises until it is reset. */
export class LoadingCtrl extends Singleton<LoadingCtrl>() {
  private view: LoadingView | undefined;
  private progress = 0;

  setView(view: LoadingView): void {
    this.view = view;
  }

  showGGTips(): void {
    this.view?.showGGTips();
  }

  /** Raises the bar to a share of the way, or by one. */
  setProgress(value: number, add = false): void {
    this.progress = add ? Math.min(1, this.progress + value) : Math.max(this.progress, value);
    this.view?.setProgress(this.progress);
  }

  /** Hides the bar until the next progress, for a load that has stalled. */
  hideProgress(): void {
    this.view?.hideProgress();
  }

  /** The screen keeps its last fill until the next progress. */
  reset(): void {
    this.progress = 0;
  }

  /** Mode 0 covers everything; any other leaves the screens behind visible. */
  show(mode = 0): void {
    this.view?.show(mode);
  }

  hide(): void {
    this.view?.hide();
  }

  remove(): void {
    this.view?.remove();
  }
}
