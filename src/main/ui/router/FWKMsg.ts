import { MsgRouterInstance } from '#main/ui/router/MsgRouter';

/**
 * Message payloads by id. A panel receives one with `onMsg_UpdateGM(msg: FWKMsg<'UpdateGM'>)`. A feature adds
 * its own with `declare module '#main/ui/router/FWKMsg'`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouterMessages {}

/** A message broadcast to all connected nodes. Messages in the same queue are delivered sequentially. */
export class FWKMsg<Id extends keyof RouterMessages = keyof RouterMessages> {
  isSended = false;
  isCompleted = false;
  /** A handler may set this for the sender to read. */
  result: unknown;

  constructor(
    readonly id: Id,
    public data: RouterMessages[Id],
    readonly queueId = '',
  ) {}

  send(): void {
    MsgRouterInstance().send(this);
  }

  /** Releases the next message in the queue. */
  setCompleted(): void {
    this.isCompleted = true;
    MsgRouterInstance().complete(this);
  }
}
