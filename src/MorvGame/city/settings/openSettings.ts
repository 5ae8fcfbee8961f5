import { SetCtrl } from '#game/city/settings/SetCtrl';
import { SetUI } from '#game/city/settings/SetUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

export function openSettings(): void {
  Core.gui.open(UIID.SetUI, null, {
    onAdded(node) {
      new SetCtrl().setView(node.addComponent(SetUI));
      TweenUtil.commonLayerPop(node);
    },
  });
}
