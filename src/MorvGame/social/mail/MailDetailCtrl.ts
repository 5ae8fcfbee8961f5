/*
 * Feeds one mail to its window and handles the button there. It needs setData and setView before
 * the view starts, since viewOnLoaded reads both. Attachments load through callbacks, so each gets
 * its place in the row before its cell is requested.
 */
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { claimMails } from '#game/social/mail/claimMails';
import type { MailDetailUI } from '#game/social/mail/MailDetailUI';
import { C2S } from '#main/net/C2S';
import { HttpOpenMail } from '#main/net/requests/HttpOpenMail';
import { isAwaiting } from '#main/net/spendGuard';
import type { HMail } from '#main/player/mail/HMail';
import { NativeMgr } from '#main/sdk/NativeMgr';

/** Shows one mail, and claims what it carries. */
export class MailDetailCtrl {
  private mail: HMail;
  private view: MailDetailUI | undefined;

  setData(mail: HMail): void {
    this.mail = mail;
  }

  setView(view: MailDetailUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnLoaded(): void {
    const { mail, view } = this;
    if (!view) return;
    const showGouMask = mail.isRead;
    view.init(mail);
    if (mail.frame > 0) {
      const put = view.reserveProp();
      PropNodeFactory.createHeadNode((cell) => {
        cell.setData({ headFrameId: mail.frame, showGouMask });
        put(cell);
      });
    }
    // Keeps items whose type is missing, 0 or not a number, as Number gives 0 or NaN for these. An
    // item of type 1 gets no cell.
    for (const { id, count } of mail.items.filter(({ type }) => !Number(type))) {
      const put = view.reserveProp();
      PropNodeFactory.createItemNode((cell) => {
        cell.setData({ id, num: count, showGouMask });
        put(cell);
      });
    }
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  getReward(): void {
    const { mail } = this;
    // A read mail has nothing left to take, and a pending request must not be doubled.
    if (mail.isRead || isAwaiting('mail_open')) return;
    // The view is looked up when the reply comes, so a window that is gone by then is skipped.
    const close = () => this.view?.close();
    if (!mail.isCDKey()) {
      claimMails([mail.id], close);
      return;
    }
    // Browsers allow the clipboard only during the tap, so this doesn't wait for the reply.
    void NativeMgr.Inst.copy(mail.cd_key);
    C2S.c2h(HttpOpenMail.f([mail.id], close));
  }
}
