import type { LoadingView } from '#boot/LoadingView';
import { Singleton } from '#main/core/Singleton';

/** Tracks loading progress. The bar never moves backwards until it is reset. */
export class LoadingCtrl extends Singleton<LoadingCtrl>() {
  private view: LoadingView | undefined;
  private progress = 0;

  setView(view: LoadingView): void {
    this.view = view;
  }

  showGGTips(): void {
    this.view?.showGGTips();
  }

  /** Raises progress to `value` (0 to 1), or increments it by `value` when `add` is set. */
  setProgress(value: number, add = false): void {
    this.progress = add ? Math.min(1, this.progress + value) : Math.max(this.progress, value);
    this.view?.setProgress(this.progress);
  }

  /** Hides the bar until the next progress update. Used when a load has stalled. */
  hideProgress(): void {
    this.view?.hideProgress();
  }

  /** The bar keeps its current fill until the next progress update. */
  reset(): void {
    this.progress = 0;
  }

  /** Mode 0 is opaque; any other mode leaves the screens behind it visible. */
  show(mode = 0): void {
    this.view?.show(mode);
  }

  /** Shows an empty bar over whatever is on the screen. */
  showBar(): void {
    this.reset();
    this.setProgress(0);
    this.show(1);
  }

  hide(): void {
    this.view?.hide();
  }

  remove(): void {
    this.view?.remove();
  }
}
