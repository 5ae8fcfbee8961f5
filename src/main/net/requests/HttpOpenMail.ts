/*
 * Sends the ids of the mails to open, then marks those still in the mail record as read.
 */
import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** Opens mails and claims their attachments. */
export const HttpOpenMail = gameRequest(ProtoCmd.CmdOpenMail, (ids: readonly string[]) => ({ id: ids }), {
  read: (_, ids) => {
    for (const id of ids) {
      const mail = player().hMails.getMailById(id);
      if (mail) mail.isRead = true;
    }
  },
});
