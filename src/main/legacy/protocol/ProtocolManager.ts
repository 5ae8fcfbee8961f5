/*
 * Hands each response body to the handler registered for its command, creating that handler on
 * first use. The instance is then kept, so state in it carries over to later responses.
 */
import { type ProtocolHandler, ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { sendMessage } from '#main/net/sendMessage';

/** Routes each successful response to its command's handler. */
export class ProtocolManager {
  private static instance: ProtocolManager | undefined;
  private readonly _protocolInst = new Map<number, ProtocolHandler>();

  static getInstance(): ProtocolManager {
    ProtocolManager.instance ??= new ProtocolManager();
    return ProtocolManager.instance;
  }

  handlerProtocol(body: unknown, id: number): void {
    // Commands without a handler go to the common one; if that is not registered either, the
    // response is dropped.
    const handler = this.handlerOf(id) ?? this.handlerOf(protocol_id.COMMON_PROTOCOL_ID);
    handler?.parsingData(body, id);
  }

  sendProtocolToServer(...message: Parameters<typeof sendMessage>): void {
    sendMessage(...message);
  }

  private handlerOf(id: number): ProtocolHandler | undefined {
    const known = this._protocolInst.get(id);
    const Handler = ProtocolMap.mapTable.get(id);
    // A miss is not stored, so a class registered later is still found.
    if (known || !Handler) return known;
    const handler = new Handler();
    this._protocolInst.set(id, handler);
    return handler;
  }
}
