/*
 * Shows two daily packs and sells them through recharge orders. `showPack` fills one pack's cells,
 * price, badge and marks from its table row and from the shop's flag for that pack. `buy` holds
 * the button while the order runs, then frees it and redraws that pack alone. A new day draws both
 * again.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { holdButton } from '#game/shop/holdButton';
import { ShopManager } from '#game/shop/ShopManager';
import { ProductType } from '#main/net/contracts/orders';
import { dailyGiftConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The keys are also the endings of the field names, as in `shu1`, `btn_Buy1` and `dailyGiftCan1`,
 * so fields and keys have to change together.
 */
const PACK_IDS = { 1: 'bm101', 2: 'bm102' } as const;

type Pack = keyof typeof PACK_IDS;

/** Two small paid packs, each sold once a day. */
export class DayTeQuGiftCmpt extends UICmpt {
  /** The first pack's two rewards, and the second's one. */
  item1: ItemCmpt;
  item2: ItemCmpt;
  item3: ItemCmpt;
  /** The prices. */
  shu1: Label;
  shu2: Label;
  btn_Buy1: Button;
  btn_Buy2: Button;
  /** The claimed marks. */
  yiling1: Node;
  yiling2: Node;
  /** The daily limits. */
  xiangou1: Node;
  xiangou2: Node;
  /** The rebates, each inside its badge. */
  fbValue1: Label;
  fbValue2: Label;

  /** A purchase is starting. */
  get is_chenck(): boolean {
    return !this.btn_Buy1.interactable || !this.btn_Buy2.interactable;
  }

  override start(): void {
    this.listen(gameEvents, 'newDay', this.start);
    this.show1();
    this.show2();
  }

  show1(): void {
    this.showPack(1);
  }

  show2(): void {
    this.showPack(2);
  }

  onTapBuy1(): void {
    this.buy(1);
  }

  onTapBuy2(): void {
    this.buy(2);
  }

  private showPack(pack: Pack): void {
    const id = PACK_IDS[pack];
    const row = dailyGiftConfig.GetConfig(id);
    const { items = [], RebateRate } = row ?? {};
    const canBuy = ShopManager.Instance[`dailyGiftCan${pack}`];
    // A cell without a matching reward is hidden: a first pack with one item shows `item1` and
    // hides `item2`, and a missing row hides them all.
    for (const [i, cell] of (pack === 1 ? [this.item1, this.item2] : [this.item3]).entries()) {
      cell.node.active = i < items.length;
      if (items[i]) cell.showReward(items[i].id, items[i].count);
    }
    this[`shu${pack}`].string = priceText(row);
    this[`yiling${pack}`].active = !canBuy;
    this[`btn_Buy${pack}`].node.active = this[`xiangou${pack}`].active = canBuy;
    // The label's parent is the badge, so hiding it also hides the text set below when there is no
    // rebate.
    this[`fbValue${pack}`].node.parent!.active = !!RebateRate;
    this[`fbValue${pack}`].string = `${RebateRate}%`;
  }

  private buy(pack: Pack): void {
    // The check covers both buttons, so an order for one pack also blocks the other.
    if (this.is_chenck) return;
    const release = holdButton(this[`btn_Buy${pack}`]);
    recharge.CreateOrder(PACK_IDS[pack], ProductType.DailyGift, () => {
      release();
      gameEvents.emit('dayTeQuUnlock');
      // The order may finish after the page is gone. The button is released and the event is sent
      // regardless, but only a live page can be redrawn.
      if (this.isValid) this.showPack(pack);
    });
  }
}
