import { exchange, type Outcome } from '#main/net/http/exchange';

export type Order = [id: number, ...Parameters<typeof exchange>];

/** How much longer than a request's own limit the page waits for the worker. */
const GRACE_MS = 2000;

/**
 * Runs `exchange` in a worker. To start a request takes a browser about a millisecond, which on a slow phone is
 * a third of a frame, while a message to a worker takes next to nothing.
 */
export class ExchangeThread {
  /** Undefined until it has started, and for good where workers can't run or this one has failed. */
  private worker: Worker | undefined;
  private readonly waiting = new Map<number, (outcome: Outcome) => void>();
  private sent = 0;

  constructor() {
    if (typeof Worker === 'undefined') return;
    try {
      const worker = new Worker(new URL('./exchangeWorker.ts', import.meta.url), { type: 'module' });
      worker.onmessage = ({ data }: MessageEvent<'ready' | [id: number, outcome: Outcome]>) => {
        if (data === 'ready') this.worker = worker;
        else this.end(...data);
      };
      worker.onmessageerror = () => this.giveUp(worker);
      worker.onerror = (event) => {
        // An unhandled error would reach the page, which takes it for one of its own.
        event.preventDefault();
        this.giveUp(worker);
      };
    } catch (error) {
      console.warn('Requests run on the page itself:', error);
    }
  }

  /** A relative address leaves from the page, because a worker resolves it against its own script. */
  run(...order: Parameters<typeof exchange>): Promise<Outcome> {
    const { worker } = this;
    const [url, , limitMs] = order;
    if (!worker || !/^https?:/i.test(url)) return exchange(...order);
    const id = ++this.sent;
    return new Promise((done) => {
      worker.postMessage([id, ...order] satisfies Order);
      this.waiting.set(id, done);
      // A browser that runs out of memory ends a worker without an event. The grace has a timer of its own: when a
      // phone wakes up, the limit has long passed, and the worker's answer is still on its way.
      const check = () => this.waiting.has(id) && this.giveUp(worker);
      setTimeout(() => setTimeout(check, GRACE_MS), limitMs);
    });
  }

  private end(id: number, outcome: Outcome): void {
    this.waiting.get(id)?.(outcome);
    this.waiting.delete(id);
  }

  /** From now on, requests leave from the page. */
  private giveUp(worker: Worker): void {
    console.warn('The worker for requests has failed');
    worker.terminate();
    this.worker = undefined;
    for (const id of [...this.waiting.keys()]) this.end(id, { status: '0', failure: 'network error' });
  }
}
