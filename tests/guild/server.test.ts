/*
 * Runs the guild commands against a real server in process, on a clock that the tests move by
 * hand. Accounts are registered straight into realm 1 and act through post, or through must where
 * a refusal would be a failure. State that would take long to reach by play is set inside a
 * transaction through as. Each test starts a new server, so guilds, limits and the time of day
 * never carry over.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY, HOUR } from '#main/core/time/seconds';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { Admission, Authority, BARGAIN_CLOSED, JoinRefusal } from '#main/net/contracts/guild';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import type { GameServer } from '#server/GameServer';
import { guildInfoOf, guildMates, ownGuild } from '#server/guild/guilds';
import { countOf, setCount } from '#server/player/items';
import { ReplyCode } from '#server/Refusal';
import { Store } from '#server/store/Store';
import { startServer, TestPlayer } from '#tests/server/play';

const CHARTER = { declaration: 'Hello', notice: 'Build!', flag: '2', publictype: Admission.open };
const tables = staticData();

let server: GameServer;
const realm = () => server.realms.get(1)!;

/**
 * Runs work inside a realm transaction as this account. If work throws, the changes are rolled
 * back, which the checks of offices rely on.
 */
const as = <T>(account: string, work: (call: Call) => T): T =>
  realm().transact(({ call }) => work(call.as(account)!));

const post = <C extends CommandName>(account: string, command: C, data?: DataOf<C>) =>
  realm().run(account, command, data ?? {}) as ReplyOf<C>;

/**
 * Passes the account and command to expect as its message, so a failure in a long sequence names
 * the step that was refused.
 */
function must<C extends CommandName>(account: string, command: C, data?: DataOf<C>): ReplyOf<C> {
  const reply = post(account, command, data);
  expect(reply, `${account} ${command}`).toMatchObject({ r: 0 });
  return reply;
}

function register(...accounts: string[]): void {
  for (const account of accounts) {
    realm().enter(account, '');
    as(account, ({ player }) => {
      player.character.name = account;
      // Guilds are locked for a fresh account, and level 12 unlocks them. The 2000 diamonds leave
      // 1700 after founding a guild, a figure that later checks build on.
      player.character.global.max_level = 12;
      setCount(player, Item.diamonds, 2000);
    });
  }
}

function found(leader: string, members: string[] = [], publictype: Admission = Admission.open): number {
  register(leader, ...members);
  const { id } = must(leader, 'guild_create_new_guild', {
    ...CHARTER,
    name: `of ${leader}`,
    publictype,
  }).guild;
  // Joins at once only if the guild is open. With reviewed admission this would merely file
  // applications, so such guilds are founded here without members.
  for (const member of members) must(member, 'guild_join', { id });
  return id;
}

const guildOf = (account: string) => must(account, 'guild_my_guild').guild;
const self = (account: string) => guildOf(account)!.members.find(({ id }) => id === account)!;
const offices = (account: string) =>
  Object.fromEntries(guildOf(account)!.members.map(({ id, authority }) => [id, authority]));
const diamonds = (account: string) => countOf(realm().find(account)!, Item.diamonds);
const earn = (account: string, gains: DataOf<'guild_charge_guild_exp'>) =>
  must(account, 'guild_charge_guild_exp', gains);
const crowd = (count: number) => Array.from({ length: count }, (_, i) => `member${i}`);

beforeEach(async () => {
  server = await startServer({ tables });
  // The day starts at 15:00, an hour after the bargain opens. Ten hours later is 01:00 with the
  // same offer, and 21 hours later is noon, when it closes.
  server.clock.set(server.clock.week + 7 * DAY + 15 * HOUR);
});

describe('founding and joining', () => {
  it('charges the founder, and shows the guild in the record, the profile and the lists', () => {
    const id = found('ann', ['bob']);
    found('cy');
    earn('cy', { exp: 400 });

    expect(diamonds('ann')).toBe(1700);
    expect(must('bob', 'global_get_character').character.guild).toMatchObject({
      id,
      guildLeader: 'ann',
      members: [{ id: 'ann' }, { id: 'bob', authority: Authority.member, GCoin: 0 }],
    });
    // Coins are private: bob sees his own balance in the record but not ann's. Likewise an
    // outsider who looks the guild up gets no notice.
    expect(guildOf('bob')!.members[0]).not.toHaveProperty('GCoin');
    expect(must('cy', 'guild_find_id', { id }).guild).not.toHaveProperty('notice');
    expect(as('bob', guildMates)).toEqual(['ann', 'bob']);
    expect(as('bob', (call) => guildInfoOf(call, call.player))).toEqual({ id, name: 'of ann' });
    // The 400 exp lift cy's guild to level 2, which puts it first despite having fewer members and
    // raises its seats from 20 to 22.
    expect(must('bob', 'guild_rank').ranks).toMatchObject([
      { name: 'of cy', level: 2, memberTotal: 22 },
      { name: 'of ann', level: 1, memberNum: 2 },
    ]);
  });

  // Names are compared without regard to case, character width or invisible letters, so the first
  // row collides with "of ann". Refused words are found through invisible letters in the same way.
  it.each([
    ['a taken name in another case and width', { name: 'ＯＦ\u200b Ann' }, 101],
    ['a blank name', { name: ' \u200b ' }, 502],
    ['a refused word', { notice: 'Ask the ADMIN' }, 502],
    ['a refused word with an invisible letter', { name: 'Ad\u200bmin' }, 502],
    ['a name of filler letters', { name: '\u3164' }, 502],
    ['a name that turns its line round', { name: '\u202eOwls' }, 502],
    ['a control character', { declaration: 'a\u0000b' }, 502],
    ['a long name', { name: 'x'.repeat(13) }, ReplyCode.Malformed],
    ['a seventh flag', { flag: '7' }, ReplyCode.Malformed],
  ])('refuses %s at no cost', (_, fields, code) => {
    found('ann');
    register('bob');
    expect(post('bob', 'guild_create_new_guild', { ...CHARTER, name: 'Owls', ...fields }).r).toBe(code);
    expect(diamonds('bob')).toBe(2000);
    // The same player can found a guild right afterwards, so a refusal leaves behind neither a
    // charge nor a half-made guild.
    must('bob', 'guild_create_new_guild', { ...CHARTER, name: 'Owls' });
  });

  it('keeps out players who have a guild or have not unlocked guilds', () => {
    const id = found('ann');
    found('bob');
    realm().enter('new', '');
    expect(post('bob', 'guild_join', { id }).r).toBe(JoinRefusal.inGuild);
    expect(post('new', 'guild_join', { id }).r).toBe(ReplyCode.Locked);
  });

  it.each([
    ['is gone', '1999999', 'guild_create_new_guild'],
    ['has no seat for them', '', 'guild_join'],
  ] as const)('frees a player whose record names a guild that %s', (_, gone, command) => {
    const id = found('ann');
    register('bob');
    // Writes the id into the player's record alone. No guild has a seat for bob, so the two sides
    // disagree until the server settles it.
    as('bob', ({ player }) => {
      player.guildLife.guildId = gone || String(id);
    });
    expect(must('bob', 'global_get_character').character).not.toHaveProperty('guild.id');
    expect(guildOf('bob')).toBeUndefined();
    expect(as('bob', guildMates)).toEqual([]);

    // One set of fields serves both commands: founding takes the charter and name, joining takes
    // the id.
    must('bob', command, { ...CHARTER, name: 'Owls', id });
    expect(self('bob')).toBeDefined();
  });

  it('gives the last seat to one of two who take it at once, and stops suggesting the guild', async () => {
    // The leader and 18 members fill 19 of 20 seats, so exactly one is left.
    const id = found('ann', crowd(18));
    register('bob', 'cy');
    const rivals = [await TestPlayer.logIn(server, 'bob'), await TestPlayer.logIn(server, 'cy')];
    expect(must('bob', 'guild_random_suggest').gid).toBe(id);

    const replies = await Promise.all(rivals.map((rival) => rival.post('guild_join', { id })));

    // Either rival may win, so the codes are sorted before they are compared.
    expect(replies.map(({ r }) => r).sort()).toEqual([0, JoinRefusal.full]);
    expect(guildOf('ann')!.memberNum).toBe(20);
    expect(must('bob', 'guild_tip_list').guilds).toEqual([]);
  });

  it('does not approve more applicants than there are seats', () => {
    const id = found('ann', crowd(18));
    // Admission changes only after the crowd has joined directly. From here on guild_join files an
    // application, and the last seat is given out by approval.
    must('ann', 'guild_modify_info', { ...CHARTER, publictype: Admission.reviewed });
    register('bob', 'cy');
    for (const account of ['bob', 'cy']) must(account, 'guild_join', { id });
    must('ann', 'guild_permit_join', { id: 'bob' });
    expect(post('ann', 'guild_permit_join', { id: 'cy' }).r).toBe(JoinRefusal.full);
  });

  it("admits only applicants, and withdraws the admitted player's other applications", () => {
    const ids = ['ann', 'bob'].map((leader) => found(leader, [], Admission.reviewed));
    register('cy', 'dee');
    // The second application to ann's guild must not add another entry, neither in the player's
    // own list nor in the requestNum that ann sees.
    for (const id of [...ids, ids[0]]) must('cy', 'guild_join', { id });
    expect(must('cy', 'guild_my_request').guilds).toEqual(ids.map((id) => ({ id })));
    expect(post('cy', 'guild_random_suggest').r).not.toBe(0);
    expect(post('ann', 'guild_permit_join', { id: 'dee' }).r).not.toBe(0);

    expect(must('ann', 'global_get_character').character.guild).toMatchObject({ requestNum: 1 });
    must('ann', 'guild_permit_join', { id: 'cy' });

    // Entering ann's guild has also removed the application to bob's, so bob can no longer admit
    // cy.
    expect(must('bob', 'guild_requests').requests).toEqual([]);
    expect(post('bob', 'guild_permit_join', { id: 'cy' }).r).not.toBe(0);
    expect(guildOf('cy')!.id).toBe(ids[0]);
  });

  it('lists applicants without reading their records, and keeps one notice of each guild that declines them', () => {
    const ids = ['ann', 'cy'].map((leader) => found(leader, [], Admission.reviewed));
    register('bob');
    must('bob', 'guild_join', { id: ids[0] });
    // Spying on the prototype catches reads through whichever Store instance the server uses. The
    // calls are cleared after find, since looking bob up here may itself read his record.
    const read = vi.spyOn(Store.prototype, 'read');
    onTestFinished(() => read.mockRestore());
    const { id, name, avatar, level } = realm().find('bob')!.character;
    read.mockClear();
    expect(must('ann', 'guild_requests').requests).toEqual([
      { userdata: { account: 'bob', id, name, avatar, level, max_level: 12 } },
    ]);
    expect(read.mock.calls.flat()).not.toContain('bob');

    must('ann', 'guild_deny_join', { ids: ['bob'] });
    // Together with the refusal above, ann's guild declines bob three times and cy's once, yet
    // only two notices remain, one for each guild.
    for (const guild of [...ids, ids[0]]) {
      must('bob', 'guild_join', { id: guild });
      must(guild === ids[0] ? 'ann' : 'cy', 'guild_deny_join', { ids: ['bob'] });
    }
    const notices = must('bob', 'mail_get_mails').mails.filter(({ type }) => type === 'GUILD_DECLINED_MAIL');
    expect(notices.map(({ content }) => JSON.parse(content).guild)).toEqual(['of cy', 'of ann']);
  });

  it('halves the contribution of a leaver and makes them wait two hours; claims stay claimed', () => {
    found('ann', ['bob']);
    const id = found('cy');
    // Both guilds get 100 activity. The later claim in cy's guild therefore fails because bob has
    // used it up that day, not because the guild has done too little.
    for (const account of ['bob', 'cy']) earn(account, { GActivity: 100 });
    must('bob', 'guild_pick_active', { id: 100 });
    must('bob', 'guild_leave');

    expect(must('bob', 'guild_my_guild').cd).toBeGreaterThan(server.clock.now + HOUR);
    expect(post('bob', 'guild_join', { id }).r).toBe(ReplyCode.TooSoon);
    server.clock.advance(2 * HOUR);
    must('bob', 'guild_join', { id });
    // Leaving halves the contribution from 50 to 25, while the 50 coins stay whole.
    expect(self('bob')).toMatchObject({ contribute: 25, GCoin: 50 });
    expect(post('bob', 'guild_pick_active', { id: 100 }).r).toBe(ReplyCode.UsedUp);
  });
});

describe('offices', () => {
  // The order matters: results are listed in it, and the slices below pick groups from it. Entries
  // 1 to 5 join boss, but only 1 to 4 earn coins, so member2 has contributed nothing.
  const STAFF = ['boss', 'vice', 'vice2', 'elite', 'member', 'member2', 'stranger', 'loner'];

  beforeEach(() => {
    found('boss', STAFF.slice(1, 6));
    found('stranger');
    register('loner');
    // Contribution has to come first, because a vice presidency is granted only to a member who
    // has some.
    for (const account of STAFF.slice(1, 5)) earn(account, { GCoin: 500 });
    for (const id of ['vice', 'vice2'])
      must('boss', 'guild_change_authority', { id, authority: Authority.vice });
    must('boss', 'guild_change_authority', { id: 'elite', authority: Authority.elite });
  });

  /** Lists who may do this, without keeping any change. */
  function whoMay(command: CommandName, data: object): string[] {
    const allowed: string[] = [];
    // Takes the bare handler of the command, so that it can run inside a transaction that is then
    // made to fail.
    const { run } = realm().transact(({ call }) => call.families.commands.get(command)!);
    for (const account of STAFF) {
      const attempt = () =>
        as(account, (call) => {
          run(data, call);
          allowed.push(account);
          throw new Error('Rolled back');
        });
      // Throws in both cases: a refusal comes from the handler itself, and a success is undone by
      // the error after the push. Each account thus starts from the same state.
      expect(attempt).toThrow();
    }
    return allowed;
  }

  // The stranger leads another guild, so commands without a target in boss's guild work for them
  // too. A vice can't act on the other vice, and a member without contribution can't be made
  // leader even by boss.
  it.each<[CommandName, object, string[]]>([
    ['guild_kick', { id: 'boss' }, []],
    ['guild_kick', { id: 'vice2' }, ['boss']],
    ['guild_kick', { id: 'member2' }, ['boss', 'vice', 'vice2']],
    ['guild_change_authority', { id: 'boss', authority: 4 }, []],
    ['guild_change_authority', { id: 'member', authority: 1 }, []],
    ['guild_change_authority', { id: 'vice', authority: 4 }, ['boss']],
    ['guild_change_authority', { id: 'member', authority: 3 }, ['boss', 'vice', 'vice2']],
    ['guild_transfer_leader', { to: 'elite' }, ['boss']],
    ['guild_transfer_leader', { to: 'member2' }, []],
    ['guild_modify_info', CHARTER, ['boss', 'stranger']],
    ['guild_requests', {}, ['boss', 'vice', 'vice2', 'stranger']],
    ['guild_deny_join', { ids: ['loner'] }, ['boss', 'vice', 'vice2', 'stranger']],
    ['guild_get_dynamic', {}, STAFF.slice(0, 7)],
  ])('%s %j is for %j', (command, data, allowed) => {
    expect(whoMay(command, data)).toEqual(allowed);
  });

  it('lets only the president fill a free vice presidency, with a member who has contributed', () => {
    const promotion = (id: string) => whoMay('guild_change_authority', { id, authority: Authority.vice });
    // Both vice seats are taken at first, so nobody can promote. Kicking vice2 frees one, and then
    // only the lack of contribution holds member2 back.
    expect(promotion('member')).toEqual([]);
    must('boss', 'guild_kick', { id: 'vice2' });
    expect([promotion('member'), promotion('member2')]).toEqual([['boss'], []]);
  });

  it('always has one president, until the last member leaves and frees the name', () => {
    must('boss', 'guild_transfer_leader', { to: 'elite' });
    expect(offices('boss')).toMatchObject({ boss: Authority.member, elite: Authority.president });
    // One more coin gives vice2 a contribution of 501 against 500 for vice, which decides who
    // follows elite.
    earn('vice2', { GCoin: 1 });
    for (const [leaver, heir] of [
      ['elite', 'vice2'],
      ['vice2', 'vice'],
      ['vice', 'member'],
      ['member', 'boss'],
      ['boss', 'member2'],
    ]) {
      must(leaver, 'guild_leave');
      expect(guildOf('member2')!.guildLeader).toBe(heir);
    }
    must('member2', 'guild_leave');
    // Only the stranger's guild is left in the ranking. The emptied one is gone, so its name can
    // be taken again.
    expect(must('loner', 'guild_rank').ranks).toHaveLength(1);
    must('loner', 'guild_create_new_guild', { ...CHARTER, name: 'of boss' });
  });

  /** The server's clock goes on while it runs, unlike a jump, which is how it finds the time after a pause. */
  function runFor(days: number): void {
    // Moves in steps of 10 minutes, 144 to a day, and settles deadlines after each, so the server
    // sees the time pass rather than leap.
    for (let minutes = 0; minutes < days * 24 * 60; minutes += 10) {
      server.clock.advance(600);
      realm().settleDeadlines();
    }
  }

  it('passes the presidency to the best active member after a week of absence', () => {
    realm().connect('boss');
    runFor(2);
    realm().disconnect('boss');
    runFor(6);
    // Six days after boss left, nothing has changed. This login makes elite the recently active
    // one, so after eight days the office goes to elite, ahead of both absent vices.
    realm().enter('elite', '');
    expect(guildOf('member')!.guildLeader).toBe('boss');
    runFor(2);
    expect(guildOf('member')!.guildLeader).toBe('elite');
  });

  it('leaves the presidency as it is when the server was off for weeks', async () => {
    runFor(2);
    // The jump of 30 days doesn't count as absence. Only time the server ran through does: 2 + 4 =
    // 6 days keep boss in office, and 8 exceed the week.
    server.clock.advance(30 * DAY);
    expect(guildOf('member')!.guildLeader).toBe('boss');
    runFor(4);
    expect(guildOf('member')!.guildLeader).toBe('boss');
    runFor(2);
    expect(guildOf('member')!.guildLeader).not.toBe('boss');
  });

  it('leaves the presidency to one who plays every day, but never reloads the page', () => {
    for (let day = 0; day < 9; day++) {
      runFor(1);
      // A single command a day counts as presence, with no new login or connection.
      must('boss', 'mail_get_mails');
    }
    expect(guildOf('member')!.guildLeader).toBe('boss');
  });
});

describe('daily work', () => {
  const build = (isFree: boolean) => post('ann', 'guild_build', { id: 0, isFree }).r;

  it('allows four paid builds and, after the ad, one free build a day', () => {
    found('ann');
    // The free build fails because no ad has been watched, four paid ones succeed, and the fifth
    // is over the limit.
    expect([true, false, false, false, false, false].map(build).map((r) => r === 0)).toEqual([
      false,
      true,
      true,
      true,
      true,
      false,
    ]);
    must('ann', 'global_watch_ad', { id: '23', isFinish: true });
    expect([build(true), build(true), build(false)]).toEqual([0, ReplyCode.UsedUp, ReplyCode.UsedUp]);
    // The four paid builds took 120 diamonds from 1700, and all five brought the guild 50 exp.
    expect([diamonds('ann'), guildOf('ann')!.exp]).toEqual([1580, 50]);

    server.clock.advance(DAY);
    expect(build(false)).toBe(0);
    // The daily count has restarted at 20, while the totals add it to the 100 of the day before.
    expect(self('ann')).toMatchObject({ todayGCoin: 20, contribute: 120, GCoin: 120 });
  });

  it("pays tasks for claimed daily tasks and boxes for the whole guild's activity, once a day", () => {
    found('ann', ['bob']);
    // Reports five claimed daily tasks at once instead of playing them. That covers guild tasks 1
    // to 5, but not 6.
    as('ann', (call) => call.did('dailyTaskClaimed', 5));
    const task = (id: number) => post('ann', 'guild_pick_task_reward', { id }).r;
    const box = () => post('bob', 'guild_pick_active', { id: 100 }).r;
    expect([1, 2, 3, 4, 4, 6].map(task)).toEqual([0, 0, 0, 0, ReplyCode.UsedUp, ReplyCode.NotEnough]);
    expect(box()).toBe(ReplyCode.NotEnough);
    // The calls run from left to right: ann's fifth task lifts the guild's activity to what the
    // box needs, and bob may then open it, once.
    expect([task(5), box(), box()]).toEqual([0, 0, ReplyCode.UsedUp]);

    server.clock.advance(DAY);
    const { GActivity, members } = must('bob', 'global_get_character').character.guild!;
    // The new day clears the guild's activity, ann's coins of the day and the boxes that bob had
    // claimed.
    expect([GActivity, members[0].todayGCoin, members[1].GActivity]).toEqual([0, 0, {}]);
    expect([task(1), box()]).toEqual([ReplyCode.NotEnough, ReplyCode.NotEnough]);
  });

  it("sells within the guild's level, the player's coins and the daily and weekly limits", () => {
    found('ann');
    const buy = (id: number) => post('ann', 'guild_exchange_shop', { id }).r;
    // At first item 2 fails for lack of coins and item 11 for the guild's level. Coins and exp
    // earned next remove both obstacles.
    expect([buy(2), buy(11)]).toEqual([ReplyCode.NotEnough, ReplyCode.Locked]);
    earn('ann', { GCoin: 5000, exp: 10_000 });
    expect([2, 2, 2, 2, 11, 11].map(buy)).toEqual([0, 0, 0, ReplyCode.UsedUp, 0, ReplyCode.UsedUp]);
    server.clock.advance(DAY);
    expect([buy(2), buy(11)]).toEqual([0, ReplyCode.UsedUp]);
    // Seven days have now passed in all. Item 2, three a day, was renewed after one day, but item
    // 11, one a week, only in the new week.
    server.clock.advance(6 * DAY);
    expect(buy(11)).toBe(0);
    // Four purchases at 50 and two at 1500 leave 1800 coins. Spending doesn't lower the
    // contribution.
    expect(self('ann')).toMatchObject({ GCoin: 5000 - 4 * 50 - 2 * 1500, contribute: 5000 });
  });
});

describe('the bargain', () => {
  const cut = (account: string) => post(account, 'guild_duoduo_cut').r;
  const buy = (account: string) => post(account, 'guild_duoduo_buy').r;
  const offer = () => must('ann', 'guild_duoduo_list');

  it('opens at level 2; each member cuts once and buys once, at the price reached', () => {
    found('ann', ['bob']);
    expect([offer().DuoDuo.id, cut('ann')]).toEqual(['', BARGAIN_CLOSED]);
    earn('ann', { exp: 400 });
    // Level 2 has opened the bargain, but ann's seat is still too new to cut, hence code 1. Ten
    // hours later it is old enough.
    expect(cut('ann')).toBe(1);

    server.clock.advance(10 * HOUR);
    // Buying before one's own cut gives 1, and a second cut gives 2.
    expect([buy('ann'), cut('ann'), cut('ann'), cut('bob')]).toEqual([1, 0, 2, 0]);
    expect(offer().DuoDuo.price).toBe(600 - 48 - 43);
    // The two cuts brought the price to 509, so bob is one diamond short and gets 2. Ann pays 509,
    // and her second purchase gives 3.
    as('bob', ({ player }) => setCount(player, Item.diamonds, 508));
    expect([buy('bob'), buy('ann'), buy('ann')]).toEqual([2, 0, 3]);
    expect([diamonds('ann'), diamonds('bob')]).toEqual([1700 - 509, 508]);
  });

  it('sells once to a member who changes the guild', () => {
    const [, next] = [found('ann', ['bob']), found('cy')];
    for (const leader of ['ann', 'cy']) earn(leader, { exp: 400 });
    server.clock.advance(DAY);
    expect([cut('bob'), buy('bob')]).toEqual([0, 0]);
    must('bob', 'guild_leave');
    // Lifts the two-hour wait after leaving, so that bob can join the other guild at once.
    as('bob', ({ player }) => Object.assign(player.guildLife, { waitUntil: 0 }));
    must('bob', 'guild_join', { id: next });
    server.clock.advance(10 * HOUR);
    // The cut belongs to the guild, so bob may cut again in the new one. The purchase follows the
    // player and still counts for this offer.
    expect([cut('bob'), buy('bob')]).toEqual([0, 3]);
  });

  it('lasts over midnight, pauses at noon and starts afresh at 14:00', () => {
    found('ann');
    earn('ann', { exp: 400 });
    // Backdates the seat, since a member who has just joined could not cut yet.
    as('ann', (call) => Object.assign(ownGuild(call).seat, { joinedAt: 0 }));
    cut('ann');
    server.clock.advance(10 * HOUR);
    expect(cut('ann')).toBe(2);
    server.clock.advance(11 * HOUR);
    expect(buy('ann')).toBe(BARGAIN_CLOSED);
    // Jumps to the moment the closed offer names for its renewal. Price and cut list start over
    // there, and ann may cut again.
    server.clock.set(offer().DuoDuo.refreshTime);
    expect(offer()).toMatchObject({ DuoDuo: { price: 600 }, cutList: [] });
    expect(cut('ann')).toBe(0);
  });
});
