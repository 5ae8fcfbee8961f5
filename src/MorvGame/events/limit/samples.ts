import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  limitActivityUI: { layer: LayerType.UI },
  activityStriveReward: { params: () => '1' },
};
