/*
 * Builds one sign-in row of the treasure event from the shared layout.
 */
import { panel } from '#bundles/kit/Layout';
import { signInRow } from '#bundles/screens/tasks/rows';
import { LabourDayItemCmpt } from '#game/events/treasure/LabourDayItemCmpt';

export default panel(LabourDayItemCmpt, (ui) => signInRow(ui, 'greyButton'));
