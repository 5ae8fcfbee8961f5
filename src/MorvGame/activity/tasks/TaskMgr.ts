import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the player's tasks and sign-ins. */
export class TaskMgr extends ModuleBase {
  static get Instance(): TaskMgr {
    return ModuleBase.instanceOf(TaskMgr);
  }
}
