import type { FWKMsg } from '#main/ui/router/FWKMsg';
import { FWKMsgRouterNode, tell } from '#main/ui/router/FWKMsgRouterNode';

/** Receives its messages itself. Panels have a delegate. */
export class FWKMsgRouterNodeAbstract extends FWKMsgRouterNode {
  override onProcessMsg(msg: FWKMsg): boolean {
    return tell(this, msg);
  }
}
