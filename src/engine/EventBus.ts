import { isGone } from '#engine/isGone';

/** An event map lists the arguments of each event by its name, as in `{ resized: [width: number] }`. */
export type EventMap<Events> = { [Name in keyof Events]: unknown[] };

export type Listener<Args extends unknown[]> = (...args: Args) => void;

/** Any listener, as a bus stores it. The bus's signatures have already matched it to its event. */
export type AnyListener = (...args: never) => void;

/**
 * The events of `gameEvents`, and so of `Dispatcher` and `ModuleBase`.
 * A feature adds its own with `declare module '#engine/EventBus'`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface GameEvents {}

interface Entry {
  listener: AnyListener;
  owner: unknown;
  once: boolean;
}

/**
 * Named events for listeners with an owner. The same listener and owner are kept once.
 * A destroyed owner is no longer called, whether it unsubscribed or not.
 */
export class EventBus<Events extends EventMap<Events>> {
  declare readonly eventTypes: Events;
  private readonly entries = new Map<keyof Events, readonly Entry[]>();

  on<K extends keyof Events>(type: K, listener: Listener<Events[K]>, owner?: unknown): void {
    this.add(type, listener, owner, false);
  }

  once<K extends keyof Events>(type: K, listener: Listener<Events[K]>, owner?: unknown): void {
    this.add(type, listener, owner, true);
  }

  /** Without a listener, every listener of the type goes. */
  off<K extends keyof Events>(type: K, listener?: Listener<Events[K]>, owner?: unknown): void {
    const list = this.entries.get(type);
    if (!list) return;
    const rest = listener ? list.filter((e) => e.listener !== listener || e.owner !== owner) : [];
    if (rest.length) this.entries.set(type, rest);
    else this.entries.delete(type);
  }

  offOwner(owner: unknown): void {
    for (const [type, list] of this.entries) {
      const rest = list.filter((e) => e.owner !== owner);
      if (rest.length === list.length) continue;
      if (rest.length) this.entries.set(type, rest);
      else this.entries.delete(type);
    }
  }

  has(type: keyof Events): boolean {
    return this.entries.has(type);
  }

  /** Lists are replaced on change, never edited, so listeners may come and go while an event runs. */
  emit<K extends keyof Events>(type: K, ...args: Events[K]): void {
    const list = this.entries.get(type);
    if (!list) return;
    for (const entry of list) {
      if (isGone(entry.owner) || !this.entries.get(type)?.includes(entry)) continue;
      const listener = entry.listener as Listener<Events[K]>;
      if (entry.once) this.off(type, listener, entry.owner);
      listener.apply(entry.owner, args);
    }
  }

  private add(type: keyof Events, listener: AnyListener, owner: unknown, once: boolean): void {
    const list = (this.entries.get(type) ?? []).filter((e) => !isGone(e.owner));
    if (list.some((e) => e.listener === listener && e.owner === owner)) return;
    this.entries.set(type, [...list, { listener, owner, once }]);
  }
}

/** The events that the whole game shares, such as "newDay". */
export const gameEvents = new EventBus<GameEvents>();
