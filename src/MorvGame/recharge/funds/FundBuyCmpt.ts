/*
 * Shows what a paid tier of a fund would give, and buys it. Both lists come from the same rows and
 * the same tier: one takes all the rows, the other only those whose goal is already reached. With
 * ten rows and four reached, the total covers ten and the at-once list four of these.
 */
import type { Prefab } from '#engine/Asset';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { FundMgr, type FundRow } from '#game/recharge/funds/FundMgr';
import { addFindCell, isGem, isPiece, tierPrice } from '#game/recharge/funds/fundViews';
import { addSlot, idOf } from '#game/recharge/gifts/giftCells';
import { showItemSums } from '#game/recharge/offerLists';
import { UICmpt } from '#main/ui/UICmpt';

const CELL_SIDE = 154;

/** Sells a paid tier of a fund, and lists what it gives at once and in total. */
export class FundBuyCmpt extends UICmpt {
  declare _params: { typeId: string; costId: string };
  price: Label;
  totalList: Node;
  atOnceList: Node;
  itemPrefab: Prefab;

  override start(): void {
    this.show();
  }

  show(): void {
    const funds = FundMgr.Instance;
    const rows = funds.rowsOf(this._params.typeId);
    const reached = rows.filter((row) => funds.isReached(row));
    this.price.string = tierPrice(this._params.costId);
    this.showRewards(this.totalList, rows);
    this.showRewards(this.atOnceList, reached);
  }

  onTap(): void {
    // The opener is told and the panel closed only when the purchase calls back, so until then the
    // offer stays open.
    FundMgr.Instance.sendBuyFund(this._params.costId, this._params.typeId, () => {
      this.fun?.call(this.target);
      this.doClose();
    });
  }

  private showRewards(list: Node, rows: readonly FundRow[]): void {
    const { typeId, costId } = this._params;
    // A row with no reward in this tier adds nothing, because `flatMap` drops the empty list.
    const entries = rows.flatMap(({ _id }) => FundMgr.Instance.getRewards(typeId, _id, costId)?.[0] ?? []);
    // Pieces and gems get a cell for each entry, pieces first. The other entries go to
    // `showItemSums` as ids and counts, a missing count being 1.
    const finds = [...entries.filter(isPiece), ...entries.filter(isGem)];
    const items = entries.filter((entry) => !finds.includes(entry));
    // Emptied first, so that a repeated `show` does not add to the old cells.
    list.destroyAllChildren();
    showItemSums(
      list,
      this.itemPrefab,
      items.map((entry) => ({ id: idOf(entry), count: entry.count ?? 1 })),
    );
    for (const entry of finds) addFindCell(addSlot(list, CELL_SIDE), entry);
  }
}
