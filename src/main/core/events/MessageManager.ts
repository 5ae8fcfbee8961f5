import type { AnyListener } from '#engine/EventBus';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { sameHandler } from '#main/core/events/sameHandler';

/**
 * The events of `Core.message`. Each has at most one payload value, as in `update_CE: [power: number]`; an
 * omitted payload is delivered as null. A feature adds its own events with `declare module
 * '#main/core/events/MessageManager'`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Messages {}

export type MessageHandler<K extends keyof Messages> = (event: K, ...data: Messages[K]) => void;

interface Registration {
  listener: AnyListener;
  object?: unknown;
}

/** The event bus shared by screens, battle, managers and server responses; exposed as `Core.message`. */
export class MessageManager {
  static readonly Instance = new MessageManager();

  declare readonly eventTypes: { [K in keyof Messages]: [event: K, ...data: Messages[K]] };
  private readonly events = new Map<keyof Messages, Registration[]>();

  on<K extends keyof Messages>(event: K, listener: MessageHandler<K>, object?: unknown): void {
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

  once<K extends keyof Messages>(event: K, listener: MessageHandler<K>, object?: unknown): void {
    const onceHandler: MessageHandler<K> = (name, ...data) => {
      this.off(event, onceHandler, object);
      listener.call(object, name, ...data);
    };
    this.on(event, onceHandler, object);
  }

  /** Removes the first registration whose method name and owner match. */
  off<K extends keyof Messages>(event: K, listener: MessageHandler<K>, object?: unknown): void {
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

  /** Calls the listeners that were registered when the dispatch started. */
  dispatchEvent<K extends keyof Messages>(event: K, ...data: Messages[K]): void;
  dispatchEvent(event: keyof Messages, data: unknown = null): void {
    const list = this.events.get(event);
    if (!list) return;
    if (DebugSwitch.isDebugging) console.log('[MessageManager>dispatchEvent]>>', event);
    for (const { listener, object } of [...list]) Reflect.apply(listener, object, [event, data]);
  }
}
