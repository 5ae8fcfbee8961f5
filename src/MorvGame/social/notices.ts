/*
 * Registers the notice window as a feature, so other code can open it without importing it. A call
 * with a list stores and shows it; one without shows the stored list again.
 */
import { NoticeCtrl } from '#game/social/NoticeCtrl';
import type { Notice } from '#game/social/NoticeModel';
import { NoticeUI } from '#game/social/NoticeUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { features } from '#main/ui/features';
import { UIID } from '#main/ui/UIID';

/** What the login brought; it stays for the run. */
let current: readonly Notice[] = [];

features.notices = {
  open(list) {
    // An empty list still counts as given and replaces the old one.
    if (list) current = list as readonly Notice[];
    Core.gui.open(UIID.NoticeUI, null, {
      onAdded(node) {
        new NoticeCtrl(current).setView(node.addComponent(NoticeUI));
        TweenUtil.commonLayerPop(node);
      },
    });
  },
};
