/*
 * Lays out pictures in three blocks: a grid of item cells, a grid of plain sprites and a row of
 * tabs. The first block pairs every slot with every grade, which makes 36 cells, six to a row at 6
 * × 156 plus 5 gaps of 12, or 996 of the 1000 available.
 */
import { activities, cityButtons, tabs } from '#bundles/icons/buttons';
import { gems } from '#bundles/icons/gems';
import type { Art } from '#bundles/kit/art';
import { itemCell } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';

/**
 * Serves as slot and as grade; as const keeps the exact numbers, which the quality and the picture
 * names are checked against.
 */
const six = [1, 2, 3, 4, 5, 6] as const;

/**
 * Gem pictures are numbered from 1, hence i + 1.
 */
const buttons: readonly Art[] = [
  ...gems.map((_, i): Art => `PropIcon/gem/Icon_gem${i + 1}`),
  ...Object.keys(cityButtons).map((name): Art => `MorvBundle/Sprite/Button/${name}`),
  ...Object.keys(activities).map((name): Art => `PropIcon/activityIcon/${name}`),
  ...six.map((slot): Art => `PropIcon/equipmentPos/equip_pos_${slot}`),
  ...(
    ['icon/lock', 'star', 'star/empty', 'close', 'icon/plus', 'icon/ad', 'icon/arrow', 'stamp/done'] as const
  ).map((name): Art => `kit/${name}`),
];

/** Equipment of every grade, gems, the city's buttons and the tabs. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel/dark' },
    ui.grid(
      { y: 540, w: 1000, gapX: 12, gapY: 12 },
      ...six.flatMap((slot) =>
        six.map((grade) =>
          itemCell(ui, {
            w: 156,
            quality: grade,
            icon: { picture: `PropIcon/equipment/equip_${slot}_${grade}` },
          }),
        ),
      ),
    ),
    ui.grid(
      { y: -400, w: 1060, gapX: 14, gapY: 14 },
      ...buttons.map((art) => ui.sprite(art, { w: 118, h: 118 })),
    ),
    ui.row(
      { y: -930, gapX: 50 },
      ...Object.keys(tabs).map((name) => ui.sprite(`MorvBundle/Sprite/Tab/${name}_on`, { w: 150, h: 150 })),
    ),
  ),
);
