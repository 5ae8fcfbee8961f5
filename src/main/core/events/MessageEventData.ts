import { type MessageHandler, MessageManager } from '#main/core/events/MessageManager';

/** Remembers what one object registered on the message bus, so that it can let go of all of it. */
export class MessageEventData {
  private readonly events = new Map<string, [MessageHandler, unknown][]>();

  on(event: string, listener: MessageHandler, object?: unknown): void {
    const list = this.events.get(event);
    if (list) list.push([listener, object]);
    else this.events.set(event, [[listener, object]]);
    MessageManager.Instance.on(event, listener, object);
  }

  off(event: string): void {
    for (const [listener, object] of this.events.get(event) ?? [])
      MessageManager.Instance.off(event, listener, object);
    this.events.delete(event);
  }

  dispatchEvent(event: string, data: unknown = null): void {
    MessageManager.Instance.dispatchEvent(event, data);
  }

  clear(): void {
    for (const event of [...this.events.keys()]) this.off(event);
  }
}
