/*
 * Opens one mail's window with a controller of its own, which receives the mail and the view here
 * because the view's start already uses both.
 */
import { MailDetailCtrl } from '#game/social/mail/MailDetailCtrl';
import { MailDetailUI } from '#game/social/mail/MailDetailUI';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { HMail } from '#main/player/mail/HMail';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export function openMailDetail(mail: HMail): void {
  openScreen(UIID.MailDetail, MailDetailUI, (view) => {
    const ctrl = new MailDetailCtrl();
    ctrl.setData(mail);
    ctrl.setView(view);
    TweenUtil.commonLayerPop(view.node);
  });
}
