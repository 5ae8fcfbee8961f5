import {
  BLACK_LIST_FULL,
  BlackListAction,
  CHAT_LEVEL,
  ChatChannel,
  type ChatMessage,
  ChatTag,
  ChatType,
  chatContracts,
  EMOJI_COUNT,
  KEPT_CHAT_MESSAGES,
  MESSAGE_REFUSED,
} from '#main/net/contracts/chat';
import { FriendChange } from '#main/net/contracts/friend';
import { RequestNames } from '#main/net/RequestNames';
import { type Call, implement } from '#server/commands/command';
import { maskRefusedWords } from '#server/content/wordCheck';
import { family } from '#server/family';
import { guildMates } from '#server/guild/guilds';
import { demandLevel } from '#server/player/guards';
import type { PlayerState } from '#server/player/PlayerState';
import { hasBlocked, peopleOf, personOf } from '#server/player/social';
import { demand, ReplyCode } from '#server/Refusal';
import { postRoom } from '#server/raid/rooms';
import { collection } from '#server/store/collection';

const KEPT_MESSAGES = 50;
/** A history must fit in one WebSocket packet, which is smaller than its JSON. */
const KEPT_BYTES = 60_000;
/** Per friend, so that one friend's messages can't displace another's. The history has the rest. */
const UNREAD_A_FRIEND = 10;
const MOST_BLOCKED = 100;

/** Oldest first. */
interface Messages {
  messages: ChatMessage[];
}

/** The private messages between two players. */
const conversations = collection<Messages>('conversations');
/** What a login repeats, by player id: what each friend wrote unread, or else the last word with them. */
const reminders = collection<Messages>('undelivered');

const conversationId = (one: number, other: number): string =>
  `${Math.min(one, other)}-${Math.max(one, other)}`;

function addToHistory(call: Call, id: string, message: ChatMessage): void {
  const messages = [...(call.shared(conversations).look(id)?.messages ?? []), message].slice(-KEPT_MESSAGES);
  while (Buffer.byteLength(JSON.stringify(messages)) > KEPT_BYTES) messages.shift();
  call.shared(conversations).put(id, { messages });
}

const isWith = ({ sendAccount, sendToAccount }: ChatMessage, account: string): boolean =>
  sendAccount === account || sendToAccount === account;

const remindersOf = (call: Call, id: number): readonly ChatMessage[] =>
  call.shared(reminders).look(String(id))?.messages ?? [];

/** Replaces what the player's next login repeats of their conversation with `friend`. */
function remind(call: Call, id: number, friend: string, latest: readonly ChatMessage[]): void {
  const others = remindersOf(call, id).filter((message) => !isWith(message, friend));
  const messages = [...others, ...latest].slice(-KEPT_CHAT_MESSAGES);
  call.shared(reminders).put(String(id), { messages });
}

function unreadFrom(call: Call, id: number, friend: string): ChatMessage[] {
  return remindersOf(call, id).filter((message) => !message.isRead && isWith(message, friend));
}

function markRead(call: Call, friend: string): void {
  const { id } = call.player.character;
  const newest = unreadFrom(call, id, friend).at(-1);
  if (newest) remind(call, id, friend, [{ ...newest, isRead: true }]);
}

/** Clients list only their friends' conversations, so a stranger's message could never be read. */
function sendPrivately(call: Call, message: ChatMessage): void {
  const { player } = call;
  const { social, blocked, character } = player;
  const account = message.sendToAccount;
  const receiver = call.card(account);
  demand(receiver, ReplyCode.NotPossible, 'There is no such player');
  const isWelcome =
    social.friends[account] && !blocked.includes(account) && !hasBlocked(call, account, player.account);
  demand(isWelcome, MESSAGE_REFUSED, 'They take no messages from you');
  addToHistory(call, conversationId(character.id, receiver.id), message);
  const unread = [...unreadFrom(call, receiver.id, player.account), message].slice(-UNREAD_A_FRIEND);
  remind(call, receiver.id, player.account, unread);
  remind(call, character.id, account, [{ ...message, isRead: true }]);
  call.push(RequestNames.SYNC_CHAT, message, account);
}

/** Sends to the whole realm or guild, sender included, except those who have blocked the sender. */
function broadcast(call: Call, message: ChatMessage): void {
  const audience = message.channel === ChatChannel.Guild ? guildMates(call) : [...call.online];
  demand(
    message.channel === ChatChannel.World || audience.length > 0,
    ReplyCode.NotPossible,
    'You are in no guild',
  );
  const listeners = audience.filter((account) => !hasBlocked(call, account, call.player.account));
  call.push(RequestNames.SYNC_CHAT, message, listeners);
}

/** Returns the content as others get it. Line breaks become spaces, so that no message fills a screen. */
function contentOf(tag: ChatTag, typ: ChatType, content: string): string {
  if (tag === ChatTag.Invitation) {
    demand(
      typ === ChatType.EliteRoom || typ === ChatType.RaidRoom,
      ReplyCode.Malformed,
      'No such invitation',
    );
    return '';
  }
  if (typ === ChatType.Emoji) {
    demand(
      /^[1-9]\d?$/.test(content) && Number(content) <= EMOJI_COUNT,
      ReplyCode.Malformed,
      'No such emoji',
    );
    return content;
  }
  const line = content.replace(/[\p{Cc}\p{Zl}\p{Zp}]+/gu, ' ').trim();
  demand(typ === ChatType.Text && line, ReplyCode.Malformed, 'The message has no text');
  return maskRefusedWords(line);
}

/** Returns the room that an invitation names. Plain chat names none, whatever the sender claims. */
function roomOf(call: Call, typ: ChatType, levelId: number, uid: string) {
  if (typ === ChatType.RaidRoom) return { levelId: postRoom(call, uid), uid };
  return { levelId: typ === ChatType.EliteRoom ? levelId : 1, uid: '' };
}

function block(call: Call, account: string): void {
  const { player } = call;
  demand(call.card(account) && account !== player.account, ReplyCode.NotPossible, 'There is no such player');
  if (player.blocked.includes(account)) return;
  demand(player.blocked.length < MOST_BLOCKED, BLACK_LIST_FULL, 'The black list is full');
  player.blocked.push(account);
  if (!player.social.requests.includes(account)) return;
  player.social.requests = player.social.requests.filter((asker) => asker !== account);
  call.push(RequestNames.SYNC_PERMIT_FRIEND, { status: FriendChange.Refresh }, player.account);
}

function unblock({ player }: Call, account: string): void {
  player.blocked = player.blocked.filter((blocked) => blocked !== account);
}

export const chatCommands = implement(chatContracts, {
  global_chat: ({ tag, typ, content, levelId = 1, uid, toAccount, channel = ChatChannel.World }, call) => {
    const { player, clock, server, tables } = call;
    demandLevel(call, tables.setting('Chat_unlock', 0) || CHAT_LEVEL);
    const isInvitation = tag === ChatTag.Invitation;
    const isPrivate = !isInvitation && channel === ChatChannel.Private;
    (isPrivate ? sendPrivately : broadcast)(call, {
      tag,
      typ,
      content: contentOf(tag, typ, content),
      ...roomOf(call, typ, levelId, uid),
      channel: isInvitation ? ChatChannel.World : channel,
      chatCharacter: personOf(player, call),
      crossGroup: 'G1',
      sendAccount: player.account,
      sendSid: server,
      sendToAccount: isPrivate ? toAccount : '',
      time: clock.now,
    });
  },

  /** The private messages with one player, newest first. */
  global_chat_history: ({ toAccount }, call) => {
    markRead(call, toAccount);
    const other = call.card(toAccount);
    const conversation =
      other && call.shared(conversations).look(conversationId(call.player.character.id, other.id));
    return { histories: conversation?.messages.toReversed() ?? [] };
  },

  global_chat_blacklist: ({ type, account }, call) => {
    if (type === BlackListAction.Block) block(call, account);
    else if (type === BlackListAction.Unblock) unblock(call, account);
    return { blacklist: peopleOf(call.player.blocked, call) };
  },

  global_chat_read: ({ account }, call) => markRead(call, account),
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The accounts whose messages and requests the player has blocked. */
    blocked: string[];
  }
}

export default family({
  commands: chatCommands,
  blank: { blocked: [] },
  migrations: {
    /** Each record had a list of all who have blocked its player. */
    blockersInTally: (player: PlayerState & { blockedBy?: string[] }) => void delete player.blockedBy,
  },
  /** So that a broadcast needn't read its listeners' records. */
  tallies: ({ blocked }) => ({ blocked }),
  connected(call) {
    const { account, character, blocked, social } = call.player;
    const partners = Object.keys(social.friends).filter((friend) => !blocked.includes(friend));
    for (const message of remindersOf(call, character.id)) {
      if (!partners.some((partner) => isWith(message, partner))) continue;
      call.push(RequestNames.SYNC_CHAT, { ...message, isRead: !!message.isRead }, account);
    }
  },
});
