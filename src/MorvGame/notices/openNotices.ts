import { NoticeCtrl } from '#game/notices/NoticeCtrl';
import { NoticeUI } from '#game/notices/NoticeUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { Notice } from '#main/net/http/Notice';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Notices received at login, cached for the session. */
let current: readonly Notice[] = [];

/** A screen that the player opened before the list arrived is opened again with it. */
export function keepNotices(list: readonly Notice[]): void {
  current = list;
  if (!Core.gui.has(UIID.NoticeUI)) return;
  Core.gui.remove(UIID.NoticeUI);
  openNotices();
}

/** Opens the notice screen. If `list` is given, it replaces the cached notices. */
export function openNotices(list?: readonly Notice[]): void {
  if (list) current = list;
  openScreen(UIID.NoticeUI, NoticeUI, (view) => {
    new NoticeCtrl(current).setView(view);
    TweenUtil.commonLayerPop(view.node);
  });
}
