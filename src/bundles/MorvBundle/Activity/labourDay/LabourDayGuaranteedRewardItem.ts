/*
 * Builds one threshold box of the reward track, with a progress bar reaching towards the next box.
 */
import { panel } from '#bundles/kit/Layout';
import { thresholdBox } from '#bundles/screens/tasks/rows';
import { LabourDayGuaranteedRewardItem } from '#game/events/treasure/LabourDayGuaranteedRewardItem';
import { BOX_SPACING } from '#game/events/treasure/LabourDayMainCmpt';

/**
 * The bar is centred on the border between two boxes: a spacing of 200 would give x 100 and width
 * 124.
 */
export default panel(LabourDayGuaranteedRewardItem, (ui) =>
  thresholdBox(
    ui,
    {
      w: BOX_SPACING,
      tap: 'onTap',
      cells: { node: 'itemlist' },
      threshold: { as: 'num' },
      glow: { node: 'effect' },
      claimed: { node: 'overbox' },
    },
    ui.bar({ as: 'progress', x: BOX_SPACING / 2, y: -58, w: BOX_SPACING - 76, h: 22, tone: 'gold' }),
  ),
);
