import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';
import { lang } from '#main/lang/Language';
import { allTexts } from '#tests/lang/allTexts';

/** Each module in "pages" is a page. Its default export is a layout, or anything else that creates a node. */
const pages = import.meta.glob<{ create(): Node | Promise<Node> }>('./pages/*.ts', { import: 'default' });

assets.install(bundles);
await Promise.all(
  ['PropIcon', 'ui', 'creature', 'MorvBundle'].map(
    (bundle) => new Promise<void>((done) => assets.loadBundle(bundle, () => done())),
  ),
);
lang.addTexts({ texts: allTexts, codeTexts: {} });
lang.isInit = true;
await new Display().open(document.body);
const page = await pages[`./pages/${location.hash.slice(1)}.ts`]();
stage.root.addChild(await page.create());
Object.assign(globalThis, { ready: true });
