import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import { items, skills, wallSkills } from '#bundles/PropIcon/items';
import { icons } from '../cells';

/** Icons of items and skills. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
    icons(ui, [
      ...Object.keys(items).map((id): Art => `PropIcon/item/item_${id}`),
      ...Object.keys(skills).map((id): Art => `PropIcon/skillIcon/${id}`),
      ...Object.keys(wallSkills).map((id): Art => `PropIcon/wallSkillIcon/${id}`),
    ]),
  ),
);
