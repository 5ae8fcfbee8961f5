import { beforeAll, expect, it } from 'vitest';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { playAdvanced } from '#tests/player/advancedRecord';

beforeAll(() => {
  playAdvanced();
});

/** Milliseconds a call in the best of several runs, so that a busy machine doesn't count. */
function timeOf(run: () => unknown): number {
  const times = Array.from({ length: 20 }, () => {
    const start = performance.now();
    for (let i = 0; i < 50; i++) run();
    return (performance.now() - start) / 50;
  });
  return Math.min(...times);
}

it.each(['calculateTotalAttack', 'calculateTotalCE'] as const)(
  '%s is fast for a player who has everything',
  (formula) => {
    expect(LogicFormula[formula]()).toBeGreaterThan(1000);
    expect(timeOf(() => LogicFormula[formula]())).toBeLessThan(0.2);
  },
);
