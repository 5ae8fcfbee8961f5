import { contract, overSocket, reply } from '#main/net/contract';
import type { PersonRecord } from '#main/net/contracts/friend';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, idOrNone, ignored, optional, orNone, text, whole } from '#main/net/shape';

export const MAX_CHAT_LENGTH = 200;
export const EMOJI_COUNT = 32;
/** The level that unlocks chat, unless the setting "Chat_unlock" names another. */
export const CHAT_LEVEL = 5;
/** How many messages a client lists. */
export const KEPT_CHAT_MESSAGES = 100;
/** The reply to a block when the black list has no room. */
export const BLACK_LIST_FULL = 2;
/** The reply to a private message that its receiver won't take. */
export const MESSAGE_REFUSED = 44;

export enum ChatTag {
  Chat = 1,
  Invitation = 2,
}

/** The first two are for chat, the others for invitations. */
export enum ChatType {
  Text = 1,
  Emoji = 2,
  EliteRoom = 4,
  RaidRoom = 5,
}

export enum ChatChannel {
  World = 1,
  Private = 2,
  Guild = 3,
}

export enum BlackListAction {
  Fetch = 1,
  Block = 2,
  Unblock = 3,
}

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
  /** The client's mark. The server sends it only with the private messages that a login repeats. */
  isRead?: boolean;
}

export const chatContracts = overSocket({
  global_chat: contract({
    tag: whole(1, 2),
    typ: whole(1, 5),
    content: text(MAX_CHAT_LENGTH),
    levelId: optional(whole()),
    uid: idOrNone,
    toAccount: orNone(accountId),
    channel: optional(whole(1, 3)),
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
  /** The player has the private conversation with this friend before them. */
  global_chat_read: contract({ account: accountId, sid: ignored }),
});

declare module '#main/net/contract' {
  interface SocketCommands extends SocketFamily<typeof chatContracts> {}
  interface Pushes {
    [RequestNames.SYNC_CHAT]: ChatMessage;
  }
}
