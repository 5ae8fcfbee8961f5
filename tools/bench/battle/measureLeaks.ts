import { getHeapSpaceStatistics, queryObjects } from 'node:v8';
import { Component } from '#engine/Component';
import { EventBus } from '#engine/EventBus';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';
import { enterCity, type Fight } from '#tests/battle/fight';

/** Until then V8 still collects type feedback and drops bytecode, which count as heap. */
const SETTLED = 11;
const BATTLES = 29;
const LEVEL = 35;
const LONGEST_BATTLE = 1200;

type ListenerLists = Map<unknown, readonly unknown[]>;

/** Plays one level again and again in one session. Returns what is held after the battle `SETTLED` and after the last. */
export async function measureLeaks() {
  const countListeners = watchListeners();
  const fight = await enterCity({ level: LEVEL, player: 'advanced', auto: true });
  const held = [];
  for (let battle = 1; battle <= BATTLES; battle++) {
    await fight.begin();
    fight.until(() => fight.screen(UIID.CombatEndDialog), LONGEST_BATTLE);
    leave(fight);
    // The harness keeps every post for the tests.
    fight.line.posts.length = 0;
    if (battle !== SETTLED && battle !== BATTLES) continue;
    await new Promise(setImmediate);
    // Counting objects collects the garbage first.
    const [nodes, components] = [Node, Component].map((type) => queryObjects(type, { format: 'count' }));
    held.push({ nodes, components, listeners: countListeners(), heapBytes: dataBytes() });
  }
  return { from: SETTLED, to: BATTLES, first: held[0], last: held[1] };
}

function leave(fight: Fight): void {
  fight.run(3);
  const screen = fight.screen(UIID.CombatEndDialog)!;
  const { x, y } = ['BtnSure', 'BtnSureF']
    .map((name) => screen.find(name))
    .find((node) => node?.isLive)!.worldPosition;
  input.touchStart(1, x, y);
  input.touchEnd(1, x, y);
  fight.until(() => fight.isInCity);
  fight.run(5);
}

/** Returns a function that counts the listeners of `Core.message` and of every event bus still alive. */
function watchListeners(): () => number {
  const buses = new Set<WeakRef<object>>();
  const known = new WeakSet<object>();
  const forget = new FinalizationRegistry<WeakRef<object>>((bus) => buses.delete(bus));
  const prototype = EventBus.prototype as unknown as { add(...args: unknown[]): void };
  const { add } = prototype;
  prototype.add = function (...args) {
    add.apply(this, args);
    if (known.has(this)) return;
    known.add(this);
    const bus = new WeakRef(this);
    buses.add(bus);
    forget.register(this, bus);
  };
  const count = (lists?: ListenerLists) => [...(lists?.values() ?? [])].flat().length;
  return () =>
    [...buses].reduce(
      (sum, bus) => sum + count(Reflect.get(bus.deref() ?? {}, 'entries')),
      count(Reflect.get(Core.message, 'events')),
    );
}

/** The heap without machine code, which grows for as long as the compiler finds something to optimise. */
function dataBytes(): number {
  gc!();
  return getHeapSpaceStatistics()
    .filter(({ space_name }) => !space_name.startsWith('code'))
    .reduce((sum, space) => sum + space.space_used_size, 0);
}
