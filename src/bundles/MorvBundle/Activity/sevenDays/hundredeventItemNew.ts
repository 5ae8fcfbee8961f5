/*
 * Lays out an event task row, using taskRow with its default options.
 */
import { panel } from '#bundles/kit/Layout';
import { taskRow } from '#bundles/screens/tasks/rows';
import { HundredeventItemNew } from '#game/events/small/HundredeventItemNew';

export default panel(HundredeventItemNew, (ui) => taskRow(ui));
