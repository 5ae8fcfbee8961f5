import { expect, test } from 'vitest';
import type { BundleContent } from '#engine/assets';
import { drawingsNamedIn } from '../../tools/iconDrawings';

const bundles = import.meta.glob<BundleContent>(
  '../../src/bundles/{kit,ui,PropIcon,creature,MorvBundle}/index.ts',
  {
    import: 'default',
  },
);

test.each(Object.entries(bundles))(
  'the build brings all icons that the pictures of %s show',
  async (file, load) => {
    const content = await load();
    const folder = (name: string) => new URL(`../../src/bundles/${name}`, import.meta.url).pathname;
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
);
