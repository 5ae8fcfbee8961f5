/*
 * Lays out a daily task row with rich text, adding an activity icon and its amount. Both sit at
 * the same point, with the text after the sprite so it reads on top.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { taskRow } from '#bundles/screens/tasks/rows';
import { SevenDaysTaskItem } from '#game/activity/tasks/SevenDaysTaskItem';

export default panel(SevenDaysTaskItem, (ui) =>
  taskRow(
    ui,
    { rich: true },
    ui.sprite('PropIcon/item/item_DailyActivity', { x: -232, y: -44, ...square(104) }),
    ui.text('', { as: 'activeNum', x: -232, y: -44, ...oneLine(80, 38), look: 'title' }),
  ),
);
