/*
 * Writes the row's goal and colours it once reached, leaving the rest to `FundRowView`.
 */
import type { Label } from '#engine/widgets/Label';
import { FundRowView } from '#game/recharge/funds/FundRowView';

const REACHED = '#f7c14d';

/** A reward row of the fund screen. */
export class FundItemCmpt extends FundRowView {
  goal: Label;

  protected showGoal(text: string, isReached: boolean): void {
    this.goal.string = text;
    if (isReached) this.goal.color = REACHED;
  }
}
