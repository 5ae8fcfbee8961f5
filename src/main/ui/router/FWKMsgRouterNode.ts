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

/** Calls the owner's method named "onMsg_" plus the message's id. */
export class FWKMsgRouterNodeDelegate extends FWKMsgRouterNode {
  constructor(private readonly owner: object) {
    super();
  }

  override onProcessMsg(msg: FWKMsg): boolean {
    return tell(this.owner, msg);
  }
}

/** Calls its own method of that name. Nothing uses this class: panels have a delegate. */
export class FWKMsgRouterNodeAbstract extends FWKMsgRouterNode {
  override onProcessMsg(msg: FWKMsg): boolean {
    return tell(this, msg);
  }
}

function tell(listener: object, msg: FWKMsg): boolean {
  const method = (listener as Record<string, unknown>)[`onMsg_${msg.id}`];
  return typeof method === 'function' && !!method.call(listener, msg);
}
