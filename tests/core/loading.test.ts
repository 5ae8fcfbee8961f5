/*
 * Exercises asset loading through ResLoader, and the path that PoolHelper passes on to a bundle,
 * against small bundles installed in memory. The same path `config` holds 1 in `resources` and 3
 * in `ui`, so a result also tells which bundle was used. `broken` rejects while loading, which
 * sets a failing bundle apart from a missing asset.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assets, JsonAsset, SpriteFrame, TextAsset } from '#engine/assets';
import { PoolHelper } from '#main/core/assets/PoolHelper';
import { ResLoader } from '#main/core/assets/ResLoader';
import { expectError } from '#tests/log';

const res = new ResLoader();

beforeEach(() => {
  // The bundles are dropped first, so what one test loaded or released does not reach the next.
  for (const name of ['resources', 'ui']) assets.removeBundle(name);
  assets.install({
    resources: async () => ({ default: { json: { config: 1, 'a/b': 2 } } }),
    ui: async () => ({
      default: { json: { config: 3, 'dir/x': 4, 'dir/y': 5 }, texts: { 'dir/t': 'text' } },
    }),
    broken: () => Promise.reject(new Error('no network')),
  });
});

type Result = { json: unknown } | { json: unknown }[];
const jsonOf = (result: Result) => (Array.isArray(result) ? result.map(({ json }) => json) : result.json);

describe('loading by bundle and path', () => {
  it.each([
    ['path, type', ['config', JsonAsset], 1],
    ['path alone', ['a/b'], 2],
    ['path, type, progress', ['config', JsonAsset, () => {}], 1],
    ['path, progress', ['config', () => {}], 1],
    ['bundle, path', ['ui', 'config'], 3],
    ['bundle, path, type', ['ui', 'config', JsonAsset], 3],
    ['bundle, list of paths', ['ui', ['dir/y', 'config']], [5, 3]],
  ])('takes %s and a completion', async (_, args, json) => {
    // The cast sets the overloads aside so that argument lists of differing shapes can be spread
    // into one call; `bind` keeps the loader as `this`.
    const load = res.load.bind(res) as (...args: unknown[]) => void;
    const result = await new Promise<Result>((resolve, reject) =>
      load(...args, (error: Error | null, asset: Result) => (error ? reject(error) : resolve(asset))),
    );
    expect(jsonOf(result)).toEqual(json);
  });

  it('loads a folder, of one type or all, and tells the progress', async () => {
    const progress = vi.fn();
    // The folder also holds the text `dir/t`; asking for JsonAsset leaves it out, so the list and
    // the final progress both come to 2.
    const all = await new Promise<unknown[]>((resolve) =>
      res.loadDir('ui', 'dir', JsonAsset, progress, (_, list) => resolve(list!)),
    );
    expect(all).toHaveLength(2);
    expect(progress.mock.lastCall?.slice(0, 2)).toEqual([2, 2]);
  });

  it('tells what went wrong: a missing asset, a bundle that does not load', async () => {
    const errors = ['ui', 'broken'].map(
      (bundle) => new Promise((resolve) => res.load(bundle, 'nothing', (error) => resolve(error?.message))),
    );
    expect(await Promise.all(errors)).toEqual([expect.stringContaining('nothing'), 'no network']);

    // Unlike `load`, which hands the error to its completion, `loadAsync` resolves to undefined,
    // and the error is looked for in the log.
    expect(await res.loadAsync('broken', 'nothing')).toBeUndefined();
    expectError('no network');
  });

  it('hands out what is loaded until it is released', async () => {
    expect(res.get('config', JsonAsset)).toBeNull();
    await res.loadAsync('config', JsonAsset);
    await res.loadAsync('ui', 'dir/x', JsonAsset);
    // Without a bundle name the asset comes from `resources`, hence 1 and not the 3 of `ui`.
    expect(res.get('config', JsonAsset)?.json).toBe(1);
    res.release('config');
    expect(res.get('config', JsonAsset)).toBeNull();
    // Both bundles are released in the same way, yet `ui` is gone afterwards while `resources`
    // stays registered.
    res.releaseDir('', 'ui');
    res.releaseDir('', 'resources');
    expect([assets.bundle('ui'), assets.bundle('resources')?.name]).toEqual([null, 'resources']);
  });
});

it('takes a sprite frame from its picture and everything else from the path itself', async () => {
  const bundle = await new Promise<NonNullable<ReturnType<typeof assets.bundle>>>((resolve) =>
    PoolHelper.getBundle('ui', (_, loaded) => resolve(loaded!)),
  );
  const load = vi.spyOn(bundle, 'load');
  PoolHelper.getAssetFromBundle('ui', 'a', SpriteFrame, () => {});
  PoolHelper.getAssetFromBundle('ui', 'a', TextAsset, () => {});
  // Neither asset exists in `ui`; what counts is the path that reached the bundle.
  expect(load.mock.calls.map(([path]) => path)).toEqual(['a/spriteFrame', 'a']);
});
