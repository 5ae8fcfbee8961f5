/*
 * Lists sample openings of two screens, the first also with a parameter.
 */
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const layer = LayerType.UI;

export const samples: ScreenSamples = {
  activityTaskUI: [{ layer }, { layer, params: () => 6 }],
  sevenDaysTask: { layer },
};
