import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the friends, the black list and the chat messages. */
export class FriendMgr extends ModuleBase {
  static get Instance(): FriendMgr {
    return ModuleBase.instanceOf(FriendMgr);
  }
}
