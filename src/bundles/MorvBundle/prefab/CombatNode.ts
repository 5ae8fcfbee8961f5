import { combatArea } from '#bundles/battle/layout/area';
import { combatMask, combatUI } from '#bundles/battle/layout/combatUI';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';

/** The battle screen. The mode's `CombatView` binds its three layers. */
export default bare((ui) => ui.node(WHOLE, combatArea(ui), combatUI(ui), combatMask(ui)));
