import { HMail } from '#main/player/mail/HMail';
import type { MailRecord } from '#main/player/records';

/** The player's mailbox, as last received from the server. */
export class HMails {
  readonly mails = new Map<string, HMail>();
  mailList: HMail[] = [];

  updateData(records: readonly MailRecord[]): void {
    this.mails.clear();
    this.mailList = records.map((record) => new HMail(record));
    for (const mail of this.mailList) this.mails.set(mail.id, mail);
  }

  getMailById(id: string): HMail | undefined {
    return this.mails.get(id);
  }

  /** Unread mails with a code come first, then the other unread ones, newest first in each group. */
  sortMailList(): HMail[] {
    const rank = (mail: HMail) => (mail.isRead ? 2 : mail.isCDKey() ? 0 : 1);
    return this.mailList.sort((a, b) => rank(a) - rank(b) || b.time - a.time);
  }
}
