import { bare } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';

/** A handful, the middle one on top. */
const HANDFUL = [
  { x: -104, y: 22 },
  { x: -40, y: 26 },
  { x: -98, y: -26 },
  { x: -44, y: -24 },
  { x: -72, y: 0 },
];

/** What a small reward brought, on its way to the player's purse. */
export default bare((ui) =>
  ui.node(
    { w: 360, h: 130 },
    ui.node(
      { name: 'icons' },
      ...HANDFUL.map((place) => ui.sprite('', { name: 'icon', ...place, ...square(96) })),
    ),
    ui.text('', { name: 'count', ...fromLeft(-6, 300, 64), look: 'title' }),
  ),
);
