import type { Listener } from '#engine/EventBus';
import { ModuleBase } from '#main/core/ModuleBase';

/** Feature events by `EventNames`. Before `init` nothing is heard and nobody is told. */
export class Dispatcher {
  static eventDispatcher: ModuleBase | undefined;

  static init(): void {
    Dispatcher.eventDispatcher = new ModuleBase();
    Dispatcher.eventDispatcher.start();
  }

  /** Data that is absent, null, false, 0 or empty arrives as 0. */
  static dispatch(eventName: string, data: unknown = null): void {
    Dispatcher.eventDispatcher?.dispatchEventWith(eventName, data || 0);
  }

  static addEventListener(eventName: string, callback: Listener, thisObj: unknown): void {
    Dispatcher.eventDispatcher?.registerEvent(null, eventName, callback, thisObj);
  }

  static removeEventListener(eventName: string, callback: Listener, thisObj: unknown): void {
    Dispatcher.eventDispatcher?.unRegisterEvent(null, eventName, callback, thisObj);
  }
}
