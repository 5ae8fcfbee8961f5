/*
 * Builds one task row of the treasure event from the shared layout.
 */
import { panel } from '#bundles/kit/Layout';
import { taskRow } from '#bundles/screens/tasks/rows';
import { LabourDayActivityItemCmpt } from '#game/events/treasure/LabourDayActivityItemCmpt';

export default panel(LabourDayActivityItemCmpt, (ui) => taskRow(ui));
