/*
 * Gives the sample settings of the treasure's two screens; the purchase panel gets the current
 * activityId, just as onTapBuy passes it.
 */
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  labourDayMain: { layer: LayerType.UI },
  labourDayItembuy: { params: () => LabourDayActivityMgr.Instance.getData()?.activityId },
};
