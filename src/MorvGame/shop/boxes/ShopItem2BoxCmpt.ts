/*
 * Draws one box's cell in the shop and starts its draws. A tap leads down one of three paths: a
 * direct draw through drawBox, an ad draw through drawByAd(), or the box's own pop-up, where the
 * player can look before drawing. The row's ad flags and the shop's advOpen decide between them.
 * Each path ends by calling show() again, which rereads the counters from the ShopBox and
 * ShopManager, as do item changes and a new day. The cell keeps no counts itself, just the size of
 * the last draw for repeating it.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { owned } from '#game/city/items/purse';
import { pointAt } from '#game/guide/anchors';
import { GuideId } from '#game/guide/GuideId';
import { viewsOf } from '#game/shop/adOffers';
import { boxArt, boxLevel, showPrice, showStyle, showWishGauge, vaultArt } from '#game/shop/boxes/boxViews';
import { AGAIN_DELAY, type BoxReward, type DrawSize, drawBox } from '#game/shop/boxes/drawBox';
import { type BoxRow, qualityName, ShopBox } from '#game/shop/boxes/ShopBox';
import { holdButton } from '#game/shop/holdButton';
import { offerSpecialCard } from '#game/shop/monthCards';
import { ShopCell } from '#game/shop/ShopCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showSoldOutStamp, showWord } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { LimitType } from '#main/net/contracts/shop';
import { isChest, TEN } from '#main/player/boxKinds';
import { Item } from '#main/player/items/Item';
import { adConfig, shopConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

const GUIDE_DELAY = 0.5;
const PRIVILEGE_FONT_SIZE = 32;

/** One treasure box in the shop's list. */
export class ShopItem2BoxCmpt extends ShopCell {
  itemName: Label;
  limitNum: Label;
  buyPrice: Label;
  buyPrice10: Label;
  free: Label;
  wishNum: Label;
  /** The time until the next free draw. */
  djsLabel: Label;
  /** The draws until the guarantee, and what it gives. */
  des1: RichText;
  des2: RichText;
  icon: Sprite;
  icon10: Sprite;
  soldout: Sprite;
  box_icon: Sprite;
  box_bg: Sprite;
  titleImg: Sprite;
  wishTitle: Sprite;
  /** The banner behind the guarantee. */
  qztitleImg: Sprite;
  btn_Buy: Node;
  btn_Buy10: Node;
  btn_free: Node;
  btnDjs: Node;
  wishM: Node;
  /** Lit while the keys cover the draw. */
  red1: Node;
  red10: Node;
  progress: ProgressBar;

  /** The size of the last draw. */
  click_btn: DrawSize = 1;
  private box: ShopBox;

  get data(): BoxRow {
    return this.box.row;
  }

  get itemId(): string {
    return this.box.id;
  }

  /**
   * Must run before show() or the data and itemId getters, which all read the box built here. A
   * row that names no known box makes the constructor throw.
   */
  override initParams(row: BoxRow): void {
    this.box = new ShopBox(row);
  }

  override onEnable(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.show);
    this.listen(gameEvents, 'newDay', this.show);
  }

  show(): void {
    // Draw, ad and pop-up callbacks call this too, possibly after the cell has been destroyed.
    if (!this.isValid) return;
    const { box } = this;
    this.red1.active = box.priceOf(1).byKeys;
    this.red10.active = box.priceOf(TEN).byKeys;
    if (box.id === 'box1' && owned(Item.gemKeys) > 0) pointAt(this.btn_Buy, GuideId.drawGem, 2, GUIDE_DELAY);
    this.showPictures();
    showWishGauge(this, box.id);
    // The order of these calls matters. showFreeDraw() may go on to showAdPrice(), which
    // overwrites the price text and icon set by showBtnStr() and hides the limit that showLimit()
    // has just shown.
    this.showBtnStr();
    this.showLimit();
    this.showFreeDraw();
    this.showGuarantee();
  }

  showBtnStr(): void {
    // An earlier pass through showAdPrice() may have hidden the icon.
    this.icon.node.active = true;
    showPrice(this.buyPrice, this.icon, this.box.priceOf(1));
    showPrice(this.buyPrice10, this.icon10, this.box.priceOf(TEN));
  }

  onFree(): void {
    const shop = ShopManager.Instance;
    if (!this.box.adId) return;
    // Without ads, a row that isn't ad-paid needs the month card's effect, and the player is
    // offered the card instead. Past that check, an ad row without a limit allows one view, so a
    // single earlier use blocks the draw.
    if (!shop.advOpen && !this.data.IsAd_z && !shop.getMonthcardSpecialEffect()) {
      offerSpecialCard();
    } else if (this.adRow && (this.adRow.limit ?? 1) > this.adUses) this.drawByAd(this.btn_free);
  }

  onUseItem(): void {
    const { IsAd_z, IsAd_z_is_tq } = this.data;
    // Rows that aren't ad-paid, or whose box has no ad, open the pop-up. An ad-paid row draws at
    // once, but one marked IsAd_z_is_tq also needs the month card's effect.
    if (!IsAd_z || !this.box.adId) {
      this.onShowRewardBox();
      return;
    }
    const isAllowed = !IsAd_z_is_tq || ShopManager.Instance.getMonthcardSpecialEffect();
    if (isAllowed && (this.adRow?.limit ?? 0) > this.adUses) this.drawByAd(this.btn_Buy);
  }

  onShowRewardBox(): void {
    openPanel(UIe.Prefab.rewardBox, this.data, { onDone: this.show, owner: this });
  }

  /** Bottles are redeemed in the box's pop-up. */
  onTapWish(): void {
    this.onShowRewardBox();
  }

  onUseItem1(): void {
    this.draw(1);
  }

  onUseItem10(): void {
    this.draw(TEN);
  }

  shopBoxReward(reward: BoxReward): void {
    const again = (closeToo = false) => {
      if (!closeToo) this.scheduleOnce(() => this.draw(this.click_btn), AGAIN_DELAY);
    };
    openPanel(
      UIe.Prefab.boxRewardPop,
      { reward, data: this.data, count: this.click_btn, isFree: false },
      { onDone: again },
    );
  }

  private get adRow() {
    return this.box.adId ? adConfig.GetConfig(this.box.adId) : undefined;
  }

  private get adUses(): number {
    return this.box.adId ? viewsOf(this.box.adId) : 0;
  }

  private draw(size: DrawSize): void {
    drawBox(this.box, size, {
      onSent: () => {
        // Stored before the reward arrives, because shopBoxReward() passes it on as the count and
        // repeats a draw of that size.
        this.click_btn = size;
      },
      onDrawn: (reward) => {
        this.show();
        this.shopBoxReward(reward);
      },
    });
  }

  private drawByAd(button: Node): void {
    const { id, adId = '', row } = this.box;
    const shop = ShopManager.Instance;
    const release = holdButton(button.getComponent(Button)!);
    shop.adPickFree(adId, (itemlist) => {
      // Comes before the pop-up and show(), as both work out the draws to the guarantee from the
      // box's XY count.
      if (row.IsAd_z) shop.setBoxXYCount(id, 1);
      // The ad pick shows a chest's rewards itself.
      if (!isChest(id)) openPanel(UIe.Prefab.rewardBox, { data: row, itemlist, isFree: true });
      release();
      this.show();
      this.fun?.call(this.target);
    });
  }

  private showPictures(): void {
    const { id, name } = this.box;
    showSoldOutStamp(this.soldout);
    showWord(this.titleImg, showStyle[id].title);
    RES.loadImgUiAsync(boxArt(showStyle[id].cellPicture), this.box_icon);
    RES.loadImgUiAsync(vaultArt(id), this.box_bg);
    RES.loadImgUiAsync(`${vaultArt(id)}_qz_bg`, this.qztitleImg);
    this.itemName.string = isChest(id) ? '' : name;
  }

  private showLimit(): void {
    const { id, row, drawnToday } = this.box;
    // A chest carries its limit in its own row, while other boxes look it up in the shop table by
    // row id. Without a row both values are 0, which means no limit.
    const { times = 0, limitType = 0 } = (isChest(id) ? row : shopConfig.GetConfig(row._id)) ?? {};
    const isCounted = drawnToday !== undefined && !row.IsAd_z;
    // With times at 5 and 2 drawn today, 3 are left. Before the day's first draw, and for ad-paid
    // rows, the full 5 is shown and the box can't sell out. A limitType of 0 never sells out
    // either.
    const left = times - (isCounted ? drawnToday : 0);
    const isSoldOut = isCounted && left <= 0 && limitType !== 0;
    this.soldout.node.active = isSoldOut;
    this.limitNum.node.active = this.btn_Buy.active = this.btn_Buy10.active = !isSoldOut;
    this.limitNum.string = limitType === LimitType.daily ? lang.format('todayremaintimes') + left : '';
  }

  private showFreeDraw(): void {
    // One view today is enough to start the wait, whatever the ad's limit. A box without an ad
    // takes this branch as well.
    const isWaiting = !this.box.adId || this.adUses > 0;
    const { advOpen } = ShopManager.Instance;
    const isSold = !isWaiting && !advOpen && !!this.data.IsAd_z;
    // show() runs many times, so the earlier timer is dropped first. This also stops the countdown
    // once the free draw is back.
    this.unschedule(this.showCountdown);
    this.btnDjs.active = isWaiting;
    this.btn_free.active = !isWaiting && !isSold;
    this.free.string = lang.format(advOpen ? 'Free' : 'draw');
    if (isSold) this.showAdPrice();
    if (!isWaiting) return;
    // Fills the label at once, as the timer would leave it stale for the first second.
    this.showCountdown();
    this.schedule(this.showCountdown, 1);
  }

  /** Where there are no ads, an ad-paid row names the privilege or a price. */
  private showAdPrice(): void {
    const isPrivilege = !!this.data.IsAd_z_is_tq;
    this.limitNum.node.active = false;
    this.icon.node.active = !isPrivilege;
    this.buyPrice.string = isPrivilege ? lang.format('tq_draw') : String(this.adRow?.resourcePrice ?? 0);
    if (isPrivilege) this.buyPrice.fontSize = PRIVILEGE_FONT_SIZE;
  }

  private showCountdown(): void {
    // Counts down to the end of the day: two hours after its start, 22 hours remain.
    this.djsLabel.string = GameTime.GetResidueTimeOfHMS(GameTime.TodayZeroSec + DAY - GameTime.Now);
  }

  private showGuarantee(): void {
    const { guarantee, drawsToGuarantee, holdsHeroes, kindWord } = this.box;
    const prize = joinWords(qualityName(guarantee), kindWord, 'x1');
    this.des1.string = lang.format(holdsHeroes ? '10remaingreen1' : '10remaingreen', {
      val: drawsToGuarantee,
    });
    // Qualities start at 1 and the colours at index 0, so a guarantee of 3 takes boxLevel[2],
    // #59fffd.
    this.des2.string = `<color=${boxLevel[guarantee - 1]}><outline color=#19256a width=3>${prize}</outline></color>`;
  }
}
