/*
 * Draws one row of a fund: the reached or locked mark, the goal's text and the reward cells.
 * `show` asks `FundMgr` about the goal, then hands each cell its ids, and a subclass decides how
 * the goal looks.
 */
import type { Node } from '#engine/Node';
import { FundMgr, type FundRow } from '#game/recharge/funds/FundMgr';
import type { FundRewardItemCmpt } from '#game/recharge/funds/FundRewardItemCmpt';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { goalOf } from '#main/player/progress/funds';
import { foundationTypeConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

/** A fund's reward row: its goal and a cell for each tier. */
export abstract class FundRowView extends UICell {
  declare _params: { typeId: string; conf: FundRow; isFirst: boolean; isLast: boolean };
  lockedMark: Node;
  unlockedMark: Node;
  cells: FundRewardItemCmpt[];
  /** The position in the list. */
  index = 0;

  override start(): void {
    this.show();
  }

  show(): void {
    const { typeId, conf } = this._params;
    const isReached = FundMgr.Instance.isReached(conf);
    const { value } = goalOf(conf);
    this.lockedMark.active = !isReached;
    this.unlockedMark.active = isReached;
    // A row with a level of 12 reads as the 'lv:' text followed by 12, and a row without a level
    // uses the stage caption.
    this.showGoal(
      conf.level ? `${lang.format('lv:')}${value}` : textByIndex(Caption.stage, value),
      isReached,
    );
    // A cell's position picks its tier, so `cells` must keep the order of the table's cost ids.
    for (const [slot, cell] of this.cells.entries()) {
      // The parameters go in first, because `show` reads them.
      cell.initParams({ typeId, id: conf._id, costId: foundationTypeConfig.GetCostId(typeId, slot) });
      cell.show();
    }
  }

  protected abstract showGoal(text: string, isReached: boolean): void;
}
