/*
 * Checks that the economy in the static tables holds together. The checker goes over the real data
 * and must find no fault, then over copies with one table spoilt, where it must name the fault.
 * Two further tests compare what players are told about the source of an item with the deals that
 * yield it, and look at the place of gift cards in the task rewards.
 */
import { expect, it } from 'vitest';
import { staticData, type WireRow } from '#bundles/excel/staticData';
import type { Stack } from '#bundles/excel/things/items';
import { type SourceType, sourceTypesOf } from '#game/city/items/sourceKinds';
import { Item } from '#main/player/items/Item';
import { initConfig, itemConfigs } from '#main/tables/initConfig';
import { StaticTables } from '#server/StaticTables';
import { load } from '#tests/tables/load';
import { checkEconomy, originFinder } from '#tools/economy/checkEconomy';
import { dealsOf } from '#tools/economy/dealsOf';

/**
 * Shared by all tests here, so a test that needs other rows builds a new object and leaves this
 * one as it is.
 */
const data = staticData();

it('gives every item a source and a use, and no trades pay for themselves', () => {
  expect(checkEconomy(data)).toEqual([]);
});

/** What the button to each kind of source leads to. The first gift costs money, so it is no deal. */
const places: Readonly<Record<SourceType, RegExp | undefined>> = {
  mainStage: /^Level/,
  shopGold: /^Shop 200/,
  shopDiamond: /^GoldShop/,
  shopResource: /^Shop 1/,
  dailyTask: /^Daily/,
  weeklyTask: /^Weekly/,
  firstGift: undefined,
  highGemDraw: /^boxprice box2/,
  phantom: /^phatom/,
  abyss: /^Abyss/,
  equipDisassemble: /^dismantling/,
  guildShop: /^GuildShop/,
  activityNotOpen: /^(LuckyTreasure|Darkmoon|ShopNew 60)/,
};

it('yields an item in the places to which its description leads', () => {
  load({ ...data });
  initConfig();
  const comesFrom = originFinder(dealsOf(new StaticTables(data)));
  // These few ids are left out of the comparison: 40000, 90000 and sk1000.
  const items = itemConfigs.GetArrConfig().filter(({ _id }) => !/^([49]0000|sk1000)$/.test(_id));
  // Collects each pair of item and source kind for which no deal at the expected place yields the
  // item. Kinds without a pattern are skipped. The pairs are kept as text, so a failure shows
  // which item is wrong and where.
  const wrong = items.flatMap(({ _id: id }) =>
    sourceTypesOf(id)
      .filter((type) => places[type] && !comesFrom(id, places[type]))
      .map((type) => `${id}: ${type}`),
  );
  expect(wrong).toEqual([]);
});

const coins = [{ id: '10002', count: 1 }];
const scrolls = [{ id: '200001', count: 1 }];

// Each case names a table, the ids of the rows to spoil, the cells to put over them and the fault
// expected. The pattern /./ takes every row of its table, /7$/ each row whose id ends in 7.
it.each([
  ['stamina for less than its battles pay', 'Shop', /^5002$/, { price: 10 }, /nothing: .*Shop 5002/],
  [
    'a draw that pays its price',
    'LuckyTreasureLottery',
    /7$/,
    { count: 800 },
    /nothing: LuckyTreasureLottery$/,
  ],
  ['a currency for itself', 'GuildShop', /^2$/, { itemID: 'GCoin', count: 51 }, /nothing: GuildShop 2/],
  ['a gift without a use', 'GiftEvent', /^1001/, { items: scrolls }, /200001 .* no use/],
  ['a price that nobody can pay', 'WallSkin', /^wallskin3$/, { wallItem: 'Ebox1' }, /Ebox1 has no source/],
  ['gems long before their sockets', 'Config', /^Gem_System/, { integerValue: 30 }, /until level 30/],
  ['a look that nobody can find', 'LevelBox', /^30$/, { box2: coins }, /wallskin3 has no source/],
  ['too few copies', 'itemBox', /^SkinBox2$/, { value: [] }, /sk1009: only 120 of 300/],
  ['a description of another place', 'phatomrewards', /./, { reward: coins }, /FW1001 doesn't come from/],
])('finds %s', (_, table, ids, change, fault) => {
  // Rows are copied before the change, so one case cannot spoil the data for the next.
  const rows = (data[table] as WireRow[]).map((row) => (ids.test(row._id) ? { ...row, ...change } : row));
  // A change may cause several faults; it is enough that one of them matches.
  expect(checkEconomy({ ...data, [table]: rows }).join('\n')).toMatch(fault);
});

it('a box of task points shows the gift cards in it, for which players are sent there', () => {
  // The tables name their rewards column differently, hence the two names.
  const boxes = ['DailyActiveRewards', 'WeeklyActiveRewards', 'SevenDaysReward'].map((table) =>
    (data[table] as WireRow[]).map((row) => (row.rewards ?? row.itemRewards) as Stack[]),
  );
  // Tiers without a gift card give -1 and drop out. What is left is the card's position in each
  // tier that has one: two tiers a table, and the first position in both.
  const places = boxes.map((tiers) =>
    tiers.map((stacks) => stacks.findIndex(({ id }) => id === Item.vouchers)).filter((place) => place >= 0),
  );
  // Of several rewards, a box shows the first.
  expect(places).toEqual([
    [0, 0],
    [0, 0],
    [0, 0],
  ]);
});
