import { playUntil } from '#game/battle/sampleBattle';
import { HotUpdate } from '#game/states/hotUpdate/HotUpdate';
import { Core } from '#main/core/Core';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

type Download = HotUpdate['_params']['download'];

const offer = (download: Download) => ({ version: '1.1.0', bytes: 13_421_773, download });

/** Opens the panel and taps "Update". */
const tapped = (download: Download) => ({
  async open() {
    openPanel(UIe.Prefab.hotupdate, offer(download));
    const panel = () => Core.gui.popup.find('hotupdate')?.getComponent(HotUpdate);
    // Waits for start() to fill the label; a tap before that would have its text and visible part
    // overwritten.
    await playUntil(() => panel()?.lb_tip.string);
    panel()!.onTapUpdate();
  },
});

/**
 * Never settles, so the panel stays at 42.67%.
 */
const halfway: Download = (onProgress) => {
  onProgress(0.4267);
  return new Promise(() => {});
};

export const samples: ScreenSamples = {
  hotupdate: [
    { params: () => offer(halfway) },
    tapped(halfway),
    tapped(() => Promise.reject(new Error('the sample fails'))),
  ],
};
