import '#engine/Node';
import { bundles, firstParts } from '#bundles/bundles';
import { assets, type Bundle, Prefab } from '#engine/assets';
import { liveNodes } from '#engine/inspect';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';

assets.install(bundles);
assets.startWith(firstParts);

// The boot opens the bundles one after the other; fetching them side by side is faster. It reports failures itself.
const { legacy: _onDemand, ...atStart } = { ...bundles, ...firstParts };
const loaders = Object.values(atStart);
const progress = document.querySelector('progress');
progress?.setAttribute('max', String(loaders.length));
for (const load of loaders)
  load().then(
    () => progress && progress.value++,
    () => {},
  );

window.addEventListener('unhandledrejection', (event) => console.error(event));
Object.defineProperty(globalThis, 'game', { value: Object.freeze({ nodes: liveNodes }) });

function openBundle(name: string): Promise<Bundle> {
  return new Promise((resolve, reject) =>
    assets.loadBundle(name, (error, bundle) => (bundle ? resolve(bundle) : reject(error))),
  );
}

try {
  const [main] = await Promise.all([openBundle('BundleMain'), new Display().open(document.body)]);
  stage.root.addChild(main.take('StartScene', Prefab)!.create());
} catch (error) {
  // The page offers a restart.
  reportError(error);
}
