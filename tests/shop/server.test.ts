/*
 * Sends the shop's commands to a server that runs on the game's own tables, and checks the reply
 * codes and what they leave in the player's record. shopper logs a player in, sets level and
 * items, and returns short helpers, most of which post one command and give back its code. Several
 * awaits in one array run from left to right, so the order in a list is the order of the
 * purchases, and later answers depend on earlier ones.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY, HOUR, WEEK } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import { family } from '#server/family';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { StaticTables } from '#server/StaticTables';
import { familiesWith } from '#tests/server/clubs';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

const data = staticData();
const { Good, Locked, NotEnough, NotPossible, TooSoon, UsedUp } = ReplyCode;

/** A player on a Monday morning, on a clock that moves only with `pass`. */
async function shopper(level = 10, items: Record<string, number> = {}) {
  const deeds: string[] = [];
  // Stands in the server as one more family, to hear the deeds that purchases report. Only kinds
  // with "Bought" are kept, joined with their amount: 'resourceBought' and 3 give
  // 'resourceBought3'.
  const witness = family({
    onDeed: ({ kind, amount }) => void (/Bought/.test(kind) && deeds.push(kind + amount)),
  });
  const server = await startServer({ tables: data, families: await familiesWith(witness) });
  // Nine hours into the week after the server's current one. From here it is 15 hours to midnight
  // and seven days to the next Monday at the same hour.
  let now = server.clock.week + WEEK + 9 * HOUR;
  // Replaced by a getter before the login, so that the player's record is already made on the
  // test's time and real time can't run a cooldown down.
  Object.defineProperty(server.clock, 'now', { get: () => now });
  const ann = await TestPlayer.logIn(server);
  const edit = (change: (player: PlayerState) => void) => editPlayer(server, change);
  edit((player) => {
    player.character.global.max_level = level;
    // The caller's items are spread last and override the defaults, as the refusals do with 279
    // diamonds.
    for (const [id, count] of Object.entries({ [Item.diamonds]: 5000, [Item.coins]: 0, ...items }))
      setCount(player, id, count);
  });
  // Only the reply code is kept. A test that needs the rest of a reply goes through ann.
  const code = async (command: string, data = {}) => (await ann.post(command, data)).r;
  return {
    ann,
    deeds,
    code,
    pass: (seconds: number) => void (now += seconds),
    global: async () => (await ann.character()).global,
    buy: (shopId: number, count = 1) => code('global_exchange', { shopId, count }),
    take: (id: number, count = 1) => code('global_shopNewExchange', { id, count }),
    gift: (id: string, type = 6) => code('global_buy_gift', { type, id }),
    watch: (id: number) => code('global_watch_ad', { id, isFinish: true }),
  };
}

it("a coin pack's cooldown outlasts midnight, as its clock says", async () => {
  const { buy, pass } = await shopper();
  const codes = [];
  // The waits lead to 23:59:50, 00:00:10 and 00:10:10. The second purchase falls on a new day but
  // only 20 seconds after the first, so it is still refused.
  for (const wait of [15 * HOUR - 10, 20, 600]) {
    pass(wait);
    codes.push(await buy(2002));
  }
  expect(codes).toEqual([Good, TooSoon, Good]);
});

it('sells goods within their daily limit and cooldown, and counts them for tasks', async () => {
  const { ann, buy, pass, global, deeds } = await shopper();
  // A purchase is taken whole or not at all: 3 of 5 are bought, 3 more would make 6 and are
  // refused, and the refusal uses up nothing, so 2 still fit.
  expect([await buy(1004, 3), await buy(1004, 3), await buy(1004, 2)]).toEqual([Good, UsedUp, Good]);
  expect([await buy(2004), await buy(2004)]).toEqual([Good, UsedUp]);
  // Two at once are not possible for goods with a cooldown. That refusal starts no cooldown, since
  // the single purchase right after it succeeds.
  expect([await buy(2002, 2), await buy(2002), await buy(2002)]).toEqual([NotPossible, Good, TooSoon]);
  pass(600);
  expect([await buy(2002), await buy(5002)]).toEqual([Good, Good]);
  // Only the successful purchases are paid for: 910 diamonds are gone, which leaves 4090.
  expect([await ann.count(Item.diamonds), await ann.count(Item.coins)]).toEqual([
    5000 - 300 - 560 - 50,
    62_000,
  ]);
  // One deed per successful purchase, with its count. The three of coins are 2004 once and 2002
  // twice; the refused attempts report nothing.
  expect(deeds).toEqual([
    'resourceBought3',
    'resourceBought2',
    ...Array(3).fill('coinsBought1'),
    'staminaBought1',
  ]);
  pass(DAY);
  // The record is read before the purchase, so it shows the empty counts of the new day.
  expect([(await global()).exchange, await buy(2004)]).toEqual([{}, Good]);
});

// Each row gives the player's level, the command, its data and the expected code. The low levels
// keep a part of the shop closed; at level 10 the refusal has another cause than the level.
it.each([
  ['anything before the shop opens', 2, 'global_exchange', { shopId: 2004, count: 1 }, Locked],
  ['a free item before the shop opens', 2, 'global_shopNewExchange', { id: 202001, count: 1 }, Locked],
  ['wall stones before the wall', 6, 'global_exchange', { shopId: 1003, count: 1 }, Locked],
  ['wall stones for an ad before the wall', 6, 'global_watch_ad', { id: 103, isFinish: true }, Locked],
  ['a gear box before the boxes open', 3, 'global_exchange', { shopId: 3001, count: 1 }, Locked],
  [
    "the exchange's gift before its page opens",
    0,
    'global_shopNewExchange',
    { id: 201001, count: 1 },
    Locked,
  ],
  ['coins for an ad before the shop opens', 2, 'global_watch_ad', { id: 5, isFinish: true }, Locked],
  ["the daily gifts' ad before their page opens", 8, 'global_watch_ad', { id: 15, isFinish: true }, Locked],
  ['a raid ticket for an ad before the raid', 9, 'global_watch_ad', { id: 25, isFinish: true }, Locked],
  ['a check-in that is switched off', 10, 'global_watch_ad', { id: 1601, isFinish: true }, Locked],
  ["an ad's goods without the ad", 10, 'global_exchange', { shopId: 1011, count: 1 }, UsedUp],
  ['goods beyond the purse', 10, 'global_exchange', { shopId: 1006, count: 1 }, NotEnough],
  ['a pack that costs money', 10, 'global_shopNewExchange', { id: 204001, count: 1 }, NotPossible],
  ['two claims for one ad', 10, 'global_shopNewExchange', { id: 202001, count: 2 }, NotPossible],
  ['the free daily pack a second way', 10, 'global_shopNewExchange', { id: 104001, count: 1 }, Locked],
  ['a paid daily pack as a free one', 10, 'global_buy_gift', { type: 10, id: 104002 }, NotPossible],
  ['coins that were not offered', 10, 'global_watch_ad', { id: 1501, isFinish: true }, NotPossible],
  ['a milestone that is not reached', 10, 'global_pickShopNew202Amass', { id: 1 }, Locked],
])('refuses %s, and changes nothing', async (_, level, command, data, refusal) => {
  // With 279 diamonds the purse is too small for goods 1006, which is the row that expects
  // NotEnough.
  const { ann, code } = await shopper(level, { [Item.diamonds]: 279 });
  const before = await ann.character();
  expect(await code(command, data)).toBe(refusal);
  // The whole character is compared, so a refusal that took a price, counted a purchase or started
  // a cooldown would show.
  expect(await ann.character()).toEqual(before);
});

it('pays a newcomer stamina alone for all the ads there are', async () => {
  const server = await startServer({ tables: data, developer: false });
  const ann = await TestPlayer.logIn(server);
  const { items } = await ann.character();
  // Every row of the ad table is tried and the replies are ignored, because only the sum matters:
  // all ads together may add 15 stamina and touch no other item.
  for (const { _id: id } of new StaticTables(data).rows('Ad'))
    await ann.post('global_watch_ad', { id, isFinish: true });
  expect((await ann.character()).items).toEqual({
    ...items,
    [Item.stamina]: { id: Item.stamina, count: items[Item.stamina].count + 15 },
  });
});

it("renews the exchange's rows weekly, but not its one-time offers", async () => {
  const { ann, take, pass } = await shopper(10, { [Item.starDiamonds]: 1000 });
  // Three of 201004 use up its limit for the week, so the single one after them is refused. The
  // four items bought cost 660 of the 1000 star diamonds.
  expect([await take(201004, 3), await take(201004), await take(201003)]).toEqual([Good, UsedUp, Good]);
  expect(await ann.count(Item.starDiamonds)).toBe(340);
  pass(DAY);
  expect(await take(201004)).toBe(UsedUp);
  pass(6 * DAY);
  // A week after the start, 201004 is back while 201003 stays sold. Two more of 201004 would fit
  // the limit of three, but not what is left of the 340 star diamonds, so the purse refuses them.
  expect([await take(201004), await take(201003), await take(201004, 2)]).toEqual([Good, UsedUp, NotEnough]);
});

it('renews the free items daily, and their tally and milestones weekly', async () => {
  const { take, pass, code, global } = await shopper();
  const milestone = () => code('global_pickShopNew202Amass', { id: 1 });
  // Three claims a day are allowed. The milestone is asked for before each day's claims, so it is
  // locked at 0, 3 and 6 and opens after the ninth.
  for (let day = 0; day < 3; day++) {
    expect(await milestone()).toBe(Locked);
    for (const answer of [Good, Good, Good, UsedUp]) expect(await take(202002)).toBe(answer);
    pass(DAY);
  }
  expect([await milestone(), await milestone()]).toEqual([Good, UsedUp]);
  const { shopNew202AmassEndTime: end } = await global();
  // Three days have passed in the loop, so four more reach Monday. Reading the record is enough to
  // see the tally at 0, the milestones cleared and the end moved by a week.
  pass(4 * DAY);
  expect(await global()).toMatchObject({ shopNew202AmassNum: 0, shopNew202AmassEndTime: end + WEEK });
  expect((await global()).shopNew202Amass).toEqual({});
});

it('restocks gifts at midnight, on Mondays and on the first of a month, and counts days with a paid one', async () => {
  const { gift, pass, code, global } = await shopper(22, { [Item.diamonds]: 20_000 });
  pass(2 * DAY); // Wednesday, 30 December.
  // The gift 1001_0 can be had once a day, and the day count of 0 shows that it does not count as
  // a paid one.
  expect([await gift('1001_0'), await gift('1001_0'), (await global()).gifteventAmassDay]).toEqual([
    Good,
    UsedUp,
    0,
  ]);
  expect([await gift('104001', 10), await gift('104001', 10)]).toEqual([Good, UsedUp]);
  const [weekly, monthly] = ['1002_2', '1003_2'];
  expect([await gift(weekly), await gift(monthly)]).toEqual([Good, Good]);
  // Thursday, 31 December: only the two daily gifts are back.
  pass(DAY);
  expect([await gift(weekly), await gift(monthly), await gift('1001_0'), await gift('104001', 10)]).toEqual([
    UsedUp,
    UsedUp,
    Good,
    Good,
  ]);
  // Friday, 1 January: the new month restocks the monthly gift in the middle of a week, and the
  // weekly one has to wait.
  pass(DAY);
  expect([await gift(weekly), await gift(monthly)]).toEqual([UsedUp, Good]);
  const milestone = () => code('global_pick_gift_event_amass', { taskId: 1 });
  // Sunday: paid gifts were bought on two days so far, Wednesday and Friday, which is too few for
  // the milestone.
  pass(2 * DAY);
  expect([await gift(weekly), await milestone()]).toEqual([UsedUp, Locked]);
  pass(DAY);
  // Monday's purchase must come first, since it makes the third day with a paid gift, and the
  // milestone asked for next depends on it.
  expect([await gift(weekly), await milestone(), await milestone()]).toEqual([Good, Good, UsedUp]);
});

it('sells only the gems on offer, and charges for every refresh but the first of a day', async () => {
  const { ann, gift, global } = await shopper();
  const offered = (await global()).GiftEventGem.map(({ id }) => id);
  // Three gems are on offer, so at least one of these four is not.
  const other = ['5001_1', '5001_2', '5001_3', '5001_4'].find((id) => !offered.includes(id))!;
  const { gemList } = await ann.do('global_buy_gift', { type: 6, id: offered[0] });
  const [{ id, type, quality }] = new StaticTables(data).row('GiftEvent', offered[0])!.items;
  expect(Object.values(gemList!)).toMatchObject([{ id, type, quality, count: 1 }]);
  expect([new Set(offered).size, await gift(offered[0]), await gift(other)]).toEqual([3, UsedUp, Locked]);
  await ann.do('global_refreshGiftEvent');
  // The gem cost 480, so 4520 shows that the first refresh was free. It also empties the list of
  // bought gems. The second refresh costs 50 and leaves 4470.
  expect([await ann.count(Item.diamonds), (await global()).GiftEventGemBuyList]).toEqual([4520, {}]);
  expect([(await ann.do('global_refreshGiftEvent')).count, await ann.count(Item.diamonds)]).toEqual([
    2, 4470,
  ]);
});

it("keeps the diamond ad's count through the week, and the others' through the day", async () => {
  const { watch, pass, global } = await shopper();
  expect([await watch(16), await watch(16), await watch(101)]).toEqual([Good, TooSoon, Good]);
  pass(DAY);
  // Ad 101 was watched on the same day but has dropped out, so only the count of ad 16 crosses
  // midnight.
  expect(Object.keys((await global()).adList)).toEqual(['16']);
  pass(6 * DAY);
  expect((await global()).adList).toEqual({});
});

it('pays the offered coins once, and stops offering when the ads of the day are used up', async () => {
  const { ann, watch, pass, code } = await shopper();
  const { coin } = await ann.do('global_getAdStageCoin');
  // The code 1 means here that there is no new offer: first because one is still waiting, and
  // below because the day's ads are used up. Watching takes the offer away, so a second watch has
  // nothing to pay.
  expect([await code('global_getAdStageCoin'), await watch(1501), await watch(1501)]).toEqual([
    1,
    Good,
    NotPossible,
  ]);
  expect(await ann.count(Item.coins)).toBe(coin);
  // Four more offers make five with the first. The last round has no offer, so its watch adds
  // nothing and the total stays at five times the coins.
  for (const answer of [Good, Good, Good, Good, 1]) {
    pass(HOUR);
    expect(await code('global_getAdStageCoin')).toBe(answer);
    await watch(1501);
  }
  expect(await ann.count(Item.coins)).toBe(5 * Number(coin));
});
