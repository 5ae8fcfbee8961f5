import { expect, it } from 'vitest';
import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import { DeclaredFields } from '#tests/ui/checks/declaredFields';
import { layoutFaults } from '#tests/ui/checks/layoutFaults';
import { layouts } from '#tests/ui/checks/layouts';

assets.install(bundles);
for (const name of Object.keys(bundles)) await new Promise((done) => assets.loadBundle(name, done));
const fields = new DeclaredFields('src');

it.each([...layouts])('%s fills every declared field and names its buttons', async (_path, layout) => {
  expect(await layoutFaults(layout.create(), fields)).toEqual([]);
});
