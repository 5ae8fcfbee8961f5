/*
 * Pays for products and lets time pass before the order is checked, so that the delivery falls
 * into another day, week or season. Most tests talk to the server directly through begin, which
 * starts a server inside an event and offers payAndWait to measure what a delivery adds. One test
 * uses the whole client to see the same rule on the screen. Throughout, a late delivery must count
 * for the period in which it was paid, and leave the offers, bonuses and passes of the new one
 * alone.
 */
import { describe, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { recharge } from '#game/recharge/RechargeManager';
import { DAY, HOUR, WEEK } from '#main/core/time/seconds';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { type EventName, nextRun } from '#server/events/schedule';
import { tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { Buyer, CONFIRM_VOUCHERS } from '#tests/recharge/Buyer';
import { buyProduct, payForProduct } from '#tests/recharge/buy';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

const tables = staticData();

/** A player at noon on the first day of an event. */
async function begin(event: EventName = 'treasure') {
  const server = await startServer({ tables });
  // The clock is set before the login, so the player's first visit already falls within the event.
  server.clock.set(nextRun(event, server).start + 12 * HOUR);
  const player = await TestPlayer.logIn(server);
  editPlayer(server, ({ character }) => void (character.global.max_level = 30));
  const counts = (items: string[]) => Promise.all(items.map((item) => player.count(item)));
  return {
    player,
    clock: server.clock,
    /** Pays, lets the time pass, and returns what the delivery adds. */
    async payAndWait(type: number, id: string | number, seconds: number, items: string[]) {
      const { orderid: orderId } = await payForProduct(player, type, id);
      server.clock.advance(seconds);
      // Counted after the wait, so anything that the passing time itself brings isn't mistaken for
      // part of the delivery.
      const before = await counts(items);
      await player.do('global_check_order', { orderId });
      return (await counts(items)).map((count, i) => count - before[i]);
    },
  };
}

/** The first day is signed, and the pass is paid on the fourth: it owes the days 1 and 4 to 7. */
describe.each([
  ['treasure', ProductType.LuckyTreasureSign, 'LT1001', { [Item.treasureKeys]: 3 + 5, [Item.diamonds]: 0 }],
  ['carnival', ProductType.CarnivalSign, 'HC1001', { [Item.fineGemKeys]: 1 + 3 + 5, [Item.diamonds]: 350 }],
  ['weekly', ProductType.SevenDaysSign, 'SD1001', { [Item.diamonds]: 50 + 120, [Item.gemKeys]: 0 }],
] as const)('the pass of the %s sign-in', (name, type, id, owed) => {
  const signIn = async ({ player }: Awaited<ReturnType<typeof begin>>) => {
    const { CustomActivity, SevenCarnival, SevenDaysSign } = (await player.character()).tasks;
    // The treasure sign-in is stored under a key that varies, so it is looked up by its pattern,
    // and the key found is also sent with the command.
    const key = Object.keys(CustomActivity).find((each) => /^LuckyTreasure.*Sign$/.test(each));
    if (name === 'weekly') return { record: SevenDaysSign, command: 'task_SevenDaysSign' };
    if (name === 'treasure') return { record: CustomActivity[key!], command: 'task_signIn', typ: key };
    const activityType = SevenCarnival?.HeroCarnivalSign ? 'HeroCarnivalSign' : 'GemCarnivalSign';
    return { record: SevenCarnival?.[activityType], command: 'task_carnivalSign', activityType };
  };

  it.each([1, 2])(
    'gives what it would have given in time and no more, if it comes %i week(s) later',
    async (weeks) => {
      const visit = await begin(name === 'weekly' ? undefined : name);
      const { player, clock } = visit;
      // The product sold here belongs to the hero carnival. If the gem carnival is the one
      // running, two weeks are skipped to reach the other.
      if (name === 'carnival' && !(await player.character()).tasks.SevenCarnival?.HeroCarnivalSign)
        clock.advance(2 * WEEK);
      // What remains in event are the extra arguments of the command: typ, activityType, or none
      // for the weekly sign-in. The record is taken out so that it isn't posted.
      const { command, record, ...event } = await signIn(visit);
      await player.do(command, { ...event, id: 1, price: 0 });
      // Three days after the first is the fourth, so days 2 and 3 stay unsigned and are not owed.
      clock.advance(3 * DAY);
      const gained = await visit.payAndWait(type, id, weeks * WEEK, Object.keys(owed));
      // Keys and values of owed come in the same order, so the gains line up. An item owed 0 must
      // not grow: the late treasure pass brings 3 + 5 = 8 keys and no diamonds.
      expect(gained).toEqual(Object.values(owed));
      // Read afresh after the delivery, when another sign-in may be running. If there is none, the
      // default stands in for it, as nothing can have been unlocked.
      const { record: next = { isPaid: false } } = await signIn(visit);
      expect(next).toMatchObject({ isPaid: false });
    },
  );
});

it('a pass that comes late leaves the next sign-in locked on the screen, too', async () => {
  const buyer = await Buyer.enter();
  const { game } = buyer;
  const onOk = vi.fn();
  expectError('global_check_order network error');
  game.line.lose('global_check_order', 'request');
  recharge.CreateOrder('SD1001', ProductType.SevenDaysSign, onOk);
  await buyer.wait(1);
  tap(CONFIRM_VOUCHERS);
  // The week may pass only once the check has been posted and lost. The skip runs no timer, so the
  // client's next attempt already meets the new week.
  await game.eventually(() => game.line.sent('global_check_order').length > 0);
  buyer.skip(WEEK);
  await game.eventually(() => onOk.mock.calls.length > 0);
  expect(TaskMgr.Instance.SevenDaysSign.isPaid).toBe(false);
});

it("the first bonus of a day isn't earned by a late delivery", async () => {
  const { player, payAndWait } = await begin();
  const buy = async () => {
    const before = await player.count(Item.diamonds);
    await buyProduct(player, ProductType.Diamonds, '1_1');
    return (await player.count(Item.diamonds)) - before;
  };
  // Uses up the bonus of the first day, so the order that is paid next was made without one.
  await buy();
  // Delivered on the second day, it still gives the plain 60 and not the 72 of a day's first
  // purchase.
  expect(await payAndWait(ProductType.Diamonds, '1_1', DAY, [Item.diamonds])).toEqual([60]);
  // The second day's bonus is still there: 72 for its first purchase, then 60. The calls are
  // awaited one after the other, so the order is certain.
  expect([await buy(), await buy()]).toEqual([72, 60]);
});

// The last columns are the wait, the number that can be bought afterwards, and the goods as
// diamonds, treasure keys and fine gem keys.
it.each([
  ['daily pack', 'treasure', ProductType.DailyGift, 104002, DAY, 1, [60, 0, 0]],
  ['treasure pack', 'treasure', ProductType.LuckyTreasureShop, 6021002, 2 * WEEK, 3, [60, 5, 0]],
  ['championship pack', 'limitChallenge', ProductType.LimitShopGift, 'LS3', DAY, 2, [0, 0, 3]],
] as const)(
  'a %s that comes late leaves the new ones for sale',
  async (_, event, type, id, seconds, limit, goods) => {
    const { player, payAndWait } = await begin(event);
    const items = [Item.diamonds, Item.treasureKeys, Item.fineGemKeys];
    expect(await payAndWait(type, id, seconds, items)).toEqual(goods);
    let bought = 0;
    // Buys until the server refuses. Had the late delivery used up one of the new packs, the daily
    // pack would stop at 0 instead of 1.
    while ((await buyProduct(player, type, id)).r === 0) bought++;
    expect(bought).toBe(limit);
  },
);

it('a track of the battle pass counts for the season in which it was paid', async () => {
  const { player, clock } = await begin();
  const pass = async () => (await player.do('task_battle_pass_list')).battle_pass as BattlePassRecord;
  const { endTime } = await pass();
  const { orderid: orderId } = await payForProduct(player, ProductType.BattlePass, 1001);
  // The season ends between the payment and the delivery.
  clock.set(endTime);
  // The mail is there before the order is checked. Lengths count in this comparison, so it must be
  // a single mail with two items, of which the second may be anything.
  expect(await player.mails('BATTLE_PASS_MAIL')).toMatchObject([{ items: [{ id: Item.coins }, {}] }]);
  await player.do('global_check_order', { orderId });
  // The delivery must not unlock the track in the new season, which starts at level 1.
  expect(await pass()).toMatchObject({ level: 1, isBuyMs1: false });
});
