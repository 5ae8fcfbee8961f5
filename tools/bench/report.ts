/*
 * Prints measurements beside their limits and lends a browser to those that need one. A miss sets
 * the exit code but doesn't stop the process, so the measurements after it still run.
 */
import type { Browser } from 'playwright-core';
import { findBrowser, openBrowser } from '../browser';

/** Prints a measurement next to its upper limit. A miss fails the run. */
export function report(what: string, value: number, unit: string, limit: number): void {
  print(value <= limit, what, value, unit, `at most ${limit}`);
}

export function reportAtLeast(what: string, value: number, unit: string, limit: number): void {
  print(value >= limit, what, value, unit, `at least ${limit}`);
}

export function reportAgainstHand(
  what: string,
  { engineMs, plainMs }: { engineMs: number; plainMs: number },
  limit: number,
): void {
  const times = `${engineMs.toFixed(2)} ms a frame, by hand ${plainMs.toFixed(2)} ms`;
  // The limit applies to the ratio: 3 ms against 2 ms by hand is 1.5 times.
  report(`${what} against a loop by hand (${times})`, engineMs / plainMs, 'times', limit);
}

export async function withBrowser(work: (browser: Browser) => Promise<void>): Promise<void> {
  // Skipping leaves the exit code as it is, so a lack of Chromium is no failure.
  if (!findBrowser()) {
    console.log('Skipped what needs a browser: no Chromium on the PATH (Debian: apt-get install chromium)');
    return;
  }
  const browser = await openBrowser();
  try {
    await work(browser);
  } finally {
    await browser.close();
  }
}

function print(ok: boolean, what: string, value: number, unit: string, limit: string): void {
  // Nothing here sets the code back, so a later success can't hide a miss.
  if (!ok) process.exitCode = 1;
  console.log(`${ok ? '   ok' : ' MISS'}  ${what}: ${Number(value.toFixed(2))} ${unit} (${limit})`);
}
