import { contract, overSocket, reply } from '#main/net/contract';
import type { PersonRecord } from '#main/net/contracts/friend';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, idOrNone, ignored, optional, orNone, text, whole } from '#main/net/shape';

export interface ChatMessage {
  tag: number;
  typ: number;
  content: string;
  /** 1 for plain chat; the elite level or the raid difficulty of an invitation. */
  levelId: number;
  uid: string;
  channel: number;
  chatCharacter: PersonRecord;
  crossGroup: string;
  sendAccount: string;
  sendSid: number;
  sendToAccount: string;
  time: number;
}

export const chatContracts = overSocket({
  global_chat: contract({
    tag: whole(1, 2),
    typ: whole(1, 5),
    content: text(200),
    levelId: optional(whole()),
    uid: idOrNone,
    toAccount: orNone(accountId),
    channel: whole(1, 3),
    toSid: ignored,
  }),
  global_chat_history: contract(
    { toAccount: accountId, tag: ignored, typ: ignored, toSid: ignored, channel: ignored },
    reply<{ histories: ChatMessage[] }>(),
  ),
  global_chat_blacklist: contract(
    { type: whole(1, 3), account: orNone(accountId), sid: ignored },
    reply<{ blacklist: PersonRecord[] }>(),
  ),
});

declare module '#main/net/contract' {
  interface SocketCommands extends SocketFamily<typeof chatContracts> {}
  interface Pushes {
    [RequestNames.SYNC_CHAT]: ChatMessage;
  }
}
