/*
 * Plays the task commands against a test server and compares reply codes, item counts and stored
 * state with what a player should get. A fresh `Doer` in `ann` precedes each test, and the helpers
 * `code` and `gainOf` act on that player. The tests move the clock with `ann.wait`, so the order
 * of waits and commands decides which day, week or cycle a command falls into.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import signIn from '#bundles/excel/tables/tasks/NewPlayerSignIn';
import { seriesAttributes } from '#bundles/excel/things/gear';
import { DAY } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { ReplyCode } from '#server/Refusal';
import { buyProduct } from '#tests/recharge/buy';
import { startServer, TestPlayer } from '#tests/server/play';
import { Doer } from '#tests/tasks/Doer';

/**
 * The helpers read this when they run, so a test that assigns another `Doer` moves them to that
 * player as well.
 */
let ann: Doer;

const code = async (command: string, data = {}) => (await ann.player.post(command, data)).r;

/** Returns how the count of an item changes during a command. */
async function gainOf(item: string, act: () => Promise<unknown>): Promise<number> {
  // Has to be read before the command starts. Spending gives a negative result: a price of 20
  // returns -20.
  const before = await ann.player.count(item);
  await act();
  return (await ann.player.count(item)) - before;
}

beforeEach(async () => {
  ann = await Doer.start();
  ann.getRich();
});

describe('daily and weekly tasks', () => {
  it('pay once and only when finished, and start anew with their period', async () => {
    // The three codes tell the stages apart: locked before the first level, not possible while the
    // task is unfinished, used up once it is claimed.
    expect(await code('task_pick_daily_task', { taskId: 1 })).toBe(ReplyCode.Locked);
    await ann.passLevels(1);
    expect(await code('task_pick_daily_task', { taskId: 1 })).toBe(ReplyCode.NotPossible);
    await ann.claimDailyTask();
    expect(await code('task_pick_daily_task', { taskId: 1 })).toBe(ReplyCode.UsedUp);
    expect(await ann.tasks()).toMatchObject({
      dailyTaskActivityNum: 10,
      weeklyTask: { 1: { count: 1 }, 2: { count: 3 } },
    });

    // Six days end the daily period but not the weekly one, so weekly task 2 keeps its count of 3.
    // The seventh day, waited for below, clears that as well.
    ann.wait(6 * DAY);
    const fresh = { count: 0, isFinish: false, isPicked: false };
    expect(await ann.tasks()).toMatchObject({
      dailyTask: { 1: fresh },
      dailyTaskActivityNum: 0,
      weeklyTask: { 2: { count: 3 } },
    });
    ann.wait(DAY);
    expect((await ann.tasks()).weeklyTask[2]).toEqual(fresh);
  });

  async function finishSomeTasks(): Promise<void> {
    for (let i = 0; i < 6; i++) await ann.winNextLevel();
    for (let i = 0; i < 3; i++) await ann.raiseSkill();
    for (let i = 0; i < 5; i++) await ann.raiseGear();
  }

  it('one claim takes all finished tasks and all tiers that they reach', async () => {
    await finishSomeTasks();
    await ann.player.do('global_quickPicked', { type: 2, levelId: 0 });
    const { global, tasks } = await ann.player.character();
    // The actions must earn enough for tier 2 but not for tier 3. If a change to the tasks lifts
    // the total to 60, the upper bound fails before the list of tiers is compared.
    expect(tasks.dailyTaskActivityNum).toBeGreaterThanOrEqual(40);
    expect(tasks.dailyTaskActivityNum).toBeLessThan(60);
    expect(global.CornucopiaActive).toBe(tasks.dailyTaskActivityNum);

    expect(Object.keys(tasks.dailyTaskActivity)).toEqual(['1', '2']);
    expect(await code('task_pick_daily_task_activity', { activityId: 2 })).toBe(ReplyCode.UsedUp);
  });

  it('the claim of a tier takes those below it, too', async () => {
    await finishSomeTasks();
    // Claiming the tasks one by one raises the activity but leaves the tiers untaken, so the tier
    // commands below still have something to grant.
    for (const [taskId, { isFinish }] of Object.entries((await ann.tasks()).dailyTask))
      if (isFinish) await ann.player.do('task_pick_daily_task', { taskId });
    expect(await code('task_pick_daily_task_activity', { activityId: 3 })).toBe(ReplyCode.Locked);
    expect(
      await gainOf(Item.coins, () => ann.player.do('task_pick_daily_task_activity', { activityId: 2 })),
    ).toBe(2000);
    expect(Object.keys((await ann.tasks()).dailyTaskActivity)).toEqual(['1', '2']);
    expect(await code('task_pick_daily_task_activity', { activityId: 1 })).toBe(ReplyCode.UsedUp);
  });
});

it('a tier grants its gem, its piece with the attributes shown, its hero and a single stack', async () => {
  const att1 = String(seriesAttributes[0]);
  // An activity of 0 puts the tier within reach without any finished task. `rewards` holds one
  // object where `equipRewards` holds a list, which is the single stack of the title.
  const tier = {
    _id: '1',
    activityValue: 0,
    gemRewards: { id: '6005', type: 2, quality: 3, count: 2 },
    equipRewards: [{ uid: '301031', att1 }],
    heroRewards: { id: '71001', type: 1 },
    rewards: { id: Item.coins, count: 7 },
  };
  const blank = { _id: '2', activityValue: 0, gemRewards: {}, heroRewards: {} };
  ann = await Doer.start({ ...staticData(), DailyActiveRewards: [tier, blank] });
  await ann.passLevels(1);
  // Counted after the level is passed, so that coins from it can't blur the 7 of the tier.
  const coins = await ann.player.count(Item.coins);
  const reply = await ann.player.do('task_pick_daily_task_activity', { activityId: 1 });
  const { gemList = {}, equipmentList = {}, heroList = {} } = reply;
  // `toMatchObject` lets objects have more fields but wants arrays of equal length, so each list
  // must hold exactly one entry. The two gems are one entry with a count of 2.
  expect([gemList, equipmentList, heroList].map((list) => Object.values(list))).toMatchObject([
    [{ id: '6005', type: 2, quality: 3, count: 2 }],
    [{ id: '301031', attributes: { [`1_${att1}`]: { id: att1 } } }],
    [{ id: '71001' }],
  ]);
  expect(await ann.player.count(Item.coins)).toBe(coins + 7);
});

it("only a developer's server skips a main task", async () => {
  expect(await code('task_pickMainTask')).toBe(ReplyCode.NotPossible);
  expect((await ann.player.do('task_passMainTask')).mainTask).toMatchObject({ taskId: '102' });
  const bob = await TestPlayer.logIn(await startServer({ tables: staticData(), developer: false }));
  expect((await bob.post('task_passMainTask')).r).not.toBe(0);
});

it("the challenge starts with its level, holds back later days' rewards and ends after ten days", async () => {
  await ann.passLevels(5);
  expect((await ann.tasks()).SevenDaysTask.endTime).toBe(0);
  await ann.passLevels(12);
  expect(await gainOf(Item.diamonds, () => ann.player.do('task_pick_seven_day_task', { taskId: 101 }))).toBe(
    30,
  );
  expect(await code('task_pick_seven_day_task', { taskId: 201 })).toBe(ReplyCode.Locked);
  ann.wait(DAY);
  await ann.player.do('task_pick_seven_day_task', { taskId: 201 });
  expect((await ann.tasks()).SevenDaysTask).toMatchObject({ day: 2, activityNum: 20 });
  // Together with the day waited above this makes 1 + 9 = 10 days. The lock on task 301 now comes
  // from the end of the challenge, not from a day still to come.
  ann.wait(9 * DAY);
  expect(await code('task_pick_seven_day_task', { taskId: 301 })).toBe(ReplyCode.Locked);
});

it('the challenge outlasts a start with a date of long ago', async () => {
  await ann.passLevels(12);
  // The two jumps cancel out. The heartbeat after each lets the server meet that date, so a
  // challenge that the wrong date had ended would refuse the claim below.
  for (const away of [-400 * DAY, 400 * DAY]) {
    ann.wait(away);
    await ann.player.do('global_heartbeat');
  }
  await ann.player.do('task_pick_seven_day_task', { taskId: 101 });
});

describe('the weekly sign-in', () => {
  const sign = (id: number, price = 0) => ann.player.do('task_SevenDaysSign', { id, price });

  beforeEach(() => ann.passLevels(1));

  it('takes the usual price from a page that names none', async () => {
    ann.wait(DAY);
    expect(await gainOf(Item.diamonds, () => ann.player.do('task_SevenDaysSign', { id: 1 }))).toBe(-20);
  });

  it('is free today, costs diamonds for a missed day and refuses the days to come', async () => {
    // Makes day 2 today, day 1 missed and day 3 still to come, the three cases tried below.
    ann.wait(DAY);
    expect(await gainOf(Item.diamonds, () => sign(2))).toBe(0);
    expect(await gainOf(Item.diamonds, () => sign(1, 20))).toBe(-20);
    expect([
      await code('task_SevenDaysSign', { id: 2, price: 0 }),
      await code('task_SevenDaysSign', { id: 3, price: 0 }),
    ]).toEqual([ReplyCode.UsedUp, ReplyCode.NotPossible]);
  });

  it('its pass pays the days signed before and after, until the cycle ends', async () => {
    const buyPass = () => buyProduct(ann.player, ProductType.SevenDaysSign, 'SD1001');
    // Signed before the purchase, so the 50 diamonds that the pass owes for this day arrive with
    // the payment itself.
    await sign(1);
    expect(await gainOf(Item.diamonds, buyPass)).toBe(50);
    expect((await buyPass()).r).toBe(ReplyCode.UsedUp);
    // The machine has a date of long ago for a while.
    for (const away of [-400 * DAY, 400 * DAY]) {
      ann.wait(away);
      await ann.player.do('global_heartbeat');
    }
    // Three days after day 1 it is day 4. The 170 diamonds show that the pass has outlived the
    // jumps of the clock.
    ann.wait(3 * DAY);
    expect(await gainOf(Item.diamonds, () => sign(4))).toBe(50 + 120);
    // 3 + 4 = 7 days complete the cycle. The new one begins with no signed days and without the
    // pass.
    ann.wait(4 * DAY);
    expect((await ann.tasks()).SevenDaysSign).toEqual({
      reFreshTime: ann.server.clock.today + 7 * DAY,
      isPaid: false,
      SevenDaysSignList: {},
    });
  });
});

it('the fourteen-day sign-in counts the days of play, signs all that are due and closes after the last', async () => {
  const fetch = async () => (await ann.player.do('task_getNewPlayerSignIn')).NewPlayerSignIn;
  expect(await code('task_getNewPlayerSignIn')).toBe(ReplyCode.Locked);
  await ann.passLevels(2);
  await fetch();
  ann.wait(3 * DAY);
  await fetch();
  // The three days waited bring one more day of play, not three, and the second fetch on the same
  // day adds nothing, so the count is 2.
  expect(await fetch()).toMatchObject({ loginNum: 2, signNum: 0 });
  const { items = {}, NewPlayerSignIn } = await ann.player.do('task_NewPlayerSignIn');
  expect(NewPlayerSignIn).toMatchObject({ signNum: 2 });
  expect(Object.keys(items)).toEqual(expect.arrayContaining([Item.diamonds, expect.stringMatching(/^900/)]));
  expect(await code('task_NewPlayerSignIn')).toBe(ReplyCode.UsedUp);
  // Twelve more days, each signed at once, bring the 2 signed days to 14.
  for (let day = 3; day <= 14; day++) {
    ann.wait(DAY);
    await ann.player.do('task_NewPlayerSignIn');
  }
  expect(await code('task_getNewPlayerSignIn')).toBe(ReplyCode.Locked);
});

it('the fourteen-day sign-in mails the days that were played but not signed, once', async () => {
  const mailed = async () => (await ann.player.mails('EVENT_ENDED_MAIL')).flatMap(({ items = [] }) => items);
  await ann.passLevels(2);
  await ann.player.do('task_NewPlayerSignIn');
  // Adds days 2 and 3 as played but unsigned, which are rows 1 and 2 of the table when the due
  // rewards are gathered below.
  for (let day = 0; day < 2; day++) {
    ann.wait(DAY);
    await ann.player.do('task_getNewPlayerSignIn');
  }
  ann.wait(17 * DAY);
  // Cuts off the items mailed earlier. Reading the mails twice afterwards, a day apart, would
  // reveal a second delivery, since the comparison wants exactly as many items as are due.
  const before = (await mailed()).length;
  ann.wait(DAY);
  await mailed();
  ann.wait(DAY);
  const due = signIn.rows.slice(1, 3).flatMap(({ rewards }) => rewards);
  expect((await mailed()).slice(before)).toMatchObject(due);
});

it('the check-in allows its ads a day until its week is over', async () => {
  const tables = staticData();
  const channels = { _id: 'TikTok_Newplayer_CheckIn_Channel', jsonValue: ['all'] };
  // Hides the outer `ann`, so `code` and `gainOf` would ask the wrong player in this test.
  const ann = await Doer.start({ ...tables, Config: [...(tables.Config as object[]), channels] });
  const checkIn = () => ann.player.post('global_watch_ad', { id: '1601', isFinish: true });
  const { count } = (await ann.player.do('task_getNewplayerCheckIn')).NewplayerCheckIn as { count: number };
  expect((await checkIn()).NewplayerCheckIn).toMatchObject({ count: count - 1, pickCount: 1 });
  ann.wait(DAY);
  expect((await ann.tasks()).NewplayerCheckIn?.count).toBe(count);
  ann.wait(6 * DAY);
  expect((await checkIn()).r).toBe(ReplyCode.Locked);
});

it('recharge tasks follow the payments, and their next cycle keeps the surplus', async () => {
  const list = () => ann.player.do('task_recharge_git_list');
  await ann.passLevels(12);
  await buyProduct(ann.player, ProductType.SevenDaysSign, 'SD1001');
  await ann.player.do('task_pick_recharge_gift', { id: 2 });
  expect([
    await code('task_pick_recharge_gift', { id: 2 }),
    await code('task_pick_recharge_gift', { id: 3 }),
  ]).toEqual([ReplyCode.UsedUp, ReplyCode.NotPossible]);

  // Writes the total straight into the character's record, so no further payments are needed to
  // reach the later tasks.
  ann.realm.transact(({ call }) =>
    Object.assign(call.other('ann')!.character.global, { recharge_gift_total: 660 }),
  );
  await list();
  // Task 2 is claimed already, so these six complete the seven and let the next cycle begin.
  for (const id of [1, 3, 4, 5, 6, 7]) await ann.player.do('task_pick_recharge_gift', { id });
  // The finished cycle uses up 648 of the 660 and carries 12 over, enough for task 1 of the new
  // cycle but not for task 2.
  expect(await list()).toMatchObject({
    recharge_gift_total: 12,
    rechargeGift: { 1: { isFinish: true, isPicked: false }, 2: { isFinish: false, isPicked: false } },
  });
});
