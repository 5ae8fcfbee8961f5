/*
 * Plays the client against a real server, with a line between them that can lose, delay, damage or
 * double what passes. Before each test the client logs in as ann through that line, and the
 * connection settings are then pointed at it too. The tests post commands or go online over the
 * WebSocket, then compare the client's record, the events it fired or the server's own character
 * with what should have happened. Faults are queued on the line just before the traffic they are
 * meant for.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { gameEvents } from '#engine/EventBus';
import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { C2S } from '#main/net/C2S';
import { MainTask } from '#main/net/contracts/tasks';
import type { HttpBase } from '#main/net/http/HttpBase';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import { CombatData } from '#main/net/requests/CombatData';
import { HttpCombatOver } from '#main/net/requests/HttpCombatOver';
import { HttpCombatStart } from '#main/net/requests/HttpCombatStart';
import { HttpEquipUpgrade } from '#main/net/requests/HttpEquipPart';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import { HttpLogin } from '#main/net/requests/loginRequests';
import { ServerConfig } from '#main/net/ServerConfig';
import { SprotoClient } from '#main/net/sproto/SprotoClient';
import { spc } from '#main/net/sproto/spc';
import { LongConnection } from '#main/ui/manager/LongConnection';
import type { GameServer } from '#server/GameServer';
import { expectError, logged } from '#tests/log';
import { startClient, type TestRecord } from '#tests/net/client';
import { FaultyLine } from '#tests/net/FaultyLine';
import { postUntyped, requestUntyped } from '#tests/net/untyped';
import { startServer, TestPlayer, unlockChat } from '#tests/server/play';
import { soon } from '#tests/soon';

let server: GameServer;
let line: FaultyLine;
let record: TestRecord;
let connection: LongConnection;

/** Resolves to the response code, or -1 if no response arrived. */
const send = <R>(make: (success: () => void, fail: (code: number) => void) => HttpBase<R>) =>
  new Promise<number>((resolve) => C2S.c2h(make(() => resolve(0), resolve)));

/**
 * Resolves with the whole reply, also after a failure, so a caller that cares has to look at `r`.
 */
const post = (command: string, data: object = {}) =>
  new Promise<{ r: number }>((resolve) => postUntyped(command, data, resolve));

const ask = (name: string, args: object = {}) =>
  new Promise<{ r: number }>((resolve) => requestUntyped(name, args, resolve, false));

const refresh = () => send((success, fail) => HttpGetUserInfo.f(success, fail));

beforeEach(async () => {
  connection = new LongConnection();
  vi.stubGlobal('WebSocket', WebSocket);
  server = await startServer();
  line = await FaultyLine.before(server);
  ({ record } = startClient());
  // Has to be set before the login below, which is sent to this address.
  ServerConfig.serverUrl = `http://127.0.0.1:${line.port}`;
  await new Promise((resolve) =>
    C2S.c2h(HttpLogin.f({ sdk: 'debug', sid: 1, uid: 'ann', code: 'ann' }, resolve)),
  );
  // Set once the login is over, so that the posts of the game pass through the line as well.
  LoginInfo.serverUrl = `${ServerConfig.serverUrl}/`;
  Object.assign(NetworkClient.Instance, {
    loginToken: LoginInfo.token,
    tcpHost: '127.0.0.1',
    tcpPort: line.port,
  });
});

afterEach(() => {
  // The listeners and the socket outlive a test, and would otherwise act on the next one's
  // connection.
  gameEvents.offOwner(connection);
  spc.context = undefined;
  spc.socket?.close();
  line.close();
  vi.unstubAllGlobals();
});

it('a play-through over a bad line ends with the right record', async () => {
  expectError(/^equipment_upgrade .*(network error|SyntaxError)/);
  expect(await refresh()).toBe(0);
  // Enough coins that the upgrades aren't refused for want of them.
  await post('global_add_items', { itemId: '10002', count: 1000 });
  const upgrade = () => send((success, fail) => HttpEquipUpgrade.f(1, success, fail));
  line.faults.push('lost', 'late', 'cut', 'garbled');
  // The elements are awaited one after the other, so the first four upgrades meet one fault each
  // and the fifth meets none.
  const codes = [await upgrade(), await upgrade(), await upgrade(), await upgrade(), await upgrade()];
  // The second answer is merely late, so any code will do for it; the other three faults count as
  // lost answers.
  expect(codes.slice(0, 4)).toEqual([-1, expect.any(Number), -1, -1]);
  // One more undisturbed post brings the record up to date. The full fetch after it must then find
  // the same number of coins.
  await post('global_add_items', { itemId: '10002', count: 1 });
  const coins = record.items['10002'].count;
  await refresh();
  expect(record.items['10002'].count).toBe(coins);
});

it('a settlement whose answer was lost counts once', async () => {
  expectError(/^pve_game_over .*network error/);
  await refresh();
  // The server has to know that the level was begun before it can be settled.
  expect(await send((success, fail) => HttpCombatStart.f(1, success, fail))).toBe(0);
  const battle = Object.assign(new CombatData(), { levelId: 1, pipeCount: 99, hpRate: 100, time: 60 });
  const settle = () => send((success, fail) => new HttpCombatOver(battle, success, fail));
  line.faults.push('lost');
  expect(await settle()).toBe(-1);
  // The server counted the first settlement although its answer was lost, so it refuses the second
  // with code 2 and `passCount` stays at 1.
  expect(await settle()).toBe(2);
  // Logs in to the server separately, so the character is read from there and not from the
  // client's record.
  const ann = await TestPlayer.logIn(server, 'ann');
  expect((await ann.character()).pve['1'].passCount).toBe(1);
});

it('a won level raises the record and tells the game', async () => {
  await refresh();
  await send((success, fail) => HttpCombatStart.f(1, success, fail));
  const level = { levelId: 1, hpRate: 100, hasPass: () => true };
  // The record is a mock here; this is the level that the last event must hand on.
  record.hPve.updateOneLevel.mockReturnValue(level);
  const heard: unknown[] = [];
  const listen = (name: string, data: unknown) => heard.push([name, data]);
  const names = ['OnUIMgrCmptSetMaxPass', 'OnTaskMgrSetMainTaskDate', 'HttpCombatOverResponse'] as const;
  // `heard` is also the owner of the listeners, and the same three arguments remove them below.
  for (const name of names) Core.message.on(name, listen, heard);
  const battle = Object.assign(new CombatData(), { levelId: 1, pipeCount: 99, hpRate: 100, time: 60 });
  // The 3 cards of this spell come back as the count in the first event.
  battle.skillDamage.set(101, { total: 5, cardCount: 3 });
  expect(await send((success, fail) => HttpCombatOver.f(battle, success, fail))).toBe(0);
  for (const name of names) Core.message.off(name, listen, heard);
  // The sequence matters as well as the content: the task and the maximum are told before the
  // settlement itself.
  expect(heard).toEqual([
    ['OnTaskMgrSetMainTaskDate', { type: MainTask.cardsOfOneSpell, count: 3 }],
    ['OnUIMgrCmptSetMaxPass', { maxPass: false }],
    ['OnUIMgrCmptSetMaxPass', { maxPass: true }],
    ['OnTaskMgrSetMainTaskDate', { type: MainTask.passLevel }],
    ['HttpCombatOverResponse', level],
  ]);
  expect(record.hGlobal).toMatchObject({ max_level: 1, max_sweep_level: 1 });
});

/** Opens the WebSocket and verifies the login, as the game does. */
async function goOnline(): Promise<void> {
  // Without this the account couldn't use the chat that the tests send.
  unlockChat(server, LoginInfo.open_id);
  const onConnect = vi.fn();
  provide('online', { onConnect });
  await connection.connect();
  // `connect` resolves before the server has answered the verification, so the caller waits for
  // the sign that the login is done.
  await soon(() => expect(onConnect).toHaveBeenCalled());
}

it('the long connection outlives damaged frames and broken lines', async () => {
  expectError('Dropped a frame of the long connection');
  await goOnline();
  const pushes: { content: string }[] = [];
  NetworkClient.RegisterServerRequest(RequestNames.SYNC_CHAT, (message) => pushes.push(message));
  const say = (content: string) =>
    ask('global_chat', {
      tag: 1,
      typ: 1,
      content,
      levelId: '',
      uid: '',
      toSid: 0,
      toAccount: '',
      channel: 1,
    });
  // The push arrives before the response.
  line.faults.push('garbled');
  // The damaged frame was the push, so the answer still arrives and nothing is added to `pushes`.
  expect((await say('one')).r).toBe(0);
  // One fault for the push and one for the response. The doubled response must do no harm, while
  // the doubled push is heard twice.
  line.faults.push('doubled', 'doubled');
  expect((await say('two')).r).toBe(0);
  await soon(() => expect(pushes.map(({ content }) => content)).toEqual(['two', 'two']));

  // Listens before the sockets break, so that the new connection can't come up unnoticed.
  const again = new Promise((resolve) => spc.once(null, 'connect', resolve, spc));
  line.breakSockets();
  await again;
  expect((await say('three')).r).toBe(0);
  expect(pushes.at(-1)?.content).toBe('three');
});

it('no token reaches the log', async () => {
  await goOnline();
  // Shows that the verification was logged at all; with an empty log the next check would pass for
  // nothing.
  expect(logged('log').join()).toContain('verify_token');
  expect(logged('log').join()).not.toContain(LoginInfo.token);
});

it('two players chat', async () => {
  await goOnline();
  const { accountId, token } = (await TestPlayer.logIn(server, 'bob')).login;
  // The game's own client is already connected as ann, so the second player needs a client of his
  // own.
  const bob = new SprotoClient();
  await bob.initData();
  bob.connect('127.0.0.1', line.port);
  await soon(() => expect(bob.isOpen).toBe(true));
  const heard = vi.fn();
  bob.registerServerRequest(RequestNames.SYNC_CHAT, heard);
  // Bob has to be verified before ann speaks, or the server wouldn't know him as a listener.
  await new Promise((resolve) =>
    bob.doRequest('verify_token', { token, account: accountId, sid: 1 }, resolve),
  );
  await ask('global_chat', { tag: 1, typ: 1, content: '你好', channel: 1 });
  await soon(() => expect(heard).toHaveBeenCalledWith(expect.objectContaining({ content: '你好' })));
  bob.context = undefined;
  bob.socket?.close();
});
