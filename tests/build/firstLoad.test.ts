import { build, type Rolldown } from 'vite';
import { beforeAll, expect, it, vi } from 'vitest';

/** The modules fetched before login: the page's script and each bundle's first part. */
const ENTRIES =
  /src\/(client|MorvGame\/index|bundles\/(\w+\/first|(BundleMain|BundleLoading|excel|sound)\/index))\.ts$/;

/** Feature code and content. Only what `NEEDED` matches may load before login. */
const FEATURES =
  /src\/(main\/sdk\/\w+\/\w+SDK\.ts|(MorvGame|bundles\/(PropIcon|Map|excel\/tables|resources\/lang\/features))\/)/;
const NEEDED = /src\/MorvGame\/(index\.ts|states\/|notices\/|city\/(Loading2Cmpt|tips\/TipsNormalCmpt)\.ts)/;

/** The developers' panels. Battles read the flags of `GM`. */
const DEVELOPER = /src\/(MorvGame\/gm\/|bundles\/(MorvBundle\/GM|resources\/(prefab|lang\/developer))\/)/;

/** The older template loads on demand from these chunks. The live game has only its seam. */
const LEGACY_ROOTS = /src\/(MorvGame\/legacy\/allModules|bundles\/legacy\/index)\.ts$/;
const LEGACY_SEAM = /src\/(MorvGame\/legacy\/feature|main\/legacy\/protocol\/Protocol)\.ts$/;

let chunks: Rolldown.OutputChunk[];

beforeAll(async () => {
  // The value of the test run would put the developers' tools into the build.
  vi.stubEnv('NODE_ENV', 'production');
  const { output } = (await build({ logLevel: 'error', build: { write: false } })) as Rolldown.RolldownOutput;
  chunks = output.filter((file) => file.type === 'chunk');
});

it('loads no later feature before the login', () => {
  const first = new Set(chunks.filter(({ moduleIds }) => moduleIds.some((id) => ENTRIES.test(id))));
  for (const { imports } of first)
    for (const chunk of chunks) if (imports.includes(chunk.fileName)) first.add(chunk);

  const features = [...first].flatMap(({ moduleIds }) => moduleIds).filter((id) => FEATURES.test(id));
  expect(features.length).toBeGreaterThan(0);
  expect(features.filter((id) => !NEEDED.test(id))).toEqual([]);
});

it("contains none of the developers' panels", () => {
  expect(chunks.flatMap(({ moduleIds }) => moduleIds).filter((id) => DEVELOPER.test(id))).toEqual([]);
});

it('fetches the older template only on demand', () => {
  const live = new Set(chunks.filter(({ facadeModuleId }) => facadeModuleId?.endsWith('/index.html')));
  for (const { imports, dynamicImports } of live) {
    const next = chunks.filter(({ fileName }) => [...imports, ...dynamicImports].includes(fileName));
    for (const chunk of next) if (!LEGACY_ROOTS.test(chunk.facadeModuleId ?? '')) live.add(chunk);
  }
  const legacy = [...live].flatMap(({ moduleIds }) => moduleIds).filter((id) => id.includes('/legacy/'));
  expect(legacy.length).toBeGreaterThan(0);
  expect(legacy.filter((id) => !LEGACY_SEAM.test(id))).toEqual([]);
});
