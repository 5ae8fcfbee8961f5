/*
 * Drives the client's long connection against fake sockets and fake timers. A test opens or closes
 * a socket, reads what the client sent on it and answers by session number, while moving the clock
 * across the client's time limits. Before each test a client is connected on one open socket that
 * has shown no login yet; `logIn` adds the verification that the game attaches to every new
 * connection. As a reconnection creates another socket, the length of `Socket.all` counts the
 * attempts.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { features, provide } from '#main/core/features';
import { LoginInfo, ServerInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import { SprotoClient } from '#main/net/sproto/SprotoClient';
import { schemas } from '#main/net/sproto/SprotoSpbData';
import { spc } from '#main/net/sproto/spc';
import { systemConfigs } from '#main/tables/initConfig';
import { LongConnection } from '#main/ui/manager/LongConnection';
import { expectError } from '#tests/log';
import { startClient } from '#tests/net/client';

const codec = new ServerCodec(schemas);

/** A fake socket whose server side the test controls. */
class Socket {
  static readonly OPEN = 1;
  static all: Socket[] = [];
  readyState = 0;
  onopen: () => void;
  onclose: (event: { code: number }) => void;
  onmessage: (event: { data: ArrayBuffer }) => void;
  readonly asked: { name: string; session: number }[] = [];

  constructor(readonly url: string) {
    Socket.all.push(this);
  }

  send(packet: Uint8Array): void {
    // Decoding with the server's codec gives the tests the name of each request and the session
    // that its answer must carry.
    this.asked.push(codec.decode(packet));
  }

  close(): void {
    // This only changes the state. `onclose` isn't called, so a test that needs the event fires it
    // itself.
    this.readyState = 3;
  }

  open(): void {
    this.readyState = Socket.OPEN;
    this.onopen();
  }

  /** Sends responses to several requests in one message. */
  answer(...answers: [session: number, body: object][]): void {
    // Each packet is preceded by its length in two bytes, the high one first: 300 bytes would give
    // 1 and 44. All answers are encoded as replies to a heartbeat, whatever was asked, since the
    // tests only send `r`.
    const frames = answers.flatMap(([session, body]) => {
      const packet = codec.encodeAnswer({ name: 'heartbeat', session }, body);
      return [packet.length >> 8, packet.length & 255, ...packet];
    });
    this.onmessage({ data: Uint8Array.from(frames).buffer });
  }
}

let client: SprotoClient;
let connection: LongConnection;
let toasts: string[];
let uiManager: ReturnType<typeof startClient>['uiManager'];
const newest = () => Socket.all.at(-1)!;
/**
 * Answers the latest request on the newest socket; without an argument the code is 0, success.
 */
const answerLast = (r = 0) => newest().answer([newest().asked.at(-1)!.session, { r }]);
/** Refused requests are answered after the call. */
const settled = () => Promise.resolve();
const seconds = (count: number) => vi.advanceTimersByTime(count * 1000);

/** Attaches what shows the login on every new socket, as in the game. The current socket is done with it. */
async function logIn(): Promise<void> {
  vi.spyOn(spc, 'initData').mockResolvedValue(true);
  // Connecting is over at once, and what the game asks through NetworkClient goes to this test's
  // client and so to the fake socket.
  vi.spyOn(NetworkClient, 'TcpConnect').mockImplementation((callback) => callback());
  vi.spyOn(NetworkClient, 'DoRequest').mockImplementation((name, args, callback) =>
    client.doRequest(name, args, callback!),
  );
  provide('online', { onConnect: vi.fn() });
  await connection.connect();
  // The last request is the verification that `connect` sent. Until it is answered, the client
  // refuses other requests.
  answerLast();
}

beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', Socket);
  ({ toasts, uiManager } = startClient());
  Socket.all = [];
  LoginInfo.server = Object.assign(new ServerInfo(), { id: 3 });
  client = new SprotoClient();
  connection = new LongConnection();
  await client.initData();
  client.connect('game', 80);
  newest().open();
});

afterEach(() => {
  // Event listeners outlive the test, so those of this connection have to be removed before the
  // next one makes its own.
  gameEvents.offOwner(connection);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('drops what waits ten seconds and shows the login anew, once', async () => {
  expectError('send msg error, is Login');
  await logIn();
  const late = vi.fn();
  const refused = vi.fn();
  const told = vi.fn();
  gameEvents.on('request_time_out', told, client);
  const first = newest();
  client.doRequest('friend_refresh_all', {}, late);
  client.doRequest('friend_recommendList', {}, late);
  seconds(9.9);
  expect(Socket.all).toHaveLength(1);
  // Together with the 9.9 seconds before, this reaches the limit of ten seconds exactly.
  seconds(0.1);
  gameEvents.offOwner(client);
  // Both requests expire at the same moment and are named in one event, not in two.
  expect(told.mock.calls).toEqual([[{ names: ['friend_refresh_all', 'friend_recommendList'] }]]);

  expect(Socket.all).toHaveLength(2);
  expect(late.mock.calls).toMatchObject([[{ r: -1 }], [{ r: -1 }]]);
  newest().open();
  // The new socket is open but its login isn't confirmed yet, so the heartbeat is refused and only
  // the verification goes out.
  client.doRequest('heartbeat', {}, refused);
  expect(newest().asked.map(({ name }) => name)).toEqual(['verify_token']);
  // The abandoned socket closes and answers late. Neither may disturb its successor or call the
  // callbacks again.
  first.onclose({ code: 1000 });
  first.answer([first.asked.at(-1)!.session, { r: 0 }]);
  answerLast();
  client.doRequest('heartbeat', {});
  // The verification and the heartbeat sent after it; the one refused earlier isn't sent later.
  expect(newest().asked).toHaveLength(2);
  expect([client.connected, client.isShow]).toEqual([true, false]);
  expect(late).toHaveBeenCalledTimes(2);
  await settled();
  expect(refused.mock.calls).toMatchObject([[{ r: -1 }]]);
});

it('counts the real time on an overloaded phone, and little of the time that a page slept', () => {
  const late = vi.fn();
  // Bound and kept before the spy replaces it, or the mock would call itself.
  const now = performance.now.bind(performance);
  let lag = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now() + lag);
  const tick = (count: number, milliseconds: number) => {
    for (let i = 0; i < count; i++) {
      // The timers move by 100 ms a step while the clock moves by `milliseconds`, so a step of 200
      // adds 100 to the lag.
      lag += milliseconds - 100;
      seconds(0.1);
    }
  };
  client.doRequest('heartbeat', {}, late);
  tick(1, 60_000);
  // 44 steps of 200 ms make 8.8 seconds, and the 45th makes 9. As the request expires between the
  // two, the minute-long step before them counts for only about one second of the ten.
  tick(44, 200);
  expect(late).not.toHaveBeenCalled();
  tick(1, 200);
  expect(late).toHaveBeenCalledTimes(1);
});

it('one lost answer costs one reconnection, though others were under way', async () => {
  await logIn();
  const heard: string[] = [];
  const ask = (name: string) => client.doRequest(name, {}, ({ r }) => heard.push(`${name} ${r}`));
  ask('friend_refresh_all');
  seconds(8);
  ask('friend_recommendList');
  ask('pvp_teamRaidSyncData');
  // The first request is now ten seconds old and the others only two, but all three were sent on
  // the socket that is given up, so they fail together.
  seconds(2);
  expect(heard).toEqual(['friend_refresh_all -1', 'friend_recommendList -1', 'pvp_teamRaidSyncData -1']);
  newest().open();
  answerLast();
  seconds(60);
  // A minute later there is still only the first socket and its one replacement.
  expect(Socket.all).toHaveLength(2);
});

it('a verification that is lost with its socket is repeated on the next', async () => {
  await logIn();
  client.login();
  newest().open();
  // The second socket is lost after it sent the verification and before anybody answered it.
  newest().readyState = 3;
  newest().onclose({ code: 1006 });
  seconds(0.1);
  newest().open();
  expect(newest().asked.map(({ name }) => name)).toEqual(['verify_token']);
});

it('a tap that finds the connection down is answered, and the player told', async () => {
  expectError(/send msg error/);
  const heard = vi.fn();
  newest().readyState = 3;
  newest().onclose({ code: 1000 });
  client.doRequest('global_chat', {}, heard);
  // A new socket is being connected by now but isn't open, so the next two requests are refused as
  // well.
  seconds(0.1);
  for (const name of ['pvp_teamRaidSyncData', 'global_chat_read']) client.doRequest(name, {}, heard);
  expect(heard).not.toHaveBeenCalled();
  await settled();
  expect(heard.mock.calls).toMatchObject([[{ r: -1 }], [{ r: -1 }], [{ r: -1 }]]);
  // Three refusals, but the player sees one message.
  expect(toasts).toHaveLength(1);
  expect(uiManager.renewRecord).not.toHaveBeenCalled();
});

it('new records leave the connection of their login alone', async () => {
  vi.spyOn(spc, 'initData').mockResolvedValue(true);
  const connect = vi.spyOn(NetworkClient, 'TcpConnect').mockReturnValue();
  const network = NetworkClient.Instance;
  // The repeated token keeps its connection and only a changed one connects again, which makes two
  // calls for three rounds.
  for (const token of ['first', 'first', 'second']) {
    network.loginToken = token;
    await connection.connect();
  }
  expect(connect).toHaveBeenCalledTimes(2);
});

it('a new connection shows the login once, and friends and raids hear of it', async () => {
  await logIn();
  client.login();
  newest().open();
  expect(newest().asked.map(({ name }) => name)).toEqual(['verify_token']);
  // Still the call from `logIn`: an open socket isn't enough, and the second call comes once the
  // verification is answered.
  expect(features.online.onConnect).toHaveBeenCalledTimes(1);
  answerLast();
  expect(client.isLogin).toBe(false);
  expect(features.online.onConnect).toHaveBeenCalledTimes(2);
});

it('shows the login again if nobody answered it', async () => {
  await logIn();
  seconds(0.05);
  client.doRequest('heartbeat', {}, vi.fn());
  // The answer -1 to the heartbeat makes the client begin a second socket. Its verification stays
  // unanswered, so ten seconds later a third follows.
  answerLast(-1);
  newest().open();
  seconds(10);
  expect(Socket.all).toHaveLength(3);
  newest().open();
  answerLast();
  expect(client.isLogin).toBe(false);
});

it('answers out of order and together reach their callers; a failing one harms nobody', () => {
  expectError('a fault of the caller');
  const heard: string[] = [];
  client.doRequest('heartbeat', {});
  client.doRequest('heartbeat', {}, () => {
    heard.push('second');
    throw new Error('a fault of the caller');
  });
  client.doRequest('heartbeat', {}, ({ r }) => heard.push(`third ${r}`));
  // Sessions are numbered from 1 in the order of the requests. The second is answered first and
  // its callback throws, yet the third, in the same message, is still heard.
  newest().answer([2, { r: 0 }], [1, { r: 0 }], [3, { r: 7 }]);
  expect(heard).toEqual(['second', 'third 7']);
});

it('tries again without end while the server is away, one attempt at a time', () => {
  expectError('send msg error, is try');
  // Each round loses the newest socket. A tenth of a second later there is one more, and five
  // further seconds add none while that one is still connecting.
  for (let attempt = 2; attempt < 6; attempt++) {
    newest().readyState = 3;
    newest().onclose({ code: 1006 });
    seconds(0.1);
    expect(Socket.all).toHaveLength(attempt);
    seconds(5);
    expect(Socket.all).toHaveLength(attempt);
  }
  client.doRequest('heartbeat', {});
  newest().open();
  client.doRequest('heartbeat', {});
  // The heartbeat asked before the socket opened was refused, not kept, so only the later one is
  // sent.
  expect(newest().asked).toHaveLength(1);
});

it('tells who asked for a retry once the connection is up again', () => {
  const heard = vi.fn();
  const armed = vi.fn();
  gameEvents.on('showloading', armed, client);
  new SprotoClient().retry(heard);
  client.retry(heard);
  // A client that never connected says false at once, and an open one says true at once.
  expect(heard.mock.calls).toEqual([[false], [true]]);
  newest().readyState = 3;
  newest().onclose({ code: 1000 });
  // While the connection is down, the callback is kept until the new socket opens. Only this wait
  // fires the loading event.
  client.retry(heard);
  seconds(0.1);
  expect(heard).toHaveBeenCalledTimes(2);
  newest().open();
  gameEvents.offOwner(client);
  expect(heard).toHaveBeenCalledTimes(3);
  expect(armed).toHaveBeenCalledTimes(1);
});

it('a connection that has to begin anew is closed, unless something else is to happen', () => {
  const close = vi.spyOn(NetworkClient.Instance.sprotoClient, 'close');
  NetworkClient.OnReConnect();
  // With a callback set, the second call runs it instead of closing the connection, so `close`
  // stays at one call.
  NetworkClient.reconnect_cb = vi.fn();
  NetworkClient.OnReConnect();
  expect(NetworkClient.reconnect_cb).toHaveBeenCalledTimes(1);
  expect(close).toHaveBeenCalledTimes(1);
  // The field is static and would change what later tests see.
  NetworkClient.reconnect_cb = undefined;
});

it('beats every 30 seconds of real time while it is up', () => {
  const request = vi.spyOn(NetworkClient, 'DoRequest').mockReturnValue();
  vi.spyOn(NetworkClient, 'isConnected', 'get').mockReturnValue(true);
  new LongConnection().startHeartbeat();
  seconds(60);
  // The beats fell at 30 and 60 seconds. With the setting off, the second minute adds none.
  systemConfigs.LongConnection_Connect = false;
  seconds(60);
  expect(request.mock.calls.map(([name]) => name)).toEqual(['heartbeat', 'heartbeat']);
});

it.each([
  ['game', 443, true, 'wss://game/ws3'],
  ['game', 443, false, 'ws://game:443/ws3'],
  ['game', 80, true, 'wss://game:80/ws3'],
  ['game', 0, false, 'ws://game/ws3'],
])('reaches %s:%i, secure: %s, at %s', (host, port, isSecure, url) => {
  // A secure URL leaves out 443 but keeps 80, an insecure one keeps 443, and port 0 is left out.
  expect(client.buildWsUrl(host, port, isSecure)).toBe(url);
});
