import { affixes } from '#bundles/icons/affixes';
import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import { icons } from '../cells';

const arts = Object.keys(affixes).map((name): Art => `PropIcon/abyss/buff/${name}`);

/** Affix icons, enlarged and at the size that a battle shows. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel/dark' },
    ui.node({ y: 300 }, icons(ui, arts, 160)),
    ui.node({ y: -600 }, icons(ui, arts, 80)),
  ),
);
