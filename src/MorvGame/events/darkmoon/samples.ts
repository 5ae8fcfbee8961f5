/*
 * Gives the `yrjMain` screen a sample entry on the UI layer.
 */
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  yrjMain: { layer: LayerType.UI },
};
