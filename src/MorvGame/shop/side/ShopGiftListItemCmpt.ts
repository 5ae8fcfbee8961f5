/*
 * Draws one section of gifts and, for gems, the line that refreshes them. `getData` picks the
 * entries for the section's type, `show` sorts them by price, and `addGift` loads a cell for each.
 * `onUpdateBtn` checks the payment, may ask the player, and has the shop refresh the gems, after
 * which `onRefreshed` draws the section again. `initParams` has to come before `show`, which reads
 * the type and title from `data`.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { skipDoubleTap } from '#game/shop/holdButton';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { askToPay, diamondsText } from '#game/shop/payInstead';
import { ShopCell } from '#game/shop/ShopCell';
import { ShopManager } from '#game/shop/ShopManager';
import { ShopTitle } from '#game/shop/ShopTitle';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { FREE_GIFT } from '#main/net/contracts/shop';
import { giftEventConfig, systemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { RES, UIe } from '#main/ui/RES';

export const MallSection = { Daily: 1, Weekly: 2, Monthly: 3, Gems: 5, Free: 6 } as const;

/**
 * This entry has no table row. Its amount of 0 lets it be sorted together with the rows.
 */
const DIAMOND_AD = { _id: '16', isAd: true, amountInCents: 0 } as const;
const FEWEST_GEMS = 3;
const BACKGROUNDS = 6;

type Entry = ConfigRow<'GiftEvent'> | typeof DIAMOND_AD;

/** A section of the resource mall. */
export class ShopGiftListItemCmpt extends ShopCell {
  list: Node;
  TitleName: Label;
  /** The line that refreshes the gem gifts: its cost, the diamond beside that, and the button. */
  updateBtn: Node;
  updateTips: Label;
  zsIcon: Node;
  refreshBtn: Button;

  data: { type: number; title: string };
  arr: Entry[] = [];

  /** The gem gifts are drawn anew each day. */
  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.show);
  }

  override initParams(data: ShopGiftListItemCmpt['data']): void {
    this.data = data;
  }

  getData(type: number): Entry[] {
    // An id without a row yields an empty array, which `flatMap` drops, so an unknown gift is left
    // out of the list.
    const rowsOf = (...ids: string[]) => ids.flatMap((id) => giftEventConfig.GetConfig(id) ?? []);
    switch (type) {
      case MallSection.Daily:
        // The first daily row is left out, so four rows give three gifts.
        return giftEventConfig.GetTypeArrConfig(type).slice(1);
      case MallSection.Weekly:
      case MallSection.Monthly:
        return giftEventConfig.GetTypeArrConfig(type);
      case MallSection.Gems:
        return rowsOf(...ShopManager.Instance.GiftEventGem.map(({ id }) => id));
      case MallSection.Free:
        return [...rowsOf(FREE_GIFT), DIAMOND_AD];
      default:
        return [];
    }
  }

  /**
   * It is passed to `toSorted` as a bare function, so it must not use `this`.
   */
  sort(a: Entry, b: Entry): number {
    return a.amountInCents - b.amountInCents;
  }

  show(): void {
    const { type, title } = this.data;
    // The first refresh is free, and once the count reaches 1 the configured cost applies.
    // `onUpdateBtn` uses the same condition, so the two have to stay in step or the line would
    // show a wrong price.
    const isPaid = ShopManager.Instance.refreshGiftEventCount >= 1;
    this.node.getComponentInChildren(ShopTitle)!.type = type;
    this.TitleName.string = title;
    this.updateBtn.active = type === MallSection.Gems;
    this.zsIcon.active = isPaid;
    this.updateTips.string = isPaid
      ? lang.format('bcsxxhzs', { val: systemConfigs.GembuyRefresh_cost })
      : lang.format('bcsxmf');
    this.list.destroyAllChildren();
    // `toSorted` makes a copy, so the source list keeps its order. Entries with equal amounts stay
    // in the order that `getData` gave them.
    this.arr = this.getData(type).toSorted(this.sort);
    for (const [index, entry] of this.arr.entries()) this.addGift(entry, index);
  }

  /**
   * With two gem gifts left a tap only shows a toast, and with three it refreshes. The question is
   * asked without a price, so a player who silences it isn't asked again in this session even if
   * the cost rises.
   */
  onUpdateBtn(): void {
    const shop = ShopManager.Instance;
    const price = shop.refreshGiftEventCount >= 1 ? systemConfigs.GembuyRefresh_cost : 0;
    const refresh = () => shop.global_refreshGiftEvent(() => this.onRefreshed());
    if (!demandPayment(diamonds(price))) return;
    if (shop.GiftEventGem.length < FEWEST_GEMS) Core.gui.toast(lang.format('goumts'));
    else if (!price) refresh();
    else askToPay(lang.format('askRefresh', { val: diamondsText(price) }), 'refreshGifts', refresh);
  }

  private onRefreshed(): void {
    // The section may have been closed before the refresh was answered.
    if (!this.isValid) return;
    this.show();
    skipDoubleTap(this.refreshBtn);
  }

  private addGift(entry: Entry, index: number): void {
    RES.getPrefabAsync(UIe.Prefab.shopGiftItemNew, (error, node) => {
      if (!node) return console.error(error);
      // The section can be gone by the time the prefab arrives, and the new node would then have
      // no owner.
      if (!this.isValid) return node.destroy();
      const cell = node.getComponent(ShopGiftItemCmpt)!;
      // The cell gets its entry before it joins the tree, so that it has its data once it becomes
      // active.
      cell.initParams(entry);
      // The backgrounds repeat after six, so the gift at index 7 gets number 1.
      cell.setBgImg(index % BACKGROUNDS);
      this.list.addChild(node);
    });
  }
}
