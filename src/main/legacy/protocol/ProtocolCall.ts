export type ProtocolCallback = (body: unknown, context: unknown, id: number) => void;

/** Callbacks that wait for the next good answer to a command. */
export class ProtocolCall {
  private static readonly waiting = new Map<number, { callback: ProtocolCallback; context: unknown }[]>();

  static addCall(id: number, callback: ProtocolCallback, context?: unknown): void {
    const list = ProtocolCall.waiting.get(id);
    if (list) list.push({ callback, context });
    else ProtocolCall.waiting.set(id, [{ callback, context }]);
  }

  /** Drops the oldest. */
  static removeCall(id: number): void {
    ProtocolCall.waiting.get(id)?.shift();
  }

  /** A callback that is added meanwhile is called too. One that fails keeps the news from no other. */
  static doCall(id: number, body: unknown): void {
    const list = ProtocolCall.waiting.get(id) ?? [];
    for (const { callback, context } of list) {
      try {
        callback(body, context, id);
      } catch (error) {
        console.error(error);
      }
    }
    ProtocolCall.waiting.delete(id);
  }
}
