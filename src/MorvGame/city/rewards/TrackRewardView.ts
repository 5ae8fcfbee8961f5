import type { Node } from '#engine/Node';
import { ItemView } from '#game/city/rewards/ItemView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { MPhantomRewards } from '#main/tables/phantom/MPhantomRewards';
import { BaseView } from '#main/ui/BaseView';

/** One tier of a reward track. Its layout needs a "Common/PropItem" and a mark "over" for claimed tiers. */
export abstract class TrackRewardView extends BaseView {
  /** The name of the item's node. */
  protected abstract readonly itemName: string;
  private itemView: ItemView | undefined;
  private _enableTip = true;
  private _onClaim: (() => void) | undefined;

  setData(row: MPhantomRewards, enableTip = true): void {
    this._enableTip = enableTip;
    this.itemView ??= this.itemNode.addComponent(ItemView);
    if (row.rewards.length) this.itemView.setItemData(row.rewards[0], enableTip);
    this.bindClaim();
  }

  /** A tap runs the handler while the tip is off. */
  setClaimHandler(handler: (() => void) | undefined): void {
    this._onClaim = handler;
    this.bindClaim();
  }

  /** Marks a reached tier as waiting or claimed. Call it after `setData`. */
  isGet(isClaimable: boolean): void {
    const glow = this.itemNode.getChildByName('tx_effect4');
    if (glow) glow.active = isClaimable;
    this.setNodeActive(this.node.find('over'), !isClaimable);
    if (!isClaimable) return;
    BtnUtil.clearEvent(this.itemNode);
    this.bindClaim();
  }

  doDestroy(): void {
    this.itemView?.doDestroy();
    this.destroy();
  }

  private get itemNode(): Node {
    return this.node.find(this.itemName)!;
  }

  private bindClaim(): void {
    if (this._enableTip || !this._onClaim) return;
    BtnUtil.clearEvent(this.itemNode);
    BtnUtil.btnTween(this.itemNode, () => this._onClaim?.());
  }
}
