import { type GameEvents, gameEvents } from '#engine/EventBus';
import { EventManager, type Registration } from '#main/core/events/EventManager';

const instances = new Map<new () => ModuleBase, ModuleBase>();

/**
 * Base class of the feature managers. Each subclass is a singleton, exposed like this: `static get
 * Instance(): ShopManager { return ModuleBase.instanceOf(ShopManager); }`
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

  /** Called at the end of the base constructor, before subclass fields are initialised. */
  init(): void {}

  /** Instances of the same class share one event group. */
  get eventGroupName(): string {
    return `${this.constructor.name}_${this.code}`;
  }

  registerEvent<K extends keyof GameEvents>(...registration: Registration<K>): void {
    EventManager.instance.register(this.eventGroupName, ...registration);
  }

  once<K extends keyof GameEvents>(...registration: Registration<K>): void {
    EventManager.instance.registerOnce(this.eventGroupName, ...registration);
  }

  unRegisterEvent<K extends keyof GameEvents>(...registration: Registration<K>): void {
    EventManager.instance.unRegister(this.eventGroupName, ...registration);
  }

  async start(): Promise<void> {
    EventManager.instance.enable(this.eventGroupName);
  }

  async stop(): Promise<void> {
    EventManager.instance.disable(this.eventGroupName);
  }

  dispatchEventWith<K extends keyof GameEvents>(eventName: K, ...data: GameEvents[K]): void {
    gameEvents.emit(eventName, ...data);
  }
}
