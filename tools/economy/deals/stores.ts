/*
 * Turns shops, chests, boxes and gifts into deals. Limits per day, week or month become an average
 * number of times a day, and random content becomes its expected amounts. Offers for money are
 * skipped, while diamonds, vouchers and guild coins count as costs like any item. The chests pass
 * through `addDraws` twice, because their prizes change at a certain level. All functions write to
 * the same book and none reads what another added.
 */
import { PayType, ShopType } from '#main/net/contracts/shop';
import { BOX_IDS, boxKinds, isChest, type Prize, prizesFor } from '#main/player/boxKinds';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { Item } from '#main/player/items/Item';
import { isWildcard } from '#server/player/items';
import { numberOf, type Stack, type TableRow } from '#server/StaticTables';
import { shelfLevel } from '#server/shop/gates';
import { type DealBook, ENDLESS, MONTHLY, ONCE, of, WEEKLY } from '../DealBook';

const diamonds = (count: unknown): Stack[] => [of(Item.diamonds, count)];

/** The stores' pages, and the stamina offer. */
function addGoods(book: DealBook): void {
  const { tables } = book;
  const listed = ['1', '2', '4'];
  // A row without a limit of purchases is no offer, so it is left out.
  for (const row of tables.rows('Shop').filter(({ type, times }) => listed.includes(type) && times))
    book.add(`Shop ${row._id}`, shelfLevel(tables, row.itemID), {
      costs: diamonds(row.price),
      gives: tables.stacks(row, 'rewards'),
      aDay: row.times,
    });
}

function prize({ content, quality }: Prize, count: number): Stack {
  // Cores lose their quality here: all count as the one item that lets the player choose. Other
  // prizes get the book's keys by quality, such as "piece 3" or "gem 3".
  if (content === 'cores') return { id: Item.coreChoices, count };
  return { id: `${content === 'equip' ? 'piece' : content} ${quality}`, count };
}

/** The two chests on the shop's page. Their odds change when the glyphs open. */
function addChests(book: DealBook): void {
  const { tables, gate } = book;
  const glyphsFrom = gate('Lineup_open');
  for (const box of BOX_IDS.filter(isChest)) {
    const prizes = tables.rows(box === 'box1' ? 'shopbox1' : 'shopbox2');
    // The two ranges must not overlap: if the glyphs open at level 30, the odds without cores end
    // at 29 and the full ones start at 30.
    addDraws(book, box, prizesFor(prizes, false), gate('GemBox_Unlocking'), glyphsFrom - 1);
    addDraws(book, box, prizes, glyphsFrom);
  }
}

/** A chest's daily free draw, and the paid ones with its wish lists. */
function addDraws(
  book: DealBook,
  box: 'box1' | 'box2',
  prizes: readonly Prize[],
  from: number,
  until?: number,
): void {
  const { tables, gate } = book;
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  // Expected prizes of a single draw, as the weights are divided by their sum.
  const gives = prizes.map((each) => prize(each, each.weight / total));
  const row = tables.row('boxprice', box);
  // Diamonds must come first in this column and keys second. Both are prices for ten draws.
  const [inDiamonds, inKeys] = tables.stacks(row, 'price10');
  const { adId, wishLists } = boxKinds[box];
  book.add(`Ad ${adId}`, from, { gives, until, aDay: tables.number('Ad', adId, 'limit') });
  for (const wishList of wishLists) {
    const wishes = tables.row('WishbBottle', wishList);
    tables.stacks(wishes, 'reward').forEach((wish, i) => {
      // How many paid purchases one wish takes. With a maximum of 10 and a cost of 2 it takes 20,
      // so each purchase of ten draws earns 1/20 of the wish.
      const bottles = gate('WishBottlemax') * numberOf(wishes?.cost[i]);
      const tenDraws = gives.map((stack) => ({ ...stack, count: 10 * stack.count }));
      // Each wish gets deals of its own, as an alternative to the others. Together in one deal,
      // they would all seem to fill at once.
      const terms = { gives: [...tenDraws, { ...wish, count: wish.count / bottles }], until, aDay: ENDLESS };
      book.add(`boxprice ${box}`, from, { costs: [inDiamonds], ...terms });
      book.add(`boxprice ${box}`, from, { costs: [inKeys], ...terms });
    });
  }
}

/** Boxes that are opened from the bag. */
function addBoxes(book: DealBook): void {
  const { tables } = book;
  for (const row of tables.rows('Item')) {
    const content = tables.stacks(row, 'itemReward');
    // Wildcards are skipped because the book already replaces them by their average content
    // wherever they appear.
    if (content.length === 0 || isWildcard(row._id)) continue;
    // One cost and no limit mark the box as something that can be turned into its content at once,
    // which `originFinder` relies on to trace items through boxes.
    const open = (gives: Stack[]) =>
      book.add(`Item ${row._id}`, 0, { costs: [{ id: row._id, count: 1 }], gives, aDay: ENDLESS });
    // A choice makes one deal per option with the full amount, as the player can take any of them.
    // A box that gives everything is one deal, and the rest draw evenly: 4 stacks of 8 count as 2
    // each.
    if (row.itemType === BoxOpens.chosen) for (const choice of content) open([choice]);
    else if (row.itemType === BoxOpens.all) open(content);
    else open(content.map((stack) => ({ ...stack, count: stack.count / content.length })));
  }
}

/**
 * Factors that turn a gift's limit into times a day, by activity type: 2 a week become 2/7.
 */
const periods: Readonly<Record<number, number>> = { 1: 1, 2: WEEKLY, 3: MONTHLY, 5: 1 };

/** The gifts of the welfare screen. */
function addGifts(book: DealBook): void {
  const { tables, gate } = book;
  // Also decides which types count, since rows of others are filtered out. A type added here needs
  // its entry in `periods` too, or its `aDay` would be NaN.
  const opens: Readonly<Record<number, number>> = {
    1: gate('DailyGift_open'),
    2: gate('WeeklyGiftUnlock'),
    3: gate('MonthlyGiftUnlock'),
  };
  for (const row of tables.rows('GiftEvent').filter(({ activityType }) => activityType in opens))
    book.add(`GiftEvent ${row._id}`, opens[row.activityType], {
      costs: diamonds(row.price),
      gives: tables.stacks(row, 'items'),
      aDay: row.times * periods[row.activityType],
    });
  for (const row of tables.rows('GiftInShop'))
    book.add(`GiftInShop ${row._id}`, row.Condition, {
      costs: diamonds(row.price),
      gives: tables.stacks(row, 'items'),
    });
}

/** Returns the level from which a permanent shop of "ShopNew" is open, and how long a row's limit lasts. */
function shopTerms({ gate }: DealBook, { shopType, payLimit }: TableRow<'ShopNew'>) {
  // The period is multiplied by a row's limit. For `ONCE` the product stays 0, which still means
  // once ever, however high the limit.
  const shops: Readonly<Record<number, [from: number, period: number]>> = {
    [ShopType.DailyPacks]: [gate('MustBuy_unlock'), 1],
    [ShopType.Exchange]: [gate('Event_Unlocking'), payLimit === 1 ? ONCE : WEEKLY],
    [ShopType.FreeItems]: [gate('Shop_Unlock'), 1],
    [ShopType.SkillPacks]: [gate('GemBox_Unlocking'), ONCE],
  };
  return shops[shopType];
}

function addOffers(book: DealBook): void {
  const { tables } = book;
  for (const row of tables.rows('ShopNew')) {
    const terms = shopTerms(book, row);
    // Types that `shopTerms` doesn't know yield undefined. The events add their own shops from the
    // same table.
    if (!terms || row.payType === PayType.Money) continue;
    const [from, period] = terms;
    book.add(`ShopNew ${row._id}`, from, {
      costs: row.payItem ? [{ id: row.payItem, count: numberOf(row.payCost) }] : [],
      gives: tables.stacks(row, 'payReward'),
      aDay: row.payTimes * period,
    });
  }
  // Vouchers are an item, so buying diamonds with them counts even though offers for money don't.
  for (const { _id, amountInYuan, gold } of tables.rows('GoldShop'))
    book.add(`GoldShop ${_id}`, book.gate('Shop_Unlock'), {
      costs: [{ id: Item.vouchers, count: amountInYuan }],
      gives: diamonds(gold),
      aDay: ENDLESS,
    });
}

function addGuildShops(book: DealBook): void {
  const { tables } = book;
  const from = tables.number('GuildConfig', 'Guild_Open', 'integerValue');
  // Limit type 1 is per day and all others count as weekly: 3 purchases of such a row make 3/7 a
  // day.
  for (const { _id, itemID, count, price, limitType, times } of tables.rows('GuildShop'))
    book.add(`GuildShop ${_id}`, from, {
      costs: [{ id: Item.guildCoins, count: price }],
      gives: [{ id: itemID, count }],
      aDay: times * (limitType === 1 ? 1 : WEEKLY),
    });
  // Ten members bring a price close to its floor.
  for (const row of tables.rows('GuildDuoDuo'))
    book.add(`GuildDuoDuo ${row._id}`, from, {
      costs: diamonds(0.3 * row.price),
      gives: tables.stacks(row, 'items'),
      aDay: 1 / tables.rows('GuildDuoDuo').length,
    });
  book.add('Guild_Build_Rewards', from, {
    costs: diamonds(tables.number('GuildConfig', 'Guild_Build_Cost', 'integerValue')),
    gives: tables.stacks(tables.row('GuildConfig', 'Guild_Build_Rewards'), 'jsonValue'),
    aDay: tables.number('GuildConfig', 'Guild_Build_Times_Total', 'integerValue'),
  });
}

/** Everything that sells or opens something. */
export function addStores(book: DealBook): void {
  addGoods(book);
  addChests(book);
  addBoxes(book);
  addGifts(book);
  addOffers(book);
  addGuildShops(book);
}
