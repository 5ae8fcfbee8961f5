/*
 * Drives tweens by hand through the shared stage and checks their timing, order and ending. Chains
 * of moves and calls are started on nodes or plain objects, then time is stepped and the values
 * are compared. Stopping everything beforehand keeps tweens of an earlier test from running on.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Tween, tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { run } from '#tests/engine/headless';

beforeEach(() => Tween.stopEverything());

describe('tweens', () => {
  it('adds up relative moves that overlap on one node', () => {
    const toast = new Node('toast');
    for (let i = 0; i < 4; i++) {
      // The moves last 0.1 but start 0.03 apart, so they overlap. Each must add its own share to y
      // for the sum to be 4 * 81 = 324.
      tween(toast).by(0.1, { y: 81 }).start();
      stage.step(0.03);
    }
    run(0.3);
    expect(toast.y).toBeCloseTo(324);
  });

  it('carries time over from step to step, so a chain takes as long as its steps', () => {
    const node = new Node();
    const log: string[] = [];
    tween(node)
      .to(0.1, { x: 10 })
      .call(() => log.push(`call at ${node.x}`))
      .by(0.1, { x: 5 })
      .start();
    // One step of 0.15 finishes the first move, makes the call at exactly 10 and spends the
    // remaining 0.05 on half of the second move: 10 + 2.5.
    stage.step(0.15);
    expect(log).toEqual(['call at 10']);
    expect(node.x).toBeCloseTo(12.5);
  });

  it('goes round for ever, even without length, and ends with its node', () => {
    const node = new Node();
    let rounds = 0;
    // This chain takes no time at all, so the rounds within one step must be bounded or the step
    // would not return.
    tween(node)
      .call(() => rounds++)
      .forever()
      .start();
    tween(node).to(0.1, { scaleX: 2 }).to(0.1, { scaleX: 1 }).forever().start();
    run(0.5);
    expect(rounds).toBeGreaterThan(5);
    const seen = rounds;
    node.destroy();
    run(0.2);
    expect(rounds).toBe(seen);
  });

  it('goes on after the longest of several chains', () => {
    const one = { a: 0, b: 0, done: 0 };
    tween(one)
      .parallel(tween(one).to(0.1, { a: 1 }), tween(one).delay(0.1).to(0.2, { b: 1 }))
      .set({ done: 1 })
      .repeat(2)
      .start();
    // The longer chain takes 0.1 + 0.2 = 0.3, so done is still 0 at 0.25. At 0.35 the second round
    // is under way, but b already starts from 1 and stays there.
    run(0.25);
    expect(one).toMatchObject({ a: 1, done: 0 });
    run(0.1);
    expect(one).toMatchObject({ b: 1, done: 1 });
  });

  it('stops by target and tag', () => {
    const node = new Node();
    tween(node).to(1, { x: 100 }).tag(1001).start();
    tween(node).to(1, { y: 100 }).tag(1002).start();
    Tween.stopAll(node, 1001);
    run(1);
    expect([node.x, node.y]).toEqual([0, 100]);
  });

  it('may be started anew, stopped or left without a target by its own callback', () => {
    const node = new Node();
    let rounds = 0;
    const swing = tween(node)
      .to(0.1, { x: 1 })
      .call(() => {
        rounds++;
        swing.start();
      });
    // Each round restarts the tween from inside its own callback, giving rounds at 0.1, 0.2, 0.3
    // and 0.4.
    swing.start();
    run(0.45, 0.05);
    expect(rounds).toBe(4);
    const late = vi.fn();
    const [halted, gone] = [new Node(), new Node()];
    // Calls take no time, so the late one would be due in the same step. Stopping the target's
    // tweens or destroying it must still hold it back.
    tween(halted)
      .call(() => Tween.stopAll(halted))
      .call(late)
      .start();
    tween(gone)
      .call(() => gone.destroy())
      .call(late)
      .start();
    run(0.1);
    expect(late).not.toHaveBeenCalled();
  });
});
