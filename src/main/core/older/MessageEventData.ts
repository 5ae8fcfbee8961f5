/*
 * Forwards registrations to the shared message bus and keeps, per event, a list of closures that
 * undo them. `off` runs the closures of one event and `clear` those of all events.
 */
import { type MessageHandler, MessageManager, type Messages } from '#main/core/events/MessageManager';

/** Tracks one object's message bus listeners so that they can be removed together. */
export class MessageEventData {
  private readonly events = new Map<keyof Messages, (() => void)[]>();

  on<K extends keyof Messages>(event: K, listener: MessageHandler<K>, object?: unknown): void {
    // Captures the same listener and owner that are registered below, because the bus needs both
    // to find the entry.
    const remove = () => MessageManager.Instance.off(event, listener, object);
    this.events.set(event, [...(this.events.get(event) ?? []), remove]);
    MessageManager.Instance.on(event, listener, object);
  }

  off(event: keyof Messages): void {
    for (const remove of this.events.get(event) ?? []) remove();
    this.events.delete(event);
  }

  clear(): void {
    // Iterates over a copy of the keys, since `off` deletes from the map.
    for (const event of [...this.events.keys()]) this.off(event);
  }

  dispatchEvent<K extends keyof Messages>(event: K, ...data: Messages[K]): void {
    MessageManager.Instance.dispatchEvent(event, ...data);
  }
}
