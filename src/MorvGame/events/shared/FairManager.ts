import { hasClaimable } from '#game/activity/tasks/taskStates';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { ModuleBase } from '#main/core/ModuleBase';
import type { EventTask } from '#main/net/contracts/calendar';
import type { Keyed } from '#main/player/records';

/** Base of the fairs' managers. They work on the record that `ActivityMgr` has filed, and keep no copy. */
export abstract class FairManager<R extends { taskList: Keyed<EventTask> }> extends ModuleBase {
  abstract getData(): R | undefined;

  /** `ActivityMgr` fetches the record. */
  Init(): void {}

  override start(): Promise<void> {
    Dispatcher.addEventListener('newDay', this.Init, this);
    return super.start();
  }

  override stop(): Promise<void> {
    Dispatcher.removeEventListener('newDay', this.Init, this);
    return super.stop();
  }

  protected hasTaskToClaim(): boolean {
    return hasClaimable(this.getData()?.taskList);
  }
}
