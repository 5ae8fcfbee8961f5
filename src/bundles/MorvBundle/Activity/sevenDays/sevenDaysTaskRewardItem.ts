/*
 * Builds one threshold box of the points track, with a progress bar on either side.
 */
import { panel } from '#bundles/kit/Layout';
import { BOX_WIDTH, thresholdBox } from '#bundles/screens/tasks/rows';
import { SevenDaysTaskRewardItem } from '#game/activity/tasks/SevenDaysTaskRewardItem';

/**
 * Bars as wide as the box, centred on its left and right edges, meet at its middle.
 */
const BAR = { y: 20, w: BOX_WIDTH, h: 30, tone: 'gold' } as const;

export default panel(SevenDaysTaskRewardItem, (ui) =>
  thresholdBox(
    ui,
    {
      tap: 'onTap',
      cells: { node: 'itemlist' },
      threshold: { as: 'num' },
      glow: { node: 'effect' },
      claimed: { node: 'overbox' },
      badge: { node: 'red' },
    },
    ui.bar({ as: 'leftBar', x: -BOX_WIDTH / 2, ...BAR }),
    ui.bar({ as: 'rightBar', x: BOX_WIDTH / 2, ...BAR }),
  ),
);
