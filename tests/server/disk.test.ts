/*
 * Checks that the server's records survive kills, copies and a full disk, and that damage is
 * noticed at the start. The tests make a data folder, often with playedFolder, then copy its files
 * with copyOf or change them with tamper and edit, and open the result with a Store or a new
 * server. Files are copied while a store still runs to imitate a killed process, which never got
 * to close them.
 */
import { copyFileSync, readFileSync, renameSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { expect, it, vi } from 'vitest';
import { STORE_FILE } from '#server/store/openRecords';
import { Store } from '#server/store/Store';
import { expectError } from '#tests/log';
import { tamper } from '#tests/server/clubs';
import { postForm, startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/** Copies files of a data folder to a new one. */
function copyOf(folder: string, ...files: string[]): string {
  const copy = temporaryFolder();
  for (const file of files) copyFileSync(join(folder, file), join(copy, file));
  return copy;
}

/** Returns the data folder of a stopped server with three players. */
async function playedFolder(): Promise<string> {
  const dataFolder = temporaryFolder();
  const server = await startServer({ dataFolder });
  for (const account of ['ann', 'bob', 'cat']) await TestPlayer.logIn(server, account);
  await server.close();
  return dataFolder;
}

it('a start and a checkpoint bring the one file up to date that people copy', () => {
  const [folder, log] = [temporaryFolder(), `${STORE_FILE}-wal`];
  const running = new Store(folder);
  running.write([{ shelf: 'things', key: 'a', text: '1' }]);
  // The first record may still be only in the log here, so both files are taken.
  const killed = copyOf(folder, STORE_FILE, log);
  running.checkpoint();
  running.write([{ shelf: 'things', key: 'a', text: '2' }]);
  // The second write came after the checkpoint, so the file without its log still reads '1'.
  const copied = new Store(copyOf(folder, STORE_FILE));
  expect(copied.read('things', 'a')).toBe('1');

  const next = new Store(killed);
  // Opening next has moved the log of killed into the main file, which is now enough alone.
  const afterStart = new Store(copyOf(killed, STORE_FILE));
  expect(afterStart.read('things', 'a')).toBe('1');
  for (const store of [running, copied, next, afterStart]) store.close();
});

it('a first start that was killed before its first record leaves nothing in the way', () => {
  const killedAtOnce = temporaryFolder();
  writeFileSync(join(killedAtOnce, `${STORE_FILE}.new`), '');
  const first = new Store(killedAtOnce);
  // copyFileSync throws for a missing file, so this also proves that both exist while first is
  // open.
  const second = new Store(copyOf(killedAtOnce, STORE_FILE, `${STORE_FILE}-wal`));
  expect(second.readAll('things')).toEqual([]);
  for (const store of [first, second]) store.close();
});

/** Changes a file byte by byte. */
const edit = (file: string, change: (text: string) => string) =>
  writeFileSync(file, change(readFileSync(file, 'latin1')), 'latin1');

// Each case damages the files of a stopped server. The index case turns one "bob" into "bop", but
// not where { follows, which is the row with the player's data; table and index then disagree,
// while the file keeps its length.
it.each<[string, (file: string, folder: string) => void]>([
  ['an empty file', (file) => truncateSync(file)],
  ['a file without its table', (_, folder) => tamper(folder, 'DROP TABLE records')],
  ['a log without its file', (file) => renameSync(file, `${file}-wal`)],
  ['another kind of file', (file) => writeFileSync(file, 'x'.repeat(9000))],
  ['a file that is cut off', (file) => truncateSync(file, 30_000)],
  ['a damaged page', (file) => writeFileSync(file, readFileSync(file).fill(7, 40_960, 45_056))],
  [
    'an index that has lost a player',
    (file) => edit(file, (text) => text.replace(/(players"bo)b"(?!\{)/, '$1p"')),
  ],
])('%s is refused with the advice to restore a copy', async (_, damage) => {
  const dataFolder = await playedFolder();
  damage(join(dataFolder, STORE_FILE), dataFolder);
  await expect(startServer({ dataFolder })).rejects.toMatchObject({
    setting: 'dataFolder',
    message: expect.stringMatching(/records\.db is (empty|missing|damaged)$/),
    remedy: 'Replace the folder with a copy',
  });
});

it('a key that is no text shuts nobody out', async () => {
  const dataFolder = await playedFolder();
  // The byte ff is not valid UTF-8, so bob's listing gets a key that can't be read as text.
  tamper(
    dataFolder,
    `UPDATE records SET key = CAST(x'ff' AS TEXT) WHERE shelf LIKE '%/listings' AND key = '"bob"'`,
  );
  const server = await startServer({ dataFolder });
  for (const account of ['ann', 'bob']) {
    await (await TestPlayer.logIn(server, account)).do('global_heartbeat');
  }
});

it('a full disk loses nothing, and is named once', async () => {
  const exec = vi.spyOn(Database.prototype, 'exec');
  const server = await startServer();
  // The last connection on which exec ran is the new server's own, caught so that the test can
  // limit it.
  const disk = exec.mock.contexts.at(-1) as Database.Database;
  exec.mockRestore();
  const ann = await TestPlayer.logIn(server);
  const before = await ann.character();

  // SQLite doesn't go below the file's current size, so the database keeps its pages but can't
  // grow.
  disk.exec('PRAGMA max_page_count = 1');
  const full = { r: 500, msg: "The game server's disk is full, so nothing can be saved" };
  for (const uid of ['bob', 'cat']) {
    expect(await postForm(`${server.url}/login`, { sdk: 'debug', sid: 1, uid })).toEqual(full);
  }
  // Two logins fail, yet the error is logged once.
  expectError(full.msg, 1);
  expect(await ann.character()).toEqual(before);

  disk.exec('PRAGMA max_page_count = 100000');
  expect((await TestPlayer.logIn(server, 'bob')).login.accountId).toBe('bob');
});
