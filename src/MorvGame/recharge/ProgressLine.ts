import { Component } from '#engine/Component';
import type { ProgressBar } from '#engine/widgets/ProgressBar';

const BEGUN = 0.25;

/** A reward row's stretch of the line that runs down its list. */
export class ProgressLine extends Component {
  upper: ProgressBar;
  lower: ProgressBar;

  /** `isNext` marks the first row that isn't reached. */
  show({ isFirst, isReached, isNext }: { isFirst: boolean; isReached: boolean; isNext: boolean }): void {
    this.upper.node.active = !isFirst;
    this.lower.node.active = isFirst;
    this.lower.progress = Number(isReached);
    this.upper.progress = isNext ? BEGUN : Number(isReached);
  }
}
