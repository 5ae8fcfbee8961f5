import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { canvas, isLayerExist, updateReconnectLayer } from '#main/core/older/common/screen';
import { textByKey } from '#main/lang/textByKey';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { ProtocolCall, type ProtocolCallback } from '#main/legacy/protocol/ProtocolCall';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { WSSend } from '#main/legacy/protocol/WSSend';
import { YarlSDK } from '#main/legacy/protocol/YarlSDK';

interface SavedMessage {
  protocol_id: number;
  msg: unknown;
  callback?: ProtocolCallback;
}

const LAYER = 'ConectLayer';
const TICK_MS = 1000 / 60;
const BUDGET_MS = 10_000;
/** Between attempts, because a refused connection fails immediately. */
const PAUSE_MS = 500;

/**
 * Reconnects the legacy socket when a message is sent while it is closed, then flushes the pending messages.
 */
export class ReConnect {
  /** The latest message of each command. */
  static readonly remainingMsg = new Map<number, SavedMessage>();
  /** Duration of the current reconnection, counted in ticks because they stop while the page is frozen. */
  private static connectTime = 0;
  private static connectTimeHandle: ReturnType<typeof setInterval> | undefined;
  private static isConnecting = false;

  static saveMsg(id: number, msg: unknown, callback?: ProtocolCallback): void {
    if (id !== protocol_id.RECONNECT) ReConnect.remainingMsg.set(id, { protocol_id: id, msg, callback });
  }

  /** Only one reconnection runs at a time. */
  static connect(): void {
    if (ReConnect.isConnecting) return;
    ReConnect.isConnecting = true;
    ReConnect.connectTime = 0;
    ReConnect.coverScreen();
    ReConnect.connectTimeHandle = setInterval(ReConnect.tick, TICK_MS);
    ReConnect.attempt();
  }

  /** The layer is created for the first reconnection. */
  private static coverScreen(): void {
    const text = textByKey('connectTips');
    updateReconnectLayer(true, text);
    if (!canvas() || isLayerExist(LAYER)) return;
    PoolSystem.Inst.getNode('legacy', `Template/${LAYER}`, (error, layer) => {
      if (!layer) console.error(error);
      else if (isLayerExist(LAYER)) layer.destroy();
      else canvas()?.addChild(layer);
      updateReconnectLayer(ReConnect.isConnecting, text);
    });
  }

  private static tick(): void {
    ReConnect.connectTime += TICK_MS;
    if (ReConnect.connectTime >= BUDGET_MS) clearInterval(ReConnect.connectTimeHandle);
  }

  /** Retries until the time is up. */
  private static attempt(): void {
    const socket = WSSend.getInstance();
    socket.resetSocket((isOpen) => {
      if (!isOpen && socket.hasServer && ReConnect.connectTime < BUDGET_MS) {
        setTimeout(ReConnect.attempt, PAUSE_MS);
        return;
      }
      clearInterval(ReConnect.connectTimeHandle);
      ReConnect.isConnecting = false;
      updateReconnectLayer(false);
      if (isOpen) ReConnect.resume();
      else EventDispatcher.emit('maybe_fight_error');
    });
  }

  /** The first frame must include the session key. */
  private static resume(): void {
    Messagepack.isSendSkey = false;
    sendFrame(protocol_id.RECONNECT, YarlSDK.GetUserInfo());
    ReConnect.reSendMsg();
  }

  static reSendMsg(): void {
    const messages = [...ReConnect.remainingMsg.values()];
    ReConnect.remainingMsg.clear();
    for (const { protocol_id: id, msg, callback } of messages) sendFrame(id, msg, callback);
  }
}

/** Sends a command, reconnecting first if the socket is closed. */
export function sendCommand(id: number, body: unknown, callback?: ProtocolCallback): void {
  if (WSSend.getInstance().getState()) {
    sendFrame(id, body, callback);
    return;
  }
  ReConnect.saveMsg(id, body, callback);
  ReConnect.connect();
}

function sendFrame(id: number, body: unknown, callback?: ProtocolCallback): void {
  const frame = new Messagepack();
  frame.init(id, body);
  WSSend.getInstance().sendMessage(frame);
  if (callback) ProtocolCall.addCall(id, callback);
}
