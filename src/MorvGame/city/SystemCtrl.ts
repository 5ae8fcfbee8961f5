/*
 * Gives the city's buttons their actions and registers a recurring mail request when constructed.
 * The constructor also hands itself to the view, and doDestroy ends the polling.
 */
import type { SystemView } from '#game/city/SystemView';
import { openSettings } from '#game/city/settings/openSettings';
import { openNotices } from '#game/notices/openNotices';
import { openMailbox } from '#game/social/mail/openMailbox';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';

const MAIL_POLL_SECONDS = 600;

/** Opens the city's system screens, and polls the mailbox. */
export class SystemCtrl {
  private readonly mailTimer: string;

  constructor(view: SystemView) {
    view.setCtrl(this);
    const poll = () => C2S.c2h(HttpGetMails.f());
    // The id is kept because doDestroy needs it to unregister the poll.
    this.mailTimer = Core.timer.register(this, MAIL_POLL_SECONDS, 0, poll, null, true);
  }

  openMail(): void {
    // Sends the same request as the poll, but passes it openMailbox.
    C2S.c2h(HttpGetMails.f(openMailbox));
  }

  openSetting(): void {
    openSettings();
  }

  openNotice(): void {
    openNotices();
  }

  doDestroy(): void {
    Core.timer.unRegister(this.mailTimer);
  }
}
