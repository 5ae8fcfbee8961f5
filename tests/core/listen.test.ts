/*
 * Checks that a listener registered through a component's `listen` lives and ends with that
 * component, whatever kind of object emits the event. `show` puts a component on the stage and
 * runs frames, a test then emits, and `heard` counts what arrived. The emitters are shared by all
 * tests here, so clearing the stage after each test has to end the listeners of its views.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { MessageManager } from '#main/core/events/MessageManager';
import { ValueEx } from '#main/player/ValueEx';
import { clearStage, frames } from '#tests/engine/headless';

const messages = new MessageManager();
const value = new ValueEx(0);
const other = new Node('other');
Dispatcher.init();

class View extends Component {
  heard = 0;

  hear(): void {
    this.heard++;
  }
}

function show<T extends Component>(type: new () => T): T {
  const node = new Node('view');
  stage.root.addChild(node);
  const view = node.addComponent(type);
  // The frames let onLoad, onEnable and start run before the view is handed back, so listeners
  // made in them exist by then.
  frames();
  return view;
}

afterEach(clearStage);

const emitters: [name: string, listen: (view: View) => void, emit: () => void][] = [
  ['Core.message', (v) => v.listen(messages, 'test:b', v.hear), () => messages.dispatchEvent('test:b')],
  ['gameEvents', (v) => v.listen(gameEvents, 'test:b', v.hear), () => gameEvents.emit('test:b')],
  ['Dispatcher', (v) => v.listen(Dispatcher, 'test:b', v.hear), () => Dispatcher.dispatch('test:b')],
  [
    'EventDispatcher',
    (v) => v.listen(EventDispatcher, 'test:a', v.hear),
    () => EventDispatcher.emit('test:a'),
  ],
  ['a value', (v) => v.listen(value, 'change', v.hear), () => value.setNewData(1)],
  ['a node', (v) => v.listen(other, 'resized', v.hear), () => other.emit('resized')],
];

describe.each(emitters)('listening to %s', (_name, listen, emit) => {
  it.each(['onLoad', 'onEnable', 'start'] as const)(
    'from %s lasts while the component is enabled',
    (step) => {
      // A class of its own takes the patched step, so `View` and the other cases keep their
      // prototypes.
      class Listening extends View {}
      Listening.prototype[step] = function () {
        listen(this);
      };
      const [view, neighbour] = [show(Listening), show(Listening)];
      const changes = [
        () => {},
        () => (view.node.active = false),
        () => (view.node.active = true),
        () => view.destroy(),
      ];
      // The event is sent after each change: heard once, missed while inactive, heard again,
      // missed once destroyed. onLoad and start do not run again on activation, so their listeners
      // must be restored, while onEnable does run again and must not lead to double hearing. The
      // neighbour hears all four, so the value has to report a change even when it is set to 1
      // again.
      const counts = changes.map((change) => {
        change();
        emit();
        return view.heard;
      });
      expect(counts).toEqual([1, 1, 2, 2]);
      expect(neighbour.heard).toBe(changes.length);
    },
  );
});

it('what began outside onLoad and start ends for good with the next disable', () => {
  const view = show(View);
  view.listen(messages, 'test:b', view.hear);
  // Registering the same listener twice counts once: the first dispatch raises `heard` to 1, not
  // 2, and the second finds no listener although the view is enabled again.
  view.listen(messages, 'test:b', view.hear);
  messages.dispatchEvent('test:b');
  view.enabled = false;
  view.enabled = true;
  messages.dispatchEvent('test:b');
  expect(view.heard).toBe(1);
});

it('a component that is closed by an earlier listener no longer hears the same event', () => {
  const [first, second] = [show(View), show(View)];
  // This listener has to be registered first, so that `second` is destroyed while the dispatch is
  // still on its way to it.
  first.listen(messages, 'test:b', () => second.destroy());
  second.listen(messages, 'test:b', second.hear);
  messages.dispatchEvent('test:b');
  expect(second.heard).toBe(0);
});

it('stopListening ends one listener and leaves the others', () => {
  const view = show(View);
  const kept = vi.fn();
  view.listen(messages, 'test:b', kept);
  view.listen(messages, 'test:b', view.hear);
  view.stopListening(messages, 'test:b', view.hear);
  messages.dispatchEvent('test:b');
  expect([view.heard, kept.mock.calls.length]).toEqual([0, 1]);
});
