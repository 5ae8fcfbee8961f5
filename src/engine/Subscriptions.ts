import type { AnyListener, Listener } from '#engine/EventBus';

/** What a component can listen to: a bus, a node or a value. */
export interface Emitter<Events = unknown> {
  /** Carries the event map for the compiler. It has no value at run time. */
  readonly eventTypes: Events;
  on(event: never, listener: never, owner: unknown): void;
  off(event: never, listener: never, owner: unknown): void;
}

interface Subscription {
  readonly emitter: Emitter;
  readonly event: PropertyKey;
  readonly listener: AnyListener;
  /** Whether it is reattached after a pause. */
  readonly resumes: boolean;
  /** The wrapper registered with the emitter; absent while paused. */
  relay?: Listener<unknown[]>;
}

/** The listeners of one owner on any number of emitters, attached and detached together. */
export class Subscriptions {
  private list: Subscription[] = [];

  constructor(
    private readonly owner: object,
    private isActive: boolean,
  ) {}

  /** Adding the same listener to the same event again is a no-op. */
  add(emitter: Emitter, event: PropertyKey, listener: AnyListener, resumes: boolean): void {
    if (this.indexOf(emitter, event, listener) >= 0) return;
    const subscription = { emitter, event, listener, resumes };
    this.list.push(subscription);
    if (this.isActive) this.attach(subscription);
  }

  remove(emitter: Emitter, event: PropertyKey, listener: AnyListener): void {
    const at = this.indexOf(emitter, event, listener);
    if (at >= 0) this.detach(this.list.splice(at, 1)[0]);
  }

  resume(): void {
    this.isActive = true;
    for (const subscription of this.list) this.attach(subscription);
  }

  /** Detaches all, and drops those that don't resume. */
  pause(): void {
    this.isActive = false;
    for (const subscription of this.list) this.detach(subscription);
    this.list = this.list.filter(({ resumes }) => resumes);
  }

  private indexOf(emitter: Emitter, event: PropertyKey, listener: AnyListener): number {
    return this.list.findIndex((s) => s.emitter === emitter && s.event === event && s.listener === listener);
  }

  private attach(subscription: Subscription): void {
    subscription.relay = relayTo(subscription, this.owner);
    subscription.emitter.on(subscription.event as never, subscription.relay as never, this.owner);
  }

  private detach(subscription: Subscription): void {
    const { emitter, event, relay } = subscription;
    subscription.relay = undefined;
    if (relay) emitter.off(event as never, relay as never, this.owner);
  }
}

/**
 * Some buses still call a listener that was removed during the emit, so the relay checks for that. It must
 * stay anonymous: those buses remove named functions by name.
 */
function relayTo(subscription: Subscription, owner: object): Listener<unknown[]> {
  return (...args) => {
    if (subscription.relay) subscription.listener.apply(owner, args as never);
  };
}
