/*
 * Shows on one panel those pictures of the ui bundle whose path starts with one of the four
 * prefixes in the filter.
 */
import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import signs from '#bundles/ui/index';
import { icons } from '../cells';

const arts = [...signs.picturePaths!()]
  .filter((path) => /^(Activity|Circle|Guild|Equip)/.test(path))
  .map((path): Art => `ui/${path}`);

/** Pictures of events, the guild and equipment. */
export default bare((ui) =>
  ui.node({ w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' }, icons(ui, arts)),
);
