/*
 * Binds the shared task row, unchanged, to this event's task component.
 */
import { panel } from '#bundles/kit/Layout';
import { taskRow } from '#bundles/screens/tasks/rows';
import { YrjTaskItemCmpt } from '#game/events/darkmoon/YrjTaskItemCmpt';

export default panel(YrjTaskItemCmpt, (ui) => taskRow(ui));
