/*
 * Runs the server's timed events on a clock that the tests move by hand, and checks which records
 * they leave, what can be claimed and what is mailed at the end. playerAt starts a server, sets
 * its clock an hour into a run, logs a player in and passes a level; later(days) then moves the
 * clock and logs in again, and the tests read records and mail after that login. Refusals are
 * compared by the code r of a reply, where 0 stands for success. Tests that expect a server error
 * announce it with expectError before the failing call.
 */
import { describe, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import sevenDaysTasks from '#bundles/excel/tables/tasks/SevenDaysTask';
import { DAY } from '#main/core/time/seconds';
import { EVENT_OVER, type EventRecord } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import { PRICE_CHANGED } from '#main/net/contracts/signIn';
import type { CarnivalRecord, WishTreeRecord } from '#main/net/contracts/smallEvents';
import { Item } from '#main/player/items/Item';
import { EventKind } from '#server/events/eventKind';
import { type EventName, latestRun, nextRun, schedule } from '#server/events/schedule';
import { Families } from '#server/Families';
import { findFamilies } from '#server/findFamilies';
import { ReplyCode } from '#server/Refusal';
import { ServerClock } from '#server/ServerClock';
import type { ServerSettings } from '#server/ServerSettings';
import { expectError } from '#tests/log';
import { buyProduct } from '#tests/recharge/buy';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

const names = Object.keys(schedule) as EventName[];

/** A player who has passed a level, an hour into a fresh run of an event. */
async function playerAt(
  level: number,
  event: EventName = 'wishTree',
  settings: Partial<ServerSettings> = {},
) {
  const server = await startServer({ tables: staticData(), ...settings });
  // nextRun looks ahead from the clock, so the run is a fresh one. The clock must be set before
  // the login, or the first records would belong to another time.
  server.clock.set(nextRun(event, server).start + 3600);
  let ann = await TestPlayer.logIn(server);
  if (level) await ann.do('pve_quick_pass', { levelId: level });
  // Moves the clock first and logs in second, since the tests read what the login finds. The ann
  // handed out below stays the first login, so go on with the player that later returns.
  const later = async (days: number) => {
    server.clock.advance(days * DAY);
    ann = await TestPlayer.logIn(server);
    return ann;
  };
  return { server, ann, later };
}

async function mailedTo(player: TestPlayer) {
  return (await player.mails('EVENT_ENDED_MAIL'))
    .flatMap(({ items }) => items ?? [])
    .map(({ id, count }) => `${count} ${id}`);
}

describe('the schedule', () => {
  it.each([-11, 0, 8, 13])(
    'in time zone %d keeps a race and one fair on, and brings each kind within four weeks',
    (zone) => {
      const clock = new ServerClock(zone);
      for (let day = 0; day < 400; day++) {
        clock.set(Date.UTC(2027, 0, 1, 7) / 1000 + day * DAY);
        const on = (...kinds: EventName[]) =>
          kinds.filter((name) => clock.now < latestRun(name, { clock }).showTime);
        expect([on('stageRush', 'powerRush', 'gemRush').length, on('treasure', 'darkmoon').length]).toEqual([
          1, 1,
        ]);
        for (const name of names) {
          const { start, finish } = nextRun(name, { clock });
          // The next run must lie strictly ahead: a run that starts this very second does not
          // count, one exactly 28 days away does.
          expect(start > clock.now && start <= clock.now + 28 * DAY, name).toBe(true);
          // dayOf leaves both ends unchanged only if they fall on a day boundary of the clock's
          // own zone.
          expect([clock.dayOf(start), clock.dayOf(finish)]).toEqual([start, finish]);
        }
      }
    },
  );
});

describe("an event's record", () => {
  /** Plays the stage rush with rules that count levels and note its end in the name. */
  async function withNotes() {
    // begin supplies the fields of a new record, onDeed changes them, and end writes its result
    // into the character. Because end appends to the name, ending twice would leave the note
    // twice, and a missed end would leave none.
    const kind = new EventKind<EventRecord & { passed: number }>('stageRush', {
      begin: () => ({ passed: 0 }),
      sign: ({ start }) => ({ start }),
      onDeed: (record, { kind }) => void (kind === 'levelPassed' && record.passed++),
      end: ({ passed }, { character }) => void (character.name += `ended with ${passed};`),
    });
    const others = (await findFamilies()).all.map((each) => ({ ...each, events: [] }));
    const families = new Families([...others, { events: [kind] }]);
    const game = await playerAt(9, 'stageRush', { families });
    const records = async (player: TestPlayer) =>
      Object.values((await player.character()).tasks.CustomActivity);
    return { ...game, records };
  }

  it('counts deeds while it runs, shows its results, and ends once', async () => {
    const { ann, later, records } = await withNotes();
    const [record, sign] = await records(ann);
    expect(record).toMatchObject({ activityType: 501, activityId: 501001, status: 2, passed: 1 });
    expect(sign).toMatchObject({ parentActivity: (record as EventRecord).typ });

    // Five days on, the run only shows its results: status is 3 and the further pass is not
    // counted.
    const showing = await later(5);
    await showing.do('pve_quick_pass', {});
    expect((await records(showing))[0]).toMatchObject({ status: 3, passed: 1 });

    expect(await records(await later(2))).toEqual([]);
    expect((await (await later(1)).character()).name).toBe('ended with 1;');
  });

  it('lets its player in when its rules throw, and begins once they work again', async () => {
    let isBroken = false;
    const rule = () => {
      if (isBroken) throw new RangeError('A row is missing');
      return {};
    };
    const kind = new EventKind('stageRush', { begin: rule, newDay: rule, end: rule });
    const others = (await findFamilies()).all.map((each) => ({ ...each, events: [] }));
    const { later } = await playerAt(9, 'stageRush', {
      families: new Families([...others, { events: [kind] }]),
    });
    const recordsAfter = async (days: number) =>
      Object.keys((await (await later(days)).character()).tasks.CustomActivity).length;
    isBroken = true;
    expectError(/The event "stageRush" failed to/);
    // A day later the failing newDay leaves the record in place. After 20 more days the old run is
    // over and its record is gone although end throws, while begin cannot make a new one: hence 1,
    // then 0.
    expect([await recordsAfter(1), await recordsAfter(20)]).toEqual([1, 0]);
    isBroken = false;
    expect(await recordsAfter(1)).toBe(1);
  });

  it.each(['HeroCarnivalTask', 'HundredEventRewards', 'SevenDaysReward', 'LimitTimeShop'])(
    'outside the calendar lets its player in when reading %s throws',
    async (broken) => {
      const { server } = await playerAt(18, 'carnival');
      const tables = server.realms.get(1)!.transact(({ call }) => call.tables);
      for (const method of ['rows', 'row'] as const) {
        // Bound before the spy replaces the method; reading tables[method] inside the mock would
        // call the mock itself without end.
        const read = tables[method].bind(tables) as (...args: unknown[]) => never;
        vi.spyOn(tables, method).mockImplementation((...args: unknown[]) => {
          if (args[0] === broken) throw new RangeError('A column is missing');
          return read(...args);
        });
      }
      expectError(/The event ".*" failed to/);
      // Every kind in the schedule starts within 28 days, so daily lookups for that long pass
      // through the start of each.
      for (let day = 0; day < 28; day++) {
        server.clock.advance(DAY);
        expect(server.realms.get(1)!.find('ann')).toBeDefined();
      }
    },
  );

  it('of any kind ends without an error after its tables have gone', async () => {
    const dataFolder = temporaryFolder();
    const before = await startServer({ dataFolder, tables: staticData() });
    const played = await (await TestPlayer.logIn(before, 'advanced')).character();
    await before.close();

    // The anchor binds the names in brackets to the start, while Carnival matches anywhere:
    // HeroCarnivalTask goes by the second part, LimitTimeShop by the first.
    const eventTable =
      /^(TimeLimitedRank|Limit|LuckyTreasure|Darkmoon|SkillResearch|WorldTree|HundredEvent|ShopNew)|Carnival/;
    const kept = Object.entries(staticData()).filter(([name]) => !eventTable.test(name));
    const server = await startServer({ dataFolder, tables: Object.fromEntries(kept) });
    server.clock.advance(30 * DAY);
    const { tasks } = await (await TestPlayer.logIn(server, 'advanced')).character();
    const starts = (records: object) => Object.values(records).map(({ start }) => start as number);
    expect(Math.min(...starts(tasks.CustomActivity))).toBeGreaterThan(
      Math.max(...starts(played.tasks.CustomActivity)),
    );
  });

  it('is replaced for a player who comes back during a later run', async () => {
    const { later, records } = await withNotes();
    // 21 days skip the end of the first run, so the login has to finish the old record, which adds
    // its note, and then begin a new one with passed at 0. The empty object in the expectation
    // stands for the sign record, whose fields do not matter here.
    const back = await later(21);
    expect(await records(back)).toMatchObject([{ status: 2, passed: 0 }, {}]);
    expect((await back.character()).name).toBe('ended with 1;');
  });
});

describe('the hundred event', () => {
  it('begins with the first level, and one claim takes every reached stage', async () => {
    const { ann } = await playerAt(0);
    expect((await ann.post('task_pickHundredevent')).r).toBe(ReplyCode.Locked);
    await ann.do('pve_quick_pass', { levelId: 4 });
    const { hundredevent } = await ann.do('task_pickHundredevent');
    expect(Object.keys((hundredevent as { list: object }).list)).toEqual(['2', '3', '4']);
    expect(await ann.count(Item.gemKeys)).toBe(30);
    expect((await ann.post('task_pickHundredevent')).r).toBe(ReplyCode.UsedUp);
  });

  it('mails what was reached in time, once', async () => {
    const { later } = await playerAt(2);
    // Six days on the time is up: level 3 no longer counts, so the mail holds only what level 2
    // earned.
    const late = await later(6);
    await late.do('pve_quick_pass', { levelId: 3 });
    expect((await late.post('task_pickHundredevent')).r).toBe(EVENT_OVER);
    expect(await mailedTo(await later(1))).toEqual(['10 Gbox1']);
  });
});

describe("the newcomer's offers", () => {
  const claim = async (player: TestPlayer, id: number) =>
    (await player.post('global_checkAndPick', { id })).r;
  const buy = async (player: TestPlayer, id: number) =>
    (await buyProduct(player, ProductType.NewPlayerDiscount, id)).r;

  it('are taken in order, once each, and the paid ones only by paying', async () => {
    const { ann } = await playerAt(11);
    // The calls in these arrays run from left to right, each awaited, so their order is part of
    // the test. Offers 2 and 3 are locked until offer 1 is taken; offer 2 refuses a claim but
    // accepts a payment, which opens offer 3.
    expect([await buy(ann, 2), await claim(ann, 3)]).toEqual([ReplyCode.Locked, ReplyCode.Locked]);
    expect([await claim(ann, 1), await claim(ann, 1)]).toEqual([0, ReplyCode.UsedUp]);
    expect([await claim(ann, 2), await buy(ann, 2), await claim(ann, 3)]).toEqual([
      ReplyCode.NotPossible,
      0,
      0,
    ]);
    expect(await ann.count(Item.gemKeys)).toBe(2);
  });

  it('count down from their level, and a login does not start that anew', async () => {
    const { later } = await playerAt(15);
    const ann = await later(3);
    expect((await ann.character()).global.NewPlayerDiscounts).toBeUndefined();
    await ann.do('pve_quick_pass', { levelId: 16 });
    // later logs in again; had that restarted the countdown, the claim after 1.1 days would still
    // succeed.
    expect(await claim(await later(1.1), 1)).toBe(EVENT_OVER);
  });
});

it('the seven-day challenge mails its finished tasks and their tiers at its end, once', async () => {
  const { ann, later } = await playerAt(30);
  const { taskList } = (await ann.character()).tasks.SevenDaysTask;
  const owed = sevenDaysTasks.rows
    .filter(({ _id }) => taskList[_id].isFinish)
    .reduce((sum, { DOReward }) => sum + DOReward, 0);
  const before = await mailedTo(await later(9));
  await later(1);
  // Mail from the ninth day is set aside by its text. Two logins follow it, so a second payment
  // would show up as an extra entry.
  const mailed = (await mailedTo(await later(1))).filter((stack) => !before.includes(stack));
  expect(mailed).toEqual([`${owed} 10001`, '20 90000']);
});

describe('the surveys', () => {
  const open = async (player: TestPlayer) =>
    ((await player.do('global_survey_info')).list as { id: string }[]).map(({ id }) => id);

  it('pay once after the submission, and the second follows the first', async () => {
    const { ann } = await playerAt(30);
    const pick = async (surveyId: number) => (await ann.post('global_survey_pick', { surveyId })).r;
    expect([await open(ann), await pick(1), await pick(2)]).toEqual([
      ['1'],
      ReplyCode.NotPossible,
      ReplyCode.Locked,
    ]);
    await ann.do('global_survey_submit', { surveyId: 1 });
    expect([await pick(1), await pick(1), await ann.count(Item.gemKeys)]).toEqual([0, ReplyCode.UsedUp, 10]);
    expect(await open(ann)).toEqual(['1', '2']);
  });

  it('mail a reward that was earned and left', async () => {
    const { ann, later } = await playerAt(20);
    await ann.do('global_survey_submit', { surveyId: 1 });
    // The reward comes by mail two days later and then counts as picked, so it cannot be had
    // twice.
    const late = await later(2);
    expect(await mailedTo(late)).toEqual(['10 Gbox1']);
    expect((await late.post('global_survey_pick', { surveyId: 1 })).r).toBe(ReplyCode.UsedUp);
  });
});

describe('the wish tree', () => {
  it('uncovers each slot once, starts over after the top one, and opens boxes by stages', async () => {
    // chance picks the last of the options on offer, which makes the draws predictable: with ten
    // slots left the result is index 9, slot 110, then 109 and so on down to 101.
    const { ann, later } = await playerAt(20, 'wishTree', { chance: (count) => count - 1 });
    await ann.give({ wishtree: 10 });
    expect((await ann.post('task_pickWorldTree', { id: 1 })).r).toBe(ReplyCode.Locked);
    const won: unknown[] = [];
    for (let i = 0; i < 10; i++) won.push((await ann.do('task_drawWorldTree')).id);
    expect(won.map(Number)).toEqual([110, 109, 108, 107, 106, 105, 104, 103, 102, 101]);
    expect((await ann.post('task_drawWorldTree')).r).toBe(ReplyCode.NotEnough);
    const tree = (await ann.do('task_getWorldTree')).WorldTree as WishTreeRecord;
    expect([tree.drawNum, Object.values(tree.taskList).every(({ weight }) => weight === 1)]).toEqual([
      2,
      true,
    ]);

    // The next run starts a new record: the box that was earned and not opened comes by mail, and
    // box 1 is locked again.
    const next = await later(28);
    expect(await mailedTo(next)).toContain('5 Gbox1');
    expect((await next.post('task_pickWorldTree', { id: 1 })).r).toBe(ReplyCode.Locked);
  });

  it('admits nobody below its level, and sells them no tickets', async () => {
    const { ann } = await playerAt(19);
    // With a ticket in hand the refusal can only come from the level, 19 being one short of the 20
    // used above.
    await ann.give({ wishtree: 1 });
    expect((await ann.post('task_drawWorldTree')).r).toBe(ReplyCode.Locked);
    expect((await ann.post('global_exchange', { shopId: 'wt02', count: 1 })).r).toBe(ReplyCode.Locked);
  });
});

describe('the carnival', () => {
  async function heroCarnival() {
    const game = await playerAt(18, 'carnival');
    const fetch = async (player: TestPlayer) =>
      (await player.do('task_SevenCarnival')).SevenCarnival as CarnivalRecord;
    // Carnivals take turns, and the one met first may be another kind. 14 days later it is the
    // hero carnival's turn.
    const ann = (await fetch(game.ann)).HeroCarnivalSign ? game.ann : await game.later(14);
    return { ...game, ann, fetch };
  }

  it('charges for a missed day, and its pass pays the days already signed', async () => {
    const { later } = await heroCarnival();
    const ann = await later(1);
    const sign = async (id: number, price = 0) =>
      (await ann.post('task_carnivalSign', { activityType: 'HeroCarnivalSign', id, price })).r;
    const diamonds = await ann.count(Item.diamonds);
    // It is the second day: day 3 lies ahead, and day 1 costs 50, so a price of 0 is refused.
    // Exactly 50 diamonds are gone at the end, which shows that the refused and repeated calls
    // charged nothing.
    expect([await sign(3), await sign(1), await sign(1, 50), await sign(1)]).toEqual([
      ReplyCode.NotPossible,
      PRICE_CHANGED,
      0,
      ReplyCode.UsedUp,
    ]);
    expect(await ann.count(Item.diamonds)).toBe(diamonds - 50);
    expect((await buyProduct(ann, ProductType.CarnivalSign, 'GC1001')).r).toBe(ReplyCode.NotPossible);
    await buyProduct(ann, ProductType.CarnivalSign, 'HC1001');
    expect([await ann.count(Item.gemKeys), await ann.count(Item.fineGemKeys)]).toEqual([1, 1]);
  });

  it("pays out a pass that is delivered late, and leaves the next carnival's unpaid", async () => {
    const { ann, later, fetch } = await heroCarnival();
    const order = { type: ProductType.CarnivalSign, id: 'HC1001' };
    const { orderid } = await ann.do('global_create_order', {
      ...order,
      type: String(order.type),
      customId: '',
    });
    await ann.give({ [Item.vouchers]: 648 });
    await ann.do('global_use_recharge_item', order);
    await ann.sendVoucherNotice(String(orderid), order.id);
    // The order is paid during one carnival but checked only in the next. Its pass still pays out,
    // 11 fine keys here, and must not mark the new GemCarnivalSign as paid.
    const next = await later(14);
    await next.do('global_check_order', { orderId: orderid });
    expect([await next.count(Item.fineGemKeys), (await fetch(next)).GemCarnivalSign?.isPaid]).toEqual([
      11,
      false,
    ]);
  });

  it("counts deeds, and pays a task once from its day on until the carnival's end", async () => {
    const { ann, later, fetch } = await heroCarnival();
    const pick = async (player: TestPlayer, taskId: number) =>
      (await player.post('task_pickSevenCarnival', { taskId })).r;
    await ann.give({ 20002: 100 });
    for (let i = 0; i < 6; i++) await ann.win(1);
    expect([await pick(ann, 101), await pick(ann, 101)]).toEqual([0, ReplyCode.UsedUp]);
    expect([await pick(ann, 201), await pick(ann, 102)]).toEqual([
      ReplyCode.NotPossible,
      ReplyCode.NotPossible,
    ]);
    const next = await later(1);
    expect([await pick(next, 201), (await fetch(next)).activityNum]).toEqual([0, 20]);
    expect(await pick(await later(6), 301)).toBe(EVENT_OVER);
  });

  it.each([true, false])(
    'mails unclaimed tasks once at its end, if the player took part (%s)',
    async (joins) => {
      const { server, ann, later } = await heroCarnival();
      // Reaching the hero carnival may have taken 14 days and brought mail, so the earlier stacks
      // are counted here and cut off below.
      const before = await mailedTo(ann);
      const realm = server.realms.get(1)!;
      realm.transact(({ call }) => {
        const { tasks } = call.other('ann')!.character;
        const record = tasks.SevenCarnival!;
        // Leaves the carnival as the only source of mail.
        Object.assign(tasks, { CustomActivity: {}, hundredevent: { endTime: 1e10 } });
        tasks.SevenDaysTask.taskList = {};
        // Exactly 101 and 201 are finished. The player who joins takes 101, which leaves 201 as
        // the one reward to be mailed; the one who never claims gets nothing.
        for (const [id, task] of Object.entries(record.taskList)) task.isFinish = ['101', '201'].includes(id);
      });
      if (joins) await ann.do('task_pickSevenCarnival', { taskId: 101 });
      const owed = realm.transact(({ call: { tables } }) =>
        tables.stacks(tables.row('HeroCarnivalTask', 201), 'rewards'),
      );
      // The carnival is over after these seven days, and the extra login on the eighth would
      // reveal a second mailing.
      await later(7);
      expect((await mailedTo(await later(1))).slice(before.length)).toEqual(
        joins ? owed.map(({ id, count }) => `${count} ${id}`) : [],
      );
    },
  );
});
