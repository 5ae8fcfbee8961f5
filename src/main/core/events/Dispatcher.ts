import type { GameEvents, Listener } from '#engine/EventBus';
import { ModuleBase } from '#main/core/ModuleBase';

/** Dispatches the feature events in `EventNames` through `gameEvents`. Calls before `init` are ignored. */
export class Dispatcher {
  declare static readonly eventTypes: GameEvents;
  static eventDispatcher: ModuleBase | undefined;

  /** Aliases that let `Component.listen` work with this bus. */
  static readonly on = Dispatcher.addEventListener;
  static readonly off = Dispatcher.removeEventListener;

  static init(): void {
    Dispatcher.eventDispatcher = new ModuleBase();
    Dispatcher.eventDispatcher.start();
  }

  /** Falsy data (undefined, null, false, 0 or "") is delivered as 0. */
  static dispatch<K extends keyof GameEvents>(eventName: K, ...data: GameEvents[K]): void {
    const delivered = [(data as unknown[])[0] || 0] as GameEvents[K];
    Dispatcher.eventDispatcher?.dispatchEventWith(eventName, ...delivered);
  }

  static addEventListener<K extends keyof GameEvents>(
    eventName: K,
    callback: Listener<GameEvents[K]>,
    thisObj: unknown,
  ): void {
    Dispatcher.eventDispatcher?.registerEvent(null, eventName, callback, thisObj);
  }

  static removeEventListener<K extends keyof GameEvents>(
    eventName: K,
    callback: Listener<GameEvents[K]>,
    thisObj: unknown,
  ): void {
    Dispatcher.eventDispatcher?.unRegisterEvent(null, eventName, callback, thisObj);
  }
}
