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
  const [from, column] = tracks[`${table} ${row._id}`] ?? [];
  if (from) return data[from].flatMap((each) => tables.stacks(each, column!));
  return CONTENTS.flatMap((name) => tables.stacks(row, name));
}

function diamondsFor({ payId, payCost, cost, price, amountInYuan }: Row): number {
  const yuan = payId
    ? tables.number('ProductionPrice', String(payId), 'priceStandard')
    : numberOf(amountInYuan);
  return numberOf(payCost) || numberOf(cost) || numberOf(price) || inDiamonds(yuan);
}

/** The scrolls of a skill, also of one yet to be chosen, are worth what any scroll is. */
const asSold = ({ id, count }: Stack): Stack => ({
  id: /^900\d\d$|^undefined$/.test(id) ? Item.scrolls : id,
  count,
});

function truthOf(table: string, row: Row, goods: readonly Stack[]): number | undefined {
  if (table === 'GiftEvent') return tenthsOf(goods, diamondsFor(row), shelfPrices);
  return (row.drType === 1 ? tenthsOf : valueOf)(goods, diamondsFor(row));
}

it('no badge promises more than the offer gives', () => {
  const promises = Object.entries(data).flatMap(([table, rows]) => {
    // The best of a fund's tracks, and the price of all daily packs against that of each.
    if (!Array.isArray(rows) || table === 'FoundationType') return [];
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
  expect(promises.filter(([, promise, truth]) => promise !== truth)).toEqual([]);
  expect(promises.length).toBeGreaterThan(50);
});

it('what a draw takes is worth what the draw costs in diamonds', () => {
  const [diamonds, masks] = tables.settingStacks('DarkMoon_DrawCount');
  const prices: [id: string, count: number, diamonds: number][] = [
    [Item.treasureKeys, 5, tables.settingStacks('xingyun_price_5')[0].count],
    [Item.researchTickets, 1, tables.setting('SkillResearch_DiamondCost', 0)],
    [Item.masks, masks.count, diamonds.count],
  ];
  expect(prices.map(([id, count, price]) => valueOf([{ id, count }], price))).toEqual([100, 100, 100]);
});

/** The least of a coin that any offer asks for one of an item. */
const leastPrice = (item: string, coin: string): number =>
  Math.min(
    ...data.ShopNew.filter(({ payItem }) => payItem === coin).flatMap((row) => {
      const [{ id, count }] = tables.stacks(row, 'payReward');
      return id === item ? [numberOf(row.payCost) / count] : [];
    }),
  );

it.each([
  ['epic', Item.purpleGems],
  ['legendary', Item.orangeGems],
])('a random %s gem is worth the fewest radiant keys that any shop asks for it', (_, gem) => {
  const keysByCoin = [Item.starDiamonds, Item.wands, Item.crystals].map(
    (coin) => leastPrice(gem, coin) / leastPrice(Item.fineGemKeys, coin),
  );
  const worth = (id: string) => valueOf([{ id, count: 1 }], 1);
  expect(worth(gem) / worth(Item.fineGemKeys)).toBe(Math.min(...keysByCoin));
});
