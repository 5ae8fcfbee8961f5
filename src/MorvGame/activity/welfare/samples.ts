/*
 * Gives the welfare hub one sample per tab, with the tab's number as its parameter.
 */
import { Tab } from '#game/activity/welfare/welfareTabs';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  activityUI: Object.values(Tab).map((tab) => ({ layer: LayerType.UI, params: () => tab })),
};
