/*
 * Draws one offer of the shop and carries out its purchase. The row is sorted into ad, diamond
 * pack, event pack or ordinary goods, tested in the same order by `show` for drawing and by
 * `onUseItem` for tapping. After the drawing, `showStock` lays the changing state on top: sold
 * out, cooling down, or on sale with one of two buttons. Purchases end in callbacks that may
 * arrive after the cell is destroyed, so they check `isValid` before they redraw. All but event
 * packs then tell the owning section, which may put another ware here.
 */
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { adReadyAt, startAdCooldown, viewsLeft, viewsOf } from '#game/shop/adOffers';
import { adRewardsAreFree } from '#game/shop/ads';
import { holdButton, skipDoubleTap } from '#game/shop/holdButton';
import { offerSpecialCard } from '#game/shop/monthCards';
import { COINS_FOR_AD, FREE_COINS, Store, type Ware } from '#game/shop/page/sections';
import { askToBuy } from '#game/shop/payInstead';
import { RowCell, storeArt } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showCooldown } from '#game/shop/showCooldown';
import { goneText, showGoneStamp } from '#game/shop/wordArt';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import { textByIndex } from '#main/lang/textByKey';
import { dailyDiamondBonus, ProductType } from '#main/net/contracts/orders';
import { COIN_PACK_PAUSES, LimitType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { adConfig, itemConfigs, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/**
 * This ad is drawn with diamond art, and without ads it gets the privilege caption even if its
 * `IsAd_z` is unset.
 */
const DIAMOND_AD = '14';
const PRIVILEGE_FONT_SIZE = 36;
const CHEST_SCALE = 1.5;

const diamondArt = (size: string) => `Activity/shangcheng/chongzhi/钻石${size}`;

/** The large pictures that replace the item cell, by row. */
const goodsPictures: Readonly<Record<string, string>> = {
  2001: storeArt('Gold_1'),
  2002: storeArt('Gold_2'),
  2003: storeArt('Gold_3'),
  2004: storeArt('Gold_1'),
};
/**
 * An id listed here also makes `showAd` enlarge the picture, take the name from the "Ad" row and
 * show `chestContent`.
 */
const adChests: Readonly<Record<string, string>> = { 102: storeArt('box1'), 103: storeArt('box2') };

/** How much of an offer is left, and when its cooldown ends. */
interface Stock {
  /**
   * Takes precedence over a cooldown: a sold-out offer shows no countdown.
   */
  isSoldOut: boolean;
  /**
   * An empty text hides the label.
   */
  limitText: string;
  /**
   * 0 means that there is no cooldown.
   */
  readyAt: number;
}

/** An offer of the resource, coin or diamond store. */
export class ShopItemCmpt extends RowCell<Ware> {
  bg: Sprite;
  item: Node;
  /** The large picture that replaces `item`. */
  newicon: Sprite;
  /** What is in the chest that `newicon` shows. */
  chestContent: ItemCmpt;
  itemName: Label;
  limitNum: Label;
  btn_Buy: Node;
  /** Covers the button's face while the offer is free. */
  freeFace: Node;
  buyPrice: Label;
  /** The price's currency. */
  icon: Sprite;
  btn_ad: Node;
  adPrice: Label;
  soldout: Sprite;
  soldoutBtn: Button;
  limitTimebg: Node;
  limitTime: Label;
  /** The badge of a pack's very first purchase, and its bonus. */
  dobb: Node;
  gift: Label;
  /** The badge of its first purchase of a later day, and its bonus. */
  yh: Node;
  bazhe: Label;
  /** The badges' caption. */
  itemName1: Label;
  red: Node;

  /**
   * Set from the row by `initParams`, then overwritten by `showReward` with the id that is really
   * drawn, such as the diamonds of a pack.
   */
  itemId: string | undefined;
  /** The end of the running cooldown. */
  cdTime = 0;

  override initParams(row: Ware): void {
    super.initParams(row);
    this.itemId = itemOf(row);
  }

  /**
   * `index` counts from 0 and the art from 1, so 0 loads `CardBg_1`.
   */
  setBgImg(index: number): void {
    RES.loadImgUiAsync(storeArt(`CardBg_${index + 1}`), this.bg);
  }

  show(): void {
    showGoneStamp(this.soldout, this.isFree);
    // Hidden first because a cell can be redrawn for a different state or row; the branches below
    // switch on only what they need.
    for (const node of [this.dobb, this.yh, this.itemName1.node, this.red, this.chestContent.node])
      node.active = false;
    // Ads are tested first because their entries carry type '1', the number of the resource store,
    // and would otherwise be drawn as goods.
    if (this.data.isAd) this.showAd();
    else if (this.isDiamondPack) this.showDiamondPack();
    else if (this.isEventPack) this.showEventPack();
    else this.showGoods();
    for (const button of [this.btn_Buy, this.btn_ad]) button.getComponent(Button)!.interactable = true;
    this.showStock();
  }

  override onDisable(): void {
    this.unschedule(this.showStock);
  }

  /**
   * Resource goods ask for a count and other goods are bought singly. The ad test has to stay
   * first here too, or an ad's type '1' would open the count panel.
   */
  onUseItem(): void {
    if (this.data.isAd) this.claimAd();
    else if (this.isDiamondPack) this.order(ProductType.Diamonds, undefined, () => this.tellOwner());
    else if (this.isEventPack) this.order(ProductType.CustomActivityShop, 1);
    else if (Number(this.data.type) === Store.Resources) this.askHowMany();
    else this.buyOne();
  }

  /** A tap during the cooldown. */
  onlangque(): void {
    Core.gui.toast(textByIndex(Caption.coolingDown));
  }

  onSoldOut(): void {
    TipsMgr.show(goneText(this.isFree));
  }

  /**
   * Only a price of exactly 0 counts; a row without a price isn't free by this test.
   */
  private get isFree(): boolean {
    return !!this.data.isAd || this.data.price === 0;
  }

  /**
   * The type alone isn't enough: a row that names an item or has no `gold` falls through to the
   * later tests.
   */
  private get isDiamondPack(): boolean {
    return Number(this.data.type) === ProductType.Diamonds && !itemOf(this.data) && !!this.data.gold;
  }

  private get isEventPack(): boolean {
    return Number(this.data.type) === ProductType.CustomActivityShop;
  }

  /** Where there are no ads, an unlimited ad offer shows a price in place of its claim button. */
  private get button(): Node {
    // Goods use `btn_Buy`. An ad uses `btn_ad` while ads are open; without them it moves to
    // `btn_Buy` only if `IsAd_z` is set and `IsAd_z_is_tq` isn't.
    const { isAd, IsAd_z, IsAd_z_is_tq } = this.data;
    return isAd && (ShopManager.Instance.advOpen || !IsAd_z || IsAd_z_is_tq) ? this.btn_ad : this.btn_Buy;
  }

  // Drawing

  private showAd(): void {
    const { _id, IsAd_z } = this.data;
    const ad = adConfig.GetConfig(_id);
    const { id = '', count = 0 } = ad?.Reward?.[0] ?? {};
    const { advOpen } = ShopManager.Instance;
    const isPrivilege = !advOpen && (IsAd_z || _id === DIAMOND_AD);
    this.adPrice.string = lang.format(advOpen ? 'Free' : isPrivilege ? 'tq_draw' : 'draw');
    if (isPrivilege) this.adPrice.fontSize = PRIVILEGE_FONT_SIZE;
    this.btn_ad.find('adIcon')!.active = advOpen;
    // Filled in for every ad, but seen only when `button` picks `btn_Buy`.
    this.showPrice(String(ad?.resourcePrice ?? 0), true);
    if (_id === DIAMOND_AD) this.showReward(id, count, lang.format('Diamondx') + count, diamondArt('1'));
    else if (_id === COINS_FOR_AD) this.showReward(id, count, pileOf(id, count), storeArt('Gold_1'));
    else if (adChests[_id]) this.showReward(id, count, ad?.name ?? '', adChests[_id], CHEST_SCALE);
    else this.showReward(id, count, nameOf(id));
    this.chestContent.node.active = !!adChests[_id];
    if (adChests[_id]) this.chestContent.showReward(id, count);
  }

  private showDiamondPack(): void {
    const { _id, gold = 0, firstCharge = 0 } = this.data;
    // '1_3' gives '3' and the third picture. An id such as '1_7' gives undefined, and `showReward`
    // then falls back to the item cell.
    const size = /^1_([1-6])$/.exec(_id)?.[1];
    this.showReward(Item.diamonds, gold, lang.format('Diamondx') + gold, size && diamondArt(size));
    this.showPrice(priceText(this.data), false);
    const sale = ShopManager.Instance.getGoldSale(_id);
    this.dobb.active = !sale;
    // With no sale record `dobb` shows. With one, `yh` shows if nothing is counted yet or the last
    // sale was before today; a pack with count 1 bought today shows neither badge, and the caption
    // is hidden.
    this.yh.active = !!sale && (sale.count === 0 || sale.time < GameTime.TodayZeroSec);
    this.gift.string = String(firstCharge);
    this.bazhe.string = String(dailyDiamondBonus(gold));
    this.itemName1.node.active = this.dobb.active || this.yh.active;
    this.itemName1.string = lang.format(sale ? 'LimitedTimeOffer' : 'double1st');
  }

  private showEventPack(): void {
    const { items, name = '' } = this.data;
    this.showReward(String(items?.[0]?.id), items?.[0]?.count ?? 0, name);
    this.showPrice(priceText(this.data), false);
  }

  private showGoods(): void {
    const { _id, price, rewards } = this.data;
    const id = this.itemId ?? '';
    const count = this.data.count ?? rewards?.[0]?.count ?? 0;
    const picture = goodsPictures[_id];
    // A picture hides the item cell, so the name carries the count instead.
    this.showReward(id, count, picture ? pileOf(id, count) : nameOf(id), picture);
    this.showPrice(price ? String(price) : lang.format('Free'), !!price, !price);
    this.red.active = !price && redPoint.getShopShowRed(FREE_COINS);
  }

  private showReward(id: string, count: number, name: string, picture?: string, scale = 1): void {
    this.itemId = id;
    this.itemName.string = name;
    this.item.active = !picture;
    this.item.getComponent(ItemCmpt)!.showReward(id, count);
    this.newicon.node.active = !!picture;
    // Everything below concerns the picture alone, which is hidden by now if there is none.
    if (!picture) return;
    RES.loadImgUiAsync(picture, this.newicon);
    // Set for each picture, so a cell that once showed an enlarged chest returns to scale 1.
    this.newicon.node.setScale(scale);
    showItemInfo(this.newicon.node, id, count);
  }

  private showPrice(price: string, inDiamonds: boolean, isFree = false): void {
    this.freeFace.active = isFree;
    this.buyPrice.string = price;
    this.icon.node.active = inDiamonds;
  }

  /** Shows the button, the countdown or the stamp. Runs every second during a cooldown. */
  private showStock(): void {
    const { isSoldOut, limitText, readyAt } = this.data.isAd ? this.adStock() : this.goodsStock();
    // A sold-out offer passes 0, so that no countdown runs under its stamp.
    const isWaiting = showCooldown(this.limitTime, isSoldOut ? 0 : readyAt, this, this.showStock);
    this.cdTime = readyAt;
    this.soldout.node.active = this.soldoutBtn.node.active = isSoldOut;
    this.limitNum.node.active = !isSoldOut && !!limitText;
    this.limitNum.string = limitText;
    // Both go off before one comes on, because `button` may choose differently than at the last
    // call.
    this.btn_Buy.active = this.btn_ad.active = false;
    this.button.active = !isSoldOut && !isWaiting;
    this.limitTimebg.active = isWaiting;
  }

  private adStock(): Stock {
    const { _id, IsAd_z } = this.data;
    // These offers show neither limit nor cooldown, yet still sell out once their views are used
    // up.
    if (IsAd_z) return { isSoldOut: viewsLeft(_id) <= 0, limitText: '', readyAt: 0 };
    // Without a record the ad never counts as sold out, whatever `left` says.
    const use = ShopManager.Instance.getAdList(_id);
    const left = viewsLeft(_id);
    return {
      isSoldOut: !!use && left <= 0,
      limitText: _id === COINS_FOR_AD ? '' : lang.format('freedaily', { val: left }),
      readyAt: adReadyAt(_id),
    };
  }

  private goodsStock(): Stock {
    if (this.isDiamondPack || this.isEventPack) return { isSoldOut: false, limitText: '', readyAt: 0 };
    const { _id, price, times = 0, limitType } = this.data;
    const sale = ShopManager.Instance.GetItemsaleById(_id);
    // With `times` 5 and 3 sold, 2 are left; without a record all 5 are. `LimitType.none` keeps an
    // offer on sale even at 0 or below. A free pack's text adds `freePilesAfter`, so `times` 1
    // reads as 2 while the ad pack can still follow it.
    const left = times - (sale?.count ?? 0);
    const dailyText = limitType === LimitType.daily ? lang.format('limitdailt', { val: left }) : '';
    return {
      isSoldOut: !!sale && left <= 0 && limitType !== LimitType.none,
      limitText: price ? dailyText : lang.format('freedaily', { val: times + freePilesAfter(_id) }),
      readyAt: sale?.cdTime || sale?.endTime || 0,
    };
  }

  // Buying

  private claimAd(): void {
    const { _id, IsAd_z, IsAd_z_is_tq } = this.data;
    const shop = ShopManager.Instance;
    const mayClaim = shop.advOpen || shop.getMonthcardSpecialEffect() || (IsAd_z && !IsAd_z_is_tq);
    // The server limits even the offers that show no limit.
    if (viewsLeft(_id) <= 0) {
      this.onSoldOut();
      return;
    }
    const release = holdButton(this.button.getComponent(Button)!);
    if (mayClaim) {
      // The cooldown starts before `afterPurchase` redraws the cell, since the redraw reads it
      // through `adStock`; the other way round, the button would come back at once.
      shop.adPickFree(_id, () => {
        startAdCooldown(_id);
        release();
        this.afterPurchase({ wasFree: true });
      });
    } else {
      offerSpecialCard();
    }
  }

  private order(type: number, holdSeconds?: number, then?: () => void): void {
    const release = holdButton(this.btn_Buy.getComponent(Button)!, holdSeconds);
    // The button is released even if the cell is gone. `then` runs after the redraw, because
    // telling the owner may hand this cell another row.
    recharge.CreateOrder(this.data._id, type, () => {
      release();
      if (!this.isValid) return;
      this.show();
      then?.();
    });
  }

  private askHowMany(): void {
    const row = this.data;
    const params = [row, this.limitNum.string, 0, (count: number) => this.buy(count, row)];
    openPanel(UIe.Prefab.CommonCountRestricted, params);
  }

  private buyOne(): void {
    const row = this.data;
    const { price = 0 } = row;
    // Checked before the question is asked, and again in `buy`, as the balance may have changed by
    // the time of the answer.
    if (demandPayment(diamonds(price)))
      askToBuy(this.itemName.string, price, 'coinPacks', () => this.buy(1, row));
  }

  /** The cell may show another row by the time that the player has answered. */
  private buy(count: number, { _id, type, price = 0 } = this.data): void {
    // The whole order has to be affordable: 3 packs at 50 need 150. A refusal returns before the
    // button is held.
    if (!demandPayment(diamonds(price * count))) return;
    const shop = ShopManager.Instance;
    const release = holdButton(this.btn_Buy.getComponent(Button)!);
    // Only coin packs get a pause: at time 1000 a pause of 300 passes 1300, and a pack without a
    // setting passes 0. This comes before `afterPurchase`, whose redraw reads the cooldown.
    shop.BuyItem(_id, count, () => {
      const setting = COIN_PACK_PAUSES[_id];
      const pause = setting && systemConfigs[setting];
      if (Number(type) === Store.Coins) shop.GetItemsaleCdTime(_id, pause ? GameTime.Now + pause : 0);
      release();
      this.afterPurchase({ wasFree: !price });
      Core.message.dispatchEvent('OnCommonCountRestrictedBuySucceed');
    });
  }

  /** The section may give this cell another ware. */
  private afterPurchase({ wasFree }: { wasFree: boolean }): void {
    if (this.isValid) {
      this.show();
      this.tellOwner();
      // The free coin pack's place can go straight to an offer that costs diamonds, where a hasty
      // second tap would count as a purchase.
      if (wasFree) skipDoubleTap(this.btn_Buy.getComponent(Button)!);
    }
    // Sent even if the cell is gone, because the purchase has still happened.
    Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
  }
}

/** The free coin pack may be followed by one for an ad that costs no video. */
const freePilesAfter = (wareId: string): number =>
  Number(wareId === FREE_COINS && adRewardsAreFree() && !viewsOf(COINS_FOR_AD));

/**
 * The first id present wins, and only the first reward is considered. Undefined means that the row
 * names no item, which `isDiamondPack` relies on.
 */
const itemOf = ({ itemID, itemId, rewards }: Ware) => itemID ?? itemId ?? rewards?.[0]?.id.toString();

const nameOf = (itemId: string): string => itemConfigs.GetConfig(itemId)?.name ?? '';

const pileOf = (itemId: string, count: number): string => stackText(nameOf(itemId), count);
