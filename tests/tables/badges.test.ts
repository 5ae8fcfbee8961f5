/*
 * Recomputes from the excel tables what offers are worth and compares this with the badges and
 * prices the tables state. For a badge, the goods of a row are gathered, normalised by `asSold`,
 * and set against the price in diamonds by `truthOf`. The remaining tests hold the worth of single
 * items against what draws and shops ask for them. All of it reads the real data, so editing a
 * table can fail a test here.
 */
import { expect, it } from 'vitest';
import { inDiamonds, shelfPrices, tenthsOf, valueOf } from '#bundles/excel/offers/worth';
import { staticData } from '#bundles/excel/staticData';
import { Item } from '#main/player/items/Item';
import { numberOf, type Stack, StaticTables } from '#server/StaticTables';

type Row = Readonly<Record<string, unknown>>;

const data = staticData() as unknown as Readonly<Record<string, readonly Row[]>>;
const tables = new StaticTables(data);

/** The columns that hold what an offer gives. */
const CONTENTS = ['payReward', 'items', 'diamondReward'];

/** Paid tracks, whose rewards are in the rows of another table. */
const tracks: Readonly<Record<string, readonly [table: string, column: string]>> = {
  'BattlePassLevel 1001': ['BattlePass', 'msRewards1'],
  'BattlePassLevel 1002': ['BattlePass', 'msRewards2'],
  'CarnivalSignAdvanced SD1001': ['SevenDaysSign', 'seniorRewards'],
  'CarnivalSignAdvanced GC1001': ['GemCarnivalSign', 'seniorRewards'],
  'CarnivalSignAdvanced HC1001': ['HeroCarnivalSign', 'seniorRewards'],
  'FoundationLevel fund1_1': ['GuardFoundation1', 'Rewards1'],
  'FoundationLevel fund1_2': ['GuardFoundation1', 'Rewards2'],
  'FoundationLevel fund2_1': ['MageFoundation1', 'Rewards1'],
  'FoundationLevel fund2_2': ['MageFoundation1', 'Rewards2'],
};

function contentsOf(table: string, row: Row): Stack[] {
  // The key is table and id, as in 'FoundationLevel fund1_1', which collects `Rewards1` from all
  // rows of `GuardFoundation1`. An offer without an entry falls through to its own columns.
  const [from, column] = tracks[`${table} ${row._id}`] ?? [];
  if (from) return data[from].flatMap((each) => tables.stacks(each, column!));
  return CONTENTS.flatMap((name) => tables.stacks(row, name));
}

function diamondsFor({ payId, payCost, cost, price, amountInYuan }: Row): number {
  const yuan = payId
    ? tables.number('ProductionPrice', String(payId), 'priceStandard')
    : numberOf(amountInYuan);
  // The first price that is not 0 wins, in this order. Money is converted to diamonds last, when
  // the row names no other price.
  return numberOf(payCost) || numberOf(cost) || numberOf(price) || inDiamonds(yuan);
}

/** The scrolls of a skill, also of one yet to be chosen, are worth what any scroll is. */
const asSold = ({ id, count }: Stack): Stack => ({
  id: /^900\d\d$|^undefined$/.test(id) ? Item.scrolls : id,
  count,
});

function truthOf(table: string, row: Row, goods: readonly Stack[]): number | undefined {
  if (table === 'GiftEvent') return tenthsOf(goods, diamondsFor(row), shelfPrices);
  // Badges come in two scales: rows with `drType` 1 are checked in tenths, the others with
  // `valueOf`. `GiftEvent` is measured against shelf prices and is therefore decided before.
  return (row.drType === 1 ? tenthsOf : valueOf)(goods, diamondsFor(row));
}

it('no badge promises more than the offer gives', () => {
  const promises = Object.entries(data).flatMap(([table, rows]) => {
    // The best of a fund's tracks, and the price of all daily packs against that of each.
    if (!Array.isArray(rows) || table === 'FoundationType') return [];
    // Rows without any of the three badge columns promise nothing and are skipped.
    return rows
      .filter(
        ({ _id, drValue, RebateRate, discount }) => _id !== '104005' && (drValue || RebateRate || discount),
      )
      .map((row) => {
        const goods = contentsOf(table, row).map(asSold);
        return [
          `${table} ${row._id}`,
          row.drValue ?? row.RebateRate ?? row.discount,
          truthOf(table, row, goods),
        ];
      });
  });
  // Compared strictly, so a badge that promises too little fails as well. The label in front names
  // the row in the failure message.
  expect(promises.filter(([, promise, truth]) => promise !== truth)).toEqual([]);
  // Guards against a filter that finds no badges, with which the check above would pass on an
  // empty list.
  expect(promises.length).toBeGreaterThan(50);
});

it('what a draw takes is worth what the draw costs in diamonds', () => {
  // The setting lists the diamonds first and the masks second, and the destructuring relies on
  // that order.
  const [diamonds, masks] = tables.settingStacks('DarkMoon_DrawCount');
  const prices: [id: string, count: number, diamonds: number][] = [
    [Item.treasureKeys, 5, tables.settingStacks('xingyun_price_5')[0].count],
    [Item.researchTickets, 1, tables.setting('SkillResearch_DiamondCost', 0)],
    [Item.masks, masks.count, diamonds.count],
  ];
  // 100 means that the goods are worth exactly the diamonds asked for them.
  expect(prices.map(([id, count, price]) => valueOf([{ id, count }], price))).toEqual([100, 100, 100]);
});

/** Every offer for other coins than diamonds: the coin, the item, and the price of one. */
const otherOffers = [
  ...['GuildShop', 'Arenashop'].flatMap((table) =>
    data[table].map(
      ({ itemID, count, price }) => [table, itemID, numberOf(price) / numberOf(count)] as const,
    ),
  ),
  ...data.ShopNew.filter(({ payItem }) => payItem && payItem !== Item.diamonds).map((row) => {
    // Takes the first stack of the reward as the item sold and divides the cost by its count, so
    // 100 coins for 5 pieces make 20 each.
    const [{ id, count }] = tables.stacks(row, 'payReward');
    return [row.payItem, id, numberOf(row.payCost) / count] as const;
  }),
];

/**
 * Gives `Infinity` when the coin does not buy the item, as the minimum of nothing.
 */
const leastPrice = (item: string, coin: unknown): number =>
  Math.min(...otherOffers.flatMap(([paid, id, price]) => (paid === coin && id === item ? [price] : [])));

it.each([
  ['random epic gem', Item.purpleGems],
  ['random legendary gem', Item.orangeGems],
  ['gear shard', Item.shards],
])('a %s is worth the fewest radiant keys that any shop asks for it', (_, item) => {
  const coins = new Set(otherOffers.map(([coin]) => coin));
  // Prices in different coins become comparable once divided by the key's price in the same coin.
  // A coin that buys keys but not the item yields `Infinity` and does not affect the minimum.
  // Every coin must buy keys, though: without them the quotient is 0 or `NaN`, and the minimum
  // takes that over.
  const keys = [...coins].map((coin) => leastPrice(item, coin) / leastPrice(Item.fineGemKeys, coin));
  // Count and price are the same for both items, so they cancel out in the ratio.
  const worth = (id: string) => valueOf([{ id, count: 100 }], 100);
  expect(worth(item) / worth(Item.fineGemKeys)).toBe(Math.min(...keys));
});

it('the dearer pass is no worse a deal than the other', () => {
  const [advanced, luxury] = [1001, 1002].map((id) => tables.number('BattlePassLevel', id, 'drValue'));
  expect(luxury).toBeGreaterThanOrEqual(advanced);
});
