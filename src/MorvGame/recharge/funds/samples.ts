/*
 * Holds sample settings for two fund screens: a layer and opening parameters.
 */
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  fundMain: { layer: LayerType.UI },
  fundBuy: { params: () => ({ typeId: '1', costId: 'fund1_2' }) },
};
