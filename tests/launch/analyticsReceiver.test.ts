/*
 * Drives the analytics client against a faked fetch and fake time, and checks what arrives at the
 * receiver, how often, and what survives a restart. Each test sets the coming answers, lets the
 * client track, advances the clock and then reads the request bodies gathered in one shared list.
 * Storage, answers and that list are reset before each test, since the client keeps unsent reports
 * in storage.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { storage, system } from '#engine/system';
import { Core } from '#main/core/Core';
import { HttpProto } from '#main/net/http/HttpProto';
import type { AnalyticsClient } from '#main/sdk/analytics/AnalyticsClient';
import type { Report } from '#main/sdk/analytics/ReportQueue';
import { TDAnalyticsLoader } from '#main/sdk/analytics/TDAnalyticsLoader';

const URL = 'https://receiver/reports';

type Answer = (signal: AbortSignal) => Promise<Response>;

const status =
  (code: number): Answer =>
  async () =>
    new Response('', { status: code });
/** Gives up only when the client does. */
const silence: Answer = (signal) =>
  new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));

/** Some runtimes can't abort a request, so its answer still arrives. */
const late: Answer = () => new Promise((resolve) => setTimeout(() => resolve(new Response('')), 15_000));

/** What the receiver does with the coming requests. The last one counts for all later ones. */
let answers: Answer[];
/**
 * One entry for each request, in order of arrival, including requests that were answered with a
 * failure.
 */
let received: { appId: string; reports: Report[] }[];

const names = () => received.map(({ reports }) => reports.map(({ name }) => name));

function startClient(): AnalyticsClient {
  const client = TDAnalyticsLoader.load();
  // The isNative given here stays false in all tests; system.isNative is what decides whether
  // anything is sent.
  client.start({ appId: 'game', url: URL, isLogged: false, isNative: false });
  return client;
}

beforeEach(() => {
  vi.useFakeTimers();
  storage.clear();
  system.isNative = true;
  Core.http = new HttpProto();
  answers = [status(200)];
  received = [];
  vi.stubGlobal('fetch', (url: string, { body, signal }: { body: string; signal: AbortSignal }) => {
    expect(url).toBe(URL);
    received.push(JSON.parse(body));
    // Answers are used up until one is left, which then stays. With [503, 200] the first request
    // fails and all later ones succeed.
    return (answers.length > 1 ? answers.shift()! : answers[0])(signal);
  });
});

afterEach(() => {
  system.isNative = false;
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('reports gather and arrive together, each with its account', async () => {
  const client = startClient();
  client.setSuperProperties({ channel_id: 'a' });
  client.track('early', {});
  client.setAccount('ann');
  client.track('login', { first: true });
  // Clearing the super properties must not reach back into events already tracked: 'login' keeps
  // channel_id, while 'late' goes without it.
  client.clearSuperProperties();
  client.setUser({ level: 1 });
  client.setUserOnce({ born: 1 });
  client.addToUser({ days: 1 });
  client.setAccount('');
  client.track('late', {});
  await vi.advanceTimersByTimeAsync(60_000);
  expect(received).toMatchObject([
    {
      appId: 'game',
      reports: [
        { number: 1, kind: 'event', name: 'early', properties: { channel_id: 'a' } },
        {
          number: 2,
          kind: 'event',
          name: 'login',
          account: 'ann',
          properties: { channel_id: 'a', first: true },
        },
        { number: 3, kind: 'set', account: 'ann', properties: { level: 1 } },
        { number: 4, kind: 'setOnce', account: 'ann', properties: { born: 1 } },
        { number: 5, kind: 'add', account: 'ann', properties: { days: 1 } },
        { number: 6, kind: 'event', name: 'late', properties: {} },
      ],
    },
  ]);
  // toMatchObject ignores extra keys, so the missing account of the first and last report needs
  // its own check.
  expect([0, 5].map((i) => 'account' in received[0].reports[i])).toEqual([false, false]);
});

// The number is how many requests arrive. Status 400 is not repeated, because the same reports
// would be refused again, whereas 404 and 503 are. A late answer still counts, so nothing is sent
// twice.
it.each([
  ['is down', status(503), 2],
  ['does not know the game yet', status(404), 2],
  ['stays silent', silence, 2],
  ['answers late', late, 1],
  ['refuses the reports themselves', status(400), 1],
])('a receiver that %s gets the same reports as often as needed', async (_what, answer, times) => {
  answers = [answer, status(200)];
  startClient().track('one', {});
  await vi.advanceTimersByTimeAsync(100_000);
  expect(received).toHaveLength(times);
  // A repeated request carries the same numbers and reports as the first, which lets a receiver
  // recognize duplicates.
  expect(received.at(-1)).toEqual(received[0]);
});

it('a failing receiver is asked ever more rarely, and no report made meanwhile is lost', async () => {
  answers = [status(500)];
  const client = startClient();
  client.track('one', {});
  await vi.advanceTimersByTimeAsync(3_600_000);
  // An hour with fewer than 20 requests means an average pause of more than three minutes, so the
  // waits must grow.
  expect(received.length).toBeLessThan(20);
  client.track('two', {});
  answers = [status(200)];
  received = [];
  await vi.advanceTimersByTimeAsync(300_000);
  expect(names()).toEqual([['one', 'two']]);
});

it('reports outlive the game, up to a limit', async () => {
  answers = [silence];
  const client = startClient();
  for (let i = 0; i < 320; i++) client.track(`e${i}`, {});
  // Dropping the timers stops the first client as if the game had been closed. Only what it put
  // into storage can reach the second one.
  vi.clearAllTimers();
  answers = [status(200)];
  startClient();
  await vi.advanceTimersByTimeAsync(120_000);
  const all = names().flat();
  // Of 320 reports the newest 300 are kept. The oldest 20, e0 to e19, are dropped, so the list
  // begins with e20, and the set proves that none came twice.
  expect([all.length, all[0], all.at(-1), new Set(all).size]).toEqual([300, 'e20', 'e319', 300]);
  expect(storage.getItem('td_reports')).toBe('[]');
});

it('damaged or full storage does not stop the reports', async () => {
  // Cut-off JSON, which makes JSON.parse throw when the client loads its stored reports.
  storage.setItem('td_reports', '{"a"');
  const client = startClient();
  vi.spyOn(storage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  client.track('one', {});
  await vi.advanceTimersByTimeAsync(60_000);
  vi.restoreAllMocks();
  expect(names()).toEqual([['one']]);
});

it('a browser sends nothing', async () => {
  system.isNative = false;
  startClient().track('one', {});
  await vi.advanceTimersByTimeAsync(60_000);
  expect(received).toEqual([]);
});
