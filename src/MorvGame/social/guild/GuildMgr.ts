import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the player's guild and sends its requests. */
export class GuildMgr extends ModuleBase {
  static get Instance(): GuildMgr {
    return ModuleBase.instanceOf(GuildMgr);
  }
}
