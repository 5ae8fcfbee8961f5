/*
 * Plays the raid's commands directly on a game server, with no client in between. Before each test
 * Ann owns a room of difficulty 2 that is posted in the chat, and Bob and Cy are online and able
 * to join it. Tests then send commands as one of the three, move the server's clock, edit records,
 * and compare reply codes, stored items and the notices pushed to players. Joining, starting and
 * reporting depend on each other in that order, which `start` takes care of for most tests.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY, HOUR } from '#main/core/time/seconds';
import type { DataOf, ReplyOf } from '#main/net/contract';
import { BlackListAction, ChatTag, ChatType, type chatContracts } from '#main/net/contracts/chat';
import {
  MOST_SYNC_LETTERS,
  RaidNews,
  type RaidNotice,
  RaidRefusal,
  type raidBattleContracts,
  type raidInviteContracts,
  type raidRoomContracts,
  type raidTaskContracts,
} from '#main/net/contracts/raid';
import { RequestNames } from '#main/net/RequestNames';
import { Item } from '#main/player/items/Item';
import { RaidTask } from '#main/tables/modes/raidTasks';
import type { GameServer } from '#server/GameServer';
import { countOf, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { rooms } from '#server/raid/rooms';
import { Store } from '#server/store/Store';
import { startServer } from '#tests/server/play';

/**
 * The union of the command names from all five contract groups. It lets `send` check a command's
 * data and type its reply by name.
 */
type Command = keyof (typeof raidRoomContracts &
  typeof raidInviteContracts &
  typeof raidBattleContracts &
  typeof raidTaskContracts &
  typeof chatContracts);

const tables = staticData();
/**
 * A plausible full victory. Tests spread it and change single fields, such as `hpRate: 0` for a
 * defeat.
 */
const WIN = { hpRate: 80, pipeCount: 15, boss1: 1, boss2: 1, boss3: 1, killNum: 400 };

let server: GameServer;
let uid: string;
/**
 * Holds who was told what, in order of sending. Tests empty it once their set-up is done, so that
 * they compare only what follows.
 */
let notices: [to: unknown, status: RaidNews][];

const realm = () => server.realms.get(1)!;
/**
 * Runs the command at once and returns the reply, so the tests need no waiting.
 */
const send = <C extends Command>(account: string, command: C, data: DataOf<C>) =>
  realm().run(account, command, data) as ReplyOf<C>;
/**
 * Changes a record inside a transaction, the same way a command reaches the record of another
 * player.
 */
const edit = (account: string, change: (player: PlayerState) => unknown) =>
  realm().transact(({ call }) => change(call.other(account)!));
const record = (account: string) => realm().find(account)!;
/**
 * Ann's count comes first and Bob's second, so [1, 1] means that both have paid.
 */
const tickets = () => ['ann', 'bob'].map((account) => countOf(record(account), Item.raidTickets));
const roomCount = () => realm().transact(({ call }) => [...call.shared(rooms).lookAll()].length);
const invite = (account: string) =>
  send('ann', 'pvp_teamRaidSendInvite', { uid, sidAccount: [{ sid: 1, account }] });
const post = (account: string, room: string) =>
  send(account, 'global_chat', { tag: ChatTag.Invitation, typ: ChatType.RaidRoom, content: '', uid: room }).r;
const block = (account: string, other: string) =>
  send(account, 'global_chat_blacklist', { type: BlackListAction.Block, account: other });
const report = (account: string, fight: object) =>
  send(account, 'pvp_teamRaidOver', { uid, fight: JSON.stringify(fight) }).r;

/**
 * Needs a room that Bob may enter. The 300 s at the end give the waves time to come; without them
 * a victory would be refused as too fast.
 */
function start(): void {
  send('bob', 'pvp_teamRaidJoinRoom', { uid });
  expect(send('ann', 'pvp_teamRaidStart', { uid }).r).toBe(0);
  server.clock.advance(300);
}

beforeEach(async () => {
  server = await startServer({ tables, developer: false });
  // Noon of the following day lies far from the half hour after midnight in which raids are
  // closed.
  server.clock.set(server.clock.today + DAY + 12 * HOUR);
  for (const account of ['ann', 'bob', 'cy']) {
    realm().enter(account, '');
    realm().connect(account);
    edit(account, (player) => {
      // Level 14 is just enough for difficulty 2, so taking away a single level locks the room for
      // that player.
      player.character.global.max_level = 14;
      setCount(player, Item.raidTickets, 2);
    });
  }
  notices = [];
  realm().onPush = (tag, body, to) => {
    if (tag === RequestNames.SYNC_TEAM_RAID_NOTICE) notices.push([to, (body as RaidNotice).status]);
  };
  uid = send('ann', 'pvp_teamRaidCreateRoom', { levelId: 2 }).TeamRaidInfo.uid;
  // The id alone admits nobody. This post is what lets Bob and Cy join in the tests below.
  post('ann', uid);
});

/**
 * Besides emptying the item, this makes recovery count from now, so that time already gone by
 * cannot give stamina back.
 */
const without = (item: string) => (player: PlayerState) => {
  setCount(player, item, 0);
  player.character.global.recovery_time = server.clock.now;
};

describe('a room', () => {
  const { join, start: starting } = RaidRefusal;

  // Each case spoils one condition of a join that would otherwise succeed. Three different causes
  // share the code `gone`, so a blocked player cannot tell the block from a room that has closed.
  it.each<[string, () => unknown, number]>([
    ['its owner has left', () => send('ann', 'pvp_teamRaidLeave', { uid }), join.gone],
    ['it has started', () => send('ann', 'pvp_teamRaidStart', { uid }), join.gone],
    ['its owner has blocked them', () => block('ann', 'bob'), join.gone],
    ['its owner is offline', () => realm().disconnect('ann'), join.offline],
    ['it is full', () => send('cy', 'pvp_teamRaidJoinRoom', { uid }), join.full],
    ['they lack stamina', () => edit('bob', without(Item.stamina)), join.noStamina],
    ['they lack a ticket', () => edit('bob', without(Item.raidTickets)), join.noTicket],
    [
      'it is too hard for them',
      () => edit('bob', ({ character }) => character.global.max_level--),
      join.locked,
    ],
  ])('turns a player away when %s', (_, arrange, code) => {
    arrange();
    expect(send('bob', 'pvp_teamRaidJoinRoom', { uid }).r).toBe(code);
  });

  it.each<[string, () => unknown, number]>([
    ['the member is offline', () => realm().disconnect('bob'), starting.offline],
    ['the member has run out', () => edit('bob', without(Item.stamina)), starting.partnerLacksItems],
    ['the owner has run out', () => edit('ann', without(Item.stamina)), starting.noItems],
    ['it is half past midnight', () => server.clock.set(server.clock.today + DAY + 1790), starting.closed],
  ])('charges nobody when %s', (_, arrange, code) => {
    // Bob joins while all is well, and only then does the case break something. That makes the
    // start, not the join, the step that is refused.
    send('bob', 'pvp_teamRaidJoinRoom', { uid });
    arrange();
    // The array is filled from left to right, so the tickets are counted after the refused start.
    // Both players must still hold two.
    expect([send('ann', 'pvp_teamRaidStart', { uid }).r, tickets()]).toEqual([code, [2, 2]]);
  });

  it('obeys its owner only, and shows nothing to strangers', () => {
    send('bob', 'pvp_teamRaidJoinRoom', { uid });
    const ofMember = ['pvp_teamRaidStart', 'pvp_teamRaidKick'] as const;
    // Bob is a real member here, so these refusals come from his not being the owner.
    expect(ofMember.map((command) => send('bob', command, { uid }).r)).not.toContain(0);
    start();
    notices.length = 0;
    const ofStranger = ['pvp_teamRaidRoomInfo', 'pvp_teamRaidSyncData', 'pvp_teamRaidOver'] as const;
    const fight = JSON.stringify(WIN);
    expect(ofStranger.map((command) => send('cy', command, { uid, fight }).r)).not.toContain(0);
    // A stranger's commands must not only fail but also push nothing to the two players inside.
    expect(notices).toEqual([]);
  });

  it('lets in nobody who guesses its id, until its owner posts it in the chat', () => {
    const secret = send('cy', 'pvp_teamRaidCreateRoom', { levelId: 1 }).TeamRaidInfo.uid;
    const enter = () => send('bob', 'pvp_teamRaidJoinRoom', { uid: secret }).r;
    // Bob knows the id, yet may neither join nor open the room by posting it himself; only Cy's
    // own post changes that.
    expect([post('bob', secret), enter()]).toEqual([ReplyCode.NotPossible, join.gone]);
    expect([post('cy', secret), enter()]).toEqual([0, 0]);
  });

  it('relays syncs of a bounded size, and none to a partner who has left', () => {
    const sync = (fight: string) => send('ann', 'pvp_teamRaidSyncData', { uid, fight }).r;
    start();
    notices.length = 0;
    // One letter above the limit is refused as malformed and is not relayed, so the short sync
    // after it is the only one Bob gets.
    expect([sync('x'.repeat(MOST_SYNC_LETTERS + 1)), sync('{}')]).toEqual([ReplyCode.Malformed, 0]);
    // Bob's report ends his part in the room, so Ann's next sync is accepted but goes to nobody. A
    // report of victory sends her no notice that he left either.
    report('bob', WIN);
    sync('{}');
    expect(notices).toEqual([['bob', RaidNews.Sync]]);
  });

  it.each<[string, () => unknown]>([
    ['is beaten or retreats', () => report('bob', { ...WIN, hpRate: 0, pipeCount: 3 })],
    ['gives the raid up for another', () => send('bob', 'pvp_teamRaidCreateRoom', { levelId: 1 })],
  ])('tells one player when the other %s, and stays theirs until they report', (_, goes) => {
    start();
    notices.length = 0;
    goes();
    expect(notices).toEqual([['ann', RaidNews.Left]]);
    // The room outlives Bob's departure: Ann can still read it, and her own report is accepted.
    expect([send('ann', 'pvp_teamRaidRoomInfo', { uid }).r, report('ann', WIN)]).toEqual([0, 0]);
    // Ann's report adds no second notice, since the partner it would concern has gone.
    expect(notices.length).toBe(1);
  });

  it('is disbanded when its owner joins another', () => {
    send('bob', 'pvp_teamRaidJoinRoom', { uid });
    const other = send('cy', 'pvp_teamRaidCreateRoom', { levelId: 1 }).TeamRaidInfo.uid;
    post('cy', other);
    send('ann', 'pvp_teamRaidJoinRoom', { uid: other });
    // The first notice told Ann that Bob had joined her room, so it is skipped. Bob then hears
    // that the room has ended before Cy hears of the new member.
    expect(notices.slice(1)).toEqual([
      ['bob', RaidNews.Left],
      ['cy', RaidNews.Joined],
    ]);
    // Bob's record must not keep the id of the disbanded room, and only Cy's room is left.
    expect([record('bob').character.tasks.TeamRaid.teamRaidUid, roomCount()]).toEqual(['', 1]);
  });

  it('charges once for a repeated start, holds both players until they report, and pays each once', () => {
    start();
    // Repeating the start succeeds without charging again, so a client that missed the first
    // answer may simply ask once more.
    expect(send('ann', 'pvp_teamRaidStart', { uid }).r).toBe(0);
    expect([
      send('bob', 'pvp_teamRaidLeave', { uid }).r,
      send('ann', 'pvp_teamRaidKick', { uid }).r,
    ]).not.toContain(0);
    // The entries are evaluated in order: one ticket each is gone, Ann's first report is accepted,
    // and her second finds the raid settled.
    expect([tickets(), report('ann', WIN), report('ann', WIN)]).toEqual([
      [1, 1],
      0,
      RaidRefusal.over.settled,
    ]);
    // Ann has reported, yet Bob still sees her as his partner, because the room stays until he
    // reports too.
    expect(send('bob', 'pvp_teamRaidRoomInfo', { uid }).TeamRaidInfo.inviteAccount).toBe('ann');
    expect([report('bob', WIN), roomCount()]).toEqual([0, 0]);
  });

  it('keeps its buff past midnight, when the list changes and tickets are topped up', () => {
    const buffs = () => send('ann', 'task_getTeamRaidBuffList', {}).TeamRaidBuff;
    const today = buffs().level2;
    start();
    server.clock.advance(DAY);
    // The test needs the daily list to change; with the same buff on both days, the check of the
    // room would prove nothing.
    expect(buffs().level2).not.toBe(today);
    // The room keeps the buff of the day it began, while the new day lifts the tickets from one
    // back to two.
    expect([send('bob', 'pvp_teamRaidRoomInfo', { uid }).TeamRaidInfo.buffId, tickets()]).toEqual([
      today,
      [2, 2],
    ]);
  });
});

describe('an invitation', () => {
  it('lets in only whom it names, for a minute', () => {
    const accept = (account: string) => send(account, 'pvp_teamRaidPermitInvite', { uid }).r;
    invite('bob');
    // Two seconds past the minute, Bob's invitation has lapsed and gets the same code as Cy, who
    // never had one. The chat post does not help here, as accepting needs an invitation.
    server.clock.advance(62);
    expect([accept('cy'), accept('bob')]).toEqual([RaidRefusal.permit.expired, RaidRefusal.permit.expired]);
    invite('bob');
    expect(accept('bob')).toBe(0);
  });

  it('neither lists nor reaches a player who has blocked the sender', () => {
    block('cy', 'ann');
    invite('cy');
    const { recommendList } = send('ann', 'pvp_teamRaidInviteList', { levelId: 2 });
    // Bob alone is listed, and Cy receives no notice of the invitation.
    expect([recommendList.map(({ account }) => account), notices]).toEqual([['bob'], []]);
  });

  it("list reads a player's record again only once it has changed", () => {
    const list = () => send('ann', 'pvp_teamRaidInviteList', { levelId: 2 }).recommendList;
    // The first call prepares whatever the list remembers; the spy is set only afterwards, so it
    // sees just the second call.
    const [before] = list().filter(({ account }) => account === 'bob');
    const read = vi.spyOn(Store.prototype, 'read');
    // Restores the store even if an expectation fails, since the spy sits on the prototype that
    // all stores share.
    onTestFinished(() => read.mockRestore());
    expect(list()).toContainEqual(before);
    expect(read.mock.calls.flat()).not.toContain('bob');
    // A higher wall level raises the attack shown in the list, which proves that the changed
    // record was read again. `void` discards the value of `++`.
    realm().transact(({ call }) => void call.other('bob')!.character.wall.level++);
    expect(list().find(({ account }) => account === 'bob')!.atk).toBeGreaterThan(before.atk!);
  });

  it('list is made without the records of the newcomers who are online', () => {
    // These players keep the level of a new account, too low for difficulty 2, so the list can
    // pass them over.
    const newcomers = Array.from({ length: 40 }, (_, i) => `newcomer${i}`);
    for (const account of newcomers) {
      realm().enter(account, '');
      realm().connect(account);
    }
    const read = vi.spyOn(Store.prototype, 'read');
    onTestFinished(() => read.mockRestore());
    const { recommendList } = send('ann', 'pvp_teamRaidInviteList', { levelId: 2 });
    expect(recommendList.map(({ account }) => account).sort()).toEqual(['bob', 'cy']);
    // The second argument of `read` is the account, which shows whose record was fetched.
    expect(read.mock.calls.filter(([, account]) => newcomers.includes(account))).toEqual([]);
  });

  it('is refused by a black list that takes no room in the record of whom it names', () => {
    const before = record('ann');
    for (const account of ['bob', 'cy']) block(account, 'ann');
    expect(record('ann')).toEqual(before);
    const list = () => send('ann', 'pvp_teamRaidInviteList', { levelId: 2 }).recommendList;
    expect(list()).toEqual([]);
    send('bob', 'global_chat_blacklist', { type: BlackListAction.Unblock, account: 'ann' });
    // Only Bob lifts his block, so he alone returns to the list while Cy stays away.
    expect(list()).toMatchObject([{ account: 'bob' }]);
  });

  it('to an elite stage needs its level passed, and reaches each invitee once', () => {
    const reached: unknown[] = [];
    block('cy', 'ann');
    realm().onPush = (tag, _body, to) => reached.push([tag, to]);
    // Mixes the sender herself, a duplicate and a player who has blocked her; one push to Bob
    // alone must remain.
    const sidAccount = ['ann', 'bob', 'bob', 'cy'].map((account) => ({ sid: 1, account }));
    // Ann has passed level 14, so both commands fail for 15 and both succeed for 14. The codes
    // come out in pairs, one pair for each level.
    const codes = [15, 14].flatMap((levelId) => [
      send('ann', 'pvp_create_elite_room', { levelId }).r,
      send('ann', 'pvp_elite_send_invite', { levelId, sidAccount }).r,
    ]);
    expect(codes).toEqual([ReplyCode.Locked, ReplyCode.Locked, 0, 0]);
    expect(reached).toEqual([[RequestNames.SYNC_ELITE_INVITE, ['bob']]]);
  });
});

describe('a result', () => {
  // Lists the progress of each task of a type in Ann's record, as the server reports it.
  const counts = (type: RaidTask) =>
    Object.values(send('ann', 'task_getTeamRaid', {}).TeamRaid.typeList![type].list).map(
      ({ count }) => count,
    );

  it('is refused before the start, faster than the waves come, or malformed', () => {
    expect(report('ann', WIN)).toBe(ReplyCode.NotPossible);
    send('ann', 'pvp_teamRaidStart', { uid });
    // Both reports come in the same moment after the start, yet the impossible boss count is
    // called malformed, so the shape is checked before the time.
    expect([report('ann', WIN), report('ann', { ...WIN, boss1: 50 })]).toEqual([
      ReplyCode.NotPossible,
      ReplyCode.Malformed,
    ]);
  });

  it('of an early defeat counts no boss, no victory, and no more kills than could have come', () => {
    start();
    // The claim contradicts itself on purpose: defeated after one wave, but with three bosses and
    // a million kills.
    report('ann', { ...WIN, hpRate: 0, pipeCount: 1, killNum: 1e6 });
    const types = [RaidTask.KillBoss, RaidTask.ClearDifficulty, RaidTask.ClearAsTeam, RaidTask.WinUnderBuff];
    expect(Math.max(...types.flatMap(counts))).toBe(0);
    expect(counts(RaidTask.KillMonsters)[0]).toBeLessThan(200);
  });

  it('of a victory finishes tasks, whose points are claimed in order and once, and open the chests', () => {
    start();
    report('ann', WIN);
    // Zero counts are filtered out, so this shows three boss tasks and one buff task with progress
    // of one.
    expect([RaidTask.KillBoss, RaidTask.WinUnderBuff].map((type) => counts(type).filter(Boolean))).toEqual([
      [1, 1, 1],
      [1],
    ]);
    const claim = (taskId: number) => send('ann', 'task_pickTeamRaidTask', { taskId }).r === 0;
    const open = (achievementId: number) =>
      send('ann', 'task_pickTeamRaidAchievement', { achievementId }).r === 0;
    // Task 2 has to wait for task 1, a second claim of task 1 fails, and the points of task 1
    // alone do not open the first chest. Task 3 is not finished by this victory.
    expect([claim(2), claim(1), claim(1), open(1), claim(2), claim(3)]).toEqual([
      false,
      true,
      false,
      false,
      true,
      false,
    ]);
    expect([open(1), open(1), open(2)]).toEqual([true, false, false]);
    // The points of tasks 1 and 2 also count as Ann's score on the board, and opening a chest
    // takes nothing away from it.
    expect(realm().transact(({ call }) => call.board('TeamRaid').placeOf('ann')?.score)).toBe(25);
  });
});
