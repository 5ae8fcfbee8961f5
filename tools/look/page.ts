import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';
import { kitPages } from './kitPage';

const name = location.search.slice(1) as keyof typeof kitPages;

assets.install(bundles);
await Promise.all(
  ['PropIcon', 'ui', 'creature', 'MorvBundle'].map(
    (bundle) => new Promise<void>((done) => assets.loadBundle(bundle, () => done())),
  ),
);
await new Display().open(document.body);
stage.root.addChild(kitPages[name].create());
Object.assign(globalThis, { ready: true });
