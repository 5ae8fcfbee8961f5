import { combatArea } from '#bundles/battle/layout/area';
import { combatMask, combatUI } from '#bundles/battle/layout/combatUI';
import { bare } from '#bundles/kit/Layout';

/** The battle screen. The mode's `CombatView` binds its three layers. */
export default bare((ui) =>
  ui.node({ w: 1080, h: 2160, edges: 'all' }, combatArea(ui), combatUI(ui), combatMask(ui)),
);
