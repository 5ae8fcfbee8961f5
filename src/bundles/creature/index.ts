import { enemyPrefab } from '#bundles/creature/enemyPrefab';
import { heroPrefabs } from '#bundles/creature/heroes/prefabs';
import { roster } from '#bundles/creature/roster';
import type { BundleContent } from '#engine/assets';

const PORTRAIT = 'portrait/';

/** A monster has two pictures: "m_goblin" is the full figure, and "portrait/m_goblin" its head. */
const content: BundleContent = {
  prefabs: {
    ...Object.fromEntries(
      [...roster].map(([name, figure]) => [`prefab/enemies/${name}`, enemyPrefab(figure)]),
    ),
    // The monster guide asks for the droplet by a name of its own.
    'prefab/enemies/m_mituan_show': enemyPrefab(roster.get('m_mituan')!),
    ...heroPrefabs,
  },
  picture: (path) =>
    path.startsWith(PORTRAIT)
      ? roster.get(path.slice(PORTRAIT.length))?.portrait(160)
      : roster.get(path)?.still(240),
  picturePaths: () => [...roster.keys()].flatMap((name) => [name, PORTRAIT + name]),
};

export default content;
