/*
 * Covers the older utilities: field binding by decorators, event handles, copying, timers,
 * comparisons and a skill record. The binding tests build a small tree of named nodes on the stage
 * and add a component to its root, which makes the bindings resolve before the component's own
 * load code. The timer tests advance simulated time and count calls. Events and timers go through
 * shared managers, so the tests mostly check that removing one owner's entries leaves those of
 * others alone.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { ComparisonValue } from '#game/legacy/triggers/ComparisonValue';
import {
  DamageComparisonConditions,
  HPComparisonConditions,
} from '#game/legacy/triggers/NumericalComparisonConditions';
import { SkillAttribute } from '#game/legacy/triggers/SkillAttribute';
import { EmComparisonConditions, EmConditionTypes } from '#game/legacy/triggers/triggerKinds';
import { MessageManager } from '#main/core/events/MessageManager';
import { child, comp } from '#main/legacy/template/util/decorators';
import { EventDispatcher } from '#main/legacy/template/util/EventDispatcher';
import { ObjectUtil } from '#main/legacy/template/util/ObjectUtil';
import { timer } from '#main/legacy/template/util/TimerMgr';
import { clearStage, run } from '#tests/engine/headless';
import { expectError } from '#tests/log';

afterEach(clearStage);

/** Builds a live node from names: `{ bg: { title: {} } }`. */
function build(names: object, node = new Node('root')): Node {
  for (const [name, inside] of Object.entries(names)) node.addChild(build(inside, new Node(name)));
  // Only the outermost node has the default name, so it alone joins the stage, with its subtree
  // already complete. A nested node must not be called root, or it would be put on the stage as
  // well.
  if (node.name === 'root') stage.root.addChild(node);
  return node;
}

it('fills fields with nodes and components by name, then loads', () => {
  class View extends Component {
    @child() title: Node;
    @child({ name: 'none' }) missing: Node | null;
    @comp(Label, 'title') text: Label;
    seen: unknown[];

    override onLoad(): void {
      // Recorded during the load, so it shows that the fields are filled before this method runs.
      this.seen = [this.title?.parent?.name, this.missing, this.text?.node === this.title];
    }
  }
  // A child comes before a deeper node, whatever their order.
  const view = build({ bg: { title: {} }, title: {} }).addComponent(View);
  expect(view.seen).toEqual(['root', null, true]);
  // The tree is made of bare nodes, so the binding itself must have added the label to the node.
  expect(view.text).toBe(view.title.getComponent(Label));
});

it('a subclass adds bindings without touching its base class', () => {
  class Base extends Component {
    @comp(Label) title: Label;
  }
  class Special extends Base {
    @comp(Label) price: Label;
  }
  // The base class gets a tree without a price node. If the subclass's binding leaked into the
  // base class, loading it here would fail.
  const [base, special] = [{ title: {} }, { title: {}, price: {} }].map((names) => build(names));
  expect(base.addComponent(Base).title).toBeInstanceOf(Label);
  const { title, price } = special.addComponent(Special);
  expect([title.node.name, price.node.name]).toEqual(['title', 'price']);
});

it('a component without its node stops the load, unless the class starts with an optional one', () => {
  const loaded = vi.fn();
  class Strict extends Component {
    @comp(Label) title: Label;
    override onLoad(): void {
      loaded();
    }
  }
  // Neither node exists. The optional first binding lets the load go on, although the second one
  // is not marked optional.
  class Lenient extends Component {
    @comp(Label, 'a', true) first: Label;
    @comp(Label, 'b') second: Label;
    override onLoad(): void {
      loaded();
    }
  }
  build({}).addComponent(Lenient);
  expect(loaded).toHaveBeenCalledTimes(1);
  expectError('comp装饰器没有找到适合的node节点：class：Strict，组件：Label，childName：title', 1);
  build({}).addComponent(Strict);
  // The single call is still the one from Lenient, so Strict never reached its own load.
  expect(loaded).toHaveBeenCalledTimes(1);
});

it('a field is bound once', () => {
  class View extends Component {}
  // The decorators are applied by hand, as plain functions on the prototype, so that each second
  // binding can be caught on its own.
  child()(View.prototype, 'a');
  expect(() => child()(View.prototype, 'a')).toThrow('child 装饰器重复绑定属性：a，class：View');
  comp(Label, 'first')(View.prototype, 'b');
  expect(() => comp(Label)(View.prototype, 'b')).toThrow('comp装饰器重复绑定属性：b，class：View');
  // With the optional flag a second binding does not throw. It is ignored, and the field keeps the
  // node named first.
  comp(Label, 'other', true)(View.prototype, 'b');
  const view = build({ first: {}, other: {} }).addComponent(View);
  expect(Reflect.get(view, 'b').node.name).toBe('first');
});

it('an event handle removes only its own listeners', () => {
  class Screen {
    readonly events = new EventDispatcher();
    heard = 0;

    count(): void {
      this.heard++;
    }
  }
  const [one, two] = [new Screen(), new Screen()];
  const heard = () => {
    MessageManager.Instance.dispatchEvent('test:b');
    return [one.heard, two.heard];
  };
  // Removing an event before anything listens to it must do no harm.
  two.events.off('test:b');
  for (const screen of [one, two]) screen.events.on('test:b', screen.count.bind(screen));
  two.events.off('test:b');
  expect(heard()).toEqual([1, 0]);
  // This time the method is passed unbound with its target as third argument. The counter rises
  // only if the dispatcher calls it on that target.
  two.events.on('test:b', two.count, two);
  one.events.destroy();
  expect(heard()).toEqual([1, 1]);
});

it('copies records', () => {
  class Point {
    x = 1;
  }
  const source = { when: new Date(5), list: [new Point()], run: () => 1 };
  // The deep copy keeps the function and makes a new date of equal value. The plain copy below
  // turns the date into a string and drops the function, as JSON does.
  const deep = ObjectUtil.deepCopy(source) as typeof source;
  expect(deep).toEqual({ ...source, list: [{ x: 1 }] });
  expect([deep.when === source.when, deep.list === source.list]).toEqual([false, false]);
  expect(ObjectUtil.copy(source)).toEqual({ when: source.when.toJSON(), list: [{ x: 1 }] });
  const values = [new Point(), [], new Date(), () => 1, 'a', null];
  // The method is passed to map without its class, so it must work without a receiver.
  expect(values.map(ObjectUtil.isObject)).toEqual([true, false, false, false, false, false]);
});

it('calls back in time and forgets its ids', () => {
  const [once, often, owner] = [vi.fn(), vi.fn(), {}];
  // Without the last argument the call returns 0 instead of a usable id. Only a caller that asks
  // for an id can stop the timer by it.
  expect(timer.setTimeout(once, 100)).toBe(0);
  const first = timer.setTimeout(once, 100, owner, true);
  // The first call comes after 100 ms and two repeats follow every 200 ms: at 100, 300 and 500 ms,
  // three calls in all.
  const second = timer.setInterval(often, 200, owner, 100, 2, true);
  expect(second).toBe(first + 1);
  run(0.15);
  expect([once, often].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  expect(once.mock.contexts).toEqual([undefined, owner]);
  // This timer has already fired. Clearing its spent id must not disturb the interval that got the
  // next one.
  timer.clear(first);
  run(1);
  expect(often).toHaveBeenCalledTimes(3);
});

// The counts belong to an owned interval with an id, an owned timeout and a timeout without an
// owner. Clearing everything takes an explicit null: without an argument nothing stops.
it.each<[string, (id: number, owner: Component) => void, number[]]>([
  ['by id', (id) => timer.clearInterval(id), [0, 1, 1]],
  ['by target', (_, owner) => timer.clear(owner), [0, 0, 1]],
  ['with its target', (_, owner) => owner.node.destroy(), [0, 0, 1]],
  ['not without an argument', () => timer.clearAll(), [1, 1, 1]],
  ['all at once', () => timer.clearAll(null), [0, 0, 0]],
])('stops timers: %s', (_case, stop, calls) => {
  const owner = build({}).addComponent(Component);
  const spies = [vi.fn(), vi.fn(), vi.fn()];
  // Zero repeats means a single call, at 50 ms. The run below lasts twice as long, so a repeat
  // would show as a second call.
  const id = timer.setInterval(spies[0], 50, owner, 50, 0, true);
  timer.setTimeout(spies[1], 50, owner);
  timer.setTimeout(spies[2], 50);
  stop(id, owner);
  run(0.1);
  expect(spies.map((spy) => spy.mock.calls.length)).toEqual(calls);
});

it.each([
  ['Equal', [false, true, false, false]],
  ['GreaterThan', [false, false, true, true]],
  ['GreaterThanOrEqual', [false, true, true, true]],
  ['LessThan', [true, false, false, false]],
  ['LessThanOrEqual', [true, true, true, false]],
] as const)('compares: %s', (kind, expected) => {
  // There is no tolerance: 0.1 + 0.2 gives 0.30000000000000004, which is greater than 0.3 and not
  // equal to it.
  const condition = new ComparisonValue(EmComparisonConditions[kind], 0.3);
  // The third is slightly above the threshold.
  expect([0.2, 0.3, 0.1 + 0.2, 0.4].map((number) => condition.chekCondition(number))).toEqual(expected);
});

it('the early conditions have a kind and are never met', () => {
  const conditions = [new DamageComparisonConditions(), new HPComparisonConditions()];
  expect(conditions.map((each) => [each.type, each.checkCondition()])).toEqual([
    [EmConditionTypes.Damage, false],
    [EmConditionTypes.HP, false],
  ]);
});

it('a skill record takes its numbers in another order than it lists them', () => {
  // Each argument has its own value, so a swapped pair would show: the catapult number comes
  // eighth, and the two cooldowns come last.
  const skill = new SkillAttribute(1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  expect([skill.damage, skill.catapult, skill.maxCD, skill.curCD]).toEqual([1, 8, 9, 10]);
});
