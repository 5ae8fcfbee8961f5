/*
 * Checks two tools on a machine that is partly pretended: the install check runs in a child
 * process with a false Node version, and the browser search sees a mocked platform and a `PATH` of
 * one temporary folder.
 */
import { execFile } from 'node:child_process';
import { copyFileSync, symlinkSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { afterEach, expect, it, vi } from 'vitest';
import { temporaryFolder } from '#tests/server/play';
import { findBrowser } from '#tools/browser';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

it.each([
  ['18.20.8', false],
  ['20.18.3', false],
  ['20.19.0', true],
  ['21.7.3', false],
  ['22.9.0', false],
  ['22.12.0', true],
  ['26.1.0', true],
])('Node %s may install the game: %s', async (node, isFit) => {
  const cwd = temporaryFolder();
  for (const name of ['package.json', 'package-lock.json']) copyFileSync(name, join(cwd, name));
  // Linked packages are never installed anew.
  symlinkSync(resolve('node_modules'), join(cwd, 'node_modules'), 'junction');
  // Passed through `--import`, this runs before the tool does, so the tool reads the false version
  // from the start.
  const disguise = `Object.defineProperty(process, 'versions', { value: { node: '${node}' } })`;
  const check = promisify(execFile)(
    process.execPath,
    ['--import', `data:text/javascript,${disguise}`, resolve('tools/ensure-installed.mjs')],
    { cwd },
  );
  if (isFit) await expect(check).resolves.toEqual({ stdout: '', stderr: '' });
  else
    await expect(check).rejects.toMatchObject({
      code: 1,
      stderr: `The game can't run on Node ${node}. Install Node 22.12 or newer from https://nodejs.org.\n`,
    });
});

it.each([
  ['linux', 'chromium'],
  ['win32', 'chrome.exe'],
])('on %s the browser is found as %s', (platform, name) => {
  vi.spyOn(process, 'platform', 'get').mockReturnValue(platform as NodeJS.Platform);
  const folder = temporaryFolder();
  vi.stubEnv('PATH', folder);
  // Finding nothing in the empty folder first proves that the later hit is the planted file and
  // not a browser of the real machine.
  expect(findBrowser()).toBeUndefined();
  writeFileSync(join(folder, name), '');
  expect(findBrowser()).toBe(join(folder, name));
});
