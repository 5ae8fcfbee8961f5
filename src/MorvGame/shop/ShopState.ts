import { buildFlags, storage } from '#engine/system';
import { beginPause } from '#game/recharge/quietOffers';
import { monthlyCardSpecialIsValid } from '#game/shop/monthCards';
import { nextRestock } from '#game/shop/offers/nextRestock';
import { installPressFeedback } from '#game/shop/pressFeedback';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { GEM_GIFT, PayType, ShopType } from '#main/net/contracts/shop';
import { BOX_IDS, boxKinds, isBoxId, type PityCounters, TEN } from '#main/player/boxKinds';
import { inGlobal, inRecord } from '#main/player/inRecord';
import { FIRST_GIFT_DAYS } from '#main/player/progress/firstGifts';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { LIFETIME_DISCOUNT } from '#main/player/progress/monthCards';
import type { Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import type {
  AdRecord,
  DatedSale,
  FirstGiftRecord,
  GiftEventRecord,
  GiftPackRecord,
  PurchaseCount,
  SaleRecord,
  StaminaSupplyRecord,
  WishScores,
} from '#main/player/shopRecords';
import { NativeMgr } from '#main/sdk/NativeMgr';
import {
  adConfig,
  firstGiftConfig,
  giftEventConfig,
  giftInShopConfig,
  shopNewConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export type Id = string | number;

const FREE_DAILY_PACK = '104001';
const DAILY_BUNDLE = '104005';
const PLATFORM_WITHOUT_ADS = 'quicksdk_apk';
const PLATFORMS_SKIPPING_ADS = ['mirtano_test', 'mirtano_apk', PLATFORM_WITHOUT_ADS];

const inArena = inRecord(({ arena }) => arena);

/** The counters and scores are fields under the names that they have in the player record. */
export interface ShopState extends PityCounters, WishScores {}

/** What the client knows about the player's shopping. `ShopManager` adds the requests that change it. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the loop below defines the merged fields
export class ShopState extends ModuleBase {
  @inGlobal('exchange', {}) itemsales: Keyed<SaleRecord>;
  @inGlobal('open_shop_box', {}) open_shop_box: Keyed<SaleRecord>;
  @inArena('Arenashop', {}) arenaItems: Keyed<SaleRecord>;
  @inGlobal('goldsales', {}) goldsales: Keyed<DatedSale>;
  @inGlobal('giftevent', {}) giftevent: Keyed<GiftEventRecord>;
  @inGlobal('DailyGift', {}) DailyGift: Keyed<DatedSale>;
  @inGlobal('TimeLimitedRankPayShop', {}) TimeLimitedRankPayShop: Keyed<PurchaseCount>;
  @inGlobal('DarkMoonShop', {}) darkMoonShop: Keyed<PurchaseCount>;
  @inGlobal('LuckyTreasureShop', {}) luckyTreasureShop: Keyed<PurchaseCount>;
  @inGlobal('firstRecharge', {}) firstGiftSales: Keyed<FirstGiftRecord>;
  @inGlobal('giftpack', {}) giftpack: Keyed<GiftPackRecord>;
  @inGlobal('WeaponGift', {}) WeaponGift: Keyed<GiftPackRecord>;
  @inGlobal('adList', {}) adList: Keyed<AdRecord>;
  @inGlobal('pickPreviewRewards', {}) sysOpenStatus: Keyed<number>;

  /** When each card ends. */
  @inGlobal('monthcard', 0) monthcard: number;
  @inGlobal('monthcard_special', 0) monthcard_special: number;
  /** The start of the day of each card's last claim. */
  @inGlobal('monthcardpick', 0) monthcardpick: number;
  @inGlobal('monthcard_specialpick', 0) monthcard_specialpick: number;
  @inGlobal('monthcard_lifelong_pick', 0) monthcard_lifelong_pick: number;
  @inGlobal('monthcard_sub') monthcard_sub: boolean | undefined;
  @inGlobal('monthcard_special_sub') monthcard_special_sub: boolean | undefined;
  /** Whether the player owns the lifetime card. */
  @inGlobal('monthcard_lifelong', false) is_zscard: boolean;
  @inGlobal('mcsd_endTime', 0) mcsd_endTime: number;
  /** False on platforms without rewarded ads. */
  advOpen = true;

  @inGlobal('recharge_gift_total', 0) recharge_gift_total: number;
  @inGlobal('recharge_gift_total2', 0) recharge_gift_total2: number;
  @inGlobal('gifteventAmassDay', 0) gifteventAmassDay: number;
  @inGlobal('gifteventAmassPickList', {}) gifteventAmassPickList: Keyed<boolean>;
  @inGlobal('GiftEventGem', []) GiftEventGem: { id: string }[];
  @inGlobal('GiftEventGemBuyList', {}) GiftEventGemBuyList: Keyed<PurchaseCount>;
  @inGlobal('refreshGiftEventCount', 0) refreshGiftEventCount: number;
  @inGlobal('EpicGemId', '6001') EpicGemId: string;
  @inGlobal('shopNew202AmassNum', 0) shopNew202AmassNum: number;
  @inGlobal('shopNew202AmassEndTime', 0) shopNew202AmassEndTime: number;
  @inGlobal('shopNew202Amass', {}) shopNew202Amass: Keyed<boolean>;
  StaminaSupply: StaminaSupplyRecord = { recoveryCount: 0, amassCount: 0, recoveryTime: 0 };

  /** The section that the shop page scrolls to when it is next shown; 0 for none. */
  goto = 0;
  isClickGiftInShop = false;
  /** Runs when the gift's pop-up closes. */
  guideFunc: (() => void) | undefined;
  /** The gift's pop-up is held back until the next tap on the fight tab. */
  guideFirst: boolean | undefined;

  /** Runs at the login and on each new day. */
  Init(): void {
    // The record may hold 0 for a box that was never opened.
    for (const { counter } of Object.values(boxKinds)) this[counter] ||= 1;
    if (Core.config.game.operationPlatform === PLATFORM_WITHOUT_ADS) this.advOpen = false;
    installPressFeedback();
  }

  // Draw boxes

  getWishCount(box: string): number {
    return isBoxId(box) ? this[`${box}_wish_score`] : 0;
  }

  /** Whether the box has a full wish bottle. */
  getWishCz(box: string): boolean {
    return this.getWishCount(box) >= bottleSize();
  }

  setWishCount(box: string, amount: number): void {
    if (isBoxId(box)) this[`${box}_wish_score`] += amount;
  }

  setWishCountEmpty(box: string, bottles: number): void {
    this.setWishCount(box, -bottleSize() * bottles);
  }

  getBoxXYCount(box: string): number {
    return isBoxId(box) ? this[boxKinds[box].counter] : 0;
  }

  setBoxXYCount(box: string, steps: number): void {
    if (!isBoxId(box)) return;
    const sum = this.getBoxXYCount(box) + steps;
    this[boxKinds[box].counter] = sum >= TEN ? sum - TEN : sum;
  }

  // Purchase counts

  GetItemsaleById(id: Id): SaleRecord | null {
    return this.itemsales[id] ?? null;
  }

  /** Counts a purchase of shop goods. */
  GetItemsale(id: Id, amount: number): void {
    addCount(this.itemsales, id, amount, amount);
  }

  GetItemsaleCdTime(id: Id, cdTime: number): void {
    addCount(this.itemsales, id, 0).cdTime = cdTime;
  }

  GetItemsaleById1(id: Id): SaleRecord | null {
    return this.open_shop_box[id] ?? null;
  }

  /** Counts opened boxes. */
  GetItemsale1(id: Id, amount: number): void {
    addCount(this.open_shop_box, id, amount, amount);
  }

  /** Counts an exchange in the arena shop. */
  getArenashopItem(id: Id, amount: number): void {
    addCount(this.arenaItems, id, amount, amount);
  }

  getGiftevent(id: Id): GiftEventRecord | null {
    return this.giftevent[id] ?? null;
  }

  setGiftevent(id: Id, amount: number, endTime: number): void {
    this.giftevent[id] = { ...addCount(this.giftevent, id, amount), endTime };
  }

  /** Counts a purchase of a gift. The first one after a restock starts anew. */
  countGift(id: string): void {
    const kind = Number(giftEventConfig.GetConfig(id)?.activityType);
    if (kind === GEM_GIFT) {
      this.GiftEventGemBuyList[id] = { id, count: 1 };
      return;
    }
    if (this.giftevent[id]?.endTime <= GameTime.TodayZeroSec) delete this.giftevent[id];
    this.setGiftevent(id, 1, nextRestock(kind));
  }

  getDailyGift(id: Id): DatedSale | null {
    return this.DailyGift[id] ?? null;
  }

  setDailyGift(id: Id, amount: number, time: number): void {
    this.DailyGift[id] = { ...addCount(this.DailyGift, id, amount), time };
  }

  getGoldSale(id: Id): DatedSale | null {
    return this.goldsales[id] ?? null;
  }

  setGoldSale(id: Id, amount: number): void {
    this.goldsales[id] = { ...addCount(this.goldsales, id, amount), time: GameTime.Now };
  }

  getTimeLimitedRankPayShop(id: Id): PurchaseCount | null {
    return this.TimeLimitedRankPayShop[id] ?? null;
  }

  setTimeLimitedRankPayShop(id: Id, amount: number): void {
    addCount(this.TimeLimitedRankPayShop, id, amount);
  }

  setDarkMoonShop(id: Id, amount: number): void {
    addCount(this.darkMoonShop, id, amount);
  }

  setLuckyTreasureShop(id: Id, amount: number): void {
    addCount(this.luckyTreasureShop, id, amount);
  }

  getShopNew202Amass(id: Id): boolean | null {
    return this.shopNew202Amass[id] ?? null;
  }

  getSysOpenStatus(id: Id): unknown {
    return this.sysOpenStatus[id] ?? null;
  }

  // Gifts

  /** Whether the two daily specials can still be bought today. */
  get dailyGiftCan1(): boolean {
    return !this.DailyGift.bm101?.count;
  }

  get dailyGiftCan2(): boolean {
    return !this.DailyGift.bm102?.count;
  }

  /** Returns how many more of a gift the player can get before it is restocked. */
  giftsLeft(id: Id): number {
    const record = this.getGiftevent(id);
    const taken = record && record.endTime > GameTime.TodayZeroSec ? record.count : 0;
    return (giftEventConfig.GetConfig(id)?.times ?? 0) - taken;
  }

  /** Whether the free daily pack is waiting. */
  dailyGiftRed(): boolean {
    return !this.isUsedUpToday(FREE_DAILY_PACK);
  }

  /** Whether the bundle of all daily packs is barred, because it or one of its packs was bought today. */
  getOneKeyDailyGift(): boolean {
    return shopNewConfig
      .GetTypeArrConfig(ShopType.DailyPacks)
      .some(({ _id, payType }) =>
        _id === DAILY_BUNDLE ? this.isBoughtToday(_id) : payType !== PayType.Free && this.isUsedUpToday(_id),
      );
  }

  getFirstGiftSales(id: Id): FirstGiftRecord | null {
    return this.firstGiftSales[id] ?? null;
  }

  setFirstGiftSales(record: FirstGiftRecord): void {
    this.firstGiftSales[record.id] = record;
  }

  /** Whether every unlocked first-recharge gift is fully claimed. */
  getFirstGiftSalesIsWC(): boolean {
    const unlocked = firstGiftConfig.GetArrConfig().filter(({ openLevel }) => hasPassed(openLevel));
    const claimed = Object.values(this.firstGiftSales).filter(({ pickList }) =>
      FIRST_GIFT_DAYS.every((day) => pickList?.[day]),
    );
    return claimed.length >= unlocked.length;
  }

  getGiftpack(id: Id): GiftPackRecord | null {
    return this.giftpack[id] ?? null;
  }

  setGiftpack(record: GiftPackRecord): void {
    this.giftpack[record.id] = record;
  }

  getWeaponGiftpack(id: Id): GiftPackRecord | null {
    return this.WeaponGift[id] ?? null;
  }

  setWeaponGiftpack(record: GiftPackRecord): void {
    this.WeaponGift[record.id] = record;
  }

  /** Whether a bought gift pack is still unclaimed. */
  isNotPick(): boolean {
    return Object.values(this.giftpack).some(({ isNewBuy, isPicked }) => isNewBuy && !isPicked);
  }

  /** Whether a newly unlocked gift is waiting to pop up. It waits across sessions. */
  get openGiftInShop(): boolean {
    return Core.storage.getNumber('giftInShopWaits') > 0;
  }

  set openGiftInShop(isWaiting: boolean) {
    Core.storage.set('giftInShopWaits', Number(isWaiting));
  }

  /** Arms the pop-up of the gifts that passing this level unlocks, once for each. */
  setOpenGiftInShop(levelId: Id): void {
    for (const { Condition } of giftInShopConfig.GetArrConfig()) {
      const key = `giftInShopShow_${Condition}`;
      if (Number(Condition) !== Number(levelId) || Core.storage.getNumber(key)) continue;
      Core.storage.set(key, 1);
      this.isClickGiftInShop = false;
      this.openGiftInShop = true;
    }
  }

  /** Shows the armed gift, if any, and then runs `next`. With `hold` it waits for the next call instead. */
  sendOpenGiftInShop(next?: () => void, hold = false): void {
    if (hold && !this.guideFirst) {
      this.guideFirst = true;
      return;
    }
    if (this.openGiftInShop) {
      this.guideFunc = next;
      beginPause();
      UIMgrCmpt.Instance.openUnasked(UIe.Prefab.giftInShop);
    } else {
      next?.();
    }
    this.openGiftInShop = false;
    this.guideFirst = undefined;
  }

  getRecharge_gift_total(): number {
    return inHundredths(this.recharge_gift_total);
  }

  // Ads and cards

  getAdList(id: Id): AdRecord | null {
    return this.adList[id] ?? null;
  }

  /** Counts views of an ad and starts its cooldown. */
  setAdList(id: Id, amount: number): void {
    this.adList[id] ??= { id: String(id), count: 0 };
    this.adList[id].count += amount;
    this.adList[id].endTime = GameTime.Now + (adConfig.GetConfig(id)?.cdTime ?? 0);
  }

  setAdcDtime(id: Id, time: number): void {
    const record = this.adList[id];
    if (record) record.cdTime = record.endTime = time;
  }

  /** Whether an ad's reward is granted without showing the ad. */
  checkAD(): boolean {
    return monthlyCardSpecialIsValid() || !this.hasVideos;
  }

  /** Whether this build and login can play a video. */
  get hasVideos(): boolean {
    return (
      (NativeMgr.Inst.isSDK() || buildFlags.BYTEDANCE) &&
      !PLATFORMS_SKIPPING_ADS.includes(Core.config.game.operationPlatform)
    );
  }

  /** Whether the special card runs today. */
  getMonthcardSpecialEffect(): boolean {
    return this.monthcard_special > GameTime.TodayZeroSec;
  }

  showMonthcardSpecial(): void {
    openPanel(UIe.Prefab.monthCardPop, 1);
  }

  private isBoughtToday(id: string): boolean {
    return (this.getDailyGift(id)?.time ?? 0) >= GameTime.TodayZeroSec;
  }

  private isUsedUpToday(id: string): boolean {
    const limit = shopNewConfig.GetConfig(id)?.payTimes ?? 0;
    return this.isBoughtToday(id) && this.DailyGift[id].count >= limit;
  }

  // Nothing calls the members below

  @inGlobal('shopgiftsales', []) shopgiftsales: unknown[];

  /** When the discounts on the cards end. */
  get dazhe_zscard(): number {
    return SPlayer.Inst.playerInfo.create + LIFETIME_DISCOUNT;
  }

  get dazhe_monthcard_special(): number {
    const from = SPlayer.Inst.playerInfo.global.pass_time;
    return from ? from + DAY : 0;
  }

  getDarkMoonShop(id: Id): PurchaseCount | null {
    return this.darkMoonShop[id] ?? null;
  }

  getLuckyTreasureShop(id: Id): PurchaseCount | null {
    return this.luckyTreasureShop[id] ?? null;
  }

  /** No goods have a total limit on top of their row's. */
  is_buyMax(_id: Id): boolean {
    return false;
  }

  updateShopgiftSales(_sales?: unknown): void {
    this.shopgiftsales = [];
  }

  getRecharge_gift_total2(): number {
    return inHundredths(this.recharge_gift_total2);
  }

  /** Whether the month card runs today. */
  getMonthcardSpecialEffect2(): boolean {
    return this.monthcard > GameTime.TodayZeroSec;
  }

  /** Whether the discounted special card was bought on this device. */
  isBuyZkMonthcard_special(): boolean {
    return !!storage.getItem(`ZKMCSL_${SPlayer.Inst.id}`);
  }

  getArenashopById(id: Id): SaleRecord | null {
    return this.arenaItems[id] ?? null;
  }

  getFirstGiftSalesCount(): number {
    return Object.keys(this.firstGiftSales).length;
  }
}

for (const box of BOX_IDS) {
  const score = `${box}_wish_score` as const;
  const { counter } = boxKinds[box];
  inGlobal(score, 0)(ShopState.prototype, score);
  inGlobal(counter, 1)(ShopState.prototype, counter);
}

export const bottleSize = (): number => systemConfigs.WishBottlemax || 100;

const inHundredths = (total: number): number =>
  BuildConfig.BuildType === EnumBuildType.EN ? total : total * 100;

/** Adds to a record's count, or creates the record with the count `first`. */
function addCount(records: Keyed<SaleRecord>, id: Id, amount: number, first = 1): SaleRecord {
  if (records[id]) records[id].count += amount;
  else records[id] = { id: String(id), count: first };
  return records[id];
}
