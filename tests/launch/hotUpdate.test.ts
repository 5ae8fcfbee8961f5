/*
 * Runs ClientUpdate and UpdateStore through finding, downloading and installing updates against a
 * FakeUpdates, whose published files, answers and transfers each test can change. What the next
 * launch would run is judged from outside: the folders saved in storage under HotUpdateSearchPaths
 * are looked up in the fake's stored files. Storage, the fake and the running version are set anew
 * before each test. A test that installs several updates must go through `install`, which also
 * raises the running version.
 */
import { createSign, generateKeyPairSync } from 'node:crypto';
import { beforeEach, expect, it, vi } from 'vitest';
import { storage } from '#engine/system';
import { ClientUpdate } from '#game/states/hotUpdate/ClientUpdate';
import { UpdateStore } from '#game/states/hotUpdate/UpdateStore';
import { Core } from '#main/core/Core';
import { FakeUpdates } from '#tests/launch/FakeUpdates';

/**
 * It has to be https, because an update at a plain http address is refused.
 */
const URL = 'https://updates.test/';

/**
 * Replaced before each test, so a test may overwrite its `transfer`, `beforeEnd` or answers
 * without putting them back.
 */
let app: FakeUpdates;

/**
 * With nothing stored the list is empty, which `nextClient` reads as the packaged client.
 */
const searchPaths = () => JSON.parse(storage.getItem('HotUpdateSearchPaths') ?? '[]');
/**
 * The `!` only quiets the type checker. The result is undefined when nothing is offered, and some
 * tests expect just that.
 */
const find = async () => (await ClientUpdate.find(URL, '1.1.0'))!;

/** The client that the next launch runs: each file from the first folder that has it. */
const nextClient = (path: string) =>
  searchPaths()
    .map((folder: string) => app.stored.get(folder + path))
    .find(Boolean) ?? 'packaged';

/** Installs a client and restarts with it. */
async function install(version: string, files: Record<string, string>): Promise<void> {
  // The order matters: the offer must be published before it can be found, and the running version
  // rises only after the download, as it would with a restart. The next published version then has
  // to be higher than this one to be offered.
  app.publish(version, files);
  await (await find()).download(() => {});
  Core.config.game = { ...Core.config.game, version } as never;
}

beforeEach(() => {
  storage.clear();
  app = new FakeUpdates();
  // Two files, so that one can fail while the other arrives, and so that progress has a halfway
  // point.
  app.publish('1.1.0', { 'main.js': 'new', 'art/hero.png': 'new hero' });
  Core.config.game = { version: '1.0.0' } as never;
});

it('an update runs from the next launch on, once all of it is there and sound', async () => {
  const update = await find();
  const seen: unknown[] = [];
  // The search paths are sampled at each progress report to show that nothing is switched over
  // while files are still arriving.
  await update.download((fraction) => seen.push(fraction, searchPaths()));
  // With two files the reports are 0 and then 0.5. There is none for 1, and the paths are still
  // empty at both.
  expect(seen).toEqual([0, [], 0.5, []]);
  // The update's folder stands before the package, so its files win and the package supplies the
  // rest.
  expect(searchPaths()).toEqual(['/app/gameremote/a/', '/package/']);
  expect(storage.getItem('newLocalVersion')).toBe('1.1.0');
  expect(nextClient('main.js')).toBe('new');
});

it('a failed file leaves the old client in place and is downloaded again', async () => {
  // Only the first transfer is cut short, to 'cut o'. The spy lets later ones through to the
  // fake's own `transfer`.
  const transfer = vi.spyOn(app, 'transfer').mockImplementationOnce(() => 'cut o');
  const update = await find();
  await expect(update.download(() => {})).rejects.toThrow('Some files');
  expect(nextClient('main.js')).toBe('packaged');
  await update.download(() => {});
  expect(nextClient('main.js')).toBe('new');
  // The second download fetches main.js alone, since art/hero.png had already arrived whole.
  expect(transfer.mock.calls.map(([path]) => path)).toEqual(['main.js', 'art/hero.png', 'main.js']);
});

it('a file that is damaged after its download is noticed', async () => {
  // Shortens the stored 'new' to 'ne' after the transfer itself has succeeded, so only a later
  // look at the stored files can notice it.
  app.beforeEnd = () => app.stored.set('/app/gameremote/a/main.js', 'ne');
  const update = await find();
  await expect(update.download(() => {})).rejects.toThrow('damaged');
  // After this failure nothing of the update is kept: no search paths and an empty store. The same
  // update object can still be downloaded again.
  expect([searchPaths(), UpdateStore.open()!.isEmpty]).toEqual([[], true]);
  app.beforeEnd = () => {};
  await update.download(() => {});
  expect(nextClient('main.js')).toBe('new');
});

it('an interrupted update leaves the files of the earlier one alone', async () => {
  await install('1.1.0', { 'main.js': 'first', 'old.js': 'first' });
  app.publish('1.2.0', { 'main.js': 'second', 'more.js': 'second' });
  // main.js is let through and more.js throws, so the update can stop with a new main.js already
  // stored. The installed 'first' must not be overwritten by it.
  app.transfer = (path, content) => {
    if (path === 'more.js') throw new Error('the player closes the app');
    return content;
  };
  await expect((await find()).download(() => {})).rejects.toThrow('closes');
  expect([nextClient('main.js'), nextClient('old.js')]).toEqual(['first', 'first']);

  app.transfer = (_path, content) => content;
  await (await find()).download(() => {});
  // old.js falls back to 'packaged' because 1.2.0 doesn't list it, and the folder of 1.1.0 is no
  // longer searched.
  expect([nextClient('main.js'), nextClient('old.js')]).toEqual(['second', 'packaged']);
  // One update folder and the package: installing twice replaces the earlier folder in the list
  // instead of adding to it.
  expect(searchPaths()).toHaveLength(2);
});

it('an update keeps no files of the client before the last', async () => {
  await install('1.1.0', { 'main.js': 'first', 'old.js': 'first' });
  await install('1.2.0', { 'main.js': 'second' });
  await install('1.3.0', { 'main.js': 'third' });
  // The files of the last two clients remain. Both files of 1.1.0 are gone, including old.js,
  // which no later version replaced.
  expect([...app.stored.values()]).toEqual(['third', 'second']);
});

it.each([['ALREADY_UP_TO_DATE'], ['ERROR_DOWNLOAD_MANIFEST']] as const)(
  'an offer that ends with %s changes nothing',
  async (code) => {
    const update = await find();
    app.downloadAnswer = code;
    // These endings are reported as `false`, not as an error, whether the code comes from the
    // download or, as below, from the check before it.
    expect(await update.download(() => {})).toBe(false);
    app.checkAnswer = code;
    expect(await update.download(() => {})).toBe(false);
    expect(nextClient('main.js')).toBe('packaged');
  },
);

it('the repair returns to the packaged client', async () => {
  await install('1.1.0', { 'main.js': 'broken' });
  UpdateStore.open()!.clear();
  // Clearing removes the stored files as well as the search paths, so nothing of 1.1.0 is left
  // behind.
  expect([nextClient('main.js'), app.stored.size]).toEqual(['packaged', 0]);
});

it.each([
  ['ALREADY_UP_TO_DATE'],
  ['ERROR_NO_LOCAL_MANIFEST'],
  ['ERROR_DOWNLOAD_MANIFEST'],
  ['ERROR_PARSE_MANIFEST'],
] as const)('the answer %s offers nothing', async (code) => {
  app.checkAnswer = code;
  expect(await find()).toBeUndefined();
});

it.each([
  ['an address without https', 'http://updates.test/', { 'main.js': 'new' }],
  ['a file outside its folder', URL, { '../main.js': 'new' }],
  ['an absolute path', URL, { '/etc/main.js': 'new' }],
  ['no files', URL, {}],
])('an update with %s is refused', async (_, url, files) => {
  app.publish('1.1.0', files as Record<string, string>);
  // The refusal comes while looking for the update, before any file is transferred, and as an
  // error. That sets it apart from "no offer", which is undefined.
  await expect(ClientUpdate.find(url, '1.1.0')).rejects.toThrow();
});

it('a build with a public key takes only updates that are signed with the private one', async () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  // The key is passed as the base64 text of its DER form, without PEM header lines.
  const updateKey = publicKey.export({ type: 'spki', format: 'der' }).toString('base64');
  Core.config.game = { version: '1.0.0', updateKey } as never;
  // Signs whatever manifest is published at the moment of the call, so a signature taken earlier
  // doesn't fit a manifest published later.
  const sign = () => createSign('sha256').update(app.manifest).sign(privateKey, 'base64');
  let signature = sign();
  // Reads `signature` anew at each request, which lets the steps below swap it without building
  // another fake.
  const get = vi.fn((_url, done) => done(null, { type: '', data: signature }));
  Core.http = { get } as never;
  expect(await find()).toBeDefined();
  // The signature is fetched from beside the manifest, under the same name with .sig added.
  expect(get.mock.calls[0][0]).toBe(`${URL}project.manifest.sig`);

  // The manifest changes but the signature is still that of the first one, so the two no longer
  // match.
  app.publish('1.1.0', { 'main.js': 'forged' });
  await expect(find()).rejects.toThrow('signature');

  // This manifest is properly signed, and the check is made to claim a new version. 0.9.0 is still
  // below the running 1.0.0, so nothing is offered: a valid signature doesn't permit a step back.
  app.publish('0.9.0', { 'main.js': 'with a known hole' });
  app.checkAnswer = 'NEW_VERSION_FOUND';
  signature = sign();
  expect(await find()).toBeUndefined();
  signature = '';
  await expect(find()).rejects.toThrow('signature');
});
