import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the battle pass and the rank lists, and checks text that players write. */
export class GameMgr extends ModuleBase {
  static get Instance(): GameMgr {
    return ModuleBase.instanceOf(GameMgr);
  }
}
