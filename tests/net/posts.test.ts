/*
 * Tests the queue through which the game's posts leave, with a `fetch` that only records each
 * request until a test answers or fails it. The index in `transfers` is therefore the order of
 * departure, and its length shows what is still held back. Further groups cover requests of the
 * long connection that take turns with the posts, typed requests with their callbacks and events,
 * and the exact form of what is sent. The queue is shared by the whole module, so it must be
 * emptied after every test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Core } from '#main/core/Core';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { C2S } from '#main/net/C2S';
import { PostQueue } from '#main/net/http/PostQueue';
import { LoginInfo, ServerInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { HttpEquipUpgrade } from '#main/net/requests/HttpEquipPart';
import { HttpLogin } from '#main/net/requests/loginRequests';
import { ServerConfig } from '#main/net/ServerConfig';
import { spc } from '#main/net/sproto/spc';
import { expectError } from '#tests/log';
import { startClient, type TestRecord } from '#tests/net/client';
import { postUntyped, requestUntyped } from '#tests/net/untyped';

/**
 * One request that has left. `answer` and `fail` decide its fate and resolve after the client has
 * dealt with it.
 */
interface Transfer {
  url: string;
  body: string;
  headers: Record<string, string>;
  answer(text: object | string, status?: number): Promise<void>;
  fail(): Promise<void>;
}

let transfers: Transfer[];
let record: TestRecord;
let toasts: string[];
let uiManager: ReturnType<typeof startClient>['uiManager'];

/** Flushes promises and zero-delay timers. */
const settle = () => vi.advanceTimersByTimeAsync(0);

beforeEach(() => {
  vi.useFakeTimers();
  transfers = [];
  vi.stubGlobal('fetch', (url: string, { body, headers, signal }: RequestInit) => {
    return new Promise((resolve, reject) => {
      // The time limit reaches the stub as an abort, which has to reject as a real `fetch` does;
      // otherwise an unanswered post would hang.
      signal!.addEventListener('abort', () => reject(new Error('aborted')));
      transfers.push({
        url,
        body: body as string,
        headers: headers as Record<string, string>,
        answer: (text, status = 200) => {
          resolve(new Response(typeof text === 'string' ? text : JSON.stringify(text), { status }));
          return settle() as unknown as Promise<void>;
        },
        fail: () => {
          reject(new TypeError('no network'));
          return settle() as unknown as Promise<void>;
        },
      });
    });
  });
  ({ record, toasts, uiManager } = startClient());
  LoginInfo.server = Object.assign(new ServerInfo(), { id: 3 });
  LoginInfo.serverUrl = 'http://game:1/';
  Object.assign(LoginInfo, { open_id: 'ann', token: 'secret' });
});

afterEach(async () => {
  // Failing a post lets the next one leave, so this repeats until none is left. Moving the clock
  // by the gap covers the pause between posts to an interface.
  while (PostQueue.postQueue.length) {
    expectError('network error');
    await transfers.at(-1)!.fail();
    await vi.advanceTimersByTimeAsync(PostQueue.postGapMs);
  }
  // The next test's clock restarts.
  PostQueue.nextPostAt = 0;
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('posts', () => {
  it('leave one after the other; equal ones are one', async () => {
    const heard: unknown[] = [];
    const post = (cmd: string, data: object | null, name: string) =>
      postUntyped(cmd, data, (reply) => heard.push([name, reply.r]));
    post('a', null, 'first');
    // Null and an empty object count as equal data, so this joins the first post and gets the same
    // reply. The post with `x` differs and waits.
    post('a', {}, 'same');
    post('a', { x: 1 }, 'other');
    expect(transfers).toHaveLength(1);
    expect(transfers[0].url).toMatch(/^http:\/\/game:1\/\?cmd=a&seq=\d+$/);
    expect(JSON.parse(transfers[0].body)).toEqual({ sid: 3, open_id: 'ann', token: 'secret', data: null });
    await transfers[0].answer({ r: 0, items: { 1: { id: '1', count: 5 } } });
    expect(heard).toEqual([
      ['first', 0],
      ['same', 0],
    ]);
    expect(record.items['1'].count).toBe(5);
    expect(transfers).toHaveLength(2);
    // The post it equals has been answered already, so it leaves as a new one.
    post('a', null, 'again');
    // This reply has no `r` and isn't accepted: the count stays at 5 and not 9, but the queue
    // moves on.
    await transfers[1].answer({ items: { 1: { id: '1', count: 9 } } });
    expect(record.items['1'].count).toBe(5);
    expect(transfers).toHaveLength(3);
  });

  it('are numbered in the order in which they leave, so that a late one can be told', async () => {
    const send = () => {
      postUntyped('buy');
      C2S.c2h(HttpEquipUpgrade.f(1));
    };
    const numbers = () => transfers.map(({ url }) => Number(new URL(url).searchParams.get('seq')));
    send();
    expectError(/timeout|buy/);
    // Lets the first post time out, after which the second leaves with the next number.
    await vi.advanceTimersByTimeAsync(10_000);
    await transfers[1].answer({ r: 0 });
    // The numbering has to go on across the change to interface mode, and a lost post uses up its
    // number too.
    startClient({ useInterface: true });
    send();
    await transfers[2].answer({ r: 0 });
    const [first] = numbers();
    expect(numbers()).toEqual([first, first + 1, first + 2, first + 3]);
  });

  it('are dropped from the queue once none of their callers wants them', async () => {
    const heard: string[] = [];
    let isOpen = true;
    const lookUp = (accountId: string, isWanted?: () => boolean) =>
      NetworkClient.DoGamePostAsync(
        'global_rank_info',
        { accountId, sid: 3 },
        () => heard.push(accountId),
        isWanted,
      );
    for (const account of ['bob', 'cy', 'dee', 'eve']) lookUp(account, () => isOpen);
    // This caller gives no `isWanted`, so the post for dee stays wanted after the others have lost
    // interest.
    lookUp('dee');
    isOpen = false;
    await transfers[0].answer({ r: 0 });
    await transfers[1].answer({ r: 0 });
    lookUp('cy');
    await transfers[2].answer({ r: 0 });
    // Bob's post had left already. The first cy and eve are dropped without being sent, and the cy
    // that follows is a new request.
    expect(transfers.map(({ body }) => JSON.parse(body).data.accountId)).toEqual(['bob', 'dee', 'cy']);
    // Both callers of the shared post for dee are answered, even the one that no longer wanted it.
    expect(heard).toEqual(['bob', 'dee', 'dee', 'cy']);
  });

  it.each([
    ['no network', (transfer: Transfer) => transfer.fail(), 'network error'],
    ['another status', (transfer: Transfer) => transfer.answer({ r: 0 }, 500), 'network error'],
    ['an empty reply', (transfer: Transfer) => transfer.answer(''), 'empty response'],
    ['half a reply', (transfer: Transfer) => transfer.answer('{"r":0,"items":{'), 'network error'],
    ['no answer', () => vi.advanceTimersByTimeAsync(10_000), 'network error'],
  ])('%s reaches the caller as a failure, and the next post goes out', async (_, happen, msg) => {
    expectError(/^a (network error|500|timeout)|a fault of the caller/);
    const heard = vi.fn();
    postUntyped('a', null, heard);
    postUntyped('b', null, () => {
      // A throwing callback must not stop the queue, which has to be empty at the end.
      throw new Error('a fault of the caller');
    });
    await happen(transfers[0]);
    expect(heard.mock.calls).toEqual([[{ r: -1, msg }]]);
    await transfers[1].answer({ r: 0 });
    expect(PostQueue.postQueue).toEqual([]);
  });

  // Four posts of nine seconds each: the last one waits 27 seconds before it leaves, which would
  // break a ten-second limit counted from the call.
  it('count their time from their own start, whatever the clock says', async () => {
    const heard: string[] = [];
    for (const cmd of ['a', 'b', 'c', 'd']) postUntyped(cmd, null, ({ r }) => heard.push(`${cmd}${r}`));
    for (let i = 0; i < 4; i++) {
      // Puts the system clock forward by an hour, so a limit measured with it would expire at
      // once.
      vi.setSystemTime(Date.now() + 3_600_000);
      await vi.advanceTimersByTimeAsync(9000);
      await transfers[i].answer({ r: 0 });
    }
    expect(heard).toEqual(['a0', 'b0', 'c0', 'd0']);
  });

  it('to an interface pause after each other', async () => {
    LoginInfo.serverUrl = 'https://game/interface/';
    postUntyped('a');
    postUntyped('b');
    await transfers[0].answer({ r: 0 });
    // After 440 ms the second post is still held and after 460 it has left, so the pause ends
    // between the two.
    await vi.advanceTimersByTimeAsync(440);
    expect(transfers).toHaveLength(1);
    await vi.advanceTimersByTimeAsync(20);
    expect(transfers).toHaveLength(2);
  });
});

describe('requests of the long connection that change the record', () => {
  let sent: { name: string; answer(count: number): void }[];
  // A reply that sets the count of item 1, which `stamina` reads back from the record.
  const counted = (count: number) => ({ r: 0, items: { 1: { id: '1', count } } });
  const stamina = () => record.items['1']?.count;

  beforeEach(() => {
    sent = [];
    // Keeps the callbacks, so that a test decides when and in which order the long connection
    // answers.
    vi.spyOn(spc, 'doRequest').mockImplementation((name, _args, done) => {
      sent.push({ name, answer: (count) => done!(counted(count)) });
    });
  });

  it('share a turn, so two gifts claimed at once leave the record as it is', async () => {
    for (const account of ['bob', 'cat']) requestUntyped('friend_pickPower', { account });
    postUntyped('a');
    sent[0].answer(5);
    // The post waits for both gifts, not just for the first answer.
    expect(transfers).toHaveLength(0);
    sent[1].answer(10);
    // The later count stands, and the client didn't need to fetch the whole record.
    expect([stamina(), transfers.length, uiManager.renewRecord.mock.calls.length]).toEqual([10, 1, 0]);
  });

  it('and posts are answered in the order in which the server ran them', async () => {
    postUntyped('a');
    requestUntyped('friend_pickPower');
    postUntyped('global_get_character');
    requestUntyped('friend_refresh_all');
    // `friend_refresh_all` doesn't wait for its turn and leaves at once, so it is `sent[0]`, while
    // the gift waits for the post ahead of it.
    expect([transfers.length, sent.map(({ name }) => name)]).toEqual([1, ['friend_refresh_all']]);
    await transfers[0].answer(counted(5));
    expect([transfers.length, sent.at(-1)!.name, stamina()]).toEqual([1, 'friend_pickPower', 5]);
    sent[1].answer(10);
    // The second post leaves only after the gift has been answered and its count applied.
    expect([transfers.length, stamina()]).toEqual([2, 10]);
  });

  it('hold nothing back for ever, and change nothing once they are given up', async () => {
    const heard = vi.fn();
    requestUntyped('friend_pickPower', {}, heard);
    postUntyped('a');
    await vi.advanceTimersByTimeAsync(21_000);
    // Run by hand so that the queue notices the overdue request. It then fetches the record anew,
    // as the gift may have been granted unheard.
    PostQueue.doInterval();
    expect([transfers.length, uiManager.renewRecord.mock.calls.length]).toEqual([1, 1]);
    await transfers[0].answer(counted(10));
    // The late answer must neither overwrite the newer 10 with 5 nor call the caller a second
    // time.
    sent[0].answer(5);
    expect([stamina(), heard.mock.calls]).toEqual([10, [[{ r: -1 }]]]);
  });
});

describe('typed requests', () => {
  it('patch the record before anybody hears of them', async () => {
    const order: string[] = [];
    const heard = (_: string, request: { jsonData: { r: number } }) =>
      order.push(`event ${request.jsonData.r}`);
    Core.message.on('equipment_upgrade', heard, null);
    // `push` returns the new length, so the comparison makes the mock return true.
    vi.spyOn(record, 'updateProps').mockImplementation(() => order.push('record') > 0);
    C2S.c2h(HttpEquipUpgrade.f(1, () => order.push('caller')));
    await transfers[0].answer({ r: 0, items: {} });
    Core.message.off('equipment_upgrade', heard, null);
    expect(order).toEqual(['record', 'caller', 'event 0']);
  });

  // None of these replies has a number in `r`, so none can be read as a success or as a refusal.
  it.each(['{"r":"busy"}', '{"r":""}', '{"r":false}', '{"r":{}}', '[]', 'null'])(
    'take the reply %s for a lost one',
    async (text) => {
      expectError('equipment_upgrade');
      const [success, failed, posted] = [vi.fn(), vi.fn(), vi.fn()];
      C2S.c2h(HttpEquipUpgrade.f(1, success, failed));
      NetworkClient.DoGamePostAsync('wall_getInfo', null, posted);
      await transfers[0].answer(text);
      await transfers[1].answer(text);
      expect(success).not.toHaveBeenCalled();
      // Both ways of posting report -1, the typed request to its failure callback and the other in
      // the reply.
      expect([failed.mock.calls[0][0], posted.mock.calls[0][0].r]).toEqual([-1, -1]);
    },
  );

  it('tell the player why the server refused', async () => {
    TranslateConfigs.Init({ translate: [{ id: 'equipment_upgrade:7', cn: '金币不足' }] });
    const loggedOut = vi.fn();
    Core.message.on('UIMgrCmptShow401', loggedOut, null);
    const failed = vi.fn();
    // The code also serves as the argument, which makes the three requests differ from each other.
    for (const code of [7, 8, 401]) C2S.c2h(HttpEquipUpgrade.f(code, null, failed));
    for (const i of [0, 1, 2]) await transfers[i].answer({ r: [7, 8, 401][i] });
    // Only 7 has a text. Code 8 shows nothing, and 401 fires its own event instead.
    expect(toasts).toEqual(['金币不足']);
    expect(failed.mock.calls.map(([code]) => code)).toEqual([7, 8, 401]);
    expect(loggedOut).toHaveBeenCalledOnce();
  });
});

describe('wire forms', () => {
  // Each of these signs has a meaning in a form body, so a name that isn't encoded would come out
  // changed.
  const odd = { name: 'a&b=c+100%' };

  it('of interface mode hold raw JSON', () => {
    startClient({ useInterface: true, operationPlatform: 'shop' });
    LoginInfo.serverUrl = 'https://game/interface';
    postUntyped('a', odd);
    const [{ url, body, headers }] = transfers;
    // The address was given without a slash at its end; one is added before the query.
    expect(url).toMatch(/^https:\/\/game\/interface\/\?cmd=a&seq=\d+$/);
    expect(headers['Content-Type']).toBe('application/x-www-form-urlencoded');
    expect(body.startsWith('req=')).toBe(true);
    // Behind the four characters of `req=` the JSON stands unencoded, although the header
    // announces a form.
    expect(JSON.parse(body.slice(4))).toMatchObject({ data: odd, cmd: 'a', sdk: 'debug' });
  });

  it('of logins survive any character', () => {
    ServerConfig.serverUrl = 'http://login';
    C2S.c2h(HttpLogin.f({ sdk: 'debug', sid: 1, uid: odd.name }));
    const [{ url, body }] = transfers;
    expect(url).toBe('http://login/login');
    // Parsing the body as a form gives the name back unchanged, so here it was encoded.
    expect(new URLSearchParams(body).get('uid')).toBe(odd.name);
  });

  it('of logins tell their page, and its number of the login', async () => {
    ServerConfig.serverUrl = 'http://login';
    for (const i of [0, 1]) {
      C2S.c2h(HttpLogin.f({ sdk: 'debug', sid: 1, uid: 'ann' }));
      await transfers[i].answer({ error_code: 'query fail' });
    }
    const [first, second] = transfers.map(({ body }) => new URLSearchParams(body));
    // Logins of the same page share its number while their own rises by one, even though the first
    // was refused.
    expect(second.get('page')).toBe(first.get('page'));
    expect(Number(second.get('login'))).toBe(Number(first.get('login')) + 1);
  });
});
