/*
 * Plays the worker's part by hand to test how requests are divided between a worker and the page.
 * Every test starts with a new thread and its fake worker, while a stubbed `fetch` stands for the
 * page's own way out. The text of a reply thus shows which of the two carried the request.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ExchangeThread, type Order } from '#main/net/http/ExchangeThread';
import type { Outcome } from '#main/net/http/exchange';

const URL_OF_GAME = 'http://game:1/';
const LIMIT_MS = 10_000;
const byWorker: Outcome = { status: '200 OK', data: 'by the worker' };
const byPage = expect.objectContaining({ data: 'by the page' });
const failed: Outcome = { status: '0', failure: 'network error' };

/** Does nothing by itself: the tests play its part. */
class FakeWorker {
  static latest: FakeWorker;
  readonly orders: Order[] = [];
  onmessage: (event: { data: unknown }) => void;
  onerror: (event: Event) => void;
  onmessageerror: () => void;
  terminate = vi.fn();

  constructor() {
    FakeWorker.latest = this;
  }

  postMessage(order: Order): void {
    this.orders.push(order);
  }

  answer(index: number): void {
    // The first element of an order identifies it and goes back with the outcome, so orders can be
    // answered in any sequence.
    this.onmessage({ data: [this.orders[index][0], byWorker] });
  }
}

let thread: ExchangeThread;
let worker: FakeWorker;
const ask = (url = URL_OF_GAME) => thread.run(url, { method: 'POST' }, LIMIT_MS);

beforeEach(() => {
  vi.useFakeTimers();
  // The stub has to be in place before the thread is made, because the constructor already creates
  // its worker.
  vi.stubGlobal('Worker', FakeWorker);
  vi.stubGlobal('fetch', async () => new Response('by the page'));
  thread = new ExchangeThread();
  worker = FakeWorker.latest;
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('leaves requests to the worker once it is ready, and relative ones to the page', async () => {
  // The worker hasn't reported itself ready yet, so the page carries this one.
  expect(await ask()).toEqual(byPage);
  worker.onmessage({ data: 'ready' });
  const [first, second] = [ask(), ask()];
  worker.answer(1);
  expect(await second).toEqual(byWorker);
  // The worker's own limit ends a request a moment after the page's.
  await vi.advanceTimersByTimeAsync(LIMIT_MS + 500);
  worker.answer(0);
  expect(await first).toEqual(byWorker);
  expect(await ask('tables/levels')).toEqual(byPage);
});

it.each([
  ['breaks', () => worker.onerror(new Event('error', { cancelable: true }))],
  ['sends what nobody can read', () => worker.onmessageerror()],
  ['goes silent', () => vi.advanceTimersByTimeAsync(LIMIT_MS + 3000)],
])('a worker that %s is given up: its requests fail, and the next leave from the page', async (_, happen) => {
  worker.onmessage({ data: 'ready' });
  // Two requests are held, so a single fault has to fail both.
  const held = Promise.all([ask(), ask()]);
  await happen();
  expect(await held).toEqual([failed, failed]);
  expect(worker.terminate).toHaveBeenCalled();
  expect(await ask()).toEqual(byPage);
});
