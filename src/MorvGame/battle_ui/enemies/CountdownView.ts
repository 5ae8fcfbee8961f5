import { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { getLabelByPath } from '#main/core/view/NodeUtil';

/** The bar stays full until this many seconds remain. */
const BAR_SECONDS = 5;

/** A bar with a number: the pause between waves, or the time left to break a treasure chest. */
export class CountdownView extends Component {
  private _progress: ProgressBar | undefined;
  private _countdownNum: Label | undefined;

  override onLoad(): void {
    this._progress = this.getComponent(ProgressBar)!;
    this._countdownNum = getLabelByPath(this.node, 'Num')!;
    this.showSendingTroopsCountdown(0, 0);
  }

  /** Visible while `flag` is 1. `seconds` is the remaining time plus one, so that the number ends on 1. */
  showSendingTroopsCountdown(flag: number, seconds: number): void {
    this.node.active = flag === 1;
    if (!this._progress || !this._countdownNum) return;
    this._progress.progress = (seconds - 1) / BAR_SECONDS;
    this._countdownNum.string = String(Math.floor(seconds));
  }

  doDestroy(): void {
    this.destroy();
  }
}
