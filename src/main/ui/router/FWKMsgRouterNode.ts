import type { FWKMsg } from '#main/ui/router/FWKMsg';
import { type MsgReceiver, MsgRouterInstance } from '#main/ui/router/MsgRouter';

/** Receives messages while it is connected. */
export class FWKMsgRouterNode implements MsgReceiver {
  connectToMsgRouter(): void {
    MsgRouterInstance().connect(this);
  }

  disConnectFromMsgRouter(): void {
    MsgRouterInstance().disconnect(this);
  }

  onProcessMsg(_msg: FWKMsg): boolean {
    return false;
  }
}

/** Passes the messages on to its owner. */
export class FWKMsgRouterNodeDelegate extends FWKMsgRouterNode {
  constructor(private readonly owner: object) {
    super();
  }

  override onProcessMsg(msg: FWKMsg): boolean {
    return tell(this.owner, msg);
  }
}

/** Calls the listener's method named "onMsg_" plus the message's id. */
export function tell(listener: object, msg: FWKMsg): boolean {
  const method = (listener as Record<string, unknown>)[`onMsg_${msg.id}`];
  return typeof method === 'function' && !!method.call(listener, msg);
}
