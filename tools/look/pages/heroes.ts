/*
 * Draws one row per entry of outfitImages, 162 apart. The index picks the avatar and item
 * pictures, from 1000 upwards, while the name picks the skin and the figure, so the order of the
 * list must match the numbering and outfits needs an entry for every name.
 */
import { outfits } from '#bundles/creature/heroes/outfits';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { outfitImages } from '#bundles/PropIcon/heroes';
import { Skeleton } from '#engine/motion/Skeleton';

/**
 * Clip and phase of each pose; the position sets the column, from x -64 to 400 for the fifth.
 */
const POSES = [
  ['idle', 0],
  ['attack', 0.17],
  ['attack', 0.35],
  ['run', 0.25],
  ['dead', 1],
] as const;

/** A row for each outfit: avatar, item, the figure of the menus, and poses on the wall. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
    ...outfitImages.map((image, i) =>
      ui.node(
        { y: 972 - i * 162 },
        ui.sprite(`PropIcon/headIcon/head_${1000 + i}`, { x: -456, w: 128, h: 128 }),
        ui.sprite(`PropIcon/item/sk${1000 + i}`, { x: -330, w: 100, h: 100 }),
        ui.sprite(`PropIcon/skin/${image}`, { x: -204, w: 156, h: 156 }),
        ...POSES.map(([shownClip, phase], column) =>
          ui.node({
            x: -64 + column * 116,
            y: -68,
            scale: 0.46,
            with: [part(Skeleton, { figure: outfits.get(image)!.back, shownClip, phase })],
          }),
        ),
      ),
    ),
  ),
);
