import { MessageEventData } from '#main/core/events/MessageEventData';

/** An object's own handle on the message bus. It removes only the listeners that were added through it. */
export class EventDispatcher extends MessageEventData {
  destroy(): void {
    this.clear();
  }
}
