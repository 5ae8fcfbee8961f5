/*
 * Checks the server's side of the races and limited events by posting requests as players and
 * moving the server's clock past each deadline. `during` starts a server an hour into a run and
 * returns helpers bound to that run: players log in or join by passing stages, then read
 * standings, claim prizes or look at mails. Most tests follow one prize from the score through the
 * finish, where claiming opens, to the end of the results, where mail takes over. Several turn the
 * clock back, stop the server or repeat a claim to show that nothing is paid twice.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import type { ReplyOf } from '#main/net/contract';
import { EVENT_OVER, type RaceRecord } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import type { RankRecord } from '#main/net/contracts/rank';
import { Item } from '#main/player/items/Item';
import { championshipOf } from '#server/events/championship';
import { type EventName, nextRun } from '#server/events/schedule';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { baselineBoard } from '#server/races/standings';
import { buyProduct } from '#tests/recharge/buy';
import { editPlayer, startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/** A server an hour into a fresh run of an event. */
async function during(event: EventName, dataFolder?: string) {
  const server = await startServer({ tables: staticData(), dataFolder });
  // Found before the clock is moved, since it depends on the server's present time.
  const run = nextRun(event, server);
  server.clock.set(run.start + 3600);
  const logIn = (account = 'ann') => TestPlayer.logIn(server, account);
  // Passing a stage directly sets the player's progress, which is the score of a stage race:
  // `join(20)` gives a score of 20.
  const join = async (level: number, account = 'ann') => {
    const player = await logIn(account);
    await player.do('pve_quick_pass', { levelId: level });
    return player;
  };
  const edit = (change: (player: PlayerState) => void) => editPlayer(server, change);
  // Reads the character anew on each call, so a test sees the race record as the server has it
  // after the latest request.
  const raceOf = async (player: TestPlayer) =>
    (await player.character()).tasks.CustomActivity[run.key] as RaceRecord;
  const standings = async (player: TestPlayer) =>
    (await player.do('global_getTimeLimitRank', {
      rankKey: `${run.id}-${run.edition}`,
    })) as unknown as Required<ReplyOf<'global_getTimeLimitRank'>>;
  // Returns the reply code instead of the reward, because most callers expect a refusal. A paid
  // claim gives 0.
  const claim = async (player: TestPlayer) =>
    (await player.post('task_pickTimeLimitRankReward', { typ: run.key })).r;
  // Reads the size inside a transaction of realm 1. Tests use it to see that a settled board has
  // been removed.
  const boardSize = (name: string) => server.realms.get(1)!.transact(({ call }) => call.board(name).size);
  return { server, run, logIn, join, edit, raceOf, standings, claim, boardSize };
}

describe('a race', () => {
  it('gives a lone player rivals, who gain until the finish and then stand', async () => {
    const { server, run, join, logIn, standings } = await during('stageRush');
    const early = await standings(await join(20));
    expect(early.ranks).toHaveLength(20);
    // Ranks count from 1 and the array from 0, hence the `- 1`.
    expect(early.ranks[early.rank - 1]).toMatchObject({ account: 'ann', score: 20 });

    server.clock.set(run.finish);
    const final = await standings(await logIn());
    const bestRival = ({ ranks }: typeof early) => ranks.find(({ isPlayer }) => !isPlayer)!.score;
    expect(bestRival(final)).toBeGreaterThan(bestRival(early));
    // A day after the finish ann passes stage 60, yet her score stays 20 and her rank stays as it
    // was. Bob, who first comes now, gets rank 0, which means unranked.
    server.clock.advance(DAY);
    const late = await standings(await join(60));
    expect([late.rank, late.score]).toEqual([final.rank, 20]);
    expect((await standings(await join(60, 'bob'))).rank).toBe(0);
  });

  it('gives its rivals the level that their stages take, and other numbers than the robots of the rank lists', async () => {
    const { join, standings } = await during('stageRush');
    const ann = await join(48);
    const rivals = (await standings(ann)).ranks.filter(({ isPlayer }) => !isPlayer);
    const { ranks } = await ann.do('global_top100', { typ: 'server', count: 100 });
    const listed = (ranks as RankRecord[]).map(({ rank }) => rank);
    expect(rivals.filter(({ id }) => listed.includes(id))).toEqual([]);
    // A rival's level may differ from its score by at most 5: a score of 48 allows levels 43 to
    // 53.
    expect(rivals.filter(({ level, score }) => Math.abs(level - score) > 5)).toEqual([]);
    // Looking up a rival by account must give the same id and level as its row on the ranking,
    // though no real player stands behind it.
    const { userdata } = await ann.do('global_rank_info', { accountId: rivals[0].account, sid: 1 });
    expect(userdata).toMatchObject({ id: rivals[0].id, level: rivals[0].level });
  });

  // Each row holds the starting stage and the stages passed during the run: `[30, 5]` starts at 30
  // and ends at 35. Fewer are needed the higher a player starts.
  it.each([
    [10, 10],
    [30, 5],
    [60, 3],
  ])(
    'from level %d puts a player who passes %d more on the podium, and an idle one last',
    async (from, more) => {
      const { server, join, logIn } = await during('stageRush');
      // The clock is already inside one run, so this is the run after it. Both players reach
      // `from` before it starts, which makes that their starting point.
      const next = nextRun('stageRush', server);
      const rankOf = async (account: string) =>
        (await (await logIn(account)).do('global_getTimeLimitRank', { rankKey: `${next.id}-501001` })).rank;
      await join(from);
      await join(from, 'idle');
      server.clock.set(next.start);
      // Looks at the ranking while the run is on but passes no stage in it, so this account takes
      // part with no gain.
      await rankOf('idle');
      await join(from + more);
      server.clock.set(next.finish);
      expect(await rankOf('ann')).toBeLessThanOrEqual(3);
      // A ranking filled up with rivals has 20 rows, so 20 is the last place.
      expect(await rankOf('idle')).toBe(20);
    },
  );

  it('pays each prize once: by claim while it shows its results, else by mail', async () => {
    const { server, run, join, logIn, claim, boardSize } = await during('stageRush');
    // Ann is on top with stage 60, but the race is still running.
    expect(await claim(await join(60))).toBe(ReplyCode.TooSoon);
    await join(55, 'bob');
    // Stage 5 earns no place in the race, and the empty mail list below confirms it.
    await join(5, 'newcomer');

    server.clock.set(run.finish);
    const ann = await logIn();
    // Array elements are evaluated in order, so the second claim comes after the first and the
    // count after both. 500 is one prize.
    expect([await claim(ann), await claim(ann), await ann.count(Item.starDiamonds)]).toEqual([
      0,
      ReplyCode.UsedUp,
      500,
    ]);
    // Someone who joins after the finish has no rank to be paid for, which is a different refusal
    // from a used-up claim.
    expect(await claim(await join(30, 'late'))).toBe(ReplyCode.NotPossible);

    // Past the results, unclaimed prizes go out by mail and claiming is closed.
    server.clock.set(run.showTime + 3 * DAY);
    const mails = async (account: string) =>
      (await (await logIn(account)).mails('TimeLimitedRankTypeMail')).filter(({ rankKey }) =>
        rankKey?.startsWith(run.id),
      );
    expect(await claim(await logIn('bob'))).toBe(EVENT_OVER);
    expect([await mails('ann'), await mails('newcomer')]).toEqual([[], []]);
    // Bob's 55 is second to ann's 60. He never claimed, so his 400 star diamonds come by mail,
    // while ann, who did, gets none.
    expect(await mails('bob')).toMatchObject([
      {
        rank: 2,
        items: expect.arrayContaining([expect.objectContaining({ id: Item.starDiamonds, count: 400 })]),
      },
    ]);
    const rankKey = `${run.id}-${run.edition}`;
    // Settling also clears the storage: both the ranking and its board of baselines are empty.
    expect([rankKey, baselineBoard(rankKey)].map(boardSize)).toEqual([0, 0]);
  });

  it('that was settled on a wrong date pays those who race on no second prize', async () => {
    const { server, run, join, logIn, raceOf, claim } = await during('stageRush');
    const now = server.clock.now;
    await join(55);
    await join(50, 'bob');
    // The clock jumps past the results, and the login that follows has the race settled and the
    // prizes mailed early.
    server.clock.set(run.showTime + 3 * DAY);
    await logIn();
    server.clock.set(now);
    // Back in the middle of the same run, both go on and raise their scores, which must not earn
    // them anything more.
    await join(60);
    await join(58, 'bob');
    server.clock.set(run.finish);
    const ann = await logIn();
    // A prize that shows as unclaimed would keep its badge lit.
    expect((await raceOf(ann)).isPicked).toBeGreaterThan(0);
    expect(await claim(ann)).toBe(ReplyCode.UsedUp);
    server.clock.set(run.showTime + 3 * DAY);
    // Exactly one mail each: the one from the early settlement, with none added when the race
    // really ends.
    for (const account of ['ann', 'bob']) {
      const mails = await (await logIn(account)).mails('TimeLimitedRankTypeMail');
      expect(mails.filter(({ rankKey }) => rankKey?.startsWith(run.id))).toHaveLength(1);
    }
  });

  it('with many entrants is settled in portions, and pays each once if the server stops between two', async () => {
    // Both servers use this folder, so the second one goes on from what the first had stored.
    const dataFolder = temporaryFolder();
    const { server, run } = await during('stageRush', dataFolder);
    const rankKey = `${run.id}-${run.edition}`;
    const entrants = Array.from({ length: 80 }, (_, i) => `racer${i}`);
    const realm = server.realms.get(1)!;
    // Calls the realm directly instead of logging in 80 clients. Each account gets its own level,
    // 10 for `racer0` up to 89 for `racer79`, so no two tie. Asking for the ranking puts the score
    // on the board.
    for (const [i, account] of entrants.entries()) {
      realm.enter(account, '');
      editPlayer(server, ({ character }) => void (character.global.max_level = 10 + i), account);
      realm.run(account, 'global_getTimeLimitRank', { rankKey });
    }
    // Takes the server as an argument because it is used before and after the restart. Each racer
    // yields a list of mailed ranks: empty if unpaid, two entries if paid twice.
    const ranksOf = ({ realms }: typeof server) =>
      entrants.map((account) =>
        realms
          .get(1)!
          .find(account)!
          .mails.flatMap(({ type, content }) => {
            return type === 'TimeLimitedRankTypeMail' ? (JSON.parse(content).rank as number) : [];
          }),
      );

    server.clock.set(run.showTime);
    // One call must pay some entrants but not all of them, or stopping here would not interrupt
    // anything.
    realm.settleDeadlines();
    const paid = ranksOf(server).flat().length;
    // An ordinary request in between must not carry the settlement further, so the number paid
    // stays the same.
    realm.run('racer0', 'global_heartbeat', {});
    expect([paid > 0, paid < entrants.length, ranksOf(server).flat().length]).toEqual([true, true, paid]);
    await server.close();

    const next = await startServer({ tables: staticData(), dataFolder });
    next.clock.set(run.showTime);
    // Each call pays another portion, and five are enough for the rest of the 80.
    for (let second = 0; second < 5; second++) next.realms.get(1)!.settleDeadlines();
    // The highest level ranks first, so `racer0` has `[80]` and `racer79` has `[1]`. A racer paid
    // before and after the restart would show two numbers.
    expect(ranksOf(next)).toEqual(entrants.map((_, i) => [entrants.length - i]));
    expect(next.realms.get(1)!.transact(({ call }) => call.board(rankKey).size)).toBe(0);
  });

  it("between servers ranks them too, and one claim takes the server's prize as well", async () => {
    const { server, run, join, logIn, edit, standings, claim } = await during('serverRush');
    const racer = await join(8);
    // Raising an equipment slot is the gain in power that scores here. Reading the standings next
    // has it counted before the finish.
    edit(({ character }) => void (character.equipment.typeList[1].level = 20));
    await standings(racer);
    await join(8, 'idle');
    server.clock.set(run.finish);
    const ann = await logIn();
    const { servers } = await standings(ann);
    const before = await ann.count(Item.gemKeys);
    // Neither has a prize: `idle` joined in time but gained no power, and `late` came after the
    // finish.
    for (const account of ['idle', 'late'])
      expect(await claim(await join(8, account))).toBe(ReplyCode.NotPossible);
    // The rank reported for the player's server must agree with that server's own row in the list.
    expect(servers.ranks.find(({ id }) => id === 1)?.rank).toBe(servers.rank);
    expect([await claim(ann), await claim(ann)]).toEqual([0, ReplyCode.UsedUp]);
    expect(
      (await ann.count(Item.fineGemKeys)) + (await ann.count(Item.gemKeys)) - before,
    ).toBeGreaterThanOrEqual(3);
  });

  it('counts only power beyond the earlier peak', async () => {
    const { server, run, join, logIn, edit, standings } = await during('powerRush');
    const setSlot = (level: number) =>
      edit(({ character }) => void (character.equipment.typeList[1].level = level));
    const ann = await join(12);
    const { score } = await standings(ann);
    setSlot(20);
    const raised = (await standings(ann)).score;
    expect(raised).toBeGreaterThan(score);
    // Lowering the slot drops the power but not the score, which keeps the highest value reached.
    setSlot(1);
    expect((await standings(ann)).score).toBe(raised);

    const next = nextRun('powerRush', server, run.start);
    server.clock.set(next.start);
    const back = await logIn();
    // Level 20 only brings back a power already reached in the earlier run, so it scores 0 in the
    // new one.
    setSlot(20);
    expect((await back.do('global_getTimeLimitRank', { rankKey: `${next.id}-502001` })).score).toBe(0);
  });

  it('pays its tasks cycle by cycle, and mails what was left', async () => {
    const { server, run, join, logIn, raceOf } = await during('gemRush');
    const ann = await join(12);
    const pick = async (taskId: number, taskCycle = 1) =>
      (await ann.post('task_pickGemRankTaskReward', { typ: run.key, taskCycle, taskId })).r;
    await ann.give({ Gbox1: 10, Gbox2: 30 });
    // The counts add up: 9 boxes at 10 points give 90, too few for task 101, and one more gives
    // 100, which is enough.
    for (const [count, taskScore, r] of [
      [9, 90, ReplyCode.NotPossible],
      [1, 100, 0],
    ]) {
      await ann.do('global_open_shop_box', { itemId: 'box1', count });
      expect([(await raceOf(ann)).taskScore, await pick(101)]).toEqual([taskScore, r]);
    }

    for (let i = 0; i < 3; i++) await ann.do('global_open_shop_box', { itemId: 'box2', count: 10 });
    // The points for a task of the second cycle may be there, but that cycle stays shut until each
    // task of the first is claimed.
    expect(await pick(201, 2)).toBe(ReplyCode.NotPossible);
    for (const id of [102, 103]) expect([await pick(id), await pick(id)]).toEqual([0, ReplyCode.NotPossible]);
    // The three values are taken in order: 0 star diamonds after the earlier claims, then the last
    // claim of the cycle, then 30.
    expect([await ann.count(Item.starDiamonds), await pick(104), await ann.count(Item.starDiamonds)]).toEqual(
      [0, 0, 30],
    );
    expect((await raceOf(ann)).taskCycle).toBe(2);

    // What was earned in the second cycle but not claimed is sent by mail when the results end.
    server.clock.set(run.showTime);
    const mailed = (await (await logIn()).mails('EVENT_ENDED_MAIL')).flatMap(({ items }) => items);
    expect(mailed).toContainEqual(expect.objectContaining({ id: 'Gbox1', count: 5 }));
  });

  it('sells its packs only while it runs, and restocks them for the next', async () => {
    const { server, run, join, logIn } = await during('stageRush');
    // Buys one of each kind of pack: two by exchange and two by paid order. The codes come back in
    // that order.
    const buyAll = async (player: TestPlayer) => [
      (await player.post('global_shopNewExchange', { id: 50101, count: 1 })).r,
      (await player.post('global_exchange', { shopId: 'ATLR_501001', count: 1 })).r,
      (await buyProduct(player, ProductType.RankPayShop, 50103)).r,
      (await buyProduct(player, ProductType.RankPayShop, '501_1')).r,
    ];
    const ann = await join(12);
    expect(await buyAll(ann)).toEqual([0, 0, 0, 0]);
    // The exchange packs are limited to one per run, while both paid packs can be bought a second
    // time.
    expect(await buyAll(ann)).toEqual([ReplyCode.UsedUp, ReplyCode.UsedUp, 0, 0]);
    // Nine days after the start the run is over, so all four are refused as locked, not as used
    // up.
    server.clock.set(run.start + 9 * DAY);
    expect(await buyAll(await logIn())).toEqual(Array(4).fill(ReplyCode.Locked));
    server.clock.set(nextRun('stageRush', server).start);
    expect(await buyAll(await logIn())).toEqual([0, 0, 0, 0]);
  });
});

describe('the limited events', () => {
  it('limit their packs by the day, and close at the finish', async () => {
    const { server, run, join, logIn } = await during('limitChallenge');
    const buy = async (player: TestPlayer, taskId = 'LS1') =>
      (await player.post('task_buy_limit_shop', { id: 'LimitTimeShop1', taskId })).r;
    const ann = await join(16);
    await ann.give({ [Item.diamonds]: 2000 });
    // LS1 allows three purchases a day, so the fourth is refused for the limit.
    expect([await buy(ann), await buy(ann), await buy(ann), await buy(ann)]).toEqual([
      0,
      0,
      0,
      ReplyCode.UsedUp,
    ]);
    // LS4 cannot be had through the request that spends diamonds. It needs a paid order, and only
    // one is accepted.
    expect(await buy(ann, 'LS4')).toBe(ReplyCode.NotPossible);
    const order = async () => (await buyProduct(ann, ProductType.LimitShopGift, 'LS4')).r;
    expect([await order(), await order()]).toEqual([0, ReplyCode.UsedUp]);
    // The next day LS1 can be bought again, but from the finish on the event refuses it.
    server.clock.advance(DAY);
    expect(await buy(await logIn())).toBe(0);
    server.clock.set(run.finish);
    expect(await buy(await logIn())).toBe(EVENT_OVER);
  });

  it("count the day's deeds and the championship's scrolls, and mail its prize once", async () => {
    const { server, run, join, logIn } = await during('limitChallenge');
    const ann = await join(16);
    await ann.do('task_get_activity_list');
    // The championship's type is read from the character, so the list has to be requested first.
    const [{ typ }] = Object.values((await ann.character()).tasks.LimitRankType!);
    const pick = async () =>
      (await ann.post('task_pick_limit_time_task', { id: 'LimitTimeChallenge1', taskId: 4 })).r;
    expect(await pick()).toBe(ReplyCode.NotPossible);
    // Reports the spending straight to the server's counters: 60 stamina for the day's task, and 7
    // of the item that this championship counts, which becomes the score of 7.
    const spend = () =>
      server.realms.get(1)!.transact(({ call: realm }) => {
        const call = realm.as('ann')!;
        call.did('itemSpent', 60, Item.stamina);
        call.did('itemSpent', 7, realm.tables.row('LimitRankType', typ)!.itemId);
      });
    spend();
    expect([await pick(), await pick()]).toEqual([0, ReplyCode.UsedUp]);
    expect(await ann.do('global_top100', { typ, count: 100 })).toMatchObject({ rank: 1, score: 7 });

    // The machine has a wrong date for a while.
    for (const moment of [run.finish + 15 * DAY, run.finish - 2 * DAY, run.finish + 15 * DAY]) {
      server.clock.set(moment);
      await (await logIn()).do('task_get_activity_list');
      spend();
    }
    // Matching against an array also checks its length, so a second mail would fail the test.
    expect(await (await logIn()).mails('CHAMPIONSHIP_MAIL')).toMatchObject([{ rank: 1, frame: 2005 }]);
  });

  it('pay no changed client while the game shows nobody the way to them', async () => {
    // Started without `during`, because this server needs `developer: false`, which the helper
    // does not offer.
    const server = await startServer({ tables: staticData(), developer: false });
    const run = nextRun('limitChallenge', server);
    server.clock.set(run.start + 3600);
    await TestPlayer.logIn(server);
    editPlayer(server, ({ character }) => void (character.global.max_level = 60));
    // Logs in again after the edit, so that the session starts with level 60 and a low level
    // cannot be why the lists are empty.
    const ann = await TestPlayer.logIn(server);
    expect((await ann.do('task_get_activity_list')).activity_list).toEqual({
      LimitTimeChallenge: {},
      LimitTimeShop: {},
    });
    // The same deeds as would earn the task and a championship place elsewhere. Here they must
    // lead to no claim now and no mail after the finish.
    server.realms.get(1)!.transact((realm) => {
      const call = realm.call.as('ann')!;
      call.did('itemSpent', 60, Item.stamina);
      call.did('itemSpent', 7, championshipOf(run, call)!.itemId);
    });
    const task = { id: 'LimitTimeChallenge1', taskId: 4 };
    expect((await ann.post('task_pick_limit_time_task', task)).r).toBe(EVENT_OVER);
    server.clock.set(run.finish + DAY);
    const later = await TestPlayer.logIn(server);
    expect([await later.mails('CHAMPIONSHIP_MAIL'), await later.mails('EVENT_ENDED_MAIL')]).toEqual([[], []]);
    expect((await later.post('global_pickPreviewReward', { id: 1 })).r).toBe(ReplyCode.Locked);
    // An event of another kind is closed as well, even an hour into its own run.
    server.clock.set(nextRun('wishTree', server).start + 3600);
    const ticket = { shopId: 'wt01', count: 1 };
    expect((await (await TestPlayer.logIn(server)).post('global_exchange', ticket)).r).toBe(ReplyCode.Locked);
  });

  it("mail the last day's unclaimed tasks to entrants, and delete the board after the next run", async () => {
    const { server, run, join, logIn, boardSize } = await during('limitChallenge');
    server.clock.set(run.finish - 3600);
    // Requesting the list is what makes ann an entrant. Bob never does so, and that is the only
    // difference between the two.
    await (await join(16)).do('task_get_activity_list');
    await join(16, 'bob');
    server.realms.get(1)!.transact(({ call: realm }) => {
      // Both do the same deeds, so whatever ann gets and bob does not depends on having entered.
      for (const call of [realm.as('ann')!, realm.as('bob')!]) {
        call.did('itemSpent', 60, Item.stamina);
        call.did('itemSpent', 7, championshipOf(run, realm)!.itemId);
      }
    });
    // Picks the mail by its 50 diamonds, the prize of the unclaimed task, so other mails of the
    // ended event are not counted.
    const mailed = async (account: string) =>
      (await (await logIn(account)).mails('EVENT_ENDED_MAIL')).filter(({ items }) =>
        items?.some(({ id, count }) => id === Item.diamonds && count === 50),
      ).length;
    server.clock.set(run.finish);
    // Ann is mailed and bob is not, and the board holds ann alone. It outlives its own run.
    expect([await mailed('ann'), await mailed('bob'), boardSize(run.id)]).toEqual([1, 0, 1]);
    server.clock.advance(DAY);
    // Another login a day later must not send the task's prize again.
    expect(await mailed('ann')).toBe(1);

    // The board goes only once the following run has finished and somebody logs in.
    server.clock.set(nextRun('limitChallenge', server).finish);
    await logIn();
    expect(boardSize(run.id)).toBe(0);
  });
});
