import type { AnyListener, Listener } from '#engine/EventBus';
import { sameHandler } from '#main/core/events/sameHandler';

/** The events of `EventDispatcher`. A feature adds its own with `declare module '#main/core/events/EventDispatcher'`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ChannelEvents {}

interface Entry {
  func: AnyListener;
  target?: unknown;
}

/** Events whose handlers are kept when all handlers are removed. */
export const persistEvent = [
  'yuanbao_changed',
  'gold_changed',
  'energy_changed',
  'vip_level_changed',
  'top_menu_icon_changed',
  'team_level_changed',
  'vip_level_changed',
  'wood_changed',
];

/** Event bus for the channel SDK and login. Handlers receive the arguments without the event name. */
export class EventDispatcher {
  declare static readonly eventTypes: ChannelEvents;
  private static handle = new Map<string, Entry[]>();

  static on<K extends keyof ChannelEvents>(
    event: K,
    func: Listener<ChannelEvents[K]>,
    target?: unknown,
  ): void {
    EventDispatcher.handle.set(event, [...(EventDispatcher.handle.get(event) ?? []), { func, target }]);
  }

  /** Without a target, handlers are matched by method name only. */
  static off<K extends keyof ChannelEvents>(
    event: K,
    func: Listener<ChannelEvents[K]>,
    target?: unknown,
  ): void {
    const list = EventDispatcher.handle.get(event) ?? [];
    const at = list.findIndex((e) => sameHandler(e.func, func) && (!target || sameNode(e.target, target)));
    if (at >= 0) EventDispatcher.handle.set(event, list.toSpliced(at, 1));
  }

  static emit<K extends keyof ChannelEvents>(event: K, ...args: ChannelEvents[K]): void {
    for (const { func, target } of EventDispatcher.handle.get(event) ?? []) Reflect.apply(func, target, args);
  }

  // Nothing calls the members below

  static offAll(everything = false): void {
    const kept = everything
      ? []
      : [...EventDispatcher.handle].filter(([event]) => persistEvent.includes(event));
    EventDispatcher.handle = new Map(kept);
  }
}

/** Components on the same node count as the same target. */
function sameNode(a: unknown, b: unknown): boolean {
  return !!a && nodeOf(a) === nodeOf(b);
}

function nodeOf(target: unknown): unknown {
  return (target as { node?: unknown }).node;
}
