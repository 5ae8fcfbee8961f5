import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { sameHandler } from '#main/core/events/sameHandler';

// biome-ignore lint/suspicious/noExplicitAny: each event has data of its own kind, which its handlers name
export type MessageHandler = (event: string, data: any) => void;

interface Registration {
  listener: MessageHandler;
  object?: unknown;
}

/** The bus that screens, battle, managers and server replies share, reached as `Core.message`. */
export class MessageManager {
  static readonly Instance = new MessageManager();

  private readonly events = new Map<string, Registration[]>();

  on(event: string, listener: MessageHandler, object?: unknown): void {
    if (!event || !listener) {
      console.warn(`注册【${event}】事件的侦听器函数为空`);
      return;
    }
    const list = this.events.get(event) ?? [];
    if (list.some((r) => r.listener === listener && r.object === object)) {
      console.warn(`名为【${event}】的事件重复注册侦听器`);
    }
    list.push({ listener, object });
    this.events.set(event, list);
  }

  once(event: string, listener: MessageHandler, object?: unknown): void {
    const onceHandler: MessageHandler = (name, data) => {
      this.off(event, onceHandler, object);
      listener.call(object, name, data);
    };
    this.on(event, onceHandler, object);
  }

  /** Removes the first registration whose method name and owner match. */
  off(event: string, listener: MessageHandler, object?: unknown): void {
    const list = this.events.get(event);
    if (!list) {
      console.log(`名为【${event}】的事件不存在`);
      return;
    }
    const at = list.findIndex(
      (r) => sameHandler(r.listener, listener) && (r.object ?? null) === (object ?? null),
    );
    if (at >= 0) list.splice(at, 1);
    if (!list.length) this.events.delete(event);
  }

  /** Calls those who were registered when the call began. */
  dispatchEvent(event: string, data: unknown = null): void {
    const list = this.events.get(event);
    if (!list) return;
    if (DebugSwitch.isDebugging) console.log('[MessageManager>dispatchEvent:214]>>', event);
    for (const { listener, object } of [...list]) listener.call(object, event, data);
  }
}
