/*
 * Binds the shared task row, unchanged, to the component that fills it.
 */
import { panel } from '#bundles/kit/Layout';
import { taskRow } from '#bundles/screens/tasks/rows';
import { ActivityItemCmpt } from '#game/activity/tasks/ActivityItemCmpt';

export default panel(ActivityItemCmpt, (ui) => taskRow(ui));
