import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the growth funds and claims their rewards. */
export class FundMgr extends ModuleBase {
  static get Instance(): FundMgr {
    return ModuleBase.instanceOf(FundMgr);
  }
}
