/*
 * Builds the root screen with one 1080 by 2160 node, bound as `gui`.
 */
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { GameRootView } from '#game/states/GameRootView';

export default panel(GameRootView, (ui) =>
  ui.node(WHOLE, ui.node({ name: 'GUI', w: 1080, h: 2160, node: 'gui' })),
);
