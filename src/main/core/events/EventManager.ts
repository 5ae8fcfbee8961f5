/*
 * Keeps listener registrations in named groups and attaches them to `gameEvents` only while their
 * group is enabled. Registering stores an item in the group and attaches it at once if the group
 * is already on; otherwise it waits for `enable`. Disabling detaches the items but keeps them, so
 * the group can be switched on again. Registering and enabling may therefore come in either order,
 * and the shared instance holds all groups by name.
 */
import { type GameEvents, gameEvents, type Listener } from '#engine/EventBus';

type EventName = keyof GameEvents;

export interface RegisterItem<K extends EventName = EventName> {
  eventName: K;
  callback: Listener<GameEvents[K]>;
  thisObj: unknown;
  /** Marks a one-shot listener, so that it stays one-shot when its group is enabled later. */
  once?: boolean;
}

/** Target and priority are accepted but ignored. */
export type Registration<K extends EventName> = [
  target: unknown,
  eventName: K,
  callback: Listener<GameEvents[K]>,
  thisObj: unknown,
  priority?: number,
];

interface Group {
  enable: boolean;
  items: RegisterItem[];
}

/** Named groups of listeners on `gameEvents`, enabled and disabled together. */
export class EventManager {
  private static inst?: EventManager;

  static get instance(): EventManager {
    EventManager.inst ??= new EventManager();
    return EventManager.inst;
  }

  private readonly _groups = new Map<string, Group>();

  register<K extends EventName>(
    groupName: string,
    ...[, eventName, callback, thisObj]: Registration<K>
  ): void {
    this.add(groupName, { eventName, callback, thisObj });
  }

  /**
   * The item stays in the group after it has fired, so disabling and enabling the group attaches
   * it once more, again for one call.
   */
  registerOnce<K extends EventName>(
    groupName: string,
    ...[, eventName, callback, thisObj]: Registration<K>
  ): void {
    this.add(groupName, { eventName, callback, thisObj, once: true });
  }

  /** Also removes the listener from its group, which would otherwise leak every closed screen. */
  unRegister<K extends EventName>(
    groupName: string,
    ...[, eventName, callback, thisObj]: Registration<K>
  ): void {
    gameEvents.off(eventName, callback, thisObj);
    const items = this._groups.get(groupName)?.items ?? [];
    // Matching is by identity: a method bound again for this call is a new function and finds
    // nothing, so callers must pass the callback they registered. Of duplicate items, one is
    // removed per call.
    const at = items.findIndex(
      (i) => i.eventName === eventName && i.callback === callback && i.thisObj === thisObj,
    );
    if (at >= 0) items.splice(at, 1);
  }

  enable(groupName: string): void {
    // Creates an unknown group, so enabling a name before anything is registered makes later
    // registrations attach immediately.
    const group = this.group(groupName);
    // Without this guard a second call would attach every item again.
    if (group.enable) return;
    group.enable = true;
    for (const item of group.items) this.addEventListener(item, item.once);
  }

  disable(groupName: string): void {
    // Unlike `enable`, this looks the group up without creating it, so an unknown name has no
    // effect.
    const group = this._groups.get(groupName);
    if (!group?.enable) return;
    group.enable = false;
    for (const item of group.items) this.removeEventListener(item);
  }

  addEventListener<K extends EventName>(item: RegisterItem<K>, once = false): void {
    if (once) gameEvents.once(item.eventName, item.callback, item.thisObj);
    else gameEvents.on(item.eventName, item.callback, item.thisObj);
  }

  removeEventListener<K extends EventName>(item: RegisterItem<K>): void {
    gameEvents.off(item.eventName, item.callback, item.thisObj);
  }

  private add<K extends EventName>(groupName: string, item: RegisterItem<K>): void {
    const group = this.group(groupName);
    group.items.push(item as unknown as RegisterItem);
    // In a disabled group the item is only stored; `enable` attaches it later.
    if (group.enable) this.addEventListener(item, item.once);
  }

  private group(name: string): Group {
    let group = this._groups.get(name);
    if (!group) {
      group = { enable: false, items: [] };
      this._groups.set(name, group);
    }
    return group;
  }

  // Nothing calls the members below

  /** Registers in the group named after the object's class. */
  registerOn<K extends EventName>(object: object, ...registration: Registration<K>): void {
    this.register(object.constructor.name, ...registration);
  }

  /**
   * Instances of one class share a group, so this attaches the listeners of all of them.
   */
  enableOn(object: object): void {
    this.enable(object.constructor.name);
  }

  disableOn(object: object): void {
    this.disable(object.constructor.name);
  }

  dump(): void {
    for (const [name, { enable, items }] of this._groups) {
      console.log(`${name}[${items.length}]: ${enable ? '● enable' : '○ disable'}`);
      console.log(items.map((item) => item.eventName).join(','));
    }
  }
}
