import { MsgRouterInstance } from '#main/ui/router/MsgRouter';

/**
 * The data of each message by its id. A panel receives one with `onMsg_UpdateGM(msg: FWKMsg<'UpdateGM'>)`.
 * A feature adds its own with `declare module '#main/ui/router/FWKMsg'`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouterMessages {}

/** A message to every connected node. Those of one queue are handed out one after another. */
export class FWKMsg<Id extends keyof RouterMessages = keyof RouterMessages> {
  isSended = false;
  isCompleted = false;
  /** Free for a handler to write and the sender to read. */
  result: unknown;

  constructor(
    readonly id: Id,
    public data: RouterMessages[Id],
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
