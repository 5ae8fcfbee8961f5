/*
 * Tests how PoolSystem reuses, trims and refills nodes, how it caches assets, and how Singleton
 * keeps its instances. A fresh pool and a reinstalled `battle` bundle precede each test, and
 * `built` counts the nodes made by the `arrow` prefab. Frames pass only when a test calls
 * `doUpdate`, so trimming and refilling can be followed step by step.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assets, JsonAsset, TextAsset } from '#engine/assets';
import { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Singleton } from '#main/core/Singleton';

let pool: PoolSystem;
let built = 0;

beforeEach(() => {
  pool = new PoolSystem();
  built = 0;
  assets.removeBundle('battle');
  assets.install({
    battle: async () => ({
      default: {
        prefabs: { arrow: { create } },
        json: { both: 1 },
        texts: { both: 'text' },
      },
    }),
  });
});

function create(): Node {
  built++;
  return new Node();
}

const take = () =>
  new Promise<Node>((resolve, reject) =>
    pool.getNode('battle', 'arrow', (error, node) => (node ? resolve(node) : reject(error))),
  );

describe('pooled nodes', () => {
  it('come back, the last one first, and new ones carry the name of their prefab', async () => {
    const [a, b] = [await take(), await take()];
    expect([a.name, a === b]).toEqual(['arrow', false]);
    pool.releaseNode('battle', 'arrow', a);
    pool.releaseNode('battle', 'arrow', b);
    expect([await take(), await take()]).toEqual([b, a]);
  });

  it('stay behind when they were destroyed', async () => {
    const [a, b] = [await take(), await take()];
    pool.releaseNode('battle', 'arrow', a);
    pool.releaseNode('battle', 'arrow', b);
    b.destroy();
    expect(await take()).toBe(a);
  });

  // Up to 20 nodes stay. Above that, half of them go, rounded down: 21 loses 10 and keeps 11, 41
  // loses 20 and keeps 21. The ones released first survive.
  it.each([
    [20, 20],
    [21, 11],
    [41, 21],
  ])('are trimmed from %i to %i by one frame of a battle', (before, after) => {
    const nodes = Array.from({ length: before }, () => new Node());
    for (const node of nodes) pool.releaseNode('battle', 'arrow', node);
    pool.doUpdate();
    expect(nodes.map((node) => node.isValid)).toEqual(nodes.map((_, i) => i < after));
  });

  it('are not trimmed while their pool is in use', async () => {
    const nodes = Array.from({ length: 31 }, () => new Node());
    for (const node of nodes) pool.releaseNode('battle', 'arrow', node);
    // Taking a node leaves 30 in the pool and holds off trimming. The first update of 40 is not
    // long enough after it; the second is, and then half of the 30 go.
    await take();
    pool.doUpdate(40);
    expect(nodes.every((node) => node.isValid)).toBe(true);
    pool.doUpdate(40);
    expect(nodes.filter((node) => !node.isValid)).toHaveLength(15);
  });

  it('get two spare ones for each that a burst has lacked, one per frame', async () => {
    // One node is built and put back. The next take reuses it and the one after finds the pool
    // empty, so `built` is 2 and one node was lacking. Two spares follow in two frames, 3 and 4,
    // and then serve the last two takes without further building.
    pool.releaseNode('battle', 'arrow', await take());
    await take();
    await take();
    const made = Array.from({ length: 4 }, () => {
      pool.doUpdate();
      return built;
    });
    await take();
    await take();
    expect([...made, built]).toEqual([3, 4, 4, 4, 4]);
  });

  it('are destroyed with their key, and the prefab stays', async () => {
    const parent = new Node();
    const node = await take();
    parent.addChild(node);
    pool.releaseNode('battle', 'arrow', node);
    // The key joins bundle and path with an underscore. A key without a pool is passed over
    // quietly.
    pool.clearPrefab('battle_arrow');
    pool.clearPrefab('battle_other');
    expect([node.isValid, parent.children]).toEqual([false, []]);
    const done = vi.fn();
    pool.getNode('battle', 'arrow', done);
    // Nothing is awaited after `getNode`, so the prefab must still be cached for the completion to
    // have run by now.
    expect(done).toHaveBeenCalledOnce();
  });
});

describe('cached assets', () => {
  it('answer at once the second time, whatever type is asked for', async () => {
    const first = await new Promise((resolve) =>
      pool.getAsset('battle', 'both', JsonAsset, (_, asset) => resolve(asset)),
    );
    const done = vi.fn();
    pool.getAsset('battle', 'both', TextAsset, done);
    // The cache goes by bundle and path, so the request for a TextAsset gets the JsonAsset loaded
    // before.
    expect(done).toHaveBeenCalledWith(null, first);
  });

  it('need a bundle and a path', () => {
    const done = vi.fn();
    pool.getPrefab('', 'arrow', done);
    pool.getNode('battle', '', done);
    expect(done.mock.calls.map(([error]) => error.message)).toEqual(
      Array(2).fill('bundleName or prefab is empty'),
    );
  });

  it('that failed are asked for again', async () => {
    const load = () =>
      new Promise<Error | null>((resolve) => pool.getPrefab('battle', 'late', (error) => resolve(error)));
    expect(await load()).toBeInstanceOf(Error);
    // The bundle is replaced by one that has `late`. Had the pool kept the first failure, the
    // second request would still end in an error.
    assets.removeBundle('battle');
    assets.install({
      battle: async () => ({ default: { prefabs: { late: { create: () => new Node() } } } }),
    });
    expect(await load()).toBeNull();
  });
});

it('gives each singleton class one instance, which derived classes share', () => {
  class A extends Singleton<A>() {}
  class B extends Singleton<B>() {}
  class A2 extends A {}
  // The derived class asks first here, and the base class must still get the same instance. Each
  // call of `Singleton()` makes a separate base, which keeps A and B apart.
  expect(A2.Inst).toBe(A.Inst);
  expect(B.Inst).toBeInstanceOf(B);
  expect(B.Inst).not.toBe(A.Inst);
});
