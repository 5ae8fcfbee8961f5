import { build, type Rolldown } from 'vite';
import { expect, it } from 'vitest';

/** The modules fetched before login: the page's script and each bundle's first part. */
const ENTRIES =
  /src\/(client|MorvGame\/index|bundles\/(\w+\/first|(BundleMain|BundleLoading|excel|sound)\/index))\.ts$/;

/** Feature code and content. Only what `NEEDED` matches may load before login. */
const FEATURES = /src\/(MorvGame|bundles\/(PropIcon|Map|excel\/tables|resources\/lang\/features))\//;
const NEEDED = /src\/MorvGame\/(index\.ts|states\/|notices\/|city\/(Loading2Cmpt|tips\/TipsNormalCmpt)\.ts)/;

it('loads no later feature before the login', { timeout: 60_000 }, async () => {
  const { output } = (await build({ logLevel: 'error', build: { write: false } })) as Rolldown.RolldownOutput;
  const chunks = output.filter((file) => file.type === 'chunk');
  const first = new Set(chunks.filter(({ moduleIds }) => moduleIds.some((id) => ENTRIES.test(id))));
  for (const { imports } of first)
    for (const chunk of chunks) if (imports.includes(chunk.fileName)) first.add(chunk);

  const features = [...first].flatMap(({ moduleIds }) => moduleIds).filter((id) => FEATURES.test(id));
  expect(features.length).toBeGreaterThan(0);
  expect(features.filter((id) => !NEEDED.test(id))).toEqual([]);
});
