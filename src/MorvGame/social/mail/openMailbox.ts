/*
 * Pairs the mailbox window with a new controller. The view keeps it through setCtrl, and the list
 * is drawn when the view starts.
 */
import { MailCtrl } from '#game/social/mail/MailCtrl';
import { MailUI } from '#game/social/mail/MailUI';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Opens the mailbox as it was last fetched. */
export function openMailbox(): void {
  openScreen(UIID.MailUI, MailUI, (view) => {
    new MailCtrl().setView(view);
    TweenUtil.commonLayerPop(view.node);
  });
}
