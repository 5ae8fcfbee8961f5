/*
 * Fetches the player's mails and hands the reply's list to the mail record.
 */
import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

export const HttpGetMails = gameRequest(ProtoCmd.CmdGetMails, noData, {
  read: ({ mails }) => player().hMails.updateData(mails),
});
