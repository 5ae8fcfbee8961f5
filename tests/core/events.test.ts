/*
 * Checks the different event buses of the game and what sits on top of them: message bus, modules
 * with event groups, feature events and the channel bus. They differ in what a handler receives.
 * The message bus passes the event name first, while the others pass only the data. Most tests
 * register the method of a small recording class, send events, and compare what was heard, so they
 * also show that the method runs on the right object. Some buses are shared by the whole program,
 * so listeners on them have to be removed again.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { Node } from '#engine/Node';
import { Entity } from '#main/core/Entity';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventManager } from '#main/core/events/EventManager';
import { EventNames } from '#main/core/events/EventNames';
import { MessageManager } from '#main/core/events/MessageManager';
import { ModuleBase } from '#main/core/ModuleBase';
import { MessageEventData } from '#main/core/older/MessageEventData';
import { logged } from '#tests/log';

class Screen {
  readonly heard: unknown[] = [];
  onEvent(...args: unknown[]): void {
    this.heard.push(args);
  }
}

// Most of this is checked by the type checker: each expect-error mark is itself an error if the
// line below it compiles. The lines also run, so no event sent here may reach the handler.
it('the compiler rejects a misspelt event or a wrong payload on every bus', () => {
  const heard = vi.fn();
  const bus = new MessageManager();
  bus.on('test:b', heard);
  // @ts-expect-error
  bus.dispatchEvent('test:B');
  // @ts-expect-error
  bus.dispatchEvent('update_CE', 'much');
  // @ts-expect-error
  bus.on('update_CE', (_event, power: string) => heard(power));
  // @ts-expect-error
  gameEvents.emit('newday');
  // @ts-expect-error
  Dispatcher.dispatch('newday');
  // @ts-expect-error
  new ModuleBase().dispatchEventWith('newday');
  // @ts-expect-error
  EventDispatcher.emit('test:a', 'one');
  // @ts-expect-error
  new Node('button').emit('clik');
  expect(heard).not.toHaveBeenCalled();
});

describe('the message bus', () => {
  let bus: MessageManager;
  let screen: Screen;

  beforeEach(() => {
    bus = new MessageManager();
    screen = new Screen();
  });

  it('removes a method that was bound anew, one registration a call', () => {
    // Every bind makes a new function, so comparing functions by identity would never find the
    // earlier one. Two registrations minus one removal leave one call, and an event without data
    // passes null.
    bus.on('test:a', screen.onEvent.bind(screen));
    bus.on('test:a', screen.onEvent.bind(screen));
    bus.off('test:a', screen.onEvent.bind(screen));
    bus.dispatchEvent('test:a');
    expect(screen.heard).toEqual([['test:a', null]]);
    bus.off('test:a', screen.onEvent.bind(screen));
    // The call before this one took the last registration, so this one finds nothing, which is
    // only logged and doesn't throw.
    bus.off('test:a', screen.onEvent.bind(screen));
    expect(logged('log')).toContain('名为【test:a】的事件不存在');
  });

  it('tells owners apart', () => {
    const other = new Screen();
    // The function is the same for both, so only the owner can tell which registration to remove.
    for (const owner of [screen, other]) bus.on('test:a', Screen.prototype.onEvent, owner);
    bus.off('test:a', Screen.prototype.onEvent, other);
    bus.dispatchEvent('test:a', 1);
    expect([screen.heard, other.heard]).toEqual([[['test:a', 1]], []]);
  });

  it('calls those who were there when the event began', () => {
    const calls: string[] = [];
    const second = () => calls.push('second');
    // The list of listeners is fixed when the event begins. The second handler is still called
    // although it was just removed, and the late one must wait for the next event.
    bus.on('test:a', function first() {
      calls.push('first');
      bus.off('test:a', second);
      bus.on('test:a', () => calls.push('late'));
    });
    bus.on('test:a', second);
    bus.dispatchEvent('test:a');
    expect(calls).toEqual(['first', 'second']);
  });

  it('calls a one-time handler once', () => {
    bus.once('test:a', Screen.prototype.onEvent, screen);
    bus.dispatchEvent('test:a', 1);
    bus.dispatchEvent('test:a', 2);
    expect(screen.heard).toEqual([['test:a', 1]]);
  });

  it('warns of a missing handler and of the same one twice, which still counts', () => {
    const handler = vi.fn();
    // One warning comes from this missing handler and one from the repeated registration below.
    // The repeated one is kept, so a single event calls the handler twice.
    bus.on('test:a', undefined as never);
    bus.on('test:a', handler);
    bus.on('test:a', handler);
    expect(logged('warn')).toHaveLength(2);
    bus.dispatchEvent('test:a');
    expect(handler).toHaveBeenCalledTimes(2);
  });

  it('lets an object go of all its registrations', () => {
    const own = new MessageEventData();
    const handler = vi.fn();
    own.on('test:a', handler, screen);
    own.on('test:b', handler, screen);
    // One call must remove the registrations of both events.
    own.clear();
    own.dispatchEvent('test:a');
    own.dispatchEvent('test:b');
    expect(handler).not.toHaveBeenCalled();
  });
});

describe('modules and their event groups', () => {
  class ShopModule extends ModuleBase {}

  it('hear nothing before they start, and everything again after a stop', async () => {
    const [module, screen] = [new ShopModule(), new Screen()];
    // Registering before the start is allowed and is remembered across a stop. Of the five events,
    // 1 comes before the start, 3 during the stop and 5 after the removal, so only 2 and 4 are
    // heard.
    module.registerEvent(null, 'test:a', screen.onEvent, screen);
    module.dispatchEventWith('test:a', 1);
    await module.start();
    module.dispatchEventWith('test:a', 2);
    await module.stop();
    module.dispatchEventWith('test:a', 3);
    await module.start();
    module.dispatchEventWith('test:a', 4);
    module.unRegisterEvent(null, 'test:a', screen.onEvent, screen);
    module.dispatchEventWith('test:a', 5);
    expect(screen.heard).toEqual([[2], [4]]);
    expect(module.eventGroupName).toBe('ShopModule_undefined');
  });

  it.each([
    [true, 1],
    [undefined, 2],
  ])('attach a single registration with once = %s', (once, calls) => {
    // The same item object is used for adding and removing, so its callback and owner match
    // exactly.
    const item = { eventName: 'test:b', callback: vi.fn(), thisObj: null } as const;
    EventManager.instance.addEventListener(item, once);
    // The event is sent on the engine's bus, which shows that the manager attaches its listeners
    // there.
    gameEvents.emit('test:b');
    gameEvents.emit('test:b');
    EventManager.instance.removeEventListener(item);
    expect(item.callback).toHaveBeenCalledTimes(calls);
  });

  it('are listed with the state of their group', () => {
    const manager = new EventManager();
    manager.register('group', null, 'test:a', vi.fn(), null);
    manager.register('group', null, 'test:b', vi.fn(), null);
    manager.enable('group');
    manager.dump();
    expect(logged('log')).toEqual(['group[2]: ● enable', 'test:a,test:b']);
    // Leaves no enabled group behind for the tests that follow.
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
    Dispatcher.addEventListener('test:a', screen.onEvent, screen);
    Dispatcher.init();
    Dispatcher.dispatch('test:a');
    expect(screen.heard).toEqual([]);

    // Registered a second time because the one before init was lost. Had it been kept, every event
    // below would be heard twice.
    Dispatcher.addEventListener('test:a', screen.onEvent, screen);
    // Undefined, false and an empty text all arrive as 0, while true and objects arrive unchanged.
    // An event sent directly on the engine's bus reaches the same listener.
    for (const data of [undefined, false, '', true, { id: 1 }]) Dispatcher.dispatch('test:a', data);
    gameEvents.emit('test:a', 'direct');
    Dispatcher.removeEventListener('test:a', screen.onEvent, screen);
    Dispatcher.dispatch('test:a');
    expect(screen.heard.flat()).toEqual([0, 0, 0, true, { id: 1 }, 'direct']);
  });

  it('have 264 names, ten of which travel under another', () => {
    const names = Object.entries(EventNames);
    // Adding or removing a name means changing this number too.
    expect(names).toHaveLength(264);
    expect(names.filter(([name, value]) => name !== value)).toHaveLength(10);
  });
});

describe('the channel bus', () => {
  // A plain offAll keeps the lasting names, so true is passed to clear those as well.
  afterEach(() => EventDispatcher.offAll(true));

  it('passes the arguments, not the name', () => {
    const screen = new Screen();
    EventDispatcher.on('test:a', screen.onEvent, screen);
    EventDispatcher.emit('test:a', 1, 2);
    expect(screen.heard).toEqual([[1, 2]]);
  });

  it('removes by method name and the node of the target', () => {
    // The two screens get 0 and 1 as their nodes, and a target is recognised by that value and not
    // by being the same object.
    const [a, b] = [new Screen(), new Screen()].map((screen, node) => Object.assign(screen, { node }));
    EventDispatcher.on('test:a', Screen.prototype.onEvent);
    EventDispatcher.on('test:a', a.onEvent, a);
    EventDispatcher.off('test:a', b.onEvent, b);
    // A different object with the same node is enough to remove the registration of the first
    // screen.
    EventDispatcher.off('test:a', a.onEvent, { node: 0 });
    const func = vi.fn();
    EventDispatcher.on('test:a', func);
    // This removes the registration without a target by the name of its method. The other function
    // has a different name and must stay.
    EventDispatcher.off('test:a', Screen.prototype.onEvent);
    EventDispatcher.emit('test:a');
    expect([a.heard, func.mock.calls.length]).toEqual([[], 1]);
  });

  it('keeps the lasting names when it is cleared', () => {
    const handler = vi.fn();
    // The cast only satisfies the types. At run time the name is still gold_changed, which offAll
    // leaves registered.
    const lasting = 'gold_changed' as 'test:a';
    for (const event of [lasting, 'test:a'] as const) EventDispatcher.on(event, handler);
    EventDispatcher.offAll();
    EventDispatcher.emit(lasting, 1);
    EventDispatcher.emit('test:a', 2);
    expect(handler.mock.calls).toEqual([[1]]);
  });
});
