import { MailDetailCtrl } from '#game/social/mail/MailDetailCtrl';
import { MailDetailUI } from '#game/social/mail/MailDetailUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { HMail } from '#main/player/mail/HMail';
import { UIID } from '#main/ui/UIID';

export function openMailDetail(mail: HMail): void {
  Core.gui.open(UIID.MailDetail, null, {
    onAdded(node) {
      const ctrl = new MailDetailCtrl();
      ctrl.setData(mail);
      ctrl.setView(node.addComponent(MailDetailUI));
      TweenUtil.commonLayerPop(node);
    },
  });
}
