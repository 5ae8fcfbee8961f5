/*
 * Sends the player's purchases and claims in the shops and brings the client's state in line with
 * the replies. On success a handler updates the inherited `ShopState` fields, partly from the
 * reply and partly by counting locally, and advances the main tasks concerned. It then takes in
 * the rewards, with or without a pop-up, and calls back last, so that a callback reads the new
 * state. Simple claims share `claim`, while rewards that may cost a video go through
 * `postAfterAd`, which chooses between playing the ad, claiming at once and offering the special
 * card.
 */
import type { Node } from '#engine/Node';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { showGains, showSmallGains, takeGains } from '#game/city/rewards/showGains';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import {
  CoinOfferKind,
  type CoinOfferReply,
  coinsAmong,
  coinsAtLevel,
  coinsOfReply,
  offerCoins,
} from '#game/shop/coinOffer';
import { monthlyCardSpecialIsValid, offerSpecialCard } from '#game/shop/monthCards';
import { addRewardCell, type RewardCell, type RewardEntry } from '#game/shop/rewardCell';
import { type Id, ShopState } from '#game/shop/ShopState';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { textByKey } from '#main/lang/textByKey';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { GiftType, ShopType } from '#main/net/contracts/shop';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { isAwaiting, postOnce } from '#main/net/spendGuard';
import { boxKinds, type PityCounters } from '#main/player/boxKinds';
import type { ItemGain } from '#main/player/items/HItems';
import { isMonthCard, monthCardFields } from '#main/player/progress/monthCards';
import type { RewardReply } from '#main/player/RewardReply';
import type { ItemList, Reply, RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { shopConfig, shopNewConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** What a reply added to the player's belongings. */
export interface Gains extends Pick<RewardFields, 'gemList' | 'equipmentList' | 'heroList'> {
  /**
   * Undefined rather than an empty list when the reply brought no items.
   */
  items: ItemGain[] | undefined;
}

export interface DrawResult extends Gains {
  /** The row that was bought. */
  id: string;
}

type Done = (() => void) | null;
type WithItems = ((items?: ItemList) => void) | null;

/** The main tasks that a purchase advances, by row. */
const TASK_OF_GOODS: Readonly<Record<string, MainTaskType>> = {
  2001: MainTask.coinPurchases,
  2002: MainTask.coinPurchases,
  2003: MainTask.coinPurchases,
  2004: MainTask.coinPurchases,
  5002: MainTask.staminaRefills,
  3001: MainTask.gearDraws,
  3002: MainTask.gearDraws,
  3003: MainTask.gemDraws,
  3004: MainTask.gemDraws,
};
/**
 * An ad without an entry advances nothing here. Ads 20 and 21 are handled in `countAd`, by the
 * number of pieces drawn.
 */
const TASK_OF_AD: Readonly<Record<string, MainTaskType>> = {
  5: MainTask.coinPurchases,
  6: MainTask.collectDraftingRoom,
  7: MainTask.collectAlchemyLab,
  8: MainTask.collectGemCutter,
  10: MainTask.staminaRefills,
  12: MainTask.cardRefreshes,
  13: MainTask.collectScriptorium,
  18: MainTask.patrolRewards,
};
/** They advance the task of raised spells until the server's count replaces this one. */
const HERO_BOXES = ['3005', '3006'];
const COIN_GIFTS = ['1001_3', '1001_6'];
const FREE_COIN_GIFT = '1001_13';
const FREE_COINS = '202002';
const FREE_DRAW_ADS = ['20', '21'];
/** Ads whose screens show the result themselves. */
const ADS_WITHOUT_DIALOG = ['1', '2', '3', '4', '9', '12', '19'];
/**
 * In the unit of `GameTime.Now`, to which `countAd` adds it.
 */
const CHECK_IN_PAUSE = 30;

/** Sends the shops' requests and applies their replies. Unless noted, a refusal calls nobody back. */
export class ShopManager extends ShopState {
  static get Instance(): ShopManager {
    return ModuleBase.instanceOf(ShopManager);
  }

  // Goods and boxes

  /** A purchase of the kind "box" shows nothing: its screen gets the result. */
  BuyItem(
    id: Id,
    count: number,
    done: (result: DrawResult) => void,
    fail: Done | undefined,
    kind: 'box',
    boxShop?: boolean,
  ): void;
  BuyItem(id: Id, count: number, done?: WithItems, fail?: Done, kind?: '', boxShop?: boolean): void;
  /**
   * The callback's type joins both shapes, but a call delivers only one: a `DrawResult` for the
   * kind "box", otherwise the reply's items, which may be undefined. The overloads above tell
   * callers which one to expect.
   */
  BuyItem(
    rowId: Id,
    count: number,
    done?: ((result: DrawResult & ItemList) => void) | null,
    fail?: Done,
    kind = '',
    boxShop = false,
  ): void {
    const id = String(rowId);
    const onBought = (reply: Reply & { box_count_list?: Partial<PityCounters> }) => {
      advanceTask(TASK_OF_GOODS[id]);
      if (boxShop && id === 'box2') advanceTask(MainTask.abyssRuns, count);
      if (kind === 'box' && HERO_BOXES.includes(id)) advanceTask(MainTask.spellLevelsRaised, count);
      // Done before the callback, so that a box screen which redraws itself there finds the new
      // counters.
      this.readPity(reply.box_count_list);
      // Box shop purchases and ordinary goods are counted in separate records, `open_shop_box` and
      // `itemsales`. Both counts are raised locally by `count`.
      if (boxShop) this.GetItemsale1(id, count);
      else this.GetItemsale(id, count);
      // Only a price of exactly 0 counts as free. A row missing from the table gives undefined and
      // gets the full pop-up.
      const isFree = shopConfig.GetConfig(id)?.price === 0;
      // A box purchase only takes the rewards in and adds the row's id. The other kinds take them
      // in and show them in one step.
      const result =
        kind === 'box' ? { ...receive(reply), id } : celebrate(reply, isFree ? showSmallGains : showGains);
      done?.(result as DrawResult & ItemList);
    };
    const onRefused = () => fail?.();
    // While another request is awaited nothing is sent, and `fail` runs at once, before this
    // method returns.
    if (isAwaiting()) onRefused();
    else if (boxShop) postOnce(MsgNames.global_open_shop_box, { itemId: id, count }, onBought, onRefused);
    else postOnce(MsgNames.global_exchange, { shopId: id, count }, onBought, onRefused);
  }

  global_exchange_wish(
    box: string,
    wishId: Id,
    itemId: Id,
    typeId: Id | null | undefined,
    bottles: number,
    done?: WithItems,
  ): void {
    postOnce(MsgNames.global_exchange_wish, { wishId, itemId, typeId: typeId || '' }, (reply) => {
      // The reply's score is not read, so the cost is subtracted here: with a bottle size of 100,
      // two bottles take 200 off the box's score. Unknown boxes are ignored.
      this.setWishCountEmpty(box, bottles);
      showGains(reply);
      done?.(reply.items);
    });
  }

  arena_excharge_shop(id: Id, done?: WithItems): void {
    claim(MsgNames.arena_excharge_shop, { id }, done, () => this.getArenashopItem(id, 1));
  }

  // Gifts

  BuyGift(id: string, type: number, done?: WithItems): void {
    postOnce(MsgNames.global_buy_gift, { type, id }, (reply) => {
      if (COIN_GIFTS.includes(id)) advanceTask(MainTask.coinPurchases);
      this.gifteventAmassDay = reply.gifteventAmassDay;
      if (type === GiftType.Event) this.countGift(id);
      const gains = receive(reply);
      // `Object.keys` measures arrays and keyed records alike, and a missing list counts as empty.
      // If all three are empty, no pop-up opens, but the callback still runs.
      const found = [gains.items, gains.gemList, gains.equipmentList];
      if (found.some((list) => Object.keys(list ?? {}).length > 0)) showRewards(gains);
      done?.(reply.items);
    });
  }

  pickFree(id: string, type: number, done?: WithItems): void {
    claim(MsgNames.global_buy_gift, { type, id }, done, () => {
      if (id === FREE_COIN_GIFT) advanceTask(MainTask.coinPurchases);
      if (type === GiftType.Event) this.countGift(id);
      // Dating the claim to the start of today is enough for `isBoughtToday`, which compares with
      // `>=`.
      if (type === GiftType.Daily) this.setDailyGift(id, 1, GameTime.TodayZeroSec);
    });
  }

  global_pick_gift_event_amass(taskId: Id, done?: Done): void {
    claim(MsgNames.global_pick_gift_event_amass, { taskId }, done, () => {
      // Marked locally, because the reply is not consulted for the picked list.
      this.gifteventAmassPickList[taskId] = true;
    });
  }

  global_refreshGiftEvent(done?: Done): void {
    postOnce(MsgNames.global_refreshGiftEvent, { isCustom: true }, (reply) => {
      this.GiftEventGem = reply.GiftEventGem ?? this.GiftEventGem;
      // A missing or zero count is stored as 1, since this refresh has just taken place.
      this.refreshGiftEventCount = reply.count || 1;
      // The counts belong to the replaced offers. If they were kept, a gem that turns up again in
      // the new list would look already bought.
      this.GiftEventGemBuyList = {};
      receive(reply);
      done?.();
    });
  }

  global_pick_giftpack(id: Id, done?: Done): void {
    // An empty id or a pack already claimed ends here silently, without a request or a callback.
    if (!id || this.getGiftpack(id)?.isPicked) return;
    // Replaces the whole record. With `isPicked` set, `isNotPick` no longer counts this pack as
    // waiting.
    claim(MsgNames.global_pick_giftpack, { id }, done, () =>
      this.setGiftpack({ id: String(id), isBuy: true, isNewBuy: true, isPicked: true }),
    );
  }

  global_pick_weaponGift(id: Id, customId: Id, att1: Id, att2: Id, done?: WithItems): void {
    if (!id || !customId) return;
    claim(MsgNames.global_pick_WeaponGift, { id, customId, att1, att2 }, done, () =>
      this.setWeaponGiftpack({ id: String(id), isBuy: true, isPicked: true }),
    );
  }

  pick_first_recharge(id: Id, day: number, done?: WithItems, _unused?: unknown, customId?: Id): void {
    // Spreading a falsy `customId` adds no field, so the request leaves it out instead of sending
    // it empty.
    claim(MsgNames.global_pick_first_recharge, { id, day, ...(customId && { customId }) }, done, (reply) => {
      this.firstGiftSales = reply.firstRecharge ?? this.firstGiftSales;
      // Comes after the record is replaced, so a badge rule that reads it sees the new claim.
      redPoint.updateRed(Badge.FirstRecharge);
    });
  }

  global_pickShopNew202Amass(id: Id, done?: Done): void {
    claim(MsgNames.global_pickShopNew202Amass, { id }, done, (reply) => {
      this.shopNew202Amass = reply.shopNew202Amass ?? this.shopNew202Amass;
      Core.message.dispatchEvent('ShopBtn');
    });
  }

  // Cards, pass and stamina

  pickMonthcard(id: string, done?: WithItems): void {
    const card = isMonthCard(id) ? monthCardFields[id] : undefined;
    const today = GameTime.TodayZeroSec;
    // A known card is refused if it ended before today began or was already claimed today. One
    // that ends exactly at the start of today still passes. Any other non-empty id is sent without
    // these checks, and no claim date is stored for it.
    if (!id || (card && (this[card.end] < today || this[card.claimedOn] >= today))) return;
    claim(MsgNames.global_pick_monthcard, { id }, done, () => {
      // The day is read again when the reply arrives. A claim sent just before midnight and
      // answered after it is therefore dated to the new day.
      if (card) this[card.claimedOn] = GameTime.TodayZeroSec;
      SPlayer.Inst.hGlobal.monthcardpick = this.monthcardpick;
      Core.message.dispatchEvent('ShopBtn');
    });
  }

  pickLifetimecard(done?: WithItems): void {
    // This card has no end date to check: owning it and not having claimed today are enough.
    if (!this.is_zscard || this.monthcard_lifelong_pick >= GameTime.TodayZeroSec) return;
    claim(MsgNames.global_pick_monthcard_lifelong, {}, done, () => {
      this.monthcard_lifelong_pick = GameTime.TodayZeroSec;
    });
  }

  task_buyBattleLevel(levels: number, done?: Done): void {
    postOnce(MsgNames.task_buyBattleLevel, { count: levels }, (reply) => {
      TipsMgr.show('gmcg');
      receive(reply);
      // The pass is replaced only if the reply contains one. The rewards were already taken in
      // above without a pop-up.
      if (reply.battle_pass) GameMgr.Instance.battlePass = reply.battle_pass;
      done?.();
    });
  }

  global_getStaminaSupply(done?: Done): void {
    // Sent directly instead of through `postOnce`, so the handler has to check the code itself.
    // Anything but 0 leaves the supply untouched and calls nobody back.
    NetworkClient.DoGamePostAsync(MsgNames.global_getStaminaSupply, {}, (reply) => {
      if (reply.r !== 0) return;
      this.readSupply(reply);
      done?.();
    });
  }

  global_recoveryStaminaSupply(count: number, done?: Done): void {
    claim(MsgNames.global_recoveryStaminaSupply, { count }, done, (reply) => this.readSupply(reply));
  }

  global_pickStaminaSupply(isAll: boolean, done?: Done): void {
    claim(MsgNames.global_pickStaminaSupply, { isAll }, done, (reply) => this.readSupply(reply));
  }

  // Ads

  /**
   * Claims an ad's reward, after the ad if one has to be watched. `done` gets the gains if the ad's own screen
   * shows them, otherwise the reply's items.
   */
  adPickFree(adId: Id, done?: ((result?: Gains | ItemList) => void) | null, quiet = false): void {
    const id = String(adId);
    this.adDraw(id, (gains, items) => {
      // `quiet` wins over this list: a quiet call for ad 1 passes on the reply's items, not the
      // gains.
      if (!quiet && ADS_WITHOUT_DIALOG.includes(id)) return done?.(gains);
      if (!quiet && FREE_DRAW_ADS.includes(id)) showRewards(gains);
      else if (!quiet) showSmallGains({ ...gains, items: undefined }, gains.items ?? []);
      done?.(items);
    });
  }

  /** `adPickFree` for a caller that shows the gains itself. */
  adDraw(id: string, done: (gains: Gains, items?: ItemList) => void): void {
    this.postAfterAd(MsgNames.global_watch_ad, { id, isFinish: true }, (reply) => {
      // The view is counted before the event and the callback below, so whatever they redraw sees
      // the new count and cooldown.
      this.countAd(id, reply);
      const gains = receive(reply);
      Core.message.dispatchEvent('ShopBtn');
      done(gains, reply.items);
    });
  }

  /** Claims a row of "ShopNew" that is paid with an ad. */
  adNewPickFree(id: Id, count?: number, done?: WithItems): void {
    // A count of 0 is treated like a missing one and claims a single unit.
    const data = { id, count: count || 1 };
    this.postAfterAd(MsgNames.global_shopNewExchange, data, (reply) => onExchanged(id, reply, done));
  }

  /** Buys a row of "ShopNew" that is free or paid with items. */
  newRequestAdPickFree(id: Id, count?: number, done?: WithItems): void {
    postOnce(MsgNames.global_shopNewExchange, { id, count: count || 1 }, (reply) =>
      onExchanged(id, reply, done),
    );
  }

  checkCoinAd(kind: number = CoinOfferKind.Shortage, answer?: (shown: boolean) => void): void {
    offerCoins(kind, answer);
  }

  getStageAdCoinAmount(level?: number): number {
    return coinsAtLevel(level);
  }

  // Showing rewards

  /** Appends a reward's cell. `onSelect`, `style` (a `CellStyle`) and `isRare` apply to items only. */
  showAllItem(
    parent: Node,
    reward: RewardEntry,
    onSelect?: Done,
    style?: number | null,
    isRare = false,
    onCreated?: (cell: RewardCell) => void,
  ): void {
    addRewardCell(parent, reward, { onSelect, style, isRare, onCreated });
  }

  /**
   * There are three ways through. If a video can play and no special card is valid, the ad opens
   * and the claim follows its success. If no video is needed, the claim is sent at once, provided
   * that `advOpen` is set or the card is valid. What remains is a player without the card on a
   * platform with `advOpen` false, who is offered the card and claims nothing.
   */
  private postAfterAd<C extends CommandName>(
    cmd: C,
    data: DataOf<C>,
    then: (reply: ReplyOf<C>) => void,
  ): void {
    if (!this.checkAD()) {
      // Runs only from the ad's success callback. When the ad fails or reports an error, a toast
      // appears, no request is sent and `then` does not run.
      const claimEarned = () =>
        NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
          if (reply.r !== 0) return;
          Core.gui.toast(textByKey('combat_card_ad_watch_success'));
          then(reply);
        });
      SDKMgr.Inst.openAd({
        cpAdId: '',
        success: claimEarned,
        fail: () => Core.gui.toast(textByKey('combat_card_ad_watch_error1')),
        error: () => Core.gui.toast(textByKey('combat_card_ad_watch_error')),
      });
    } else if (this.advOpen || monthlyCardSpecialIsValid()) {
      postOnce(cmd, data, then);
    } else {
      offerSpecialCard();
    }
  }

  private countAd(id: string, reply: ReplyOf<'global_watch_ad'>): void {
    // Views are kept in two places: the shop's own list, which also starts the cooldown, and
    // `hGlobal`, which takes the id as a number.
    this.setAdList(id, 1);
    SPlayer.Inst.hGlobal.countAd(Number(id));
    advanceTask(TASK_OF_AD[id]);
    if (reply.NewplayerCheckIn) {
      TaskMgr.Instance.NewplayerCheckIn = reply.NewplayerCheckIn;
      TaskMgr.Instance.xrhlCd = GameTime.Now + CHECK_IN_PAUSE;
      redPoint.updateRed(Badge.NewcomerGifts);
    }
    if (FREE_DRAW_ADS.includes(id)) {
      // Counts pieces, not views: a reply with three gems and two pieces of gear advances the
      // tasks by 3 and 2. A missing list gives 0, which `advanceTask` ignores.
      advanceTask(MainTask.gemDraws, Object.keys(reply.gemList ?? {}).length);
      advanceTask(MainTask.gearDraws, Object.keys(reply.equipmentList ?? {}).length);
    }
  }

  private readPity(counters: Partial<PityCounters> | undefined): void {
    if (!counters) return;
    // A counter that is 0 or absent in the reply keeps its present value, and one that is still
    // unset becomes 1. With 4 stored and 0 received, it stays 4.
    for (const { counter } of Object.values(boxKinds))
      this[counter] = counters[counter] || this[counter] || 1;
  }

  private readSupply({ StaminaSupply }: ReplyOf<'global_getStaminaSupply'>): void {
    this.StaminaSupply = StaminaSupply ?? this.StaminaSupply;
  }

  // Nothing calls the members below

  /** Calls back on every reply, with its code. */
  global_useItem(itemId: Id, count: number, done?: (code: number) => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.global_useItem, { itemId, count }, ({ r }) => done?.(r));
  }

  pickStageAdCoin(reply: CoinOfferReply): number {
    return coinsOfReply(reply);
  }

  getCoinFromRewards(rewards: unknown): number {
    return coinsAmong(rewards);
  }

  showLevelBoxAward(data: RewardReply): void {
    UIMgrCmpt.Instance.showLevelBoxAward(data);
  }
}

/**
 * Ignores an undefined type and a count of 0, so callers can pass table lookups and list lengths
 * unchecked.
 */
function advanceTask(type: MainTaskType | undefined, count = 1): void {
  if (type && count > 0) features.mainTasks.setMainTaskDate(type, count);
}

/** Tells the item and hero managers of a reply's rewards, which the player record already holds. */
function receive(reply: Reply): Gains {
  const { gemList, equipmentList, heroList } = reply;
  const items = takeGains(reply);
  // The empty list is turned into undefined here, and `showRewards` turns it back into an empty
  // list by its default.
  return { items: items.length > 0 ? items : undefined, gemList, equipmentList, heroList };
}

function showRewards({ items = [], ...others }: Gains): void {
  showGains(others, items);
}

/** Receives a reply's rewards and shows them. Returns the reply's items. */
function celebrate(reply: Reply, show = showGains): ItemList | undefined {
  // `show` gets the raw reply, unlike `showRewards`, which gets gains that `receive` has already
  // taken. No path here runs both `celebrate` and `receive` on one reply.
  show(reply);
  return reply.items;
}

/** Posts a claim. On success `book` updates the state, the rewards are shown, and `done` runs. */
function claim<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  done: WithItems | undefined,
  book: (reply: ReplyOf<C>) => void,
): void {
  postOnce(cmd, data, (reply) => {
    // Must stay first: the pop-up and `done` may read the state that `book` changes.
    book(reply);
    const items = celebrate(reply);
    done?.(items);
  });
}

/**
 * Shared by rows paid with an ad and rows that are free or paid with items, so both are booked and
 * shown alike.
 */
function onExchanged(id: Id, reply: ReplyOf<'global_shopNewExchange'>, done: WithItems | undefined): void {
  const { hGlobal } = SPlayer.Inst;
  if (String(id) === FREE_COINS) advanceTask(MainTask.coinPurchases);
  // The exchange counts live on `hGlobal`, not on this manager. A reply without them leaves the
  // old ones in place.
  hGlobal.shopNewExchange = reply.shopNewExchange ?? hGlobal.shopNewExchange;
  // There are many of these a day, each too small for a pop-up.
  if (Number(shopNewConfig.GetConfig(id)?.shopType) === ShopType.FreeItems) showSmallGains(reply);
  else showGains(reply);
  Core.message.dispatchEvent('ShopBtn');
  done?.(reply.items);
}
