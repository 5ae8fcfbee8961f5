/*
 * Describes how the circle screens are opened as samples: CircleMain as it is and again after a
 * press on each of four buttons, CircleBreak as it is, and CircleStar with one row of the rune
 * table as its parameter.
 */
import { Button } from '#engine/widgets/Button';
import { CircleMainCmpt } from '#game/hero/circle/CircleMainCmpt';
import { Core } from '#main/core/Core';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

/** The screen after a press on one of its buttons. */
const afterPressing = (button: string): ScreenSample => ({
  open() {
    // The listener is attached before openPanel, so that it also catches a screen that is added at
    // once.
    Core.gui.ui.once('child-added', (screen) => {
      const panel = screen.getComponent(CircleMainCmpt)!;
      panel.scheduleOnce(() => screen.find(button)!.getComponent(Button)!.click(), 0.1);
    });
    openPanel(UIe.Prefab.CircleMain, null, LayerType.UI);
  },
});

export const samples: ScreenSamples = {
  CircleMain: [
    { layer: LayerType.UI },
    ...['tab2', 'tab3', 'level35', 'onTapPropertyShow'].map(afterPressing),
  ],
  CircleBreak: { layer: LayerType.UI },
  CircleStar: { params: () => ExcelMCircleRunes.Inst.getDataById('FW1010') },
};
