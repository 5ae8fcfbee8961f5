/*
 * Checks that neither a faulty command nor an impossible claim by a client gets into a player's
 * record. For the first, `withCommand` adds a command whose handler the test supplies; the handler
 * makes a valid change, then does the damage, and the stored records must equal those from before.
 * For the second, tests send real commands while moving the server's clock by hand, because much
 * of what is possible depends on the time passed since a battle started. Battle tests begin with
 * `veteran`, which wins level 1 under the same rules.
 */
import { describe, expect, it } from 'vitest';
import { DAY, HOUR } from '#main/core/time/seconds';
import { contract } from '#main/net/contract';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import { command } from '#server/commands/command';
import { grant, pay, setCount } from '#server/player/items';
import { ReplyCode } from '#server/Refusal';
import { expectError } from '#tests/log';
import { clubs, familiesWith } from '#tests/server/clubs';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

/** A server with one more command, "trial", and two players. */
async function withCommand(handler: (call: Call) => object | undefined) {
  const trial = command(contract({}), (_, call) => handler(call));
  const server = await startServer({ families: await familiesWith({ commands: { trial } }) });
  // Bob has to exist before the trial runs, since handlers reach for him with `call.other` and
  // `call.as`.
  await TestPlayer.logIn(server, 'bob');
  const records = () => ['ann', 'bob'].map((account) => server.realms.get(1)!.find(account));
  return { ann: await TestPlayer.logIn(server), records };
}

// The first handler returns a promise that rejects, so its failure would come after the command
// has ended. The second returns normally but leaves the record malformed, which `Object.assign`
// gets past the type checker.
it.each<[string, (call: Call) => object]>([
  ['must not be async', async () => Promise.reject(new Error('Too late'))],
  ['player.mails is null', (call) => Object.assign(call.player, { mails: null })],
])('a handler that would spoil the record fails with "%s"', async (message, fault) => {
  expectError(message, 1);
  const { ann, records } = await withCommand((call) => {
    // A valid payment comes first, so that there is a change to lose when the fault strikes.
    pay(call, [{ id: Item.coins, count: 1 }]);
    return fault(call);
  });
  const before = records();
  expect((await ann.post('trial')).r).toBe(ReplyCode.Broken);
  expect(records()).toEqual(before);
});

describe('counts', () => {
  // Some of these faults pass through `pay`, `grant` or `setCount`; others write straight into the
  // record or a shared one, so checks in those functions alone would not do. For the unsafe total,
  // a new player's 5000 coins plus `MAX_SAFE_INTEGER` exceed what a number holds exactly.
  it.each<[string, (call: Call) => unknown]>([
    ['a negative price', (call) => pay(call, [{ id: Item.coins, count: -50 }])],
    ['a price that is no number', (call) => pay(call, [{ id: Item.coins, count: Number.NaN }])],
    ['a price in an unknown item', (call) => pay(call, [{ id: 'undefined', count: 1 }])],
    ['a negative reward', (call) => grant(call, [{ id: Item.coins, count: -1 }])],
    ['half a piece', (call) => grant(call, [{ id: '101', count: 0.5, rtype: 1 }])],
    ['an unknown item', (call) => grant(call, [{ id: 'coins', count: 1 }])],
    ['an unknown gem', (call) => grant(call, [{ id: '6003_2_1', count: 1, rtype: 2 }])],
    ['an unknown kind of reward', (call) => grant(call, [{ id: Item.coins, count: 1, rtype: 9 }])],
    ['a total that is not safe', (call) => grant(call, [{ id: Item.coins, count: Number.MAX_SAFE_INTEGER }])],
    ['a total set by hand', (call) => setCount(call.player, Item.coins, Number.NaN)],
    ["another player's total", (call) => setCount(call.other('bob')!, Item.coins, -1)],
    ['a count of pieces', (call) => (call.player.equipments.e1.count -= 2)],
    ['a counter that is no number', (call) => (call.player.character.global.sweepCount = Number.NaN)],
    [
      'an endless shared count',
      (call) => call.shared(clubs).put('1', Object.assign({ id: '1', funds: 0 }, { kills: 1 / 0 })),
    ],
    ['a deed without an amount', (call) => call.did('monsterKilled', Number.NaN)],
  ])('%s fails the whole command', async (_, fault) => {
    expectError('RangeError');
    const { ann, records } = await withCommand((call) => {
      // This diamond is granted correctly, and must still be gone once the fault has failed the
      // command.
      grant(call, [{ id: Item.diamonds, count: 1 }]);
      fault(call);
      return {};
    });
    const before = records();
    expect((await ann.post('trial')).r).toBe(ReplyCode.Broken);
    // Bob's record is compared as well, since one of the faults is aimed at him.
    expect(records()).toEqual(before);
  });

  it('a reply carries each changed total and each addition once, and nothing of other players', async () => {
    const { ann } = await withCommand((call) => {
      pay(call, [{ id: Item.coins, count: 70 }]);
      grant(call, [
        { id: '6001_1_1', count: 2, rtype: 2 },
        { id: '201', count: 1, rtype: 1 },
      ]);
      // Bob's gains are made within ann's command, but must not turn up in her reply.
      grant(call.as('bob')!, [
        { id: 'wallup', count: 1 },
        { id: '301', count: 1, rtype: 1 },
      ]);
      // Only this second grant is returned by the handler. The reply must merge it with piece 201
      // from the first grant, without listing 202 twice.
      return grant(call, [
        { id: Item.diamonds, count: 5 },
        { id: '202', count: 1, rtype: 1 },
      ]);
    });
    const { items, equipmentList, gemList } = await ann.do('trial');
    // Items carry the new totals, not the differences: 5000 - 70 = 4930 coins and 300 + 5 = 305
    // diamonds.
    expect(items).toEqual({
      [Item.coins]: { id: Item.coins, count: 4930 },
      [Item.diamonds]: { id: Item.diamonds, count: 305 },
    });
    expect(
      Object.values(equipmentList!)
        .map(({ id }) => id)
        .sort(),
    ).toEqual(['201', '202']);
    expect(gemList).toMatchObject([{ uid: '6001_1_1', count: 2 }]);
  });

  it('only boxes and chest keys can be used', async () => {
    const ann = await TestPlayer.logIn(await startServer());
    await ann.give({ 20001: 200, SkillChestKey: 1 });
    // Ann owns 200 and asks for 150, so it is the kind of item that is refused and not the amount.
    expect((await ann.post('global_useItem', { itemId: '20001', count: 150 })).r).toBe(ReplyCode.NotPossible);
    const { items } = await ann.do('global_useItem', { itemId: 'SkillChestKey', count: 1 });
    // A total that falls to zero is still reported, or the client would keep showing the key.
    expect(items).toEqual({ SkillChestKey: { id: 'SkillChestKey', count: 0 } });
  });
});

it("an ad's cool-down outlasts midnight, and its daily limit does not", async () => {
  const server = await startServer();
  // The clock starts 700 seconds before a midnight, so the waits below run across it.
  server.clock.set(server.clock.today + 2 * 86_400 - 700);
  const ann = await TestPlayer.logIn(server);
  const codes = [];
  // Counted from midnight, the tries fall at -700, -500, -400, -100, 50, 200, 500, 800 and 1100
  // seconds. The one at 50 is too soon because only 150 seconds have passed since -100, new day or
  // not. Those at 200, 500 and 800 use up the new day's three, although three had succeeded the
  // day before.
  for (const wait of [0, 200, 100, 300, 150, 150, 300, 300, 300]) {
    server.clock.advance(wait);
    codes.push((await ann.post('global_watch_ad', { id: '5', isFinish: true })).r);
  }
  const { TooSoon, UsedUp } = ReplyCode;
  expect(codes).toEqual([0, TooSoon, 0, 0, TooSoon, 0, 0, 0, UsedUp]);
});

describe('battles', () => {
  const { NotPossible } = ReplyCode;

  /** Outside developer mode, with the first level won. */
  async function veteran() {
    const server = await startServer({ developer: false });
    const ann = await TestPlayer.logIn(server);
    const result = { levelId: 1, pipeCount: 5, hpRate: 100, time: 70, ...ann.seal() };
    await ann.do('pve_game_start', { levelId: 1 });
    // Without this wait the win would be refused. The report claims 70 seconds for 35 on the
    // clock, which fits play at double speed.
    server.clock.advance(35);
    await ann.do('pve_game_over', result);
    return { ann, server, clock: server.clock, result };
  }

  it('a level is not won at once, nor on the ticket of another', async () => {
    const { ann, clock, result } = await veteran();
    await ann.do('pve_game_start', { levelId: 2 });
    expect((await ann.post('pve_game_over', { ...result, levelId: 2 })).r).toBe(NotPossible);
    clock.advance(35);
    // Enough time has passed by now, but the open ticket is for level 2 and the report names level
    // 1.
    expect((await ann.post('pve_game_over', result)).r).toBe(NotPossible);
    // Neither refusal may use up the ticket, as this report still relies on it.
    await ann.do('pve_game_over', { ...result, levelId: 2 });
  });

  it('a level may be given up at once', async () => {
    const { ann, result } = await veteran();
    await ann.do('pve_game_start', { levelId: 2 });
    // The clock has not moved since the start: a defeat, with `hpRate` at 0, needs no minimum
    // time.
    await ann.do('pve_game_over', { ...result, levelId: 2, pipeCount: 1, hpRate: 0 });
  });

  it('a special skill is achieved only after a wave, and only of an unlocked skill', async () => {
    const { ann, clock, result } = await veteran();
    const achieved = [];
    for (const pipeCount of [1, 2]) {
      await ann.do('pve_game_start', { levelId: 1 });
      clock.advance(35);
      // The achievements go into the seal itself, and `sealed` is spread last below so that it
      // replaces the older seal in `result`.
      const sealed = ann.seal({ skill_achievement: { 12: '7001', 14: '7005' } });
      await ann.do('pve_game_over', { ...result, pipeCount, hpRate: 0, ...sealed });
      achieved.push(Object.keys((await ann.character()).achievement.SkillAchieve));
    }
    // Both runs report the same two skills. With `pipeCount` 1 nothing counts; with 2 only 7001
    // does, since 7005 is still locked.
    expect(achieved).toEqual([[], ['7001']]);
  });

  it.each([
    // Ten layers take 290 seconds to spawn, or 145 at double speed.
    [11, 145, 0],
    [11, 30, NotPossible],
    [999, 30 * 86_400, NotPossible],
  ])('abyss layer %i after %i seconds gets the code %i', async (abysmNum, seconds, code) => {
    const { ann, clock } = await veteran();
    await ann.do('pve_abysm_start');
    clock.advance(seconds);
    // The huge `killNum` is the same in all cases, so it is not what gets the latter two refused.
    const { r } = await ann.post('pve_abysm_over', { abysmNum, isPass: false, killNum: 1e7, ...ann.seal() });
    expect(r).toBe(code);
  });

  it('the phantom boss does not fall forty times in a moment', async () => {
    const { ann, clock } = await veteran();
    const { monsterId, uid } = (await ann.do('task_phatom_start')).phatom as Record<string, string>;
    const fight = { monsterId, uid, phatomData: { maxLevel: 40, maxHarm: 1, maxHp: 1 } };
    expect((await ann.post('task_phatom_write', fight)).r).toBe(NotPossible);
    clock.advance(20);
    // The claim of 40 is accepted after 20 seconds, but what is recorded is cut down to 16.
    await ann.do('task_phatom_over', fight);
    // No player of level 1 gets so far, however long they take.
    expect((await ann.character()).tasks.phatom.historyMaxLevel).toBe(16);
  });

  it('idle hours in the abyss count for no more layers than the player has passed levels', async () => {
    const { ann, clock, server } = await veteran();
    // The level is written into the record directly, which spares the test winning twelve levels.
    editPlayer(server, ({ character }) => void (character.global.max_level = 12));
    const idle = async (hours: number, abysmNum: number) => {
      await ann.do('pve_abysm_start');
      clock.advance(hours * HOUR);
      return ann.post('pve_abysm_over', { abysmNum, isPass: false, killNum: 1e7, ...ann.seal() });
    };
    // Four hours are too short for layer 229 but enough for 61. Even then the record rises only to
    // 12, the number of levels passed.
    expect((await idle(4, 229)).r).toBe(NotPossible);
    expect(await idle(4, 61)).toMatchObject({ r: 0, abysmHistoryMax: 12, abysmTodayStart: 12 });
    const coinsOfSweep = async () => {
      clock.advance(DAY);
      const before = await ann.count(Item.coins);
      await ann.do('pve_abysm_sweep');
      return (await ann.count(Item.coins)) - before;
    };
    const coins = await coinsOfSweep();
    // The next run begins where the sweep ended.
    expect(await idle(4, 61)).toMatchObject({ r: 0, abysmHistoryMax: 23 });
    // The record has grown from 12 to 23 in between, yet the sweep pays the same, so idle runs
    // can't raise its reward day by day.
    expect(await coinsOfSweep()).toBe(coins);
  });

  it('the book counts a card only in battle, of an unlocked skill, as often as it can be picked', async () => {
    const { ann } = await veteran();
    const pick = async (id: string, skillId: string) =>
      (await ann.post('task_setSyntheticAtlas', { id, skillId })).r;
    // The battle from `veteran` is over, so there is none that the pick could belong to.
    expect(await pick('1', '7001')).toBe(NotPossible);
    await ann.do('pve_game_start', { levelId: 1 });
    // An upgrade may add a second pick.
    const codes = [await pick('1', '7001'), await pick('1', '7001'), await pick('1', '7001')];
    expect(codes).toEqual([0, 0, ReplyCode.UsedUp]);
    expect(await pick('2', '7005')).toBe(ReplyCode.Locked);
    await ann.do('pve_abysm_start');
    // A new battle brings a new allowance, although the last one was used up.
    expect(await pick('1', '7001')).toBe(0);
    // Two picks from the first battle and one from the second make 3; the refused ones are not
    // counted.
    expect((await ann.character()).tasks.SkillSyntheticAtlas).toEqual({ 1: { count: 3, pickNum: 0 } });
  });
});
