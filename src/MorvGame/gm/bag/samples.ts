import { playUntil } from '#game/battle/sampleBattle';
import { BaggmCmpt } from '#game/gm/bag/BaggmCmpt';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export const samples: ScreenSamples = {
  bag: [
    {},
    {
      async open() {
        UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.bag, 'WS_piece', LayerType.PopUp);
        const list = () => Core.gui.popup.getComponentInChildren(BaggmCmpt)?.list;
        await playUntil(() => list()?.itemAt(2));
        list()!
          .itemAt(2)!
          .emit('touch-end', undefined as never);
      },
    },
  ],
};
