/*
 * Shows one grid of icons, built from the keys of three tables and a few ids written by hand.
 */
import { items } from '#bundles/icons/items';
import { spells } from '#bundles/icons/spells';
import { wallSkills } from '#bundles/icons/wallSkills';
import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import { icons } from '../cells';

/**
 * Entries added to the tables appear here by themselves, but an id in the literal list has to be
 * added or removed by hand.
 */
const arts = [
  ...Object.keys(items).map((id): Art => `PropIcon/item/item_${id}`),
  ...[
    '90002',
    '90003',
    '90004',
    'glyph201',
    'glyph501',
    '40001',
    '40004',
    'WS_card_1302',
    'WS_piece_3301',
  ].map((id): Art => `PropIcon/item/item_${id}`),
  ...Object.keys(spells).map((id): Art => `PropIcon/skillIcon/${id}`),
  ...Object.keys(wallSkills).map((id): Art => `PropIcon/wallSkillIcon/${id}`),
];

/** Icons of items and skills. */
export default bare((ui) =>
  ui.node({ w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' }, icons(ui, arts)),
);
