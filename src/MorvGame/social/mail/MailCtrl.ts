/*
 * Stands between the mail window and the player's stored mails. The view's start subscribes it to
 * mail replies and draws the list, and its onDestroy ends that, so setView must come before the
 * view starts. Opening or claiming sends a request, and the reply's event redraws the rows from
 * the stored mails.
 */
import { claimMails } from '#game/social/mail/claimMails';
import type { MailUI } from '#game/social/mail/MailUI';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpOpenMail } from '#main/net/requests/HttpOpenMail';
import { isAwaiting } from '#main/net/spendGuard';
import type { HMail } from '#main/player/mail/HMail';
import { SPlayer } from '#main/player/SPlayer';

/** After these the mailbox may hold other mails, or read ones. */
const REPLIES = ['mail_get_mails', 'mail_open'] as const;

/** Fills the mail list, and opens and claims its mails. */
export class MailCtrl {
  private view: MailUI | undefined;

  setView(view: MailUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnStart(): void {
    for (const reply of REPLIES) Core.message.on(reply, this.refreshMailUIList, this);
    this.refreshMailUIList();
  }

  viewOnDestroy(): void {
    this.view = undefined;
    // Taking a listener off needs the same method and target as putting it on, so both loops must
    // stay alike.
    for (const reply of REPLIES) Core.message.off(reply, this.refreshMailUIList, this);
  }

  refreshMailUIList(): void {
    const { view } = this;
    if (!view?.isValid) return;
    const mails = SPlayer.Inst.hMails.sortMailList();
    // The rows are built anew on each refresh; without this the old ones would remain above them.
    view.removeAllCell();
    for (const mail of mails) view.createMailCell(mail, () => this.openDetail(mail));
    view.showEmpty(mails.length === 0);
  }

  getAllReward(): void {
    // A second tap while a claim is under way would send the same ids again.
    if (isAwaiting('mail_open')) return;
    const due = SPlayer.Inst.hMails.mailList.filter((mail) => !mail.isRead && mail.hasAttachment());
    const ids = due.map(({ id }) => id);
    if (ids.length === 0) Core.gui.toast(textByKey('mail_tips_2'));
    else claimMails(ids);
  }

  close(): void {
    this.view?.close();
  }

  /** A mail with something to take stays unread until its button is pressed. */
  private openDetail(mail: HMail): void {
    // The window opens at once, without waiting for the reply that marks the mail as read.
    if (!mail.isRead && !mail.hasAttachment() && !mail.isCDKey()) C2S.c2h(HttpOpenMail.f([mail.id]));
    this.view?.openMailDetail(mail);
  }
}
