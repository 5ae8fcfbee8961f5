import { Item } from '#main/player/items/Item';
/** The sections of the shop page, and the wares that each lists. */

import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { viewsOf } from '#game/shop/adOffers';
import type { RewardEntry } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import {
  adConfig,
  goldShopConfigs,
  shopConfig,
  shopTimeLimitRankConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export const Store = { Resources: 1, Coins: 2, Diamonds: 4, RankBoosts: 5, Free: 6 } as const;

export interface Section {
  /** A `Store`. */
  type: number;
  /** The number of its title and its tab. */
  TitleOrder: number;
  title: string;
}

/** An offer of the resource, coin or diamond store: a row of "Shop" or "GoldShop", or an ad. */
export interface Ware {
  _id: string;
  type: string | number;
  /** Its reward and limits are in the row of "Ad" with the same id. */
  isAd?: boolean;
  /** An ad whose limit and cooldown aren't shown. */
  IsAd_z?: boolean;
  /** Where there are no ads, it needs the special card. */
  IsAd_z_is_tq?: boolean;
  itemID?: string;
  itemId?: string;
  count?: number;
  rewards?: readonly RewardEntry[];
  items?: readonly RewardEntry[];
  name?: string;
  /** In diamonds. */
  price?: number;
  times?: number;
  limitType?: number;
  /** A diamond pack's diamonds, the bonus of its first purchase, and its price. */
  gold?: number;
  firstCharge?: number;
  cost?: string;
  amountInYuan?: number;
}

export const FREE_COINS = '2004';
export const COINS_FOR_AD = '5';
const SMALL_COINS = '2001';
const LISTED_FIRST = [SMALL_COINS, FREE_COINS, COINS_FOR_AD, '2002'];
const UNLISTED = '4001';
const BOX_KEYS: readonly string[] = [Item.gemKeys, Item.fineGemKeys];
const BOOSTED_EVENTS = [501, 502];

const adEntry = (_id: string, itemId: string): Ware => ({
  _id,
  isAd: true,
  itemId,
  type: '1',
  price: 0,
  limitType: 1,
  times: 1,
  count: 1,
});

export function eventsOnSale(): number[] {
  if (!hasPassed(systemConfigs.TimeLimitedRank)) return [];
  const { Instance } = TimeLimitActivityMgr;
  return BOOSTED_EVENTS.filter((kind) => Instance.showGiftItemEndTime(kind) > GameTime.Now);
}

export function openSections(): Section[] {
  const section = (type: number, TitleOrder: number, title: string) => ({ type, TitleOrder, title });
  return [
    section(Store.Resources, 3, textByIndex(Caption.resourceStore)),
    section(Store.Free, 4, textByIndex(Caption.freeStore)),
    section(Store.Coins, 5, textByIndex(Caption.coinStore)),
    section(Store.Diamonds, 6, textByIndex(Caption.diamondStore)),
    ...(eventsOnSale().length > 0 ? [section(Store.RankBoosts, 7, textByIndex(Caption.rankingBoosts))] : []),
  ];
}

export function waresOf(store: number): Ware[] {
  if (store === Store.Resources) return listed(resourceWares());
  return listed(store === Store.Coins ? coinWares() : goldShopConfigs.GetArrConfig());
}

export const rankBoosts = () =>
  eventsOnSale().flatMap((kind) => [
    ...shopConfig.GetTypeArrConfig(kind),
    ...shopTimeLimitRankConfig.GetTypeArrConfig(kind),
  ]);

const listed = (wares: Ware[]) => wares.filter(({ _id }) => _id !== UNLISTED);

const hasTakenFreeCoins = () => !!ShopManager.Instance.GetItemsaleById(FREE_COINS);

/** The smallest coin pack is offered for an ad once before it costs diamonds. */
const smallCoins = (pack: Ware): Ware => (viewsOf(COINS_FOR_AD) ? pack : adEntry(COINS_FOR_AD, Item.coins));

const isWallOpen = () => hasPassed(systemConfigs.Wall_Open || 0) && UIMgrCmpt.Instance.OpenWall;

function isItemOpen(itemId = ''): boolean {
  if (itemId === Item.wallStones) return isWallOpen();
  return !BOX_KEYS.includes(itemId) || hasPassed(systemConfigs.GemBox_Unlocking);
}

function resourceWares(): Ware[] {
  const ads = [
    adEntry('101', Item.scrolls),
    adEntry('102', '101'),
    ...(isWallOpen() ? [adEntry('103', '102')] : []),
  ];
  const goods = shopConfig.GetTypeArrConfig(Store.Resources).flatMap((row: Ware) => {
    if (row._id === SMALL_COINS) return hasTakenFreeCoins() ? smallCoins(row) : [];
    if (row._id === FREE_COINS) return hasTakenFreeCoins() ? [] : row;
    return isItemOpen(row.itemID) ? row : [];
  });
  const wares = [...ads.filter(({ _id }) => viewsOf(_id) <= (adConfig.GetConfig(_id)?.limit || 1)), ...goods];
  const rank = ({ _id }: Ware) => (LISTED_FIRST.includes(_id) ? 0 : 1);
  return wares.sort((a, b) => rank(a) - rank(b));
}

/** The table's last row is the free pack, which takes the first place until it is taken. */
function coinWares(): Ware[] {
  const wares: Ware[] = shopConfig.GetTypeArrConfig(Store.Coins);
  const free = wares.find(({ _id }) => _id === FREE_COINS);
  if (free) wares[0] = hasTakenFreeCoins() ? smallCoins(wares[0]) : free;
  return wares.slice(0, -1);
}
