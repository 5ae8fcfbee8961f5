import { inspect } from 'node:util';

export type Level = 'log' | 'warn' | 'error';

interface Expectation {
  pattern: string | RegExp;
  times?: number;
}

const MAX_FAULTS = 10;

const calls: Record<Level, unknown[][]> = { log: [], warn: [], error: [] };
const expected: Expectation[] = [];

/**
 * Expects the running test to log an error that contains the text or matches the pattern: at least once, or
 * exactly `times`. Call it before or after the error. Any other `console.error` fails the test.
 */
export function expectError(pattern: string | RegExp, times?: number): void {
  expected.push({ pattern, times });
}

/** Returns the lines that the running test has logged so far, each with its arguments joined by spaces. */
export function logged(level: Level): string[] {
  return calls[level].map((values) => values.map(describe).join(' '));
}

/** Captures console output instead of printing it. For the set-up file. */
export function captureLog({ alsoPrint }: { alsoPrint: boolean }): void {
  for (const level of ['log', 'warn', 'error'] as const) {
    const print = console[level];
    console[level] = (...values: unknown[]) => {
      calls[level].push(values);
      if (alsoPrint) print(...values);
    };
  }
}

/** Empties the log, and throws if its errors are not the expected ones. For the set-up file. */
export function checkLog(): void {
  const errors = logged('error');
  const expectations = expected.splice(0);
  for (const lines of Object.values(calls)) lines.length = 0;

  const faults = errors
    .filter((line) => !expectations.some(({ pattern }) => matches(line, pattern)))
    .map((line) => `Unexpected console.error: ${line}`);
  for (const { pattern, times } of expectations) {
    const count = errors.filter((line) => matches(line, pattern)).length;
    if (times === undefined ? count > 0 : count === times) continue;
    faults.push(
      `Expected console.error with ${inspect(pattern)} ${times ?? '1 or more'} times, got ${count}`,
    );
  }
  if (faults.length > 0) throw new Error([...new Set(faults)].slice(0, MAX_FAULTS).join('\n'));
}

function describe(value: unknown): string {
  return typeof value === 'string' ? value : inspect(value, { depth: 6, breakLength: Infinity });
}

function matches(line: string, pattern: string | RegExp): boolean {
  return typeof pattern === 'string' ? line.includes(pattern) : pattern.test(line);
}
