import type { Outfit } from '#bundles/creature/heroes/Outfit';
import { outfits } from '#bundles/creature/heroes/outfits';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Skeleton } from '#engine/motion/Skeleton';

const onTheWall = ({ role, back }: Outfit): Layout =>
  bare((ui) =>
    ui.node(
      { name: role, w: 240, h: 280, anchor: [0.5, 0] },
      ui.node({ name: 'spine', with: [part(Skeleton, { figure: back, defaultClip: 'idle' })] }),
    ),
  );

/** The hero from behind in every outfit, with the feet on the origin, and the node that wears one in battle. */
export const heroPrefabs: Readonly<Record<string, Layout>> = {
  ...Object.fromEntries([...outfits.values()].map((each) => [`prefab/role/${each.role}`, onTheWall(each)])),
  'prefab/CombatPlayer': bare((ui) => ui.node({ name: 'Hero' }, ui.sprite('kit/shadow', { w: 170, h: 42 }))),
};
