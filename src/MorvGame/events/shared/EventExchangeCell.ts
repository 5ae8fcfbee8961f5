/*
 * Shows a ware that is paid for with an event's item, and sells it. Filling the cell also starts a
 * countdown that ticks each second and holds back the buy button until the ware can be taken
 * again. A tap checks the payment, holds the button and passes the inherited success callback to
 * the subclass's exchange, directly or after a choice out of a box; that callback redraws the
 * cell.
 */
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { itemIconPath, showIcon } from '#game/city/cells/cellParts';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { canPay } from '#game/city/items/purse';
import { EventOfferCell } from '#game/events/shared/EventOfferCell';
import { GameTime } from '#main/core/time/GameTime';
import { CHOICE_BOXES } from '#main/net/contracts/shop';
import { SPlayer } from '#main/player/SPlayer';
import { itemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const HOLD_SECONDS = 1;

export function showItemIcon(sprite: Sprite, id: string): void {
  showIcon(sprite, itemIconPath(itemConfigs.GetConfig(id) ?? { _id: id }));
}

/** Base of a ware that costs an event's currency. `eventExchangeCard` lays it out. */
export abstract class EventExchangeCell extends EventOfferCell {
  item: ItemCmpt;
  /** The currency on the buy button. */
  icon: Sprite;
  limitTime: Label;

  /** When the ware can be taken again. */
  cdTime = 0;

  /** The item that pays. */
  protected abstract readonly xiaohaoId: string;

  show(): void {
    const { id, count, name } = this.headline;
    this.item.showReward(id, count);
    this.itemName.string = name;
    this.buyPrice.string = String(this.data.payCost);
    showItemIcon(this.icon, this.xiaohaoId);
    this.showStock();
    // A sold-out ware gets 0, so no countdown runs for something that cannot be bought again.
    this.cdTime = this.left > 0 ? (SPlayer.Inst.hGlobal.shopNewExchange?.[this.data._id]?.cdTime ?? 0) : 0;
    this.schedule(this.updateBuyTime, 1);
    // This must follow the scheduling: it fills the label at once, and stops the timer if there is
    // nothing to wait for.
    this.updateBuyTime();
  }

  updateBuyTime(): void {
    const wait = this.cdTime - GameTime.Now;
    this.limitTime.node.active = wait > 0;
    this.limitTime.string = wait > 0 ? GameTime.GetResidueTimeOfHMS(wait) : '';
    // With cdTime 1000 and the clock at 940, 60 seconds are left and the button is hidden; at 1000
    // it returns if stock remains.
    this.showButton(wait <= 0 && this.left > 0);
    if (wait <= 0) this.unschedule(this.updateBuyTime);
  }

  onUseItem(): void {
    if (!canPay({ id: this.xiaohaoId, count: Number(this.data.payCost) })) {
      TipsMgr.show('NoItem');
      return;
    }
    const onBought = this.awaitPurchase(HOLD_SECONDS);
    const { id: boxId, name: giftName } = this.headline;
    if (!CHOICE_BOXES.includes(boxId)) {
      this.take(onBought);
      return;
    }
    const onChosen = (itemId: string) => this.take(onBought, itemId);
    openPanel(UIe.Prefab.firstGiftSelect, { boxId, giftName }, { onDone: onChosen });
  }
}
