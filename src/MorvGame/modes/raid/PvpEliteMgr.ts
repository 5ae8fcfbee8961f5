import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the invitations that the player has sent and received. */
export class PvpEliteMgr extends ModuleBase {
  static get Instance(): PvpEliteMgr {
    return ModuleBase.instanceOf(PvpEliteMgr);
  }
}
