import { tellAll } from '#main/net/tellAll';

export type ProtocolCallback = (body: unknown, context: unknown, id: number) => void;

/** Callbacks waiting for the next successful response to a command. */
export class ProtocolCall {
  private static readonly waiting = new Map<number, ((body: unknown) => void)[]>();

  static addCall(id: number, callback: ProtocolCallback, context?: unknown): void {
    const call = (body: unknown) => callback(body, context, id);
    const list = ProtocolCall.waiting.get(id);
    if (list) list.push(call);
    else ProtocolCall.waiting.set(id, [call]);
  }

  /** Removes the oldest callback. */
  static removeCall(id: number): void {
    ProtocolCall.waiting.get(id)?.shift();
  }

  /** Callbacks added during the dispatch are called too. */
  static doCall(id: number, body: unknown): void {
    tellAll(ProtocolCall.waiting.get(id) ?? [], body);
    ProtocolCall.waiting.delete(id);
  }
}
