import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { sameHandler } from '#main/core/events/sameHandler';

export type ValueListener<T> = (before: T, now: T) => void;

interface Entry<T> {
  readonly handler: ValueListener<T>;
  readonly owner: unknown;
}

/** An observable value. Listeners are notified on every assignment, even if the value is unchanged. */
export class ValueEx<T> {
  declare readonly eventTypes: { change: [before: T, now: T] };
  private before: T;
  private now: T;
  /** Copy-on-write, so that listeners can be added or removed during a notification. */
  private entries: readonly Entry<T>[] = [];

  constructor(value: T) {
    this.before = value;
    this.now = value;
  }

  get value(): T {
    return this.now;
  }

  setNewData(value: T): void {
    this.before = this.now;
    this.now = value;
    const { before, now } = this;
    for (const entry of this.entries) {
      if (this.entries.includes(entry)) entry.handler.call(entry.owner, before, now);
    }
  }

  addListener(handler: ValueListener<T>, owner?: unknown): void {
    this.trace('[ValueEx>addListener]>>添加监听器', handler, owner);
    this.entries = [...this.entries, { handler, owner }];
  }

  /** Removes every registration of the method for this owner, regardless of how it was bound. */
  removeListener(handler: ValueListener<T>, owner?: unknown): void {
    this.trace('[ValueEx>removeListener]>>删除监听器', handler, owner);
    this.entries = this.entries.filter((e) => e.owner !== owner || !sameHandler(e.handler, handler));
  }

  /** `on` and `off` let `Component.listen` work with this value. */
  on(_event: 'change', handler: ValueListener<T>, owner?: unknown): void {
    this.addListener(handler, owner);
  }

  off(_event: 'change', handler: ValueListener<T>, owner?: unknown): void {
    this.removeListener(handler, owner);
  }

  removeAllListener(): void {
    this.entries = [];
  }

  toString(): string {
    return String(this.now);
  }

  private trace(event: string, handler: ValueListener<T>, owner: unknown): void {
    if (DebugSwitch.isDebugging) console.log(event, handler.name, this.before, this.now, String(owner));
  }

  // Nothing calls the members below

  get newVal(): T {
    return this.now;
  }

  get oldVal(): T {
    return this.before;
  }
}
