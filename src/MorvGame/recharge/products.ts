/*
 * Finds the row a purchase needs from a product's type and id: the type picks the table, the id
 * the row. Missing channel ids are filled in on the way out. All of this changes the table's own
 * rows, so callers must not treat the result as a private copy.
 */
import { type Price, ProductType } from '#main/net/contracts/orders';
import * as configs from '#main/tables/initConfig';

/** The columns of a product's row that a purchase reads. */
export interface ProductRow extends Price {
  _id: string;
  /** The channel's product ids. */
  androidId?: string;
  iosId?: string;
  name?: string;
  productName?: string;
  title?: string;
  desc?: string;
  discount?: number | string;
  count?: number;
  amount?: number;
}

interface ProductTable {
  GetConfig(id: string): ProductRow | undefined;
}

/** "ShopNew" rows name a price row, whose figures are written into them. */
const pricedShopNew: ProductTable = {
  // `Object.assign` returns the same row it was given, so the figures stay in the table. When no
  // price row is found, both amounts are set to undefined.
  GetConfig(id) {
    const row = configs.shopNewConfig.GetConfig(id);
    if (!row) return undefined;
    const price = configs.productionPriceConfig.GetConfig(row.payId ?? '');
    // The row's own id serves when the price row is missing or has no product id.
    const channelId = price?.productionId || row._id;
    return Object.assign(row, {
      amountInCents: price?.price,
      amountInYuan: price?.priceStandard,
      androidId: channelId,
      iosId: channelId,
    });
  },
};

/**
 * Built anew on each call, so the tables are read at the moment of a lookup and not while this
 * module loads.
 */
const productTables = (): Readonly<Record<number, ProductTable>> => ({
  [ProductType.Diamonds]: configs.goldShopConfigs,
  [ProductType.FirstGift]: configs.firstGiftConfig,
  [ProductType.Card]: configs.benefitCardConfig,
  [ProductType.BattlePass]: configs.battlePassLevelConfig,
  [ProductType.GiftInShop]: configs.giftInShopConfig,
  [ProductType.GiftEvent]: configs.giftEventConfig,
  [ProductType.Fund]: configs.foundationLevelConfig,
  [ProductType.LimitShopGift]: configs.limitShopGiftConfig,
  [ProductType.NewYearShop]: configs.newYearShopConfig,
  [ProductType.DailyGift]: pricedShopNew,
  [ProductType.LanternShop]: configs.lanternShopConfig,
  [ProductType.WomenShop]: configs.womenShopConfig,
  [ProductType.WeaponGift]: configs.weaponGiftConfig,
  [ProductType.CustomActivityShop]: configs.customActivityShopConfig,
  [ProductType.AprilFoolDayShop]: configs.aprilFoolDayShopConfig,
  [ProductType.LuckyTreasureSign]: configs.luckyTreasureSignAdvancedConfig,
  [ProductType.NewPlayerDiscount]: configs.newPlayerDiscountsConfig,
  [ProductType.CarnivalSign]: configs.carnivalSignAdvancedConfig,
  [ProductType.SevenDaysSign]: configs.carnivalSignAdvancedConfig,
  [ProductType.RankPayShop]: pricedShopNew,
  [ProductType.DarkMoonShop]: pricedShopNew,
  [ProductType.LuckyTreasureShop]: pricedShopNew,
  [ProductType.SkillResearchShop]: pricedShopNew,
  [ProductType.SkillPack]: pricedShopNew,
  [ProductType.PushedPack]: pricedShopNew,
});

/** Returns the table's own row, which is shared with its other readers. */
export function findProduct(id: string | number, type: number): ProductRow | undefined {
  // Ids are looked up as strings, so 12 and "12" find the same row. An unknown type or id gives
  // undefined.
  const row = productTables()[type]?.GetConfig(String(id));
  if (row) normalizeProductIds(row);
  return row;
}

/** Returns what players call a product, or "" if it has no name. */
export function productName(id: string | number, type: number): string {
  const row = findProduct(id, type);
  // An empty title counts as missing and falls through to the next column.
  return row?.title || row?.name || row?.productName || '';
}

/**
 * Fills just the empty ids. A row "7" with an `androidId` keeps it, and gets "7" as its `iosId` if
 * that is missing.
 */
export function normalizeProductIds(row: ProductRow): void {
  row.androidId ||= String(row._id);
  row.iosId ||= String(row._id);
}
