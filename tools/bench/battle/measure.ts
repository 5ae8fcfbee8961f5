/*
 * Runs a named measurement in a child process and hands back the one message it sends, with
 * helpers to mark the run as failed and to lend out a temporary folder.
 */
import { fork } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onFreeCore } from '../../battle/onFreeCore';
import type { Measurements } from './headless';

/** The game's log is dropped, but any error that it prints fails the run. */
export function measure<Name extends keyof Measurements>(
  script: string,
  name: Name,
  ...args: Parameters<Measurements[Name]>
) {
  return onFreeCore(() => {
    const child = fork(script, [name, JSON.stringify(args)], {
      execArgv: ['--import=tsx', '--expose-gc', '--no-warnings'],
      stdio: ['ignore', 'ignore', 'pipe', 'ipc'],
    });
    child.stderr!.on('data', (text) => fail(String(text)));
    return new Promise<Awaited<ReturnType<Measurements[Name]>>>((resolve, reject) => {
      child.on('message', resolve);
      // After a result this rejection does nothing, because the promise is already settled. It
      // matters when the child ends before sending one.
      child.on('close', () => reject(new Error(`The measurement "${name}" ended without a result`)));
    });
  });
}

export function fail(error: unknown): void {
  console.error(error);
  // Sets the code without exiting, so the remaining measurements still run.
  process.exitCode = 1;
}

export async function inTempFolder(work: (folder: string) => Promise<void>): Promise<void> {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'));
  try {
    await work(folder);
  } finally {
    await rm(folder, { recursive: true });
  }
}
