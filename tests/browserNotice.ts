import { findBrowser } from '#tools/browser';

/** Tells at the end of a run, where it is read, that tests were skipped for want of a browser. */
export function teardown(): void {
  if (findBrowser()) return;
  console.warn('No Chromium was found on the PATH, so the tests that need a browser were skipped.');
}
