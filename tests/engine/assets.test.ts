/*
 * Checks how asset bundles are opened, searched and released, using one made-up bundle and one
 * whose loader fails. Opening and loading answer through callbacks, which two small helpers turn
 * into promises, so a test can await an asset or expect an error. The bundle is removed after each
 * test and loaded again on the next request.
 */
import { afterEach, expect, it, vi } from 'vitest';
import {
  type Asset,
  type AssetType,
  assets,
  type Bundle,
  JsonAsset,
  Prefab,
  SpriteFrame,
} from '#engine/assets';
import { Node } from '#engine/Node';

const picture = { width: 80, height: 60, layers: [] };

assets.install({
  stuff: async () => ({
    default: {
      prefabs: { 'shop/cell': { create: () => new Node() } },
      json: { all: { a: 1 }, 'shop/prices': [3] },
      texts: { Plot: 'once upon a time' },
      // Pictures come from a function instead of a table, so the bundle also needs picturePaths to
      // know what a folder holds.
      picture: (path: string) => (path.startsWith('item/') ? picture : undefined),
      picturePaths: () => ['item/1', 'item/2', 'other'],
    },
  }),
  broken: async () => {
    throw new Error('no net');
  },
});

const open = (name: string) =>
  new Promise<Bundle>((resolve, reject) =>
    assets.loadBundle(name, (error, bundle) => (bundle ? resolve(bundle) : reject(error))),
  );

const load = <T extends Asset>(bundle: Bundle, path: string, type: AssetType<T> | null = null) =>
  new Promise<T>((resolve, reject) =>
    bundle.load(path, type, (error, asset) => (asset ? resolve(asset) : reject(error))),
  );

// Without this, the first test's check that the bundle isn't open yet would depend on the order of
// the tests.
afterEach(() => assets.removeBundle('stuff'));

it('loads a bundle when it is first asked for, and tells when it cannot', async () => {
  expect(assets.bundle('stuff')).toBeNull();
  // The second request arrives while the first is still loading, and both must end with the same
  // bundle object.
  const [one, two] = await Promise.all([open('stuff'), open('stuff')]);
  expect(one).toBe(two);
  expect(assets.bundle('stuff')).toBe(one);
  await expect(open('broken')).rejects.toThrow('no net');
  await expect(open('unknown')).rejects.toThrow('no bundle "unknown"');
});

it('finds each kind by its path, and answers after the call in the order asked', async () => {
  const bundle = await open('stuff');
  const order: string[] = [];
  // Three spellings of a path: with the suffix "/spriteFrame", with a leading "./", and plain. The
  // name is the last part that remains, so the first gives '1'.
  const asked = ['item/1/spriteFrame', './Plot', 'all'].map((path) =>
    load(bundle, path).then((asset) => order.push(asset.name)),
  );
  expect(order).toEqual([]);
  await Promise.all(asked);
  expect(order).toEqual(['1', 'Plot', 'all']);
  expect((await load(bundle, 'all', JsonAsset)).json).toEqual({ a: 1 });
  expect(await load(bundle, 'item/1', SpriteFrame)).toMatchObject({ width: 80, path: 'item/1' });
  expect((await load(bundle, 'shop/cell', Prefab)).create().name).toBe('cell');
});

// Three near misses: a folder is no asset, 'toString' exists on every plain object and must not
// count as an entry, and the last path goes on beyond a real asset.
it.each(['item', 'toString', 'shop/prices/x'])(
  'answers %s, which is not there, with an error',
  async (path) => {
    const bundle = await open('stuff');
    await expect(load(bundle, path)).rejects.toThrow(`Bundle "stuff" has no asset "${path}"`);
    // 'all' exists, but as JSON; asking for another kind has to fail instead of returning the
    // wrong type.
    await expect(load(bundle, 'all', Prefab)).rejects.toThrow('no Prefab "all"');
  },
);

it('loads a folder with progress, and forgets what is released', async () => {
  const bundle = await open('stuff');
  const progress = vi.fn();
  const frames = await new Promise<SpriteFrame[] | undefined>((resolve) =>
    bundle.loadDir('item', SpriteFrame, progress, (_, list) => resolve(list)),
  );
  expect(frames?.map((frame) => frame.path)).toEqual(['item/1', 'item/2']);
  // Progress is told once for each picture as done and total. 'other' lies outside the folder, so
  // the total is 2.
  expect(progress.mock.calls.map(([done, total]) => [done, total])).toEqual([
    [1, 2],
    [2, 2],
  ]);
  const [frame] = frames!;
  expect(bundle.get('item/1')).toBe(frame);
  expect(assets.cache.has(frame.id)).toBe(true);
  bundle.release('item/1');
  expect(bundle.get('item/1')).toBeNull();
  // Release drops the loaded asset, so get returns null, but the bundle still knows the path and
  // can load it again.
  expect(bundle.has('item/1')).toBe(true);
});
