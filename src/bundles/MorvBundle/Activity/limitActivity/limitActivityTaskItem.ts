/*
 * Lays out one task of a limited-time activity using the shared task row unchanged.
 */
import { panel } from '#bundles/kit/Layout';
import { taskRow } from '#bundles/screens/tasks/rows';
import { limitActivityTaskItemCmpt } from '#game/events/races/limitActivityTaskItemCmpt';

export default panel(limitActivityTaskItemCmpt, (ui) => taskRow(ui));
