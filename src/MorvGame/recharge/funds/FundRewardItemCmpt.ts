/*
 * Draws one reward from the state in `FundMgr` and reacts to a tap by offering the tier, sending
 * the claim or doing nothing. `show` reads everything afresh, so it serves both the first drawing
 * and the redraw after a claim.
 */
import type { Node } from '#engine/Node';
import { FundMgr, type FundReward } from '#game/recharge/funds/FundMgr';
import { addFindCell, isGem, isPiece, offerTier } from '#game/recharge/funds/fundViews';
import { idOf } from '#game/recharge/gifts/giftCells';
import { RewardSlot } from '#game/recharge/RewardSlot';

/** One tier's reward in a fund's row. */
export class FundRewardItemCmpt extends RewardSlot {
  declare _params: FundReward;
  equipHolder: Node;
  gemHolder: Node;

  show(): void {
    const { typeId, id, costId } = this._params;
    const funds = FundMgr.Instance;
    // A cell has room for one reward, so only the column's first entry is drawn.
    const entry = funds.getRewards(typeId, id, costId)?.[0];
    this.showState({
      isClaimed: funds.isReceiveFund(typeId, id, costId),
      isOwned: funds.isBuyFund(costId),
      isReached: funds.isReached(funds.rowOf(typeId, id)),
    });
    // Clears what an earlier `show` left visible. With no entry all three stay hidden.
    this.item.node.active = this.equipHolder.active = this.gemHolder.active = false;
    if (!entry) return;
    if (isPiece(entry) || isGem(entry)) {
      const holder = isPiece(entry) ? this.equipHolder : this.gemHolder;
      holder.destroyAllChildren();
      holder.active = true;
      addFindCell(holder, entry);
    } else {
      this.showItem({ id: idOf(entry), count: entry.count ?? 1 });
    }
  }

  onReceive(): void {
    const { typeId, id, costId } = this._params;
    const funds = FundMgr.Instance;
    if (funds.isReceiveFund(typeId, id, costId)) return;
    // An unbought tier is offered even when its row is unreached.
    if (!funds.isBuyFund(costId)) offerTier(this, typeId, costId);
    else if (funds.isReached(funds.rowOf(typeId, id)))
      funds.sendReceiveFund(this._params, () => this.isValid && this.show());
  }
}
