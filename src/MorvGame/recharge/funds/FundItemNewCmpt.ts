/*
 * Writes a row's goal and sets its part of the progress line. The rows share `isFinishIndex` in
 * the fund manager, so they have to be drawn from first to last, starting with the flag off.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { FundRowView } from '#game/recharge/funds/FundRowView';
import type { ProgressLine } from '#game/recharge/ProgressLine';

/** A fund's reward row on the special offers, with its stretch of the progress line. */
export class FundItemNewCmpt extends FundRowView {
  goals: Label[];
  unreachedMark: Node;
  line: ProgressLine;

  protected showGoal(text: string, isReached: boolean): void {
    const funds = FundMgr.Instance;
    for (const label of this.goals) label.string = text;
    this.unreachedMark.active = !isReached;
    // If the first two rows of four are reached, only the third is marked as next, since it sets
    // the flag before the fourth is drawn.
    this.line.show({ isFirst: this.index === 0, isReached, isNext: !isReached && !funds.isFinishIndex });
    if (!isReached) funds.isFinishIndex = true;
  }
}
