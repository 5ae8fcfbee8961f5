/*
 * Tests the rules of the two fairs by posting commands straight to a server, with no client in
 * between. `visitor` starts a server at the first second of a run and returns helpers that post
 * with the fair's key, advance the days, measure item changes and collect the fair's mail.
 * Refusals are checked by reply code, where 0 means success, and rewards by the change in the
 * player's counts. Several tests pass the end of the run to see what is refused, mailed or
 * restocked.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import type { DarkmoonCard, DarkmoonRecord } from '#main/net/contracts/darkmoon';
import { ProductType } from '#main/net/contracts/orders';
import { PRICE_CHANGED } from '#main/net/contracts/signIn';
import type { TreasureRecord } from '#main/net/contracts/treasure';
import { Item } from '#main/player/items/Item';
import { nextRun } from '#server/events/schedule';
import { ReplyCode } from '#server/Refusal';
import { StaticTables } from '#server/StaticTables';
import { buyProduct } from '#tests/recharge/buy';
import { startServer, TestPlayer } from '#tests/server/play';

/** A player in the first second of a run of a fair. */
async function visitor(fair: 'treasure' | 'darkmoon', level = 13) {
  const server = await startServer({ tables: staticData() });
  const { start, key: typ, edition } = nextRun(fair, server);
  // The clock has to stand at the start before the login, so that the player arrives while the
  // fair is running.
  server.clock.set(start);
  // The helpers read `visit.ann` at the moment of the call, because `later` replaces it with a
  // fresh login. A test should use `visit.ann` as well and not keep the old player in a variable.
  const visit = {
    typ,
    edition,
    ann: await TestPlayer.logIn(server),
    async later(days: number) {
      server.clock.advance(days * DAY);
      visit.ann = await TestPlayer.logIn(server);
    },
    // `data` is spread after `typ`, so a command can override the key, as the sign-in does with
    // its `Sign` suffix.
    code: async (command: string, data: object = {}) => (await visit.ann.post(command, { typ, ...data })).r,
    do: (command: string, data: object = {}) => visit.ann.do(command, { typ, ...data }),
    /** Returns by how much an action changes the count of an item. */
    async change(item: string, action: () => Promise<unknown>) {
      const before = await visit.ann.count(item);
      await action();
      return (await visit.ann.count(item)) - before;
    },
    /** Other events send the same kind of mail, but never with a fair's keys. */
    async mailed() {
      return (await visit.ann.mails('EVENT_ENDED_MAIL'))
        .map(({ items }) => items ?? [])
        .filter((items) => items.some(({ id }) => id === Item.treasureKeys || id === Item.masks))
        .flat()
        .map(({ id, count }) => `${count} ${id}`);
    },
  };
  // Passing level 13 opens the fairs; tests that want a player shut out pass 12.
  await visit.ann.do('pve_quick_pass', { levelId: level });
  return visit;
}

/**
 * Draws can return diamonds, so the price shows up in the balance only after these are taken into
 * account.
 */
const diamondsIn = (drawn: unknown) =>
  (drawn as DarkmoonCard[]).reduce((sum, { id, count }) => sum + (id === Item.diamonds ? count : 0), 0);

it.each(['treasure', 'darkmoon'] as const)(
  '%s mails nothing to a player whom it never admitted',
  async (fair) => {
    const visit = await visitor(fair, 12);
    await visit.ann.give({ [Item.stamina]: 200 });
    for (let day = 0; day < 2; day++) {
      for (let i = 0; i < 10; i++) await visit.ann.do('pve_sweep', { count: 1 });
      await visit.later(1);
    }
    // Progress is counted even for a player who is not admitted. Checking that a task is finished
    // proves there was something to mail, without which the empty mailbox would show nothing.
    const { taskList } = (await visit.ann.character()).tasks.CustomActivity[visit.typ] as TreasureRecord;
    expect(Object.values(taskList).some(({ isFinish }) => isFinish)).toBe(true);
    await visit.later(7);
    expect(await visit.mailed()).toEqual([]);
  },
);

describe('the lucky treasure', () => {
  it('takes keys while they cover a draw, and else diamonds', async () => {
    const visit = await visitor('treasure');
    await visit.ann.give({ [Item.treasureKeys]: 4, [Item.diamonds]: 1000 });
    const before = await visit.ann.count(Item.diamonds);
    // Four keys do not cover five draws, so this takes 280 diamonds and leaves the keys alone;
    // payment is not split. The single draw then takes one key, which leaves 3.
    const five = await visit.do('task_drawLabourDay', { count: 5, isFree: false });
    const one = await visit.do('task_drawLabourDay', { count: 1, isFree: false });
    expect(await visit.ann.count(Item.treasureKeys)).toBe(3);
    expect(await visit.ann.count(Item.diamonds)).toBe(
      before - 280 + diamondsIn(five.rewardList) + diamondsIn(one.rewardList),
    );
    expect(one.LabourDay).toMatchObject({ drawNum: 6 });
    expect(await visit.code('task_drawLabourDay', { count: 1, isFree: true })).toBe(ReplyCode.NotPossible);
    expect(await visit.code('task_drawLabourDay', { count: 3, isFree: false })).toBe(ReplyCode.NotPossible);
  });

  it('admits nobody below its level', async () => {
    const visit = await visitor('treasure', 12);
    expect(await visit.code('task_signIn', { typ: `${visit.typ}Sign`, id: 1, price: 0 })).toBe(
      ReplyCode.Locked,
    );
    expect(await visit.code('global_shopNewExchange', { id: 6021001, count: 1 })).toBe(ReplyCode.Locked);
  });

  it('signs each day once, charges for a missed one, and pays the advanced lane back', async () => {
    const visit = await visitor('treasure');
    const sign = (id: number, price = 0) => visit.code('task_signIn', { typ: `${visit.typ}Sign`, id, price });
    // On the first day, day 2 is still ahead, day 1 can be signed, and a second try finds it used
    // up.
    expect([await sign(2), await sign(1), await sign(1)]).toEqual([
      ReplyCode.NotPossible,
      0,
      ReplyCode.UsedUp,
    ]);
    await visit.later(2);
    await visit.ann.give({ [Item.diamonds]: 500 });
    // Two days later day 2 is a missed day. A request that still expects it to be free is refused,
    // and one that names the price of 50 goes through.
    expect(await sign(2)).toBe(PRICE_CHANGED);
    expect(await visit.change(Item.diamonds, () => sign(2, 50))).toBeLessThan(0);
    const buy = () => buyProduct(visit.ann, ProductType.LuckyTreasureSign, 'LT1001');
    // Days signed before the purchase are paid at once, here 3 keys. Day 3, signed afterwards,
    // pays both lanes together: 1 + 3.
    expect(await visit.change(Item.treasureKeys, buy)).toBe(3);
    expect(await visit.change(Item.treasureKeys, () => sign(3))).toBe(1 + 3);
    expect((await buy()).r).toBe(ReplyCode.UsedUp);
  });

  it("sells its own edition's wares while it runs, and restocks for the next run", async () => {
    const visit = await visitor('treasure');
    const take = (id: number) => visit.code('global_shopNewExchange', { id, count: 1 });
    // Four sets of wares take turns: edition 602001 has ware 6022001, 602002 has 6022101, and
    // 602005 is back at 6022001. The next edition's ware is therefore another one and must be
    // locked.
    const wareOf = (edition: number) => 6022001 + 100 * ((edition - 602001) % 4);
    // Enough crystals that the refusals below cannot come from an empty purse.
    await visit.ann.give({ [Item.crystals]: 9 });
    expect([await take(6021001), await take(6021001)]).toEqual([0, ReplyCode.UsedUp]);
    expect([await take(wareOf(visit.edition)), await take(wareOf(visit.edition + 1))]).toEqual([
      0,
      ReplyCode.Locked,
    ]);
    expect(
      await visit.change(Item.treasureKeys, () =>
        buyProduct(visit.ann, ProductType.LuckyTreasureShop, 6021002),
      ),
    ).toBe(5);
    // The id exists, but it belongs to the other fair's gifts, so the product type has to match as
    // well.
    expect((await buyProduct(visit.ann, ProductType.DarkMoonShop, 6021002)).r).toBe(ReplyCode.NotPossible);
    // A week later the other fair is running and the ware is refused. After one more week the
    // treasure is back, and the ware that was used up can be taken again.
    await visit.later(7);
    expect(await take(6021001)).toBe(EVENT_OVER);
    await visit.later(7);
    expect(await take(6021001)).toBe(0);
  });

  it('mails the boxes and tasks that were left unclaimed, once', async () => {
    const visit = await visitor('treasure');
    await visit.ann.give({ [Item.diamonds]: 2000 });
    let record: TreasureRecord | undefined;
    // Five rounds cost 5 × 280 = 1400 diamonds and make 25 draws. That finishes one task and
    // reaches boxes 1 and 2 but not 3.
    for (let i = 0; i < 5; i++)
      record = (await visit.do('task_drawLabourDay', { count: 5, isFree: false }))
        .LabourDay as TreasureRecord;
    expect(Object.values(record!.taskList).filter(({ isFinish }) => isFinish)).toHaveLength(1);
    const claim = (id: number) => visit.code('task_pickLabourDay', { id });
    expect([await claim(1), await claim(1), await claim(3)]).toEqual([0, ReplyCode.UsedUp, ReplyCode.Locked]);
    await visit.later(7);
    expect(await claim(2)).toBe(EVENT_OVER);
    await visit.later(7);
    // Box 1 was claimed and is not mailed again; box 2 and the finished task are. A second week
    // has passed by now, so a repeated mail would show up here.
    expect(await visit.mailed()).toEqual(['2 Gbox2', `5 ${Item.treasureKeys}`]);
  });
});

describe('the Darkmoon Faire', () => {
  it('deals every card once, prices the last ones by their share, and starts over in the same places', async () => {
    const visit = await visitor('darkmoon');
    const record = async () => (await visit.do('task_getDarkmoon')).Darkmoon as DarkmoonRecord;
    const { drawRandomList } = await record();
    await visit.ann.give({ [Item.masks]: 17, [Item.diamonds]: 144 });
    const dealt: DarkmoonCard[] = [];
    const prank = async (count: number) =>
      dealt.push(...((await visit.do('task_drowDarkmoon', { count })).rewardList as DarkmoonCard[]));
    // These are 17 cards for 17 masks, which leaves 3 in the pool. A request for five is then
    // refused, not cut down.
    for (const count of [1, 1, 5, 5, 5]) await prank(count);
    expect(await visit.code('task_drowDarkmoon', { count: 5 })).toBe(ReplyCode.NotPossible);
    // The last three cost their share of a round of five: 240 × 3 / 5 = 144. The expected value is
    // computed after the prank, so the slice already holds the three new cards.
    expect(await visit.change(Item.diamonds, () => prank(3))).toBe(diamondsIn(dealt.slice(17)) - 144);
    // `toSorted` copies, which keeps the pool's own order intact for the comparison with the fresh
    // record below.
    expect(dealt.map(({ _id }) => _id).sort()).toEqual(drawRandomList.toSorted());
    const fresh = await record();
    // The draw count runs on across pools, while the cards are all available again, each with a
    // positive weight.
    expect(fresh).toMatchObject({ drawCount: 20, refreshCount: 1, drawRandomList });
    expect(Object.values(fresh.drawList).every(({ weight }) => weight > 0)).toBe(true);
  });

  it('counts a chain on while a task waits, and mails all of it that was earned', async () => {
    const visit = await visitor('darkmoon');
    await visit.ann.give({ [Item.diamonds]: 4000 });
    // Thirteen rounds cost 13 × 240 = 3120 diamonds, enough to finish several tasks of the
    // spending chain while its first is still unclaimed.
    for (let i = 0; i < 13; i++) await visit.do('task_drowDarkmoon', { count: 5 });
    const claim = (taskId: number) => visit.code('task_pickTaskDarkmoon', { taskId });
    const { taskList } = (await visit.do('task_getDarkmoon')).Darkmoon as DarkmoonRecord;
    // Task ids carry the edition in the digits above 100,000, so the remainder finds the spending
    // task in whichever edition is running.
    const spending = Object.keys(taskList)
      .map(Number)
      .find((id) => id % 100_000 === 1001)!;
    // A later task cannot be claimed before the one ahead of it, and a claimed one cannot be
    // claimed again.
    expect([await claim(spending + 1), await claim(spending), await claim(spending)]).toEqual([
      ReplyCode.NotPossible,
      0,
      ReplyCode.NotPossible,
    ]);
    for (const id of [1, 2, 4]) await visit.do('task_pickTotalDarkmoon', { id });
    await visit.later(7);
    // Box 3 was left out on purpose and brings the 50 wands. The rest of the chain brings 2 + 3
    // masks, although those tasks had not yet come up for claiming.
    expect(await visit.mailed()).toEqual([`50 ${Item.wands}`, `${2 + 3} ${Item.masks}`]);
  });

  it('brings other tasks and wares each of four times', async () => {
    const data = staticData();
    const tables = new StaticTables(data);
    const server = await startServer({ tables: data });
    const seen = new Set<string>();
    for (let fair = 0; fair < 4; fair++) {
      // With the clock at the start of one run, `nextRun` has to give the following one, so the
      // loop visits four different fairs.
      const { start, key: typ } = nextRun('darkmoon', server);
      server.clock.set(start);
      const ann = await TestPlayer.logIn(server);
      if (fair === 0) await ann.do('pve_quick_pass', { levelId: 13 });
      const { taskList, activityId } = (await ann.do('task_getDarkmoon', { typ })).Darkmoon as DarkmoonRecord;
      const wares = tables.rows('ShopNew').filter(({ templateId }) => templateId === activityId);
      const goods = wares.flatMap(({ payReward }) => payReward!.map(({ id }) => id));
      const tasks = Object.keys(taskList).map((id) => tables.row('DarkmoonTask', id)!.taskType);
      expect([tasks.length, goods.length]).toEqual([6, 9]);
      seen.add(`tasks ${tasks.sort()}`).add(`wares ${goods}`);
    }
    // Four task sets and four ware lists, all different, make eight entries; a repeated set would
    // make the count smaller.
    expect(seen.size).toBe(8);
  });

  it('sells its gifts and the older packs up to their limits', async () => {
    const visit = await visitor('darkmoon');
    for (const [type, id] of [
      [ProductType.DarkMoonShop, 6031002],
      [ProductType.AprilFoolDayShop, 'AF1003'],
    ] as const) {
      const codes: number[] = [];
      // The limit is three purchases for either product, so the fourth is refused.
      for (let i = 0; i < 4; i++) codes.push((await buyProduct(visit.ann, type, id)).r);
      expect(codes).toEqual([0, 0, 0, ReplyCode.UsedUp]);
    }
    // Three gifts of 5 masks and three packs of 20 make 75, so the refused orders delivered
    // nothing.
    expect(await visit.ann.count(Item.masks)).toBe(3 * 5 + 3 * 20);
  });
});
