/*
 * Builds the task strip for TaskInfoCmpt, with a claim button that appears above its right end.
 * The strip itself calls onTap and the button calls onClaim.
 */
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { taskIcon } from '#bundles/screens/tasks/page';
import { TaskInfoCmpt } from '#game/activity/tasks/TaskInfoCmpt';

/**
 * The hidden node red wraps the whole claim button, so showing it brings up button, label and dot
 * together. The pulse runs on the button inside, leaving the wrapper's scale alone, and returns to
 * 1 so that it loops smoothly.
 */
export default panel(TaskInfoCmpt, (ui) =>
  ui.tappable(
    { name: 'taskInfo', tap: 'onTap', w: 460, h: 110 },
    ui.sprite('MorvBundle/Tasks/strip', { node: 'bg', x: 20, w: 410, h: 100 }),
    ui.sprite(taskIcon('quest'), { x: -182, ...square(116) }),
    ui.rich('', { as: 'info', x: 46, y: 3, look: 'light', fontSize: 34, align: 'center' }),
    ui.node(
      { name: 'RedPoint', node: 'red', x: 176, y: 84, ...HIDDEN },
      // It sticks out of the strip, so it needs a touch area of its own.
      ui.tappable(
        {
          picture: 'kit/button/green',
          tap: 'onClaim',
          w: 190,
          h: 84,
          with: [looping(0.9, { scale: [1, 1.1, 1] })],
        },
        ui.label('Claim', { y: 3, ...oneLine(164, 42) }),
        redPoint(ui, { x: 86, y: 34, ...square(34), active: true }),
      ),
    ),
  ),
);
