import type { MessageHandler, Messages } from '#main/core/events/MessageManager';
import { MessageEventData } from '#main/core/older/MessageEventData';

/** An object's own handle on the message bus. It removes only the listeners that were added through it. */
export class EventDispatcher extends MessageEventData {
  /** The bus finds a listener by its method's name and its owner, so each handle is the owner of its listeners. */
  override on<K extends keyof Messages>(event: K, listener: MessageHandler<K>, object?: unknown): void {
    super.on(event, listener.bind(object), this);
  }

  destroy(): void {
    this.clear();
  }
}
