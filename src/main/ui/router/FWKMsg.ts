import { MsgRouterInstance } from '#main/ui/router/MsgRouter';

/** A message to every connected node. Those of one queue are handed out one after another. */
export class FWKMsg<T = unknown> {
  isSended = false;
  isCompleted = false;
  /** Free for a handler to write and the sender to read. */
  result: unknown;

  constructor(
    readonly id: string,
    public data: T,
    readonly queueId = '',
  ) {}

  send(): void {
    MsgRouterInstance().send(this);
  }

  /** Lets the next message of the queue go out. */
  setCompleted(): void {
    this.isCompleted = true;
    MsgRouterInstance().complete(this);
  }
}
