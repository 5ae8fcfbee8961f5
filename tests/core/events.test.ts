import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { Entity } from '#main/core/Entity';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventManager } from '#main/core/events/EventManager';
import { EventNames } from '#main/core/events/EventNames';
import { MessageEventData } from '#main/core/events/MessageEventData';
import { MessageManager } from '#main/core/events/MessageManager';
import { ModuleBase } from '#main/core/ModuleBase';
import { logged } from '#tests/log';

class Screen {
  readonly heard: unknown[] = [];
  onEvent(...args: unknown[]): void {
    this.heard.push(args);
  }
}

describe('the message bus', () => {
  let bus: MessageManager;
  let screen: Screen;

  beforeEach(() => {
    bus = new MessageManager();
    screen = new Screen();
  });

  it('removes a method that was bound anew, one registration a call', () => {
    bus.on('event', screen.onEvent.bind(screen));
    bus.on('event', screen.onEvent.bind(screen));
    bus.off('event', screen.onEvent.bind(screen));
    bus.dispatchEvent('event');
    expect(screen.heard).toEqual([['event', null]]);
    bus.off('event', screen.onEvent.bind(screen));
    bus.off('event', screen.onEvent.bind(screen));
    expect(logged('log')).toContain('名为【event】的事件不存在');
  });

  it('tells owners apart', () => {
    const other = new Screen();
    for (const owner of [screen, other]) bus.on('event', Screen.prototype.onEvent, owner);
    bus.off('event', Screen.prototype.onEvent, other);
    bus.dispatchEvent('event', 1);
    expect([screen.heard, other.heard]).toEqual([[['event', 1]], []]);
  });

  it('calls those who were there when the event began', () => {
    const calls: string[] = [];
    const second = () => calls.push('second');
    bus.on('event', function first() {
      calls.push('first');
      bus.off('event', second);
      bus.on('event', () => calls.push('late'));
    });
    bus.on('event', second);
    bus.dispatchEvent('event');
    expect(calls).toEqual(['first', 'second']);
  });

  it('calls a one-time handler once', () => {
    bus.once('event', Screen.prototype.onEvent, screen);
    bus.dispatchEvent('event', 1);
    bus.dispatchEvent('event', 2);
    expect(screen.heard).toEqual([['event', 1]]);
  });

  it('warns of a missing handler and of the same one twice, which still counts', () => {
    const handler = vi.fn();
    bus.on('event', undefined as never);
    bus.on('event', handler);
    bus.on('event', handler);
    expect(logged('warn')).toHaveLength(2);
    bus.dispatchEvent('event');
    expect(handler).toHaveBeenCalledTimes(2);
  });

  it('lets an object go of all its registrations', () => {
    const own = new MessageEventData();
    const handler = vi.fn();
    own.on('a', handler, screen);
    own.on('b', handler, screen);
    own.clear();
    own.dispatchEvent('a');
    own.dispatchEvent('b');
    expect(handler).not.toHaveBeenCalled();
  });
});

describe('modules and their event groups', () => {
  class ShopModule extends ModuleBase {}

  it('hear nothing before they start, and everything again after a stop', async () => {
    const [module, screen] = [new ShopModule(), new Screen()];
    module.registerEvent(null, 'sold', screen.onEvent, screen);
    module.dispatchEventWith('sold', 1);
    await module.start();
    module.dispatchEventWith('sold', 2);
    await module.stop();
    module.dispatchEventWith('sold', 3);
    await module.start();
    module.dispatchEventWith('sold', 4);
    module.unRegisterEvent(null, 'sold', screen.onEvent, screen);
    module.dispatchEventWith('sold', 5);
    expect(screen.heard).toEqual([[2], [4]]);
    expect(module.eventGroupName).toBe('ShopModule_undefined');
  });

  it('are listed with the state of their group', () => {
    const manager = new EventManager();
    manager.register('group', null, 'a', vi.fn(), null);
    manager.register('group', null, 'b', vi.fn(), null);
    manager.enable('group');
    manager.dump();
    expect(logged('log')).toEqual(['group[2]: ● enable', 'a,b']);
    manager.disable('group');
  });

  it('take over plain data without empty fields and functions', () => {
    const entity = new Entity();
    entity.inject({ count: 1, name: 'a', none: null, method: () => {} });
    expect(entity).toMatchObject({ count: 1, name: 'a' });
    expect(Object.keys(entity)).not.toEqual(expect.arrayContaining(['none', 'method']));
  });
});

describe('feature events', () => {
  it('are lost before the start and then carry their data, 0 for none', () => {
    const screen = new Screen();
    Dispatcher.addEventListener(EventNames.NEW_DAY, screen.onEvent, screen);
    Dispatcher.init();
    Dispatcher.dispatch(EventNames.NEW_DAY);
    expect(screen.heard).toEqual([]);

    Dispatcher.addEventListener(EventNames.NEW_DAY, screen.onEvent, screen);
    for (const data of [undefined, false, '', true, { id: 1 }]) Dispatcher.dispatch(EventNames.NEW_DAY, data);
    gameEvents.emit('NEW_DAY', 'direct');
    Dispatcher.removeEventListener(EventNames.NEW_DAY, screen.onEvent, screen);
    Dispatcher.dispatch(EventNames.NEW_DAY);
    expect(screen.heard.flat()).toEqual([0, 0, 0, true, { id: 1 }, 'direct']);
  });

  it('have 264 names, ten of which travel under another', () => {
    const names = Object.entries(EventNames);
    expect(names).toHaveLength(264);
    expect(names.filter(([name, value]) => name !== value)).toHaveLength(10);
  });
});

describe('the channel bus', () => {
  afterEach(() => EventDispatcher.offAll(true));

  it('passes the arguments, not the name', () => {
    const screen = new Screen();
    EventDispatcher.on('login', screen.onEvent, screen);
    EventDispatcher.emit('login', 1, 2);
    expect(screen.heard).toEqual([[1, 2]]);
  });

  it('removes by method name and the node of the target', () => {
    const [a, b] = [new Screen(), new Screen()].map((screen, node) => Object.assign(screen, { node }));
    EventDispatcher.on('login', Screen.prototype.onEvent);
    EventDispatcher.on('login', a.onEvent, a);
    EventDispatcher.off('login', b.onEvent, b);
    EventDispatcher.off('login', a.onEvent, { node: 0 });
    const func = vi.fn();
    EventDispatcher.on('login', func);
    EventDispatcher.off('login', Screen.prototype.onEvent);
    EventDispatcher.emit('login');
    expect([a.heard, func.mock.calls.length]).toEqual([[], 1]);
  });

  it('keeps the lasting names when it is cleared', () => {
    const handler = vi.fn();
    for (const event of ['gold_changed', 'login']) EventDispatcher.on(event, handler);
    EventDispatcher.offAll();
    for (const event of ['gold_changed', 'login']) EventDispatcher.emit(event, event);
    expect(handler.mock.calls).toEqual([['gold_changed']]);
  });
});
