import { isGone } from '#engine/isGone';

/** Maps each event name to its arguments, as in `{ resized: [width: number] }`. */
export type EventMap<Events> = { [Name in keyof Events]: unknown[] };

export type Listener<Args extends unknown[]> = (...args: Args) => void;

/** A listener as stored by a bus. The bus's method signatures have already checked its type. */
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
 * A typed event emitter whose listeners have an owner. Duplicate listener and owner pairs are ignored.
 * Listeners of a destroyed owner are never called, even if it didn't unsubscribe.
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

  /** Without a listener, removes all listeners of the type. */
  off<K extends keyof Events>(type: K, listener?: Listener<Events[K]>, owner?: unknown): void {
    const list = this.entries.get(type);
    if (!list) return;
    const rest = listener ? list.filter((e) => e.listener !== listener || e.owner !== owner) : [];
    if (rest.length === list.length) return;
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

  /** Listener lists are copy-on-write, so listeners can be added and removed during an emit. */
  emit<K extends keyof Events>(type: K, ...args: Events[K]): void {
    const list = this.entries.get(type);
    if (!list) return;
    for (const entry of list) {
      if (isGone(entry.owner)) continue;
      const now = this.entries.get(type);
      if (now !== list && !now?.includes(entry)) continue;
      const listener = entry.listener as Listener<Events[K]>;
      if (entry.once) this.off(type, listener, entry.owner);
      listener.apply(entry.owner, args);
    }
  }

  private add(type: keyof Events, listener: AnyListener, owner: unknown, once: boolean): void {
    const list = this.entries.get(type)?.filter((e) => !isGone(e.owner)) ?? [];
    if (list.some((e) => e.listener === listener && e.owner === owner)) return;
    list.push({ listener, owner, once });
    this.entries.set(type, list);
  }
}

/** Game-wide events, such as "newDay". */
export const gameEvents = new EventBus<GameEvents>();
