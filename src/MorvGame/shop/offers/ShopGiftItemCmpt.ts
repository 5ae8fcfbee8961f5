/*
 * Draws one gift cell and starts its purchase, for three sources: ads, rows of "GiftEvent" and
 * rows of an event's shop. `type` and `data.isAd` decide the source, and `show` resets the shared
 * parts before handing over to the method for it. A tap leads to a free pick, a purchase with
 * diamonds, an order or an ad. When these succeed, the cell is drawn again from the managers'
 * records, so it keeps no stock count itself.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { viewsLeft } from '#game/shop/adOffers';
import { discountText } from '#game/shop/discountText';
import { holdButton } from '#game/shop/holdButton';
import { GiftCell } from '#game/shop/offers/GiftCell';
import { type GiftReward, showGiftRewards } from '#game/shop/offers/giftRewards';
import { askToBuy } from '#game/shop/payInstead';
import { storeArt } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showCooldown } from '#game/shop/showCooldown';
import { showGoneStamp } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { showOn } from '#main/core/view/showOn';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { ProductType } from '#main/net/contracts/orders';
import { FREE_GIFT, GEM_GIFT, GiftType } from '#main/net/contracts/shop';
import { adConfig, giftEventConfig, systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/** A row of "GiftEvent" or "AprilFoolDayShop", or an ad, which has only its id. */
export interface Gift {
  _id: string;
  isAd?: boolean;
  name?: string;
  /**
   * Rows of "GiftEvent" list their contents here, those of the event shop in `rewards`.
   */
  items?: readonly GiftReward[];
  rewards?: readonly GiftReward[];
  price?: number;
  cost?: string;
  amountInYuan?: number;
  /** The share of the full price, in tenths. */
  discount?: number;
  /**
   * For a "GiftEvent" row this is the period of its limit, or `GEM_GIFT`. For an event's row it is
   * compared with `WHOLE_EVENT`.
   */
  activityType?: number;
  times?: number;
  limitType?: number;
  limitTimes?: number;
}

export const GiftMode = { GiftEvent: 1, EventShop: 2 } as const;

/**
 * This gift shows a single `weeklygift` cell in place of its contents.
 */
const WEEKLY_BOX = '2001_0';
const Ad = { stamina: '15', diamonds: '16' } as const;
const EventRow = { free: 'AF1001', forDiamonds: 'AF1002' } as const;
const Period = { daily: 1, weekly: 2 } as const;
/**
 * Periods not listed here fall back to `myxg` in `showGift`.
 */
const LIMIT_OF_PERIOD: Readonly<Record<number, TextKey>> = {
  [Period.daily]: 'mrxg',
  [Period.weekly]: 'mzxg',
};
const LIMIT_OF_AD: Readonly<Record<string, TextKey>> = { [Ad.stamina]: 'mrxg', [Ad.diamonds]: 'mzxg' };
/** The `activityType` of an event's row whose limit holds for the whole event. */
const WHOLE_EVENT = 2;

/** A gift that is bought with diamonds, free, or earned with an ad. */
export class ShopGiftItemCmpt extends GiftCell<Gift> {
  adBtn: Node;
  /** The text and the icon of the ad button. */
  free: Label;
  freeIcon: Node;
  /** The discount badge, and its text. */
  adv: Node;
  fbValue: Label;
  /** The background of the gifts that cost nothing. */
  lanstiao: SpriteFrame;

  /** A `GiftMode`. Set it before `initParams`. */
  type: number = GiftMode.GiftEvent;

  /**
   * Looks the gift up by id in the table, and falls back to `data` if it has no row there. Event
   * rows skip the lookup and are used as given.
   */
  get config(): Gift {
    return (!this.isEventShop && giftEventConfig.GetConfig(this.data._id)) || this.data;
  }

  get IsAd(): boolean {
    return !!this.data.isAd;
  }

  get AdCfg() {
    return adConfig.GetConfig(this.data._id);
  }

  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.show);
  }

  /**
   * The index counts from 0 and the images from 1: index 0 loads `CardBg_1`.
   */
  setBgImg(index: number): void {
    RES.loadImgUiAsync(storeArt(`CardBg_${index + 1}`), this.bg);
  }

  show(): void {
    const { _id, name = '', activityType } = this.config;
    const isFree = _id === FREE_GIFT;
    showGoneStamp(this.soldout, this.IsAd || isFree || _id === EventRow.free);
    showGiftRewards(this.itemlist, this.rewards, activityType);
    if (this.IsAd || isFree) showOn(this.bg)(this.lanstiao);
    // Ads, the free gift and event rows pass 0, which hides the badge.
    this.showDiscount(this.IsAd || isFree || this.isEventShop ? 0 : this.config.discount);
    this.itemName.string = this.IsAd ? (this.AdCfg?.name ?? '') : name;
    this.limitNode.active = this.adBtn.active = false;
    // A countdown left over from an ad would go on hiding the buy button every second if this cell
    // now shows another gift.
    this.unschedule(this.updateBuyTime);
    if (this.IsAd) this.showAd();
    else if (this.isEventShop) this.showEventRow();
    else this.showGift();
    // Must come last, since the methods above decide through `showStock` whether the buy button is
    // visible.
    this.red.active = isFree && this.btn_Buy.active;
  }

  /** Shows an ad's button, countdown or stamp. Runs every second during its cooldown. */
  updateBuyTime(): void {
    const { _id } = this.data;
    const record = ShopManager.Instance.getAdList(_id);
    const left = viewsLeft(_id);
    // Without a record the ad doesn't count as used up, whatever `viewsLeft` says.
    const isSoldOut = !!record && left <= 0;
    this.cdTime = record?.endTime ?? 0;
    // A sold-out ad passes 0 as its end, so that the stamp isn't joined by a countdown.
    const isWaiting = showCooldown(this.limitTime, isSoldOut ? 0 : this.cdTime, this, this.updateBuyTime);
    const key = LIMIT_OF_AD[_id];
    this.showStock(isSoldOut, key ? lang.format(key) + left : lang.format('freedaily', { val: left }));
    // `showStock` has just turned the buy button on if views are left. Ads use `adBtn` instead, so
    // this has to follow that call.
    this.btn_Buy.active = false;
    this.adBtn.active = !isSoldOut && !isWaiting;
    this.limitNode.active = isWaiting;
  }

  /**
   * The free gift is tested first because it is also a "GiftEvent" row and would otherwise be
   * charged. In the event shop two ids go to the activity's manager, and the other rows become
   * orders.
   */
  onUseItem(): void {
    const { _id, name = '', price = 0 } = this.config;
    const shop = ShopManager.Instance;
    if (_id === FREE_GIFT) {
      shop.pickFree(_id, GiftType.Event, this.awaitPurchase());
    } else if (!this.isEventShop) {
      const leave = () => gameEvents.emit('closeActivityUI');
      // Wrapped in a function so that the button is held only once the player agrees, and not
      // while the question is open.
      const buy = () => shop.BuyGift(_id, GiftType.Event, this.awaitPurchase());
      if (demandPayment(diamonds(price), leave)) askToBuy(name, price, 'gifts', buy);
    } else if (_id === EventRow.free || _id === EventRow.forDiamonds) {
      SpecialActivityMgr.Instance.sendGetYrjBuy(_id, () => this.isValid && this.show());
    } else {
      recharge.CreateOrder(_id, ProductType.AprilFoolDayShop, this.awaitPurchase());
    }
  }

  onAdPick(): void {
    const { _id } = this.data;
    const shop = ShopManager.Instance;
    // The diamond ad needs ads to be open or the special card in effect. Otherwise the card is
    // offered and no request is sent. This comes before `holdButton`, so leaving here doesn't
    // disable the button.
    if (_id === Ad.diamonds && !shop.advOpen && !shop.getMonthcardSpecialEffect()) {
      openPanel(UIe.Prefab.monthCardPop);
      return;
    }
    const release = holdButton(this.adBtn.getComponent(Button)!);
    shop.adPickFree(_id, () => {
      // A missing or zero setting gives a pause of an hour. The pause counts from this callback
      // and not from the tap: at time 1000, a setting of 1800 ends it at 2800.
      const pause = systemConfigs.WeeklyGiftDiamondCountdown || HOUR;
      if (_id === Ad.diamonds) shop.setAdcDtime(_id, GameTime.Now + pause);
      release();
      if (this.isValid) this.show();
      if (_id === Ad.stamina) this.tellOwner();
      // Sent even if the cell is gone by now, because the change to the shop holds without it.
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    });
  }

  private get isEventShop(): boolean {
    return this.type === GiftMode.EventShop;
  }

  /**
   * The weekly box is tested first, as it overrides what its row lists. A gift without a list
   * gives an empty one.
   */
  private get rewards(): readonly GiftReward[] {
    const { _id, items, rewards } = this.config;
    if (_id === WEEKLY_BOX) return [{ id: 'weeklygift', count: 1 }];
    return (this.IsAd ? this.AdCfg?.Reward : this.isEventShop ? rewards : items) ?? [];
  }

  private showAd(): void {
    const { advOpen } = ShopManager.Instance;
    this.free.string = lang.format(advOpen ? 'Free' : 'tq_draw');
    this.freeIcon.active = advOpen;
    this.updateBuyTime();
  }

  private showGift(): void {
    const { _id, price, activityType = 0 } = this.config;
    const isFree = _id === FREE_GIFT;
    this.showPrice(isFree ? lang.format('Free') : String(price), !isFree, isFree);
    // Gem gifts have no count: one recorded purchase sells them out, and the empty text hides the
    // limit.
    if (activityType === GEM_GIFT) {
      this.showStock(!!ShopManager.Instance.GiftEventGemBuyList[_id], '');
      return;
    }
    const left = ShopManager.Instance.giftsLeft(_id);
    // A daily gift with 2 left shows the `mrxg` text followed by 2. The free gift's text has no
    // number.
    const limitText = isFree
      ? lang.format('mrmf')
      : lang.format(LIMIT_OF_PERIOD[activityType] ?? 'myxg') + left;
    this.showStock(left <= 0, limitText);
  }

  private showEventRow(): void {
    const { _id, price, limitType, limitTimes = 0, activityType } = this.config;
    const isFree = _id === EventRow.free;
    const inDiamonds = _id === EventRow.forDiamonds;
    this.showPrice(
      isFree ? lang.format('Free') : inDiamonds ? String(price) : priceText(this.config),
      inDiamonds,
      isFree,
    );
    // With a limit of 5 and 2 bought, 3 are left. No purchase record counts as 0 bought, and a row
    // without `limitTimes` is sold out from the start.
    const left = limitTimes - (SpecialActivityMgr.Instance.AprilFoolDay?.buyList?.[_id]?.count ?? 0);
    // The daily limit takes precedence over one for the whole event.
    const key = limitType === Period.daily ? 'mrxg' : activityType === WHOLE_EVENT ? 'xgcs' : 'myxg';
    this.showStock(left <= 0, isFree ? lang.format('mrmf') : lang.format(key) + left);
  }

  /**
   * Turns the share to pay into the share taken off: 7 tenths become 0.3 off, shown as "-30%", or
   * as 7 with the `zhe` text in Chinese. 0 or undefined hides the badge.
   */
  private showDiscount(tenths = 0): void {
    this.adv.active = !!tenths;
    this.fbValue.string = tenths ? discountText(1 - tenths / 10) : '';
  }

  /** Holds the buy button, and returns what to run once the purchase is made. */
  private awaitPurchase(): () => void {
    // The hold starts when this method is called, not when its result runs, so call it right as
    // the request is made. If no success comes, `holdButton` frees the button after its own delay.
    const release = this.holdBuyButton();
    return () => {
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
      release();
      this.tellOwner();
      // The cell may have been destroyed while the request ran, or by the owner's reaction just
      // above.
      if (this.isValid) this.show();
    };
  }
}
