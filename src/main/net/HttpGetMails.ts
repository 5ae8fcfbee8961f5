/*
 * Defines the request for the player's mails, which takes no arguments and hands the reply's
 * `mails` to `hMails`.
 */
import { gameRequest } from '#main/net/gameRequest';
import { player } from '#main/net/neighbours';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { MailRecord, Reply } from '#main/player/records';

export const HttpGetMails = gameRequest<[], Reply & { mails: MailRecord[] }>(
  ProtoCmd.CmdGetMails,
  undefined,
  { read: ({ mails }) => player().hMails.updateData(mails) },
);
