import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the raid room and syncs the battle with the partner. */
export class TeamRaidMgr extends ModuleBase {
  static get Instance(): TeamRaidMgr {
    return ModuleBase.instanceOf(TeamRaidMgr);
  }
}
