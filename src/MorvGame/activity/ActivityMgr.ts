import { ModuleBase } from '#main/core/ModuleBase';

/** Fetches the running events and files them by family. */
export class ActivityMgr extends ModuleBase {
  static get Instance(): ActivityMgr {
    return ModuleBase.instanceOf(ActivityMgr);
  }
}
