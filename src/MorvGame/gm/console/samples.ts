/*
 * Opens the wish tree with the developers' switch on, waits until the console's node exists and
 * then toggles its panel.
 */
import { playUntil } from '#game/battle/sampleBattle';
import { GmConsoleCmpt } from '#game/gm/console/GmConsoleCmpt';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'GM/console': {
    async open() {
      DebugSwitch.isShowGM = true;
      openPanel(UIe.Prefab.wishtree, null, LayerType.UI);
      await playUntil(() => Core.gui.ui.find('GM'));
      Core.gui.ui.find('GM')!.getComponent(GmConsoleCmpt)!.onSwitch();
    },
    // The switch is global and would stay on for the screens opened after this one.
    close() {
      DebugSwitch.isShowGM = false;
    },
  },
};
