/*
 * Opens the settings screen, joining the view to a new controller before the pop-up animation. The
 * view's `start` relies on that controller.
 */
import { SetCtrl } from '#game/city/settings/SetCtrl';
import { SetUI } from '#game/city/settings/SetUI';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export function openSettings(): void {
  openScreen(UIID.SetUI, SetUI, (view) => {
    new SetCtrl().setView(view);
    TweenUtil.commonLayerPop(view.node);
  });
}
