import { MailCtrl } from '#game/social/mail/MailCtrl';
import { MailUI } from '#game/social/mail/MailUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

/** Opens the mailbox as it was last fetched. */
export function openMailbox(): void {
  Core.gui.open(UIID.MailUI, null, {
    onAdded(node) {
      new MailCtrl().setView(node.addComponent(MailUI));
      TweenUtil.commonLayerPop(node);
    },
  });
}
