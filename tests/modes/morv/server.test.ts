/*
 * Runs the Morv commands against a real server realm, without a client. Each openRealm has its own
 * clock and store, and join adds a player whose helper methods post commands as that account. A
 * battle is a sequence of writes: the deck, a start with maxLevel 0, then the results, the last
 * one marked over. Moving the clock by whole weeks ends seasons, which brings in new records,
 * reward mails and fresh boards. Some tests also turn the clock back, to show that nothing is paid
 * or ranked twice.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { WEEK } from '#main/core/time/seconds';
import { DECK_REFUSED, type MorvSeasons } from '#main/net/contracts/morv';
import type { MailContent } from '#main/player/records';
import type { World } from '#server/Call';
import { findFamilies } from '#server/findFamilies';
import { boardOf } from '#server/morv/seasons';
import { newPlayer } from '#server/player/newPlayer';
import { Realm } from '#server/Realm';
import { ReplyCode } from '#server/Refusal';
import { ServerClock } from '#server/ServerClock';
import { StaticTables } from '#server/StaticTables';
import { Store } from '#server/store/Store';

const families = await findFamilies();
const tables = new StaticTables(staticData());
/**
 * The clock counts seconds, hence the division. A moment in the middle of the week lets a test
 * advance by minutes without leaving the season.
 */
const WEDNESDAY = Date.UTC(2025, 5, 4, 4) / 1000;
const SKILLS = ['101', '105', '110', '115', '121', '127'];

/**
 * The chance is fixed at 0, so no result depends on luck. Tables and families are shared between
 * realms; clock, store and players are not.
 */
function openRealm(moment = WEDNESDAY) {
  const clock = new ServerClock(8);
  clock.set(moment);
  const world: World = { server: 1, clock, tables, chance: () => 0, integrityKey: 'test', families };
  const listing = { id: 1, name: 'Test', status: 3, createTime: '2020-01-01T00:00:00.000Z' };
  const realm = new Realm(listing, world, new Store());
  let players = 0;

  // Campaign level 5 is just enough for the challenge; at 4 it is still locked.
  function join(account: string, passed = 5) {
    const player = newPlayer({ id: ++players, account, platform: '' }, world);
    player.character.global.max_level = passed;
    for (const id of SKILLS) player.character.skills.list[id] = { id, level: 5 };
    realm.transact((call) => call.players.put(account, player));
    const post = (command: string, data = {}) =>
      ({ ...realm.run(account, command, data) }) as Record<string, unknown>;
    // The running season comes first and the one before it second.
    const seasons = () => Object.values(post('task_getLimitRank').LimitRankingList as MorvSeasons);
    const record = () => seasons()[0].activityRecord!;
    // By default the uid is fetched again for every write, so it names the season that runs at
    // that moment. A test passes an older uid to write to a season that has ended.
    const write = (limitData: object, uid = record().uid) =>
      post('task_limitRankWrite', { uid, limitData }).r;
    // Returns both reply codes, first for saving the deck and then for the start. The order
    // matters, as a start without a deck is refused.
    const start = () => [write({ cardList: ['101_0'] }), write({ maxLevel: 0 })];
    return {
      post,
      seasons,
      record,
      write,
      start,
      // Time has to pass between start and result, because a high level claimed at once is
      // refused. The damage is 100 for each level, so fight(3) scores 300.
      fight(maxLevel: number) {
        start();
        clock.advance(60);
        return write({ maxLevel, maxHp: 100 * maxLevel, over: true });
      },
      mails: () =>
        (post('mail_get_mails').mails as { type: string; content: string }[])
          .filter(({ type }) => ['LimitRankTypeMail', 'MORV_RANK_MAIL'].includes(type))
          .map(({ content }) => JSON.parse(content) as MailContent),
    };
  }
  const boardSize = (season: number) => realm.transact(({ call }) => call.board(boardOf(season, 1)).size);
  return { clock, join, boardSize };
}

describe('seasons', () => {
  it.each(['2024-02-29T12:00:00', '2025-06-09T00:00:00', '2025-06-08T23:59:50', '2061-01-01T03:00:00'])(
    'has one running on %s',
    (date) => {
      const { clock, join } = openRealm(Date.parse(`${date}+08:00`) / 1000);
      clock.hold(() => {
        const [now, last] = join('ann').seasons();
        // The moment must lie strictly inside the season, and two seasons in a row must have
        // different types.
        expect(now.start < clock.now && clock.now < now.activityRecord!.stopTime).toBe(true);
        expect(tables.row('LimitRankingType', now.typ)).toBeDefined();
        expect(last.typ).not.toBe(now.typ);
      });
    },
  );

  // Tier 2 begins at level 15 and tier 3 at level 30; 14 is the last level seen here in tier 1.
  it.each([
    [14, 1],
    [15, 2],
    [30, 3],
  ])(
    'puts a player of level %i into tier %i next week, with their deck but not their result',
    (passed, tier) => {
      const { clock, join } = openRealm();
      const ann = join('ann', passed);
      ann.fight(7);
      const { uid } = ann.record();
      clock.advance(WEEK);
      expect(ann.record()).toMatchObject({ rankType: tier, cardList: ['101_0'], maxLevel: 0, pickList: {} });
      // The uid of last week no longer accepts a start.
      expect(ann.write({ maxLevel: 0 }, uid)).toBe(ReplyCode.NotPossible);
    },
  );
});

describe('decks', () => {
  // Lists each copy of the cards in groups 101 and 110 that have no unlock level, so that their
  // number is at fault and not a lock.
  const allMissiles = tables
    .rows('SkillStrengthen')
    .filter(({ group, unlock }) => [101, 110].includes(Number(group)) && !Number(unlock))
    .flatMap(({ _id, skillOptionsCount }) =>
      Array.from({ length: Number(skillOptionsCount) }, (_, i) => `${_id}_${i + 1}`),
    );
  // All cases share this player. Each must leave the stored deck empty, or the next one would find
  // its cards.
  const ann = openRealm().join('ann');

  it.each([
    ['too many cards', ['101_0', '110_0', ...allMissiles]],
    ['a card twice', ['105_0', '217_1', '217_1']],
    ['a card twice under two spellings', ['105_0', '217_1', '217_01']],
    ['a copy too many', ['105_0', '217_4']],
    ['six skills', SKILLS.map((id) => `${id}_0`)],
    ['a locked skill', ['164_0']],
    ['a card above the skill level', ['105_0', '174_1']],
    ['a card without its skill', ['217_1']],
    ['a card without its prerequisite', ['105_0', '106_1']],
    ['cards that exclude each other', ['105_0', '214_1', '106_1', '107_1']],
    ['a card as a skill', ['217_0']],
    ['the card that mends the wall', ['105_0', '169_1']],
  ])('refuses %s', (_, cardList) => {
    // The code is the same for every fault, so a deck should contain only the fault it is named
    // after; a second one would hide a missing check.
    expect(ann.write({ cardList })).toBe(DECK_REFUSED);
    expect(ann.record().cardList).toEqual([]);
  });

  it('starts no battle without a deck, or before the challenge is unlocked', () => {
    const { join } = openRealm();
    expect(join('ann').write({ maxLevel: 0 })).toBe(DECK_REFUSED);
    expect(join('bob', 4).start()).toEqual([ReplyCode.Locked, ReplyCode.Locked]);
  });
});

describe('results', () => {
  it('counts only beaten bosses, within the time and the health that they allow, and settles once', () => {
    const { clock, join } = openRealm();
    const ann = join('ann');
    // A result without a start before it counts for nothing.
    expect(ann.write({ maxLevel: 3, maxHp: 9, over: true })).toBe(ReplyCode.NotPossible);
    ann.start();
    expect(ann.write({ maxLevel: 500, maxHp: 9 })).toBe(ReplyCode.NotPossible);
    clock.advance(20);
    // The battle is still running, so naming level 2 counts just one beaten boss, and the claimed
    // damage is cut to that boss's full health.
    ann.write({ maxLevel: 2, maxHp: 1e12 });
    const [{ hp, hpValue }] = tables.rows('LimitRankingMonster');
    expect(ann.record()).toMatchObject({ maxLevel: 1, maxHp: Math.ceil(Number(hp) * Number(hpValue)) });
    // The same final result is sent twice. The first closes the battle with 0, and the second
    // finds none to close.
    expect([1, 2].map(() => ann.write({ maxLevel: 6, maxHp: 4000, over: true }))).toEqual([
      0,
      ReplyCode.NotPossible,
    ]);
    // A weaker second battle must not lower the best level or the best damage.
    ann.fight(2);
    expect(ann.record()).toMatchObject({ maxLevel: 6, maxHp: 4000, maxLevelRecord: 6, maxHpRecord: 4000 });
  });

  it('counts no boss that is far out of reach at the campaign level', () => {
    const ann = openRealm().join('ann', 5);
    // The reply is still 0: the claim of 200 is cut to 50 instead of being refused.
    expect([ann.fight(200), ann.record().maxLevel]).toEqual([0, 50]);
  });

  it('grants each reached reward once, and mails those left at the end of the season', () => {
    const { clock, join } = openRealm();
    const ann = join('ann');
    expect(ann.post('task_limitRankPickReward').r).toBe(ReplyCode.Locked);
    ann.fight(5);
    // Level 5 reaches the rewards at 1 and 5. Claiming again is refused until a higher one is
    // reached.
    expect(Object.keys(ann.post('task_limitRankPickReward').items as object)).toHaveLength(2);
    expect(ann.post('task_limitRankPickReward').r).toBe(ReplyCode.Locked);
    ann.fight(15);
    // The reward for level 15 was left unclaimed, so it alone comes by mail when the next season
    // begins.
    clock.set(clock.week + WEEK);
    const { id, count } = tables.row('LimitRankingDamageReward', 15)!.rewards as {
      id: string;
      count: unknown;
    };
    expect(ann.mails()).toEqual([{ items: [{ id, rtype: 0, count: Number(count) }] }]);
  });

  it('ranks a season by damage, awards its places, and leaves its board behind when its boss returns', () => {
    const { clock, join } = openRealm();
    const [ann, bob, idle] = ['ann', 'bob', 'idle'].map((account) => join(account));
    ann.fight(3);
    bob.fight(4);
    // The board's name joins the season's type and the tier, here 1.
    const typ = `${ann.seasons()[0].typ}-1`;
    const board = () => idle.post('global_top100', { typ, count: 10 }).ranks;
    const ranking = [
      { account: 'bob', rank: 1, score: 400 },
      { account: 'ann', rank: 2, score: 300 },
    ];
    expect(board()).toMatchObject(ranking);
    // The machine has a wrong date for a while.
    for (const seconds of [WEEK, -WEEK, WEEK]) {
      clock.advance(seconds);
      // Back in the old season, ann repeats her result. Her score must not change, and the second
      // end of that season must not award the places again.
      if (seconds < 0) ann.fight(3);
      expect(board()).toMatchObject(ranking);
    }
    const places = [ann, bob, idle].map((player) => player.mails().flatMap(({ rank }) => rank ?? []));
    expect(places).toEqual([[2], [1], []]);
    // The clock is already one week on, so one week less than the number of types brings the first
    // boss back. Its name is the same as before, but its board must be empty.
    clock.advance(WEEK * (tables.rows('LimitRankingType').length - 1));
    expect(`${idle.seasons()[0].typ}-1`).toBe(typ);
    expect(board()).toEqual([]);
  });

  it('keeps no board of an earlier season, even when old results are stored again on a wrong date', () => {
    const { clock, join, boardSize } = openRealm();
    const season = clock.week;
    const ann = join('ann');
    ann.fight(3);
    expect(boardSize(season)).toBe(1);
    // Counted from the start, the clock stands at weeks 2, -50 and 2. Each rename stores ann again
    // with her old result, which must not bring the old board back.
    for (const weeks of [2, -52, 52]) {
      clock.advance(weeks * WEEK);
      expect(ann.post('global_set_character', { name: `Ann${weeks}` }).r).toBe(0);
      expect(boardSize(season)).toBe(0);
    }
  });

  it('pays no season again after a start with a date of long ago', () => {
    const { clock, join } = openRealm();
    const ann = join('ann');
    for (let season = 0; season < 30; season++) {
      ann.fight(1);
      clock.advance(WEEK);
    }
    const newest = () => (ann.post('mail_get_mails').mails as { id: string }[]).at(-1);
    const before = newest();
    // The two jumps cancel out. A heartbeat after each gives the server an occasion to pay, yet
    // the newest mail must stay the same.
    for (const seconds of [-52 * WEEK, 52 * WEEK]) {
      clock.advance(seconds);
      ann.post('global_heartbeat');
    }
    expect(newest()?.id).toBe(before!.id);
  });
});
