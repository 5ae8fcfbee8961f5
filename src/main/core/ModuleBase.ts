import { gameEvents, type Listener } from '#engine/EventBus';
import { EventManager } from '#main/core/EventManager';

const instances = new Map<new () => ModuleBase, ModuleBase>();

/**
 * Base of the feature managers. Each manager class keeps one object and offers it like this:
 * `static get Instance(): ShopManager { return ModuleBase.instanceOf(ShopManager); }`
 */
export class ModuleBase {
  code: string | number | undefined;

  constructor() {
    this.init();
  }

  static instanceOf<T extends ModuleBase>(type: new () => T): T {
    let instance = instances.get(type);
    if (!instance) {
      instance = new type();
      instances.set(type, instance);
    }
    return instance as T;
  }

  /** Runs at the end of construction, before a subclass has its own fields. */
  init(): void {}

  /** Objects of one class share one group. */
  get eventGroupName(): string {
    return `${this.constructor.name}_${this.code}`;
  }

  registerEvent(
    target: unknown,
    eventName: string,
    callback: Listener,
    thisObj: unknown,
    priority = 0,
  ): void {
    EventManager.instance.register(this.eventGroupName, target, eventName, callback, thisObj, priority);
  }

  once(target: unknown, eventName: string, callback: Listener, thisObj: unknown, priority = 0): void {
    EventManager.instance.registerOnce(this.eventGroupName, target, eventName, callback, thisObj, priority);
  }

  unRegisterEvent(
    target: unknown,
    eventName: string,
    callback: Listener,
    thisObj: unknown,
    priority = 0,
  ): void {
    EventManager.instance.unRegister(this.eventGroupName, target, eventName, callback, thisObj, priority);
  }

  async start(): Promise<void> {
    EventManager.instance.enable(this.eventGroupName);
  }

  async stop(): Promise<void> {
    EventManager.instance.disable(this.eventGroupName);
  }

  dispatchEventWith(eventName: string, data?: unknown): void {
    gameEvents.emit(eventName, data);
  }
}
