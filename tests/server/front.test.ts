/*
 * Starts a server for each test and speaks to it over HTTP, partly as a logged-in TestPlayer and
 * partly with hand-made requests, then checks the status or the reply that comes back. The
 * requests follow a client from its first questions through the server list and the login to its
 * commands, and go on to late, malformed and foreign ones. Where a test has to reach behind the
 * replies, it closes the server first and works on the data folder directly.
 */
import { request } from 'node:http';
import { strFromU8, unzipSync } from 'fflate';
import { expect, it, onTestFinished, vi } from 'vitest';
import { Item } from '#main/player/items/Item';
import { Directory } from '#server/store/Directory';
import { Store } from '#server/store/Store';
import { tamper } from '#tests/server/clubs';
import { fixtureTables } from '#tests/server/fixtureTables';
import { postForm, startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/** Sends a raw request that no browser would send, and returns the response status. */
const statusOf = (port: number, path: string, headers = {}) =>
  new Promise((resolve) => {
    // The path and the headers go out as given, so a test can send `//` or a Host of its own
    // choice.
    request({ host: '127.0.0.1', port, path, headers }, (reply) => resolve(reply.statusCode)).end();
  });

it('tells a starting client its servers, versions and static data', async () => {
  const { url } = await startServer();
  const info = await (await fetch(`${url}/getServerInfo/?sdk=x`)).json();
  expect(info.develop).toBe(url);
  const { version } = await (await fetch(`${url}/config-version?rand=123`)).json();
  // One version below the announced one plays a client that is behind, which must get the full
  // tables.
  const archive = await fetch(`${url}/all-config-compressed?version=${version - 1}`);
  const entries = unzipSync(new Uint8Array(await archive.arrayBuffer()));
  const tables = JSON.parse(strFromU8(entries['ABC.txt']));
  expect(tables.Levels).toEqual(fixtureTables.Levels);
  const [mail] = (await (await TestPlayer.logIn({ url })).do('mail_get_mails')).mails as { type: string }[];
  const texts = tables.translate.map(({ id }: { id: string }) => id);
  // The client looks up such texts by id, so the type of a mail that the server really sends must
  // have its name among them. Further ids are allowed.
  expect(texts).toEqual(expect.arrayContaining([`${mail.type}:name`, 'skill_upgrade:11']));
  expect(await (await fetch(`${url}/conf-hot-update?version=${version - 1}`)).text()).toBe('{}');
  expect(await postForm(`${url}/resVersion2?rand=0.5&cmd=resVersion2`, { sdk: null })).toMatchObject({
    version: '1.0.0',
    hotUrl: '',
  });
});

it('lists the servers with what the account has on each', async () => {
  const server = await startServer();
  // The account holds a space, `&` and `+`, which all change their meaning in a form body. If one
  // side skipped the encoding, the list below would be asked for another account.
  const ann = await TestPlayer.logIn(server, 'ann & co+', 2);
  await ann.do('global_set_character', { name: 'Ann' });
  const list = await postForm(`${server.url}/getAllServerList/?cmd=getAllServerList`, {
    open_id: 'ann & co+',
  });
  // Characters are keyed by server id, so the login on server 2 shows up under 2, and server 1 has
  // no entry.
  expect(list.userData).toEqual({ lastServer: 2, characters: { 2: { name: 'Ann', level: 1, maxLevel: 0 } } });
  expect(list.serverList).toHaveLength(2);
});

it('refuses logins that it can not answer for', async () => {
  // The opening lies far ahead, so the server counts as stopped although its status is 1.
  const createTime = '2999-01-01T00:00:00.000Z';
  const { url } = await startServer({ servers: [{ id: 1, name: 'Later', status: 1, createTime }] });
  const logIn = (fields: object) => postForm(`${url}/login`, { sdk: 'debug', sid: 1, uid: 'ann', ...fields });
  expect(await logIn({})).toEqual({ error_code: 'server stop' });
  expect(await logIn({ sid: 7 })).toEqual({ error_code: 'query fail' });
  expect(await logIn({ uid: '' })).toHaveProperty('error_code');
  expect(await logIn({ sdk: 'channel' })).toHaveProperty('error_code');
  // As a key of a plain object this name would reach the prototype instead of a player.
  expect(await logIn({ uid: '__proto__' })).toHaveProperty('error_code');
  // The answer is not "server stop", so the page is checked before the opening time.
  expect(await logIn({ page: 'p'.repeat(33), login: 1 })).toEqual({ error_code: 'no page' });
});

it('a full server takes no new players, and lets in everybody it knows', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  await TestPlayer.logIn(first, 'ann');
  await first.close();
  // Without the stored listings, the restarted server has to recognise ann by what else it holds
  // about her.
  tamper(dataFolder, `DELETE FROM records WHERE shelf = 'realm-1/listings'`);
  const server = await startServer({ dataFolder });
  // The getter is replaced on the prototype, so a directory reports 10,000 players without their
  // being created. Left in place, it would fill the servers of later tests too.
  vi.spyOn(Directory.prototype, 'size', 'get').mockReturnValue(10_000);
  onTestFinished(() => void vi.restoreAllMocks());
  expect((await TestPlayer.logIn(server, 'bob')).login).toEqual({ error_code: 'server full' });
  await (await TestPlayer.logIn(server, 'ann')).do('global_heartbeat');
});

it('the last login alone may play', async () => {
  const server = await startServer();
  const first = await TestPlayer.logIn(server);
  const second = await TestPlayer.logIn(server);
  expect((await first.post('global_heartbeat')).r).toBe(401);
  expect((await second.post('global_heartbeat')).r).toBe(0);
});

it('a login that arrives after a later one of its page is not run, and those of other pages are', async () => {
  const server = await startServer();
  const logIn = async (numbers: object) => {
    const fields = { sdk: 'debug', sid: 1, uid: 'ann', ...numbers };
    // A reply without an error code is a login that succeeded.
    return (await postForm(`${server.url}/login`, fields)).error_code ?? 'in';
  };
  const phone = (login: number) => logIn({ page: 'phone', login });
  expect([await phone(2), await phone(1)]).toEqual(['in', 'late']);
  const ann = await TestPlayer.logIn(server);
  // An equal number is as late as a lower one. The repeated login 2 must also leave ann's newer
  // session alone, which her heartbeat shows.
  expect([await phone(2), (await ann.post('global_heartbeat')).r]).toEqual(['late', 0]);
  // Numbers are compared within one page: 1 is fine for the laptop although the phone has reached
  // 2, and the phone goes on with 3.
  expect([await logIn({ page: 'laptop', login: 1 }), await phone(3)]).toEqual(['in', 'in']);
});

it.each(['/', '/interface/'])('a post to %s that arrives after a later one is not run', async (path) => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  const { token } = ann.login;
  const post = async (seq: string, login = token) => {
    // A post that runs adds exactly one coin, so the balance tells how many did run.
    const data = { itemId: Item.coins, count: 1 };
    const body = JSON.stringify({ sid: 1, open_id: 'ann', token: login, data });
    const url = `${server.url}${path}?cmd=global_add_items${seq}`;
    return (await fetch(url, { method: 'POST', body })).status;
  };
  const before = await ann.count(Item.coins);
  const statuses = [];
  // The posts go out one by one, as their order is the point. After 4 and 6, both 5 and a second 6
  // are refused with 409; a post without a number runs, and so does 7. That makes four coins.
  for (const seq of ['&seq=4', '&seq=6', '&seq=5', '&seq=6', '', '&seq=7']) statuses.push(await post(seq));
  expect(statuses).toEqual([200, 200, 409, 409, 200, 200]);
  expect(await ann.count(Item.coins)).toBe(before + 4);
  // A new login starts the numbering afresh, so 1 is accepted although 7 was reached before.
  const again = await TestPlayer.logIn(server);
  expect(await post('&seq=1', again.login.token)).toBe(200);
});

it("keeps the answers to a survey's page, and refuses what no page sends", async () => {
  const dataFolder = temporaryFolder();
  const server = await startServer({ dataFolder });
  const send = (fields: Record<string, string>) => postForm(`${server.url}/survey`, fields);
  const answers = { questionnaire: '1', difficulty: 'hard', comment: '再难一点！' };
  // The server's clock is read before and after sending, since the exact moment of storing is
  // unknown.
  const before = server.clock.now;
  expect(await send(answers)).toEqual({ r: 0 });
  const after = server.clock.now;
  expect(await send({ comment: 'x'.repeat(501) })).toMatchObject({ r: 400 });
  expect(await send({ 'a b': '1' })).toMatchObject({ r: 400 });
  await server.close();
  const records = new Store(dataFolder);
  const stored = records.readAll('server/surveyAnswers').map(([, text]) => JSON.parse(text!));
  records.close();
  // Exactly one record: the two refused forms have left nothing behind.
  expect(stored).toEqual([{ time: expect.any(Number), answers }]);
  expect(stored[0].time).toBeGreaterThanOrEqual(before);
  expect(stored[0].time).toBeLessThanOrEqual(after);
});

it('answers nonsense clearly and goes on', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  const send = (body: string) => fetch(`${server.url}/?cmd=global_heartbeat`, { method: 'POST', body });
  expect((await send('{"sid":')).status).toBe(400);
  // This `toString` is no function, so turning the id into a string would throw. The server has to
  // check the type and answer 401.
  expect(await (await send('{"sid":1,"open_id":{"toString":1}}')).json()).toMatchObject({ r: 401 });
  expect(await statusOf(server.port, '//')).toBe(400);
  expect((await send('x'.repeat(30_000_000))).status).toBe(413);
  // The slashes are encoded, so `fetch` does not resolve the dots itself and the path reaches the
  // server whole.
  expect((await fetch(`${server.url}/..%2f..%2fpackage.json`)).status).toBe(404);
  expect(await ann.post('no_such_command')).toMatchObject({ r: 404 });
  expect(await ann.post('skill_upgrade', { skillId: '__proto__' })).toMatchObject({ r: 400 });
  expect(await ann.post('pve_sweep', { levelId: '', count: 1.5 })).toMatchObject({ r: 400 });
  // After all the refusals the server still runs and ann's session still holds.
  expect((await ann.post('global_heartbeat')).r).toBe(0);
});

it('takes the JSON after "req=" as it stands', async () => {
  const { url } = await startServer();
  const { login } = await TestPlayer.logIn({ url });
  // The name would suffer from form decoding: `%25` would become `%`, `+` a space, and `&` would
  // cut the JSON short.
  const body = `req=${JSON.stringify({
    sid: 1,
    open_id: 'ann',
    token: login.token,
    cmd: 'global_set_character',
    data: { name: '100%25+a&b=c' },
  })}`;
  const reply = await fetch(`${url}/interface/?cmd=global_set_character`, { method: 'POST', body });
  expect(await reply.json()).toMatchObject({ r: 0 });
  const list = await postForm(`${url}/getAllServerList`, { open_id: 'ann' });
  expect(list.userData).toMatchObject({ characters: { 1: { name: '100%25+a&b=c' } } });
});

it('pages from elsewhere do not reach it', async () => {
  const { url, port } = await startServer();
  const foreign = { headers: { Origin: 'https://elsewhere.example' } };
  expect((await fetch(`${url}/getServerInfo`, foreign)).status).toBe(403);
  // When a foreign name resolves to this machine, a browser sees one and the same origin, so the
  // Host header is what gives the page away.
  expect(await statusOf(port, '/getServerInfo', { Host: `rebound.example:${port}` })).toBe(403);
});

it('hands out things in developer mode only', async () => {
  const ann = await TestPlayer.logIn(await startServer({ developer: false }));
  // Outside developer mode the command gets the same code as one that does not exist.
  expect((await ann.post('global_add_items', { itemId: '10001', count: 1 })).r).toBe(404);
});
