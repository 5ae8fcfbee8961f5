import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { startServer, temporaryFolder } from '#tests/server/play';

/** Finds files under other spellings of their names, as the disks of macOS and Windows do. */
vi.mock('node:fs/promises', async (load) => {
  const disk = await load<typeof import('node:fs/promises')>();
  const own = (file: string) => file.replace(/Assets|GAME/, (name) => name.toLowerCase());
  return { ...disk, readFile: (file: string) => disk.readFile(own(file)) };
});

it('serves a file under its own name only', async () => {
  const client = temporaryFolder();
  mkdirSync(join(client, 'assets'));
  writeFileSync(join(client, 'index.html'), 'page');
  writeFileSync(join(client, 'assets/game.js'), 'game');
  const { url } = await startServer({ client });
  const statusOf = async (path: string) => (await fetch(url + path)).status;
  expect([await statusOf('/'), await statusOf('/assets/game.js')]).toEqual([200, 200]);
  expect([await statusOf('/assets/GAME.js'), await statusOf('/Assets/game.js')]).toEqual([404, 404]);
  writeFileSync(join(client, 'assets/later.js'), 'built anew');
  expect(await statusOf('/assets/later.js')).toBe(200);
});
