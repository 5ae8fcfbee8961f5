import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { MailRecord, Reply } from '#main/player/records';

export const HttpGetMails = gameRequest<[], Reply & { mails: MailRecord[] }>(
  ProtoCmd.CmdGetMails,
  undefined,
  { read: ({ mails }) => player().hMails.updateData(mails) },
);
