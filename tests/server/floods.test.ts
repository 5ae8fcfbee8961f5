/*
 * Puts more load on the server than one client should, over raw sockets, long connections and
 * direct calls, and checks that the sender is cut off or refused while others are still served.
 * `connection` opens a plain TCP socket on which `post` and `get` put hand-written HTTP, so a test
 * can send many requests at once, leave a body unfinished or stop reading. Tests about memory
 * compare `used` before and after the load, so whatever the test itself holds on to has to exist
 * before the first reading or stay well below the limit.
 */
import { once } from 'node:events';
import { connect, Socket } from 'node:net';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, it, onTestFinished, vi } from 'vitest';
import type { ChatMessage } from '#main/net/contracts/chat';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import { SprotoHost } from '#main/net/sproto/SprotoHost';
import { schemas } from '#main/net/sproto/SprotoSpbData';
import { Item } from '#main/player/items/Item';
import { Accounts } from '#server/Accounts';
import { Load } from '#server/http/Load';
import { bodyFields } from '#server/http/PostReader';
import { LoginDesk } from '#server/LoginDesk';
import { ServerClock } from '#server/ServerClock';
import { SurveyDesk } from '#server/SurveyDesk';
import { Batch } from '#server/store/Batch';
import { Store } from '#server/store/Store';
import { Line } from '#tests/server/Line';
import { startServer, TestPlayer } from '#tests/server/play';
import { soon } from '#tests/soon';

async function connection(port: number): Promise<Socket> {
  const socket = connect(port, '127.0.0.1');
  socket.on('error', () => {}); // The server may cut it off.
  onTestFinished(() => void socket.destroy());
  await once(socket, 'connect');
  // Data that nobody listens for is thrown away, because a socket with unread data would not get
  // as far as its `close` event. Tests about clients that do not read call `pause` afterwards.
  return socket.resume();
}

/**
 * A `length` above the size of the body makes the server wait for bytes that never come. The
 * default counts characters, which equals the bytes only for plain ASCII bodies.
 */
const post = (path: string, body: string, length = body.length) =>
  `POST ${path} HTTP/1.1\r\nHost: 127.0.0.1\r\nContent-Length: ${length}\r\n\r\n${body}`;

const get = (path: string) => `GET ${path} HTTP/1.1\r\nHost: 127.0.0.1\r\n\r\n`;

const UPGRADE = [
  'GET /ws1 HTTP/1.1',
  'Host: 127.0.0.1',
  'Connection: Upgrade',
  'Upgrade: websocket',
  'Sec-WebSocket-Version: 13',
  `Sec-WebSocket-Key: ${'A'.repeat(22)}==`,
  '\r\n',
].join('\r\n');
/**
 * The start of a WebSocket message in seven bytes: a binary frame without the final flag, a masked
 * length of 1, four bytes of mask and one of content. The receiver has to keep waiting for the
 * rest.
 */
const BEGINNING_OF_MESSAGE = Buffer.from([0x02, 0x81, 0, 0, 0, 0, 0]);

setFlagsFromString('--expose-gc');
/**
 * The flag affects only contexts created after it is set, so `gc` is fetched from a new one.
 */
const collectGarbage: () => void = runInNewContext('gc');

/** Returns how many bytes of memory are in use. */
function used(): number {
  // Without a collection first, garbage that is merely waiting to be freed would count as kept.
  collectGarbage();
  const { heapUsed, external } = process.memoryUsage();
  return heapUsed + external;
}

it('a field of a form does not keep the whole form in memory', () => {
  const before = used();
  // V8 may cut a long substring as a view into its parent, so these 40 characters could hold on to
  // all 20 million. The form is built inside the function, so that no variable of the test keeps
  // it alive.
  const account = () => bodyFields(`uid=${'long'.repeat(10)}&more=${'x'.repeat(20_000_000)}`).uid;
  const kept = account();
  expect(used() - before).toBeLessThan(10_000_000);
  expect(kept).toHaveLength(40);
});

it('whoever posts without waiting for the answers is cut off', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  const before = await ann.count(Item.coins);
  const { token } = ann.login;
  const body = { sid: 1, open_id: 'ann', token, data: { itemId: Item.coins, count: 1 } };
  const eve = await connection(server.port);
  eve.write(post('/?cmd=global_add_items', JSON.stringify(body)).repeat(50));
  await once(eve, 'close');
  // Each post that runs adds one coin. Of the 50, at most the first may have run before the cut.
  expect(await ann.count(Item.coins)).toBeLessThanOrEqual(before + 1);
});

it('files may be fetched without waiting for the answers, but not countless ones', async () => {
  const { port } = await startServer();
  const phone = await connection(port);
  let answers = '';
  phone.on('data', (data) => {
    answers += data;
  });
  phone.write(get('/config-version') + get('/nothing') + get('/getServerInfo'));
  await soon(() =>
    expect(answers.match(/HTTP\/1.1 \d+/g)).toEqual(
      ['200', '404', '200'].map((status) => `HTTP/1.1 ${status}`),
    ),
  );
  const eve = await connection(port);
  eve.write(get('/config-version').repeat(1000));
  await once(eve, 'close');
});

it('a request with countless headers is cut off', async () => {
  const eve = await connection((await startServer()).port);
  // Puts 1000 header lines in front of the blank line that ends the request.
  eve.write(get('/config-version').replace('\r\n\r\n', `${'\r\na:b'.repeat(1000)}\r\n\r\n`));
  await once(eve, 'close');
});

it.each([
  ['in chunks', 'Transfer-Encoding: chunked', '1\r\nx\r\n0\r\n\r\n', 411],
  ['of countless fields', 'Content-Length: 20000', 'a&'.repeat(10_000), 413],
])('a post %s is refused', async (_, header, body, status) => {
  const eve = await connection((await startServer()).port);
  eve.write(`POST /login HTTP/1.1\r\nHost: 127.0.0.1\r\n${header}\r\n\r\n${body}`);
  expect(String((await once(eve, 'data'))[0])).toMatch(`HTTP/1.1 ${status} `);
});

it('others have their turn between the requests that one client sends in one go', async () => {
  const server = await startServer();
  const [ann, bob] = [await TestPlayer.logIn(server, 'ann'), await TestPlayer.logIn(server, 'bob')];
  const [annLine, bobLine] = [await Line.verified(ann), await Line.verified(bob)];
  const answered: string[] = [];
  // Ann's 2000 requests are all sent before Bob's single one. Served strictly in order, his answer
  // would be number 2001; it has to be among the first 1000.
  const requests = Array.from({ length: 2000 }, () => annLine.ask('heartbeat'));
  requests.push(bobLine.ask('heartbeat'));
  await Promise.all(
    requests.map((request, i) => request.then(() => answered.push(i < 2000 ? 'ann' : 'bob'))),
  );
  expect(answered.indexOf('bob')).toBeLessThan(1000);
});

it('one machine has one request in a turn of the event loop, however many connections it opens', async () => {
  const server = await startServer();
  const players = await Promise.all(
    Array.from({ length: 20 }, async (_, i) => {
      const { login } = await TestPlayer.logIn(server, `eve${i}`);
      return {
        login,
        line: await Line.verified({ login } as TestPlayer),
        socket: await connection(server.port),
      };
    }),
  );
  let turn = 0;
  const turns: number[] = [];
  // Instead of working, the stubs note the turn in which they were called. Each player causes five
  // calls, one on the long connection, one heartbeat and three fetches, so 20 players make the 100
  // that the test waits for.
  vi.spyOn(server.realms.get(1)!, 'run').mockImplementation(() => ({ r: 0, turns: turns.push(turn) }));
  const fetched = vi.spyOn(LoginDesk.prototype, 'tableVersion');
  onTestFinished(() => fetched.mockRestore());
  fetched.mockImplementation(() => ({ version: turns.push(turn) }));
  const count = () => {
    turn++;
    if (turns.length < 100) setImmediate(count);
  };
  count();
  for (const { login, line, socket } of players) {
    void line.ask('friend_refresh_all');
    const { accountId: open_id, token } = login;
    const heartbeat = post('/?cmd=global_heartbeat', JSON.stringify({ sid: 1, open_id, token }));
    socket.write(heartbeat + get('/config-version').repeat(3));
  }
  await soon(() => expect(turns).toHaveLength(100));
  // With one request in a turn, the 100 calls spread over nearly as many turns. Serving each
  // connection separately would squeeze them into far fewer.
  expect(new Set(turns).size).toBeGreaterThan(80);
});

it('who never reads is cut off before the messages fill the memory, and nobody else', async () => {
  const server = await startServer();
  const { onPush, online } = server.realms.get(1)!;
  for (const account of ['ann', 'bob']) {
    const { socket } = await Line.verified(await TestPlayer.logIn(server, account));
    socket.pause();
  }
  const message = { content: 'x'.repeat(60_000) } as ChatMessage;
  // Bob is sent 100 messages of 60,000 characters, about 6 million, and may stay. Ann's 1500 come
  // to 90 million and must cost her the connection.
  onPush(40, message, Array(100).fill('bob'));
  onPush(40, message, Array(1500).fill('ann'));
  await soon(() => expect([...online]).toEqual(['bob']));
});

it('a machine with countless connections loses some of them, and nobody else does, however much the others hold', () => {
  const load = new Load();
  const open = (remoteAddress: string, bytes: number) => {
    const connection = Object.defineProperty(new Socket(), 'remoteAddress', { value: remoteAddress });
    load.open(connection);
    load.add(connection, bytes);
    return connection;
  };
  // Ann alone holds 1,000,000 bytes, while the 4000 others hold 400,000 together. So it is the
  // number of connections from one address that counts here, not the bytes.
  const ann = open('192.168.0.2', 1_000_000);
  const eves = Array.from({ length: 4000 }, () => open('192.168.0.3', 100));
  const left = eves.filter(({ destroyed }) => !destroyed).length;
  expect([ann.destroyed, left > 3000, left < 4000]).toEqual([false, true, true]);
});

it('hundreds of pages may load at once behind one address', async () => {
  let open = 0;
  const client = vi.fn(); // Never answers.
  const { port } = await startServer({ client });
  for (let i = 0; i < 2000; i++) {
    const socket = await connection(port);
    open++;
    socket.once('close', () => open--).write(get('/'));
  }
  await soon(() => expect(client).toHaveBeenCalledTimes(2000));
  // A connection that the server had closed would have lowered the count.
  expect(open).toBe(2000);
});

it.each([
  ['', ''],
  [', also with a long connection opened behind them', UPGRADE],
])('answers that nobody reads are cut off before they fill the memory%s', async (_, next) => {
  const server = await startServer();
  const { login } = await TestPlayer.logIn(server);
  // Created before the first reading of memory, so the text itself is not counted. Ten unread
  // copies would take 200 million bytes, twice the limit below.
  const reply = { r: 0, msg: 'x'.repeat(20_000_000) };
  const run = vi.spyOn(server.realms.get(1)!, 'run').mockReturnValue(reply);
  const body = JSON.stringify({ sid: 1, open_id: 'ann', token: login.token });
  const before = used();
  for (let i = 1; i <= 10; i++) {
    const socket = await connection(server.port);
    socket.pause().write(post('/?cmd=global_get_character', body) + next);
    // Waits until this post has been run, so that the ten answers really pile up and the half
    // message arrives behind a handled request.
    await soon(() => expect(run).toHaveBeenCalledTimes(i));
    if (next) socket.write(BEGINNING_OF_MESSAGE);
  }
  await soon(() => expect(used() - before).toBeLessThan(100_000_000));
});

it("checks a guild's longest texts, and refuses longer ones, whose answer could fill the memory", async () => {
  const { url } = await startServer();
  for (const [path, field] of [
    ['/DirtyWords', 'words'],
    ['/content-moderation', 'text'],
  ]) {
    const statusOf = async (length: number) => {
      const body = JSON.stringify({ [field]: '🏰'.repeat(length) });
      return (await fetch(url + path, { method: 'POST', body })).status;
    };
    // 192 castles are 768 bytes in UTF-8 and pass; 100,000 are 400,000 bytes and are refused.
    expect([await statusOf(12 + 60 + 120), await statusOf(100_000)]).toEqual([200, 413]);
  }
});

it('posts and messages that never end are cut off before they fill the memory', async () => {
  const server = await startServer();
  const { login } = await TestPlayer.logIn(server);
  let open = 0;
  for (let i = 0; i < 60; i++) {
    const socket = await connection(server.port);
    open++;
    // One byte of 999,999 arrives, so each post stays open. The 60 together announce almost 60
    // million bytes, and the server has to give up at least one.
    socket.once('close', () => open--).write(post('/login', 'x', 999_999));
  }
  const lines = await Promise.all(Array.from({ length: 100 }, () => Line.open(login)));
  for (const { socket } of lines) socket.send('x'.repeat(60_000), { fin: false });
  await soon(() => expect(open).toBeLessThan(60));
  for (const { socket } of lines) socket.terminate();
});

it('an unfinished message of countless pieces ends the long connection', async () => {
  const { socket } = await Line.verified(await TestPlayer.logIn(await startServer()));
  for (let i = 0; i < 200; i++) socket.send('x', { fin: false });
  // 1008 is the WebSocket close code for a violated policy, so the server ended the connection on
  // purpose. The 200 pieces hold only 200 bytes, which leaves their number as the reason.
  expect((await once(socket, 'close'))[0]).toBe(1008);
});

it('a message that unpacks to countless empty records is not read', () => {
  const sidAccount = Array.from({ length: 20_000 }, () => ({}));
  const packet = new SprotoHost(schemas.pushes).attach(schemas.requests)(
    'friend_request_friend',
    { sidAccount },
    1,
  );
  // The packet comes from the regular encoder, so it is well formed and refused for its size
  // alone.
  expect(() => new ServerCodec(schemas).decode(packet)).toThrow('too long');
});

it('a path of countless slashes is no work', async () => {
  const { url } = await startServer();
  const before = process.cpuUsage();
  for (let i = 0; i < 20; i++) await fetch(`${url}/x${'/'.repeat(15_000)}x`);
  // Measured in microseconds, so 1.5 seconds for 20 requests, with the work of `fetch` included.
  // Matching that grows with the square of the length would take over 100 million steps for each
  // path.
  expect(process.cpuUsage(before).user).toBeLessThan(1_500_000);
});

it('only the latest questionnaires and pages are kept', () => {
  const store = new Store();
  const desk = new SurveyDesk(() => new Batch(store, 'server'), new ServerClock(0));
  for (let i = 1; i <= 1000; i++) desk.take({ comment: String(i) });
  const kept = store.readAll('server/surveyAnswers').map(([, text]) => JSON.parse(text!).answers.comment);
  // Of 1000 answers the first 500 have made way, so 501 to 1000 remain, in the order they came.
  expect(kept).toEqual(Array.from({ length: 500 }, (_, i) => String(501 + i)));

  const accounts = new Accounts(() => new Batch(store, 'server'));
  const phone = (login: number) => accounts.takeLogin('phone', login);
  // A login number below the last one taken for the same page is refused.
  expect([phone(2), phone(1)]).toEqual([true, false]);
  for (let i = 0; i < 10_000; i++) accounts.takeLogin(`page ${i}`, 1);
  // Number 1 is accepted again because 10,000 newer pages have pushed out the entry that
  // remembered 2.
  expect(phone(1)).toBe(true);
});
