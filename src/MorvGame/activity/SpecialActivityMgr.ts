import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the smaller events that have no manager of their own. */
export class SpecialActivityMgr extends ModuleBase {
  static get Instance(): SpecialActivityMgr {
    return ModuleBase.instanceOf(SpecialActivityMgr);
  }
}
