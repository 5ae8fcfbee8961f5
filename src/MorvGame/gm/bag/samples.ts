/*
 * Samples of the bag: one without settings, and one filtered to `WS_piece` in which the item at
 * index 2 is tapped.
 */
import { playUntil } from '#game/battle/sampleBattle';
import { BaggmCmpt } from '#game/gm/bag/BaggmCmpt';
import { Core } from '#main/core/Core';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  bag: [
    {},
    {
      async open() {
        openPanel(UIe.Prefab.bag, 'WS_piece');
        // Looked up again at each call, because the panel may not be there yet.
        const list = () => Core.gui.popup.getComponentInChildren(BaggmCmpt)?.list;
        await playUntil(() => list()?.itemAt(2));
        list()!
          .itemAt(2)!
          .emit('touch-end', undefined as never);
      },
    },
  ],
};
