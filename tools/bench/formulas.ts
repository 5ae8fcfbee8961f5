import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { playAdvanced } from '#tests/player/advancedRecord';

/** Milliseconds per call of each formula, for the advanced player, and of the first call of both. */
export function benchFormulas(): { firstMs: number; attackMs: number; powerMs: number } {
  playAdvanced();
  const start = performance.now();
  LogicFormula.calculateTotalAttack();
  LogicFormula.calculateTotalCE();
  return {
    firstMs: performance.now() - start,
    attackMs: timeOf(() => LogicFormula.calculateTotalAttack()),
    powerMs: timeOf(() => LogicFormula.calculateTotalCE()),
  };
}

/** The best of several runs, to filter out machine load. */
function timeOf(run: () => unknown): number {
  const times = Array.from({ length: 20 }, () => {
    const start = performance.now();
    for (let i = 0; i < 50; i++) run();
    return (performance.now() - start) / 50;
  });
  return Math.min(...times);
}
