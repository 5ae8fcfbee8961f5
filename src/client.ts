import '#engine/Node';
import { bundles } from '#bundles/bundles';
import { assets, Prefab } from '#engine/assets';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';

assets.install(bundles);
window.addEventListener('unhandledrejection', (event) => console.error(event));

const [main] = await Promise.all([
  new Promise<ReturnType<typeof assets.bundle>>((resolve, reject) =>
    assets.loadBundle('BundleMain', (error, bundle) => (bundle ? resolve(bundle) : reject(error))),
  ),
  new Display().open(document.body),
]);
stage.root.addChild(main!.take('StartScene', Prefab)!.create());
