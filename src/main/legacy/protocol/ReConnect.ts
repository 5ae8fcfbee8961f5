import { updateReconnectLayer } from '#main/core/common/screen';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { textByKey } from '#main/lang/textByKey';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { ProtocolCall, type ProtocolCallback } from '#main/legacy/protocol/ProtocolCall';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { WSSend } from '#main/legacy/protocol/WSSend';

interface SavedMessage {
  protocol_id: number;
  msg: unknown;
  callback?: ProtocolCallback;
}

const BUDGET_MS = 10_000;

/**
 * Reconnects the legacy socket when a message is sent while it is closed, then flushes the pending messages.
 */
export class ReConnect {
  /** The latest message of each command. */
  static readonly remainingMsg = new Map<number, SavedMessage>();
  /** Start time of the current reconnection. */
  private static startedAt: number | undefined;

  static saveMsg(id: number, msg: unknown, callback?: ProtocolCallback): void {
    if (id !== protocol_id.RECONNECT) ReConnect.remainingMsg.set(id, { protocol_id: id, msg, callback });
  }

  /** Only one reconnection runs at a time. */
  static connect(): void {
    if (ReConnect.startedAt !== undefined) return;
    ReConnect.startedAt = performance.now();
    WSSend.getInstance().closeSocket();
    updateReconnectLayer(true, textByKey('connectTips'));
    ReConnect.attempt();
  }

  /** Retries until the timeout expires. */
  private static attempt(): void {
    WSSend.getInstance().resetSocket((isOpen) => {
      if (!isOpen && performance.now() - ReConnect.startedAt! < BUDGET_MS) {
        ReConnect.attempt();
        return;
      }
      ReConnect.startedAt = undefined;
      updateReconnectLayer(false);
      if (isOpen) ReConnect.resume();
      else EventDispatcher.emit('maybe_fight_error');
    });
  }

  /** The first frame must include the session key. */
  private static resume(): void {
    Messagepack.isSendSkey = false;
    sendFrame(protocol_id.RECONNECT, []);
    ReConnect.reSendMsg();
  }

  static reSendMsg(): void {
    const messages = [...ReConnect.remainingMsg.values()];
    ReConnect.remainingMsg.clear();
    for (const { protocol_id: id, msg, callback } of messages) sendFrame(id, msg, callback);
  }
}

export function sendFrame(id: number, body: unknown, callback?: ProtocolCallback): void {
  const frame = new Messagepack();
  frame.init(id, body);
  WSSend.getInstance().sendMessage(frame);
  if (callback) ProtocolCall.addCall(id, callback);
}
