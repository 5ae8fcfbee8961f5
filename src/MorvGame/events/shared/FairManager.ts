import { DailyManager } from '#game/activity/DailyManager';
import { hasClaimable } from '#game/activity/tasks/taskStates';
import type { EventTask } from '#main/net/contracts/calendar';
import type { Keyed } from '#main/player/records';

/** Base of the fairs' managers. They work on the record that `ActivityMgr` has filed, and keep no copy. */
export abstract class FairManager<R extends { taskList: Keyed<EventTask> }> extends DailyManager {
  abstract getData(): R | undefined;

  /** `ActivityMgr` fetches the record. */
  Init(): void {}

  protected hasTaskToClaim(): boolean {
    return hasClaimable(this.getData()?.taskList);
  }
}
