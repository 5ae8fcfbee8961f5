import { isGone } from '#engine/isGone';

// biome-ignore lint/suspicious/noExplicitAny: a listener names the arguments that its event carries
export type Listener = (...args: any[]) => void;

interface Entry {
  listener: Listener;
  owner: unknown;
  once: boolean;
}

/**
 * Named events for listeners with an owner. The same listener and owner are kept once.
 * A destroyed owner hears nothing more, whether it unsubscribed or not.
 */
export class EventBus {
  private readonly entries = new Map<string, readonly Entry[]>();

  on(type: string, listener: Listener, owner?: unknown): void {
    this.add(type, listener, owner, false);
  }

  once(type: string, listener: Listener, owner?: unknown): void {
    this.add(type, listener, owner, true);
  }

  /** Without a listener, every listener of the type goes. */
  off(type: string, listener?: Listener, owner?: unknown): void {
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

  has(type: string): boolean {
    return this.entries.has(type);
  }

  /** Lists are replaced on change, never edited, so listeners may come and go while an event runs. */
  emit(type: string, ...args: unknown[]): void {
    const list = this.entries.get(type);
    if (!list) return;
    for (const entry of list) {
      if (isGone(entry.owner) || !this.entries.get(type)?.includes(entry)) continue;
      if (entry.once) this.off(type, entry.listener, entry.owner);
      entry.listener.apply(entry.owner, args);
    }
  }

  private add(type: string, listener: Listener, owner: unknown, once: boolean): void {
    const list = (this.entries.get(type) ?? []).filter((e) => !isGone(e.owner));
    if (list.some((e) => e.listener === listener && e.owner === owner)) return;
    this.entries.set(type, [...list, { listener, owner, once }]);
  }
}

/** The events that the whole game shares, such as "newDay". */
export const gameEvents = new EventBus();
