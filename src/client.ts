import '#engine/Node';
import { bundles } from '#bundles/bundles';
import { assets, type Bundle, Prefab } from '#engine/assets';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';

assets.install(bundles);
const loaders = Object.values(bundles);
const progress = document.querySelector('progress')!;
progress.max = loaders.length;
// The boot opens them one after the other; by then they are here. One that fails tells it there.
for (const load of loaders)
  load().then(
    () => progress.value++,
    () => {},
  );
window.addEventListener('unhandledrejection', (event) => console.error(event));

function openBundle(name: string): Promise<Bundle> {
  return new Promise((resolve, reject) =>
    assets.loadBundle(name, (error, bundle) => (bundle ? resolve(bundle) : reject(error))),
  );
}

try {
  const [main] = await Promise.all([openBundle('BundleMain'), new Display().open(document.body)]);
  stage.root.addChild(main.take('StartScene', Prefab)!.create());
} catch (error) {
  // The page offers a new start.
  reportError(error);
}
