// The game as "src/client.ts" starts it, with a handle on its renderer.
import '#engine/Node';
import { bundles, firstParts } from '#bundles/bundles';
import { assets, Prefab } from '#engine/assets';
import { Display } from '#engine/render/Display';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';
import { unseen } from '../../look/unseen';
import type { SiegeFigures } from './playSiege';
import type { Siege } from './Siege';

assets.install(bundles);
assets.startWith(firstParts);
const display = new Display();
await Promise.all([
  new Promise((done) => assets.loadBundle('BundleMain', done)),
  display.open(document.body),
]);
// The window is small to spare a software GPU, but textures are as large as on a phone.
textures.changeDensity(1);
// The scene can be taken only once its bundle has loaded, hence the await above.
stage.root.addChild(assets.take('BundleMain', 'StartScene', Prefab)!.create());

/**
 * Set by layASiege and used by playOnPhone, so the caller must await the first before calling the
 * second.
 */
let siege: Siege;

const benches = {
  async layASiege(loadout: number): Promise<void> {
    await unseen(async () => {
      const { layASiege } = await import('./layASiege');
      siege = await layASiege(loadout);
    });
  },

  async playOnPhone(): Promise<number> {
    const { playOnPhone } = await import('./playOnPhone');
    let hits = 0;
    // The count leaves through the outer variable, as the callback itself returns nothing.
    await unseen(async () => {
      hits = await playOnPhone(siege);
    });
    return hits;
  },

  async siege(loadout: number): Promise<SiegeFigures> {
    let figures: SiegeFigures | undefined;
    await unseen(async () => {
      const { playSiege } = await import('./playSiege');
      figures = await playSiege(display.renderer, loadout);
    });
    return figures!;
  },
};

export type BattleBenches = typeof benches;

// Comes after the awaits above, so whoever waits for this global finds the display open and the
// start scene on the stage.
Object.assign(globalThis, { benches });
