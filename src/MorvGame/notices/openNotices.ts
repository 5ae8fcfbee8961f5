import { NoticeCtrl } from '#game/notices/NoticeCtrl';
import { NoticeUI } from '#game/notices/NoticeUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { Notice } from '#main/net/http/Notice';
import { UIID } from '#main/ui/UIID';

/** Notices received at login, cached for the session. */
let current: readonly Notice[] = [];

export function keepNotices(list: readonly Notice[]): void {
  current = list;
}

/** Opens the notice screen. If `list` is given, it replaces the cached notices. */
export function openNotices(list?: readonly Notice[]): void {
  if (list) keepNotices(list);
  Core.gui.open(UIID.NoticeUI, null, {
    onAdded(node) {
      new NoticeCtrl(current).setView(node.addComponent(NoticeUI));
      TweenUtil.commonLayerPop(node);
    },
  });
}
