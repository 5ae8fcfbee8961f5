/*
 * Pins down the order in which a component's hooks run and how long its schedules live. `Step`
 * writes its hooks to a shared log, and `taken` reads and empties it, so an expectation covers
 * what happened since the last reading. Frames are stepped by hand, which separates what happens
 * inside a call from what waits for the next frame.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { clearStage, frames } from '#tests/engine/headless';
import { expectError } from '#tests/log';

afterEach(() => {
  clearStage();
  // Comes after `clearStage`, because destroying the remaining nodes writes further lines that
  // would leak into the next test.
  log.length = 0;
});

const log: string[] = [];

class Step extends Component {
  title = '';
  override onLoad(): void {
    log.push(`load ${this.title}`);
  }
  override onEnable(): void {
    log.push('enable');
  }
  override start(): void {
    log.push(`start ${this.title}`);
  }
  override update(): void {
    log.push('update');
  }
  override onDisable(): void {
    log.push('disable');
  }
  override onDestroy(): void {
    log.push('destroy');
  }
}

const taken = () => log.splice(0);

describe('the life of a component', () => {
  it('loads inside the call on a live node, and starts in the next frame', () => {
    const node = new Node();
    stage.root.addChild(node);
    const step = node.addComponent(Step);
    // The title is still empty, which proves that `onLoad` ran inside `addComponent`. `start`
    // comes a frame later and sees 'late'.
    expect(taken()).toEqual(['load ', 'enable']);
    step.title = 'late';
    frames(2);
    expect(taken()).toEqual(['start late', 'update', 'update']);
  });

  it('waits on other nodes until they are live, once, and rests while they are hidden', () => {
    const node = new Node();
    node.active = false;
    node.addComponent(Step).title = 'early';
    stage.root.addChild(node);
    expect(taken()).toEqual([]);
    node.active = true;
    frames();
    node.active = false;
    frames();
    node.removeFromParent();
    stage.root.addChild(node);
    node.active = true;
    frames();
    // Load and start appear once although the node went live twice. Taking the node out while it
    // was hidden adds no second 'disable'.
    expect(taken()).toEqual(['load early', 'enable', 'start early', 'update', 'disable', 'enable', 'update']);
  });

  it('is gone at once when destroyed, so that its node can be used again in the same frame', () => {
    const node = new Node();
    stage.root.addChild(node);
    const old = node.addComponent(Step);
    const heard = vi.fn();
    // Registered in the name of `old`, so the listener goes with that component although the node
    // lives on.
    node.on('resized', heard, old);
    frames();
    taken();
    old.destroy();
    expect(old.node).toBeUndefined();
    const next = node.addComponent(Step);
    expect(node.getComponent(Step)).toBe(next);
    node.emit('resized');
    expect(heard).not.toHaveBeenCalled();
    frames();
    expect(taken()).toEqual(['disable', 'destroy', 'load ', 'enable', 'start ', 'update']);
  });

  it('stays asleep when it switches itself off while loading', () => {
    class Root extends Step {
      override onLoad(): void {
        super.onLoad();
        // Switching off this early skips `onEnable` as well. Both it and `start` are made up for
        // once the component is enabled.
        this.enabled = false;
      }
    }
    const node = new Node();
    stage.root.addChild(node);
    const root = node.addComponent(Root);
    frames(2);
    expect(taken()).toEqual(['load ']);
    root.enabled = true;
    frames();
    expect(taken()).toEqual(['enable', 'start ', 'update']);
  });

  it('keeps running when its node moves between live parents', () => {
    const [one, two] = [new Node(), new Node()];
    stage.root.addChild(one);
    stage.root.addChild(two);
    const node = new Node();
    node.addComponent(Step);
    one.addChild(node);
    frames();
    taken();
    // Moves the node without removing it first. The log then holds an update and no 'disable' or
    // 'enable'.
    two.addChild(node);
    frames();
    expect(taken()).toEqual(['update']);
  });

  it('goes on with the frame when one component fails', () => {
    const fail = () => {
      throw new Error('fault');
    };
    class Faulty extends Component {
      override onLoad = fail;
      override update = fail;
      override onDestroy = fail;
    }
    const node = new Node();
    // Added before `Step`, so its faults come first and would stop the other's hooks if they were
    // not caught one by one.
    const faulty = node.addComponent(Faulty);
    node.addComponent(Step);
    stage.root.addChild(node);
    faulty.scheduleOnce(fail);
    const tick = vi.fn();
    faulty.scheduleOnce(tick);
    frames();
    node.destroy();
    expect(taken()).toEqual(['load ', 'enable', 'start ', 'update', 'disable', 'destroy']);
    expect(tick).toHaveBeenCalledOnce();
    // One fault each from `onLoad`, `update`, the scheduled call and `onDestroy`. A failed
    // `onLoad` therefore does not keep `update` from running.
    expectError('fault', 4);
  });
});

describe('schedules', () => {
  it('replace an old schedule of the same method, rest while hidden and end with the node', () => {
    const node = new Node();
    stage.root.addChild(node);
    const step = node.addComponent(Component);
    const tick = vi.fn();
    step.schedule(tick, 1);
    // Replaces the schedule above. One second then brings two calls; with both in force there
    // would be three.
    step.schedule(tick, 0.5);
    for (let i = 0; i < 4; i++) stage.step(0.25);
    expect(tick).toHaveBeenCalledTimes(2);
    node.active = false;
    // The hidden time is neither counted nor caught up, so the next half second brings exactly one
    // call.
    stage.step(5);
    node.active = true;
    stage.step(0.5);
    expect(tick).toHaveBeenCalledTimes(3);
    node.destroy();
    // Scheduling on a component that has been destroyed has no effect, and throws no error.
    step.schedule(tick, 1);
    stage.step(5);
    expect(tick).toHaveBeenCalledTimes(3);
  });

  it('run for components that sit on no node', () => {
    const free = new Component();
    const tick = vi.fn();
    free.scheduleOnce(tick, 0.1);
    stage.step(0.2);
    // The first step already passes the 0.1 seconds. This one shows that the call is not repeated.
    stage.step(0.2);
    expect(tick).toHaveBeenCalledOnce();
  });
});
