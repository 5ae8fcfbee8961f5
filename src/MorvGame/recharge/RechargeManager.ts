import { ModuleBase } from '#main/core/ModuleBase';

/** Buys paid products and follows their orders until they are fulfilled. */
export class RechargeManager extends ModuleBase {
  static get Instance(): RechargeManager {
    return ModuleBase.instanceOf(RechargeManager);
  }
}
