/*
 * Checks the client's social managers: the word filter, the battle pass, searches and refusals,
 * chat that arrives twice, and the quick pass. One city is opened for the whole file, so the
 * managers and the player's record are shared and each test sets the fields it reads. Some tests
 * let the real test server answer and wait with playUntil; others replace a request method by one
 * that answers at once, and can compare on the next line.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { EditBox } from '#engine/widgets/EditBox';
import { openChat } from '#game/social/chat/openChat';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GameMgr, type PassTrack } from '#game/social/GameMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { Core } from '#main/core/Core';
import type { HttpReply } from '#main/core/HttpService';
import { GameTime } from '#main/core/time/GameTime';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { ChatChannel, type ChatMessage } from '#main/net/contracts/chat';
import { GiftRefusal } from '#main/net/contracts/friend';
import { JoinRefusal } from '#main/net/contracts/guild';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import { SPlayer } from '#main/player/SPlayer';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import type { GameServer } from '#server/GameServer';
import { shown } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import { expectError, logged } from '#tests/log';
import { openCity } from '#tests/ui/city';
import { watchToasts } from '#tests/ui/toasts';

const REFUSAL = '输入内容含有敏感词汇,请重新输入!';

let server: GameServer;

beforeAll(async () => {
  server = await openCity();
  // The tests start only when the record is fresh and the question switch is on.
  await playUntil(() => !UIMgrCmpt.Instance.isRecordStale && GameMgr.Instance.questionOnOff);
});

afterEach(() => {
  vi.restoreAllMocks();
  // The operator build writes this field directly, which restoring the mocks doesn't undo. The
  // tiktok build replaces a getter and needs no such line.
  LoginInfo.loginInfo.sdk = 'debug';
});

describe('the word filter', () => {
  const builds = {
    operator: () => Object.assign(LoginInfo.loginInfo, { sdk: 'mirtano_apk' }),
    tiktok: () => vi.spyOn(Core.config.game, 'operationPlatform', 'get').mockReturnValue('tiktok'),
  };

  it('passes everything at once on an ordinary build', () => {
    const done = vi.fn();
    GameMgr.Instance.chatWord('admin', done);
    GameMgr.Instance.checkWord('admin', done, true);
    // Both callbacks have run before the calls return. Chat hands over its text, while a name
    // check calls back without arguments.
    expect(done.mock.calls).toEqual([['admin'], []]);
  });

  it.each(['operator', 'tiktok'] as const)('masks chat and refuses a name on the %s build', async (build) => {
    builds[build]();
    const toasts = watchToasts();
    const passed: string[] = [];
    // The & and = would split a form field if the text were sent unescaped, so they must come back
    // unchanged. "Admin" becomes five stars.
    GameMgr.Instance.chatWord('a&b=c Admin', (text) => passed.push(text));
    GameMgr.Instance.checkWord('Admin', () => passed.push('Admin'), true);
    GameMgr.Instance.checkWord('Ann', () => passed.push('Ann'), true);
    // Three outcomes are due, two texts that pass and one toast, and their order is not fixed.
    // That is why the passed texts are sorted before they are compared.
    await playUntil(() => passed.length + toasts.length === 3);
    expect([passed.sort(), toasts]).toEqual([['Ann', 'a&b=c *****'], [REFUSAL]]);
    // What a player writes must not reach the log.
    expect(logged('log').join()).not.toContain('a&b=c');
  });

  // A refusal shows the service's own message if the answer has one, and the general text
  // otherwise, also when the answer is not JSON or is null.
  it.each([
    ['operator', '{"code":7,"message":"Too often"}', 'Too often'],
    ['operator', '<html>', REFUSAL],
    ['tiktok', '{"ok":false,"action":"block"}', REFUSAL],
    ['tiktok', 'null', REFUSAL],
  ] as const)('sends nothing when the %s service answers %s', async (build, data, toast) => {
    builds[build]();
    const toasts = watchToasts();
    const done = vi.fn();
    // Taken before the spy is set, so that other requests still go out. Read afterwards, it would
    // be the spy itself and call itself without end.
    const post = Core.http.post.bind(Core.http);
    vi.spyOn(Core.http, 'post').mockImplementation((url, callback, ...rest) =>
      /DirtyWords|moderation/.test(url)
        ? callback(null, { type: 'text', data })
        : post(url, callback, ...rest),
    );
    GameMgr.Instance.chatWord('hello', done);
    await playUntil(() => toasts.length);
    expect([toasts, done.mock.calls]).toEqual([[toast], []]);
  });

  it.each<[string, Error | null, HttpReply?]>([
    ['is out of reach', new Error('timeout')],
    ['does not answer with text', null, { type: 'blob', data: '{"ok":true}' }],
  ])('a message stays in its box, without a verdict, if the service %s', async (_name, error, reply) => {
    expectError('content-moderation');
    builds.tiktok();
    const toasts = watchToasts();
    openChat();
    await playUntil(() => shown('editBox'));
    // Set only once the chat is open, since from here every post gets this answer, whatever its
    // address.
    vi.spyOn(Core.http, 'post').mockImplementation((_url, callback) => callback(error, reply));
    const box = shown('editBox')!.getComponent(EditBox)!;
    box.string = 'hello';
    box.confirm();
    const answered = vi.fn();
    GameMgr.Instance.ttCheckWord('hello', answered);
    // No verdict is neither a pass nor a refusal: the text stays, no toast appears and the
    // callback is never called.
    expect([box.string, toasts, answered.mock.calls]).toEqual(['hello', [], []]);
  });
});

describe('the battle pass', () => {
  // A record at level 2 with the first paid track bought and the second not. Level 3 is listed but
  // not reached.
  const pass = (fields: Partial<BattlePassRecord>): BattlePassRecord => ({
    level: '2',
    exp: 0,
    endTime: GameTime.Now + 100,
    resetCount: 0,
    isBuyMs1: true,
    isBuyMs2: false,
    isOffset: false,
    pickList: { 1: {}, 2: {}, 3: {} },
    ...fields,
  });
  const both = { pickFree: true, pickReward1: true };

  // Level 2 counts as unclaimed even if the list has no entry for it. With both levels claimed on
  // the free and the bought track, only the unbought one is left, and that does not count.
  it.each([
    ['an unclaimed level', {}, true],
    ['a level without an entry', { pickList: { 1: both } }, true],
    ['only a track that is not bought', { pickList: { 1: both, 2: both } }, false],
    ['a season that has ended', { endTime: 1 }, false],
  ])('waits or not with %s', (_name, fields, waits) => {
    GameMgr.Instance.battlePass = pass(fields);
    expect(GameMgr.Instance.getCanReceive()).toBe(waits);
  });

  // An empty level and track claim all that is open: levels 1 and 2 on the free and the bought
  // track, but not level 3. Track "2" stands for pickReward1, so the second row marks that field
  // alone.
  it.each<[string, PassTrack, object]>([
    ['', '', { 1: both, 2: both, 3: {} }],
    ['2', '2', { 1: {}, 2: { pickReward1: true }, 3: {} }],
  ])('a claim of level "%s" and track "%s" marks what it took', (id, track, pickList) => {
    // Answers within the call, so the list is already marked when the next lines read it.
    vi.spyOn(NetworkClient, 'DoGamePostAsync').mockImplementation((_name, _data, done) =>
      done?.({ r: 0 } as never),
    );
    vi.spyOn(UIMgrCmpt.Instance, 'OpenPrefabByType').mockReturnValue();
    GameMgr.Instance.battlePass = pass({});
    GameMgr.Instance.sendGetReward(id, track);
    expect(GameMgr.Instance.battlePass.pickList).toEqual(pickList);
  });
});

it('a search for something that is no id finds nobody, without asking the server', () => {
  const toasts = watchToasts();
  FriendMgr.Instance.sendgetInfoById('<b>', vi.fn(), true);
  // Asked right after the call, when a request would still be under way.
  expect([toasts, NetworkClient.isPosting('global_getInfoById', { id: '<b>' })]).toEqual([
    ['未找到玩家'],
    false,
  ]);
});

it.each<[string, number, () => void, string]>([
  ['a gift', GiftRefusal.Nothing, () => FriendMgr.Instance.sendPower(1, 'bob'), '已赠送'],
  ['a search for a player', 1, () => FriendMgr.Instance.sendgetInfoById(1, vi.fn(), true), '未找到玩家'],
  ['a search for a guild', 17, () => GuildMgr.Instance.sendFind(1_000_000, vi.fn()), '您输入的ID有误'],
  [
    'an application',
    JoinRefusal.inGuild,
    () => GuildMgr.Instance.sendAgree('bob', vi.fn()),
    '已加入其他协会',
  ],
])('%s that is refused says why, and after a server error that it failed', (_name, refusal, request, why) => {
  const toasts = watchToasts();
  // Each request is made twice, first refused with its own code and then answered with 500, which
  // must give the general failure text.
  for (const r of [refusal, 500]) {
    const answer = (_command: unknown, _data: unknown, done?: unknown) =>
      (done as (reply: object) => void)({ r });
    // Both ways of sending are replaced, so a row need not say which one its manager uses.
    vi.spyOn(NetworkClient, 'DoGamePostAsync').mockImplementation(answer);
    vi.spyOn(NetworkClient, 'DoRequest').mockImplementation(answer);
    // The guild search has a cooldown, which would stop the second round before it asks.
    GuildMgr.Instance.findCD = 0;
    request();
  }
  expect(toasts).toEqual([why, '失败']);
});

it.each<[string, Partial<ChatMessage>, number]>([
  ['its own last word, stamped by another clock', { time: 102 }, 1],
  ['the same word to another friend', { sendToAccount: 'cy' }, 2],
  ['the same word, said again later', { time: 110 }, 2],
])('a login brings %s', (_name, fields, kept) => {
  const register = vi.spyOn(NetworkClient, 'RegisterServerRequest').mockReturnValue();
  const friends = FriendMgr.Instance;
  void friends.start();
  // The registrations are only recorded, so the handler for incoming chat is picked out by its tag
  // and called by hand.
  const hear = register.mock.calls.find(([tag]) => tag === RequestNames.SYNC_CHAT)![1];
  const word = {
    channel: ChatChannel.Private,
    sendAccount: 'ann',
    sendToAccount: 'bob',
    content: 'hi',
    time: 101,
  };
  friends.chatList = [{ ...word, isRead: true } as ChatMessage];
  // The stored message has the time 101. A copy at 102 is taken for the same one and dropped,
  // while 110 is far enough away to be a new message. Another recipient makes it a different
  // message at any time.
  hear({ ...word, isRead: true, ...fields } as never);
  expect(friends.chatList).toHaveLength(kept);
});

it('a quick pass wins the next level, and connects on reaching level 5', async () => {
  const connect = vi.spyOn(UIMgrCmpt.Instance, 'connectLong').mockResolvedValue();
  const { hGlobal } = SPlayer.Inst;
  const levels = { max_level: 3, max_sweep_level: 3 };
  Object.assign(hGlobal, levels);
  // The server's record gets the same levels as the client's, so both start the quick passes from
  // level 3.
  server.realms
    .get(1)!
    .transact(({ call }) => Object.assign(call.other('advanced')!.character.global, levels));
  const connects: number[] = [];
  for (let pass = 0; pass < 3; pass++) {
    // Notes how often a connection was asked for by the time each pass is answered. The levels go
    // 4, 5, 6, so the count is 0, then 1, and reaching 6 does not connect again.
    GameMgr.Instance.sendPassGM('', () => connects.push(connect.mock.calls.length));
    await playUntil(() => connects.length > pass);
  }
  expect([connects, hGlobal.max_level, hGlobal.max_sweep_level]).toEqual([[0, 1, 1], 6, 6]);
});
