/*
 * Checks timers, a job queue, ids and the game speed against two separate clocks. Game time moves
 * through `frames`, which steps the stage, and real time is faked and moves through
 * vi.advanceTimersByTime, so a test can move one and show that the other stays out of it. Each
 * test gets its own TimerManager on a live node, and callbacks note their runs in the shared
 * `calls` list.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { fun } from '#main/core/older/fun';
import { Framing } from '#main/core/time/Framing';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { Timer } from '#main/core/time/Timer';
import { TimerManager } from '#main/core/time/TimerManager';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import { expectError } from '#tests/log';

let timers: TimerManager;
let calls: string[];

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  calls = [];
  const node = new Node();
  stage.root.addChild(node);
  timers = node.addComponent(TimerManager);
});

afterEach(() => {
  // The stage is shared by all tests, so a manager left on it would go on running its timers in
  // their frames.
  timers.node.destroy();
  vi.useRealTimers();
});

/**
 * `calls` is passed as the target on which the callbacks run, so they are plain functions: an
 * arrow function would ignore that `this`.
 */
const register = (step: number, period: number, immediately = false) =>
  timers.register(
    calls,
    step,
    period,
    function (this: string[]) {
      this.push('step');
    },
    function (this: string[]) {
      this.push('end');
    },
    immediately,
  );

const frames = (...seconds: number[]) => {
  for (const dt of seconds) stage.step(dt);
};

describe('repeating timers', () => {
  it('with an end call it in place of the last step', () => {
    // Three steps of one second: the first two call 'step', and the third calls only 'end' and
    // removes the timer, after which its count reads 0.
    const id = register(1, 3);
    frames(1, 1);
    expect([...calls, timers.getExecuteTimes(id)]).toEqual(['step', 'step', 2]);
    frames(1, 1);
    expect([...calls, timers.getExecuteTimes(id)]).toEqual(['step', 'step', 'end', 0]);
  });

  it('make one step a frame, however long it was', () => {
    register(1, 0);
    // The 3.5 seconds hold three steps, but a frame makes just one. The next two empty frames make
    // up the others, and the last half second isn't enough for a fourth.
    frames(3.5, 0, 0, 0, 0);
    expect(calls).toHaveLength(3);
  });

  it('may begin on the next frame, which counts for nothing else', () => {
    register(1, 0, true);
    frames(1);
    expect(calls).toHaveLength(1);
    frames(1);
    expect(calls).toHaveLength(2);
  });

  it('may be added and removed by one another', () => {
    let victim = '';
    // This timer comes first, so it removes the victim before its turn in the same frame. The
    // timer it adds waits for the next frame, which is why the first frame leaves no call.
    timers.register(null, 1, 0, () => {
      timers.unRegister(victim);
      timers.unRegister('unknown');
      register(1, 0);
    });
    victim = register(1, 0);
    frames(1);
    expect(calls).toEqual([]);
    frames(1);
    expect(calls).toEqual(['step']);
  });

  it('make up for the time since they were saved', () => {
    const id = register(1, 5);
    timers.save();
    // Only the clock moves here, not the frames. The missed steps are counted, 3 after 3.5
    // seconds, but 'step' isn't called for them; the second gap reaches the fifth step and calls
    // 'end'.
    vi.advanceTimersByTime(3500);
    timers.load();
    expect(timers.getExecuteTimes(id)).toBe(3);
    timers.save();
    vi.advanceTimersByTime(3500);
    timers.load();
    expect([calls, timers.getExecuteTimes(id)]).toEqual([['end'], 0]);
  });
});

it('keeps the server time in milliseconds on game time', () => {
  expect(timers.setServerTime(5000)).toBe(5000);
  // Zero leaves the time as it was and returns the current one.
  expect(timers.setServerTime(0)).toBe(5000);
  frames(0.5);
  expect(timers.getServerTime()).toBe(5500);
});

it('shows how far a step has come', () => {
  const timer = new Timer(2);
  timer.update(0.5);
  expect([timer.elapsedTime, timer.progress]).toEqual([0.5, 0.25]);
  // A new step length starts the count again, so the half second already gone is dropped.
  timer.step = 4;
  expect(timer.elapsedTime).toBe(0);
  timer.stop();
  expect(timer.update(100)).toBe(false);
});

it('runs queued jobs one at a time', () => {
  const framing = new Framing();
  framing.doOnce();
  framing
    .add(
      () => calls.push('a'),
      () => calls.push('after a'),
    )
    .add(() => calls.push('b'));
  framing.doOnce();
  expect(calls).toEqual(['a', 'after a']);
  framing.doOnce();
  expect(calls).toEqual(['a', 'after a', 'b']);
});

it('counts ids up from a million', () => {
  // Reading the property uses up an id, so the first is kept in a constant to compare with the
  // next.
  const first = UniqueIDGenerator.uniqueId;
  expect(first).toBeGreaterThanOrEqual(1_000_000);
  expect(UniqueIDGenerator.uniqueId).toBe(first + 1);
});

describe('the game speed', () => {
  afterEach(() => GameSpeed.Inst.setTimeScale(1));

  it('works once it was started, and never multiplies up', () => {
    const elapsed = () => {
      const before = stage.time;
      frames(1);
      return stage.time - before;
    };
    // Set before init, the speed is refused with an error and frames keep their length, yet the 2
    // is remembered and applies after init. A second init must not turn it into 4.
    GameSpeed.Inst.setTimeScale(2);
    expectError('未初始化', 1);
    expect(elapsed()).toBeCloseTo(1);
    GameSpeed.Inst.init();
    GameSpeed.Inst.init();
    expect(elapsed()).toBeCloseTo(2);
    GameSpeed.Inst.setTimeScale(1.5);
    GameSpeed.Inst.setTimeScale(2);
    expect([GameSpeed.Inst.timeScale, GameSpeed.Inst.oldTimeScale]).toEqual([2, 1.5]);
  });

  it('does not touch real time', () => {
    GameSpeed.Inst.init();
    GameSpeed.Inst.setTimeScale(0);
    // With the scale at 0, five seconds of frames don't move the registered timer, while the delay
    // follows the clock and fires after its second.
    fun.delay(() => calls.push('later'), 1);
    register(1, 0);
    frames(5);
    vi.advanceTimersByTime(1000);
    expect(calls).toEqual(['later']);
  });
});
