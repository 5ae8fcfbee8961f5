/*
 * Checks that the bundles are complete: the icons their pictures refer to are in the build, and
 * the pictures that table columns name exist. Both tests load the bundles through the lazy loaders
 * of one glob, keyed by path.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { BundleContent } from '#engine/assets';
import { drawingsNamedIn } from '#tools/iconDrawings';

const bundles = import.meta.glob<BundleContent>(
  '../../src/bundles/{kit,ui,PropIcon,creature,MorvBundle}/index.ts',
  {
    import: 'default',
  },
);

it.each(Object.entries(bundles))(
  'the build brings all icons that the pictures of %s show',
  async (file, load) => {
    const content = await load();
    const folder = (name: string) => `src/bundles/${name}`;
    // A bundle may show the icons named in kit as well as its own. The folder is the last but one
    // part of the path: "../../src/bundles/ui/index.ts" gives "ui".
    const brought = {
      ...drawingsNamedIn(folder('kit')),
      ...drawingsNamedIn(folder(file.split('/').at(-2)!)),
    };
    const missing = new Set<string>();
    for (const path of content.picturePaths!()) {
      const picture = content.picture!(path);
      expect(picture, path).toBeDefined();
      for (const layer of picture!.layers)
        if ('icon' in layer && !(layer.icon in brought)) missing.add(layer.icon);
    }
    expect([...missing]).toEqual([]);
  },
  120_000, // Draws every picture of the bundle.
);

/** Table columns that refer to pictures, and the folder of those pictures. */
const columns: readonly [table: string, column: string, bundle: string, folder: string][] = [
  ['Item', 'icon', 'PropIcon', 'item/'],
  ['Equipment', 'icon', 'PropIcon', 'equipment/'],
  ['GemIcon', 'gemIcon', 'PropIcon', 'gem/'],
  ['PlayerSkin', 'image', 'PropIcon', 'skin/'],
  ['SkillStrengthen', 'icon', 'PropIcon', 'skillIcon/'],
  ['SkinSkill', 'icon', 'PropIcon', 'fashionIcon/'],
  ['WallSkin', 'skinSkill', 'PropIcon', 'wallSkinSkill/'],
  ['LimitRankingBuff', 'icon', 'PropIcon', 'abyss/buff/'],
  ['phatombuff', 'icon', 'PropIcon', 'abyss/buff/'],
  ['CircleLevel', 'skillicon', 'ui', 'Circle/'],
  ['MonsterList', 'image', 'creature', ''],
  ['phatommonster', 'image', 'creature', ''],
  ['LimitRankingMonster', 'image', 'creature', ''],
  ['Levels', 'levelBg', 'MorvBundle', 'Sprite/Background/'],
];

it.each(columns)('%s has a picture for every %s', async (table, column, bundle, folder) => {
  // The key has to match the glob above, so a bundle named in columns must also be in its braces.
  const content = await bundles[`../../src/bundles/${bundle}/index.ts`]();
  const rows: object[] = Object.values(staticData()[table]);
  const names = new Set(rows.map((row) => (row as Record<string, unknown>)[column]).filter(Boolean));
  // Without this, a misspelt column would yield no names, and the next check would pass on an
  // empty list.
  expect(names.size).toBeGreaterThan(0);
  expect([...names].filter((name) => !content.picture!(`${folder}${name}`))).toEqual([]);
});
