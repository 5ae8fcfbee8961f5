import { Dispatcher } from '#main/core/events/Dispatcher';
import { ModuleBase } from '#main/core/ModuleBase';

/** Base of the managers that read their events anew each day. */
export abstract class DailyManager extends ModuleBase {
  abstract Init(): void;

  override start(): Promise<void> {
    Dispatcher.addEventListener('newDay', this.Init, this);
    return super.start();
  }

  override stop(): Promise<void> {
    Dispatcher.removeEventListener('newDay', this.Init, this);
    return super.stop();
  }
}
