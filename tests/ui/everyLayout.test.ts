/*
 * Holds layouts, path tables and source code against one another. Each layout is created and
 * compared with the fields declared under src, the tables of panels and screens are compared with
 * the layouts, and paths quoted in the code are looked up in the bundles. The bundles have to be
 * loaded first, because the last check asks them for their contents.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import { EResPath } from '#main/ui/EResPath';
import { panelPaths } from '#main/ui/panelPaths';
import { retiredPanelPaths } from '#main/ui/retiredPanelPaths';
import { retiredScreens, UIConfigData } from '#main/ui/UIConfigData';
import { DeclaredFields } from '#tests/ui/checks/declaredFields';
import { layoutFaults } from '#tests/ui/checks/layoutFaults';
import { layouts } from '#tests/ui/checks/layouts';

assets.install(bundles);
for (const name of Object.keys(bundles)) await new Promise((done) => assets.loadBundle(name, done));
const fields = new DeclaredFields('src');

it.each([...layouts])('%s fills every declared field and names its buttons', async (_path, layout) => {
  expect(await layoutFaults(layout.create(), fields)).toEqual([]);
});

it('every panel and screen has a layout, except the retired ones', () => {
  const pathsOf = (screens: typeof UIConfigData) => Object.values(screens).map(({ prefab }) => prefab);
  const retired = [...Object.values(retiredPanelPaths), ...pathsOf(retiredScreens)];
  // Both sides are sorted, so order does not matter, but a path listed twice counts twice.
  const bare = [...Object.values(panelPaths), ...pathsOf(UIConfigData)].filter((path) => !layouts.has(path));
  // This key opens the panel "rewardPop".
  expect(bare.sort()).toEqual([...retired, panelPaths.rewardPopOld].sort());
});

it('every layout and picture that code names by its path exists', () => {
  // The lookbehind skips the paths of imports. A match fills either the first group, a quoted
  // path, or the second, a key of EResPath.
  const names = /(?<!from |import )'(\w+\/[\w/]+)'|EResPath\.(\w+)/g;
  const tables = /(PanelPaths|panelPaths|EResPath|UIConfigData|MorvConst)\.ts$/;
  // A quoted string with a slash counts as a layout path only if its first part is a folder that
  // layouts use.
  const folders = new Set([...layouts.keys()].map((path) => path.split('/')[0]));
  const missing = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(main|MorvGame)\b(?!.*\blegacy\b).*\.ts$/.test(file) && !tables.test(file))
    .flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(names)])
    .map(([, path, key]) => path ?? EResPath[key as keyof typeof EResPath])
    .filter((path) => folders.has(path.split('/')[0]))
    .filter((path) => !Object.keys(bundles).some((name) => assets.bundle(name)?.has(path)))
    .filter((folder) => ![...layouts.keys()].some((path) => path.startsWith(`${folder}/`)));
  expect(missing).toEqual([]);
});
