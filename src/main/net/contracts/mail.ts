/*
 * Declares the requests that list a player's mails and open them, where one request can open
 * several by id.
 */
import { contract, reply } from '#main/net/contract';
import { id, listOf } from '#main/net/shape';
import type { MailRecord } from '#main/player/records';

export const mailContracts = {
  mail_get_mails: contract({}, reply<{ mails: MailRecord[] }>()),
  mail_open: contract({ id: listOf(id) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof mailContracts> {}
}
