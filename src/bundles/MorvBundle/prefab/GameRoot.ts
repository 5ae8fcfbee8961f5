import { panel } from '#bundles/kit/Layout';
import { GameRootView } from '#game/states/GameRootView';

export default panel(GameRootView, (ui) =>
  ui.node({ w: 1080, h: 2160, edges: 'all' }, ui.node({ name: 'GUI', w: 1080, h: 2160, node: 'gui' })),
);
