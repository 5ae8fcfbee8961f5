import { exchange, type Outcome } from '#main/net/http/exchange';

export type Order = [id: number, ...Parameters<typeof exchange>];

/**
 * Runs `exchange` in a worker. To start a request takes a browser about a millisecond, which on a slow phone is
 * a third of a frame, while a message to a worker takes next to nothing.
 */
export class ExchangeThread {
  /** Undefined until it has started, and for good where workers can't run. */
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
    } catch (error) {
      console.warn('Requests run on the page itself:', error);
    }
  }

  run(...order: Parameters<typeof exchange>): Promise<Outcome> {
    const { worker } = this;
    if (!worker) return exchange(...order);
    const id = ++this.sent;
    return new Promise((done) => {
      this.waiting.set(id, done);
      worker.postMessage([id, ...order] satisfies Order);
    });
  }

  private end(id: number, outcome: Outcome): void {
    this.waiting.get(id)?.(outcome);
    this.waiting.delete(id);
  }
}
