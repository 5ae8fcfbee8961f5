import { ShopSection } from '#game/city/shopSections';
import { offersLeft } from '#game/events/shared/eventOffers';
import { viewsLeft } from '#game/shop/adOffers';
import { adRewardsAreFree } from '#game/shop/ads';
import { ShopBox } from '#game/shop/boxes/ShopBox';
import { eventsOnSale, FREE_COINS, Store, waresOf } from '#game/shop/page/sections';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { FREE_GIFT, ShopType } from '#main/net/contracts/shop';
import { boxKinds, isChest } from '#main/player/boxKinds';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { monthCardFields } from '#main/player/progress/monthCards';
import {
  adShopRewardsConfig,
  boxPriceConfig,
  rechargeRewardGiftEventConfig,
  shopNewConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

const UNLOCK_BOXES = 7;

export const hasFreeCoins = (): boolean => !ShopManager.Instance.GetItemsaleById(FREE_COINS);

const sellsChests = (): boolean => hasPassed(systemConfigs.GemBox_Unlocking ?? UNLOCK_BOXES);

const hasFreeDraw = (): boolean =>
  sellsChests() &&
  [boxKinds.box1, boxKinds.box2].some(({ adId }) => !ShopManager.Instance.getAdList(adId)?.count);

const hasKeys = (): boolean =>
  sellsChests() &&
  boxPriceConfig.GetArrConfig().some((row) => isChest(row._id) && new ShopBox(row).priceOf(1).byKeys);

/** Whether a reward on the free store's weekly track can be claimed. */
export function isClaimable({ _id, frequency }: ConfigRow<'AdShopRewards'>): boolean {
  const shop = ShopManager.Instance;
  return shop.shopNew202AmassNum >= frequency && !shop.getShopNew202Amass(_id);
}

/** Whether a video pays for some of a store's wares, and the player is spared it. */
const hasFreeWares = (store: number): boolean =>
  adRewardsAreFree() && waresOf(store).some(({ _id, isAd }) => isAd && viewsLeft(_id) > 0);

const hasFreeItems = (): boolean =>
  adShopRewardsConfig.GetArrConfig().some(isClaimable) ||
  (adRewardsAreFree() &&
    shopNewConfig.GetTypeArrConfig(ShopType.FreeItems).some((offer) => offersLeft(offer) > 0));

const hasFreeResources = (): boolean => hasFreeWares(Store.Resources);

/** The first coin pack of the day is free, and the next one costs a video. */
const hasCoinsOnOffer = (): boolean => hasFreeCoins() || hasFreeWares(Store.Coins);

/** The first pack of a rank event's sale is free. */
const hasFreeBoost = (): boolean =>
  eventsOnSale().some((kind) => !ShopManager.Instance.GetItemsaleById(`ATLR_${kind}001`)?.count);

/** A monthly card pays every day. */
export function hasCardReward(): boolean {
  const shop = ShopManager.Instance;
  const today = GameTime.TodayZeroSec;
  return Object.values(monthCardFields).some(
    ({ end, claimedOn }) => shop[end] > today && shop[claimedOn] < today,
  );
}

/** What is free now, by the number of the shop's section that has it. */
const freeInSection: Readonly<Record<number, () => boolean>> = {
  1: hasFreeDraw,
  3: hasFreeResources,
  4: hasFreeItems,
  5: hasCoinsOnOffer,
  7: hasFreeBoost,
  8: hasCardReward,
};

/** Keys light only the chests' own section, since players may save them. */
export const sectionWaits = (section: number): boolean =>
  !!freeInSection[section]?.() || (section === 1 && hasKeys());

/** The section to open for something free. The free store comes last, since its items are many and small. */
export function sectionWithGift(): ShopSection | undefined {
  if (hasFreeDraw()) return ShopSection.Boxes;
  if (hasCoinsOnOffer()) return ShopSection.Coins;
  if (hasFreeBoost()) return ShopSection.Boosts;
  if (hasCardReward()) return ShopSection.Cards;
  if (hasFreeResources()) return ShopSection.Resources;
  return hasFreeItems() ? ShopSection.Free : undefined;
}

export function shopTabWaits(): boolean {
  return hasPassed(systemConfigs.Shop_Unlock) && Object.values(freeInSection).some((isFree) => isFree());
}

/** Whether the day's free gift waits, on a page that opens at this level. */
export const hasFreeGift = (unlockLevel: number): boolean =>
  hasPassed(unlockLevel) && ShopManager.Instance.giftsLeft(FREE_GIFT) > 0;

export function hasGiftMilestone(): boolean {
  const { gifteventAmassDay, gifteventAmassPickList } = ShopManager.Instance;
  return rechargeRewardGiftEventConfig
    .GetArrConfig()
    .some(({ _id, num }) => num <= gifteventAmassDay && !gifteventAmassPickList[_id]);
}
