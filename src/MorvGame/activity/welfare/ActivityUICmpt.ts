/*
 * Runs the welfare hub as one screen with nine pages, one of them visible at a time. `btnType`
 * holds the current tab; `show` looks it up in `welfareTabs`, switches nodes and toggles, and
 * calls the `listArr` method that ends in the tab's number to fill the page. Orders and claims go
 * through the managers, and their callbacks redraw the page or its badges. The pages of the daily
 * and weekly tasks are filled by inherited methods. Replies can arrive after the screen is closed,
 * so callbacks check for that before they draw.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { SevenDays2SignItemCmpt, SignInKind } from '#game/activity/signIn/SevenDays2SignItemCmpt';
import { ActivityItemCmpt, RowMode } from '#game/activity/tasks/ActivityItemCmpt';
import { hasWaitingReward, periods } from '#game/activity/tasks/periods';
import { announceActivityChange, TaskMgr } from '#game/activity/tasks/TaskMgr';
import { TaskPages } from '#game/activity/tasks/TaskPages';
import { inClaimOrder, isClaimable } from '#game/activity/tasks/taskStates';
import { ActivityBmGiftItemCmpt, ONE_KEY_PACK } from '#game/activity/welfare/ActivityBmGiftItemCmpt';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { goBuyCard } from '#game/activity/welfare/cardRewards';
import { Tab, welfareTabs } from '#game/activity/welfare/welfareTabs';
import { listedPriceText, priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { dealText } from '#game/shop/showDeal';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { ShopType } from '#main/net/contracts/shop';
import { WEEKLY_SIGN_PASS } from '#main/net/contracts/signIn';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { Card } from '#main/player/progress/monthCards';
import {
  carnivalSignAdvancedConfig,
  giftEventConfig,
  productionPriceConfig,
  rechargeRewardGiftConfig,
  sevenDaysSignConfig,
  shopNewConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The gift that is paid for with an ad. Its price sorts it first. */
const AD_GIFT = { _id: '15', isAd: true, price: 0 };
const REORDER_SECONDS = 0.5;

/** The screen opens on the first of these that the player has. */
const FIRST_TABS: readonly Tab[] = [Tab.packs, Tab.signIn];

/**
 * A tab without `opens` is open from the start; the others need the level in their setting to be
 * passed.
 */
function isOpen(tab: Tab): boolean {
  const { opens } = welfareTabs[tab];
  return !opens || hasPassed(systemConfigs[opens]);
}

/** The welfare hub: gifts, the weekly sign-in, tasks, month cards and daily packs. Its parameter is a `Tab`. */
export class ActivityUICmpt extends TaskPages {
  guanggao: Sprite;
  /** The banners by tab. */
  guanggaoArr_cn: (SpriteFrame | undefined)[] = [];
  guanggaoArr_en: (SpriteFrame | undefined)[] = [];
  activityTitle: TranslateLabel;
  activityDes: TranslateLabel;
  /** What the page's prices are paid with. */
  diamonds: Node;
  giftCards: Node;

  /**
   * `show` builds these names from the tab's number, so a node can't be renamed alone. `Node5` and
   * `Node6` are inherited.
   */
  Node1: Node;
  Node2: Node;
  Node3: Node;
  Node4: Node;
  Node7: Node;
  Node8: Node;
  Node9: Node;
  list1: Node;
  list2: Node;
  list3: Node;
  list4: Node;
  list7: Node;
  list8: Node;
  list9: Node;
  giftPrefab: Prefab;
  panel4Item: Prefab;
  panel9Item: Prefab;

  /** The main tabs. Those of the gifts and of the tasks have a bar of sub-tabs each. */
  btn1: Toggle;
  btn4: Toggle;
  btn5: Toggle;
  btn7: Toggle;
  btn8: Toggle;
  btn9: Toggle;
  btnList1: Node;
  btn1_1: Toggle;
  btn2: Toggle;
  btn3: Toggle;
  btnList3: Node;
  btn5_1: Toggle;
  btn6: Toggle;

  /** By `WelfareBadge`. */
  red1: Node;
  red2: Node;
  red3: Node;
  red4: Node;
  red2_1: Node;
  /** Of the tasks, and of their sub-tabs. */
  red5: Node;
  red5_1: Node;
  red6: Node;
  exchangeRed: Node;
  /** The button that claims all daily tasks, and the boxes that their points reach. */
  claimAll: Node;
  /** The way to the resource mall, below the gifts, and its badge. */
  mallEntry: Node;
  mallRed: Node;

  siginDays: RichText;
  siginBuyBtn: Node;
  siginPrice: Label;
  siginRebate: Label;
  unlock_txt: Node;

  /** The one-key pack's price, its discount, and what its packs cost one by one. */
  mr_zj_x: Label;
  mr_zj_zk: Label;
  mr_zj_y: Label;
  buyBtn: Node;
  buyBtn1: Node;

  btnType: Tab = Tab.packs;

  /** The mall announces a purchase as a change of the shop, the exchange shop only as one of items. */
  override onEnable(): void {
    super.onEnable();
    this.listen(gameEvents, 'SHOP_MODIFIED', this.updateRed);
    this.listen(gameEvents, 'ITEM_MODIFIED', this.updateRed);
    this.listen(Core.message, 'close_activity_layer', this.doClose);
  }

  override start(): void {
    const tasks = TaskMgr.Instance;
    // `Number` lets the parameter be a number or a numeric string. If it matches no tab, the first
    // open one of `FIRST_TABS` is taken, and failing that the daily tasks, which have no level to
    // pass.
    const asked = Object.values(Tab).find((tab) => tab === Number(this._params));
    this.btnType = asked ?? FIRST_TABS.find(isOpen) ?? Tab.dailyTasks;
    // `btnType` is set before these requests, because their callbacks draw the page that it names.
    tasks.task_getSevenDaysSign(this.showIfOpen);
    tasks.getRechargeGiftInfo();
    // This reply matters only to the task pages, so it redraws only while their bar of sub-tabs is
    // shown.
    tasks.getDailyTaskInfo(() => this.isValid && this.btnList3.active && this.show());
    for (const sub of Object.values(WelfareBadge))
      redPoint.addRed(Badge.Welfare, this[`red${sub}`], false, sub);
    redPoint.addRed(Badge.ValuePacks, this.mallRed);
    this.updateRed();
    for (const tab of Object.values(Tab)) {
      const { own, main } = welfareTabs[tab];
      this[own].node.active = isOpen(tab);
      // The main gift tab follows the daily gifts: while those are locked, `btn1` is hidden with
      // them, whatever the level of the weekly and monthly ones.
      if (own === 'btn1_1') this[main].node.active = isOpen(tab);
    }
  }

  show(): void {
    const tab = this.btnType;
    const { title, description, main, own } = welfareTabs[tab];
    // In a language other than these two, or for a tab without a banner, the frame that is already
    // set stays.
    const banners = { cn: this.guanggaoArr_cn, en: this.guanggaoArr_en }[String(lang.currentLanguage)];
    this.guanggao.frame = banners?.[tab] ?? this.guanggao.frame;
    this.activityTitle.text = title;
    this.activityDes.text = description;
    for (const each of Object.values(Tab)) this[`Node${each}`].active = each === tab;
    // The two currencies exclude each other: the gift pages show the diamonds, all others the gift
    // cards.
    this.btnList1.active = this.mallEntry.active = this.diamonds.active = main === 'btn1';
    this.giftCards.active = main !== 'btn1';
    this.btnList3.active = main === 'btn5';
    // Sub-tabs need both toggles set, the main one and their own. For a tab that stands alone both
    // names mean the same toggle.
    this[main].setSilently(true);
    this[own].setSilently(true);
    this[`listArr${tab}`]();
    this.startCountdown();
    this.updateRed();
  }

  updateSendDayTime(): void {
    // The tab is read at each call, so the text follows a change of page.
    this.activityTime.string = welfareTabs[this.btnType].period();
  }

  updateRed(): void {
    for (const sub of Object.values(WelfareBadge)) redPoint.updateRed(Badge.Welfare, false, sub);
    redPoint.updateRed(Badge.ValuePacks);
    this.red2_1.active = redPoint.getShopShowRed(Badge.FreePack);
    // The claim-all button shares the condition of the daily badge, so it shows only while a daily
    // reward waits.
    this.red5_1.active = this.claimAll.active = hasWaitingReward(periods.daily);
    this.red6.active = hasWaitingReward(periods.weekly);
    // Must come after the two sub-tabs' badges are set, as it is read from them.
    this.red5.active = this.red5_1.active || this.red6.active;
    this.exchangeRed.active = ActivityMgr.Instance.getShowNewExchangeRed();
  }

  /** The entry button's badge sums up those of the tabs. */
  override onDisable(): void {
    redPoint.updateRed(Badge.Welfare);
  }

  // Gifts

  listArr1(): void {
    this.listGifts(this.list1, [AD_GIFT, ...giftEventConfig.GetTypeArrConfig(Tab.dailyGifts)]);
  }

  listArr2(): void {
    this.listGifts(this.list2, giftEventConfig.GetTypeArrConfig(Tab.weeklyGifts));
  }

  listArr3(): void {
    this.listGifts(this.list3, giftEventConfig.GetTypeArrConfig(Tab.monthlyGifts));
  }

  private listGifts(list: Node, gifts: readonly { price: number }[]): void {
    // Sorts a copy, so the array from the config table keeps its order. Gifts of equal price stay
    // in table order.
    const sorted = gifts.toSorted((a, b) => a.price - b.price);
    fillCells(list, sorted, [this.giftPrefab, ShopGiftItemCmpt], (row) => row.init(this.updateRed, this));
  }

  /** The shop's cards, with their prices. */
  showCards(): void {
    goBuyCard();
  }

  /** The mall sells the same gifts, so the page is redrawn when it closes. */
  showMall(): void {
    openPanel(UIe.Prefab.shopGiftUI, null, { onDone: this.showIfOpen });
  }

  // The weekly sign-in

  listArr4(): void {
    const pass = carnivalSignAdvancedConfig.GetConfig(WEEKLY_SIGN_PASS);
    const { isPaid } = TaskMgr.Instance.SevenDaysSign;
    const days = sevenDaysSignConfig.GetArrConfig().map((day) => [day, this.updateSiginDays, this]);
    fillCells(this.list4, days, [this.panel4Item, SevenDays2SignItemCmpt], (row) => {
      row.type = SignInKind.weekly;
    });
    // Without a config row for the pass, both labels keep their text. The rebate also stays as it
    // is when `drValue` is 0 or absent.
    if (pass) this.siginPrice.string = priceText(pass);
    if (pass?.drValue) this.siginRebate.string = `${pass.drValue}%`;
    // Either the unlocked text or the buy button shows, never both.
    this.unlock_txt.active = isPaid;
    this.siginBuyBtn.active = !isPaid;
    this.updateSiginDays();
  }

  updateSiginDays(): void {
    this.siginDays.string = textByIndex(Caption.daysInARow, TaskMgr.Instance.getSevenDaysSignNum());
  }

  onSiginBuy(): void {
    // Without the pass's config row a tap does nothing, and no order is created.
    if (carnivalSignAdvancedConfig.GetConfig(WEEKLY_SIGN_PASS))
      this.buy(WEEKLY_SIGN_PASS, ProductType.SevenDaysSign);
  }

  // Tasks

  /** Claims all daily tasks, and the boxes that their points reach. */
  onTapOneKey(): void {
    TaskMgr.Instance.pickTaskRewardAll(() => {
      // Announced before the check for a closed screen, so the rest of the game hears of the claim
      // even if the player has left.
      announceActivityChange();
      // The quick claim's reply doesn't carry the points.
      TaskMgr.Instance.getDailyTaskInfo(() => {
        announceActivityChange();
        if (this.isValid) this.showActiveReward1();
      });
      if (!this.isValid) return;
      this.listArr5();
      // The list is first redrawn in place; the claimed rows give way to the others half a second
      // later.
      this.scheduleOnce(this.updateList5, REORDER_SECONDS);
    });
  }

  /** Moves the rows that can be claimed to the end or, without any, those that are unfinished. */
  updateList5(): void {
    const rows = this.list5.getComponentsInChildren(ActivityItemCmpt);
    // Reads the icons of the drawn rows, not the task states, so the list must be filled before
    // this runs.
    const claimable = rows.filter(({ redIcon }) => redIcon.active);
    // Rows are moved one after another, which keeps their order: of A, B, C, D with B and D
    // claimable, the list becomes A, C, B, D.
    for (const { node } of claimable.length ? claimable : rows.filter(({ btn }) => btn.active))
      node.moveToTop();
  }

  // Recharge tasks and month cards

  listArr7(): void {
    const stateOf = ({ _id }: { _id: string }) => TaskMgr.Instance.rechargeGift[_id];
    // The claimable tasks must come first here, because `slice` below drops as many from the front
    // as `waiting` holds. In another order one task would be listed twice and another lost.
    const tasks = inClaimOrder(rechargeRewardGiftConfig.GetArrConfig(), stateOf);
    // Only the claimable tasks are sorted by amount: with 600 and 100 cents waiting, the one of
    // 100 leads, and the remaining tasks follow in the order they had.
    const waiting = tasks
      .filter((task) => isClaimable(stateOf(task)))
      .sort((a, b) => a.amountInCents - b.amountInCents);
    this.listRows(
      this.list7,
      [...waiting, ...tasks.slice(waiting.length)],
      { type: RowMode.recharge },
      this.updateList3,
    );
  }

  /** The server starts a new cycle once all recharge tasks are claimed. */
  updateList3(): void {
    if (!TaskMgr.Instance.isqbRechargeGiftIsLq()) {
      this.show();
      return;
    }
    // The redraw waits for the reply, since the states held until then belong to the finished
    // cycle.
    TaskMgr.Instance.getRechargeGiftInfo(() => {
      this.showIfOpen();
      announceActivityChange();
    });
  }

  listArr8(): void {
    // Only these two cards get a row; `Card.lifetime` is not listed on this page.
    const cards = [
      { _id: Card.privilege, title: lang.format('mrzs2') },
      { _id: Card.value, title: lang.format('mrzs') },
    ];
    this.listRows(this.list8, cards, { type: RowMode.monthCard });
  }

  // Daily packs

  listArr9(): void {
    const oneKey = shopNewConfig.GetConfig(ONE_KEY_PACK);
    const sum = { yuan: 0, cents: 0 };
    // The rows are created anew below, so without this each redraw would add another set.
    this.list9.destroyAllChildren();
    for (const [i, pack] of shopNewConfig.GetTypeArrConfig(ShopType.DailyPacks).entries()) {
      // A pack without rewards gets no row and doesn't count in the sum. The index `i` still
      // advances, so styles go by place in the table, not by row.
      if (!pack.payReward?.length) continue;
      const price = productionPriceConfig.GetConfig(pack.payId ?? '');
      // Both currencies are summed side by side, and a pack without a price row adds 0 to each.
      sum.yuan += price?.priceStandard ?? 0;
      sum.cents += price?.price ?? 0;
      const row = this.panel9Item.create().getComponent(ActivityBmGiftItemCmpt)!;
      // The row's `start` reads its params, so they are set before it joins the list.
      row.initParams([pack, this.onPackBought, this]);
      row.setBG(i);
      this.list9.addChild(row.node);
    }
    // Cents become dollars by division, without padding: 1297 gives $12.97, and 500 gives $5.
    const inMoney = lang.currentLanguage === 'en' ? `$${sum.cents / 100}` : `${sum.yuan}元`;
    this.mr_zj_y.string = priceText({ cost: inMoney, amountInYuan: sum.yuan, amountInCents: sum.cents });
    if (oneKey) {
      this.mr_zj_x.string = listedPriceText(oneKey.payId);
      this.mr_zj_zk.string = dealText(oneKey);
    }
    this.upBuyBtnState();
  }

  upBuyBtnState(): void {
    // While this is true the packs can't be bought at once, and `buyBtn1` takes the place of
    // `buyBtn`.
    this.buyBtn1.active = ShopManager.Instance.getOneKeyDailyGift();
    this.buyBtn.active = !this.buyBtn1.active;
  }

  onTapOneKeyBuy(): void {
    // Checked again at the tap, as the state may have changed since the buttons were drawn.
    if (ShopManager.Instance.getOneKeyDailyGift()) TipsMgr.show(textByIndex(Caption.cannotBuyAll));
    else if (shopNewConfig.GetConfig(ONE_KEY_PACK)) this.buy(ONE_KEY_PACK, ProductType.DailyGift);
  }

  showDailySpecials(): void {
    openPanel(UIe.Prefab.dayTeQuGift);
  }

  showExchangeShop(): void {
    openPanel(UIe.Prefab.exchangeShopUI);
  }

  private onPackBought(): void {
    // The row that was bought redraws itself, so the list isn't rebuilt; only the badges and the
    // one-key buttons depend on it.
    this.updateRed();
    this.upBuyBtnState();
  }

  private buy(id: string, type: number): void {
    // The event goes out even when the screen is already closed; only the redraw depends on its
    // being open.
    recharge.CreateOrder(id, type, () => {
      gameEvents.emit('updateGift');
      this.showIfOpen();
    });
  }
}
