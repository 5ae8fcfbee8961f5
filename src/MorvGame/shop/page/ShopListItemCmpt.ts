/*
 * Fills one section of the shop with the cells that its store needs. `show` sets the heading, then
 * hands over to one of three methods, each of which pairs a list of rows with a prefab and its
 * component. Every cell receives `show` as its callback, so a purchase in a cell rebuilds the
 * whole list from fresh rows.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { cardHelpsWithAds } from '#game/shop/ads';
import { ShopLimitGiftItemCmpt } from '#game/shop/offers/ShopLimitGiftItemCmpt';
import { ShopFreeCentCmpt } from '#game/shop/page/ShopFreeCentCmpt';
import { ShopItemCmpt } from '#game/shop/page/ShopItemCmpt';
import { ShopItemFreeCmpt } from '#game/shop/page/ShopItemFreeCmpt';
import { rankBoosts, type Section, Store, waresOf } from '#game/shop/page/sections';
import { fillCells, RowCell } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { ShopTitle } from '#game/shop/ShopTitle';
import { TranslateLabel } from '#main/lang/TranslateLabel';
import { ShopType } from '#main/net/contracts/shop';
import { shopNewConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/** The number of the cards' background, by store. */
const CARD_OF_STORE: Readonly<Record<number, number>> = {
  [Store.Diamonds]: 0,
  [Store.Resources]: 1,
  [Store.Coins]: 2,
};
/**
 * Backgrounds repeat in this cycle: cards 0, 1, 2, then 0 again.
 */
const BOOST_CARDS = 3;
const TIP_GAP = 20;
const RESIZE_SECONDS = 0.5;

/** One section of the shop page. It redraws itself after each purchase, which may replace an offer. */
export class ShopListItemCmpt extends RowCell<Section> {
  list: Node;
  TitleName: TranslateLabel;
  awning: Sprite;
  /** The slot of the free store's milestones. */
  cnetent: Node;
  /** Advertises the special card in the free store. */
  cardTip: Node;
  itemShopPrefab: Prefab;
  itemcbShopPrefab: Prefab;
  itemFreeShopPrefab: Prefab;
  freeShopCentPrefab: Prefab;

  show(): void {
    const { type, title, TitleOrder } = this.data;
    const isFree = type === Store.Free;
    this.cnetent.active = isFree;
    this.cardTip.active = isFree && cardHelpsWithAds();
    const tip = this.cardTip.getComponentInChildren(TranslateLabel)!;
    tip.text = ShopManager.Instance.advOpen ? 'NoAdsPrivilege' : 'NoAdsPrivilege1';
    this.TitleName.string = title;
    // The page finds a section by this number when a tab jumps or follows the scroll; it also
    // picks the awning's art.
    this.node.getComponentInChildren(ShopTitle)!.type = TitleOrder;
    RES.loadImgUiAsync(`Shop/awning_${TitleOrder}`, this.awning);
    if (isFree) this.showFreeItems();
    else if (type === Store.RankBoosts) this.showBoosts();
    else this.showWares(type);
  }

  onTapYk(): void {
    openPanel(UIe.Prefab.monthCardPop, null, LayerType.UI);
  }

  /**
   * Only the three stores in `CARD_OF_STORE` get here, so the background's number is always
   * defined.
   */
  private showWares(store: number): void {
    fillCells(this.list, waresOf(store), [this.itemShopPrefab, ShopItemCmpt], (cell) => {
      cell.init(this.show, this);
      cell.setBgImg(CARD_OF_STORE[store]);
    });
  }

  private showBoosts(): void {
    fillCells(this.list, rankBoosts(), [this.itemcbShopPrefab, ShopLimitGiftItemCmpt], (cell, i) => {
      cell.init(this.show, this);
      cell.setBgImg(i % BOOST_CARDS);
    });
  }

  private showFreeItems(): void {
    const rows = shopNewConfig.GetTypeArrConfig(ShopType.FreeItems);
    fillCells(this.list, rows, [this.itemFreeShopPrefab, ShopItemFreeCmpt], (cell) =>
      cell.init(this.show, this),
    );
    // `show` runs again after each claim, so existing milestones are restarted and not added
    // twice.
    if (this.milestones) this.milestones.start();
    else this.cnetent.addChild(this.freeShopCentPrefab.create());
    this.fitMilestones();
    // Repeated because the list's height can change after this call.
    this.schedule(this.fitMilestones, RESIZE_SECONDS);
  }

  private get milestones(): ShopFreeCentCmpt | null {
    return this.cnetent.getComponentInChildren(ShopFreeCentCmpt);
  }

  /** The milestones' background reaches down behind the items and the tip. */
  private fitMilestones(): void {
    const { list, cardTip } = this;
    // A list 600 high with a visible tip of 80 gives 600 + 80 + 20 = 700; with the tip hidden it
    // stays 600. Nothing happens while the milestones don't exist.
    this.milestones?.setBgHeight(list.height + (cardTip.active ? cardTip.height + TIP_GAP : 0));
  }
}
