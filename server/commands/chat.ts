import type { ChatMessage } from '#main/net/contracts/chat';
import { chatContracts } from '#main/net/contracts/chat';
import { RequestNames } from '#main/net/RequestNames';
import { type Call, implement } from '#server/commands/command';
import { refusedWords } from '#server/content/refusedWords';
import { family } from '#server/family';
import { peopleOf, personOf } from '#server/player/social';
import { demand, ReplyCode } from '#server/Refusal';
import { collection } from '#server/store/collection';

const KEPT_MESSAGES = 50;
/** A history must fit in one WebSocket packet, which is smaller than its JSON. */
const KEPT_BYTES = 60_000;
const BLOCKED = 44;

const Channel = { world: 1, private: 2 } as const;

/** The private messages between two players, oldest first. */
const conversations = collection<{ messages: ChatMessage[] }>('conversations');

const conversationId = (one: number, other: number): string =>
  `${Math.min(one, other)}-${Math.max(one, other)}`;

function sendPrivately(call: Call, message: ChatMessage): void {
  const { player } = call;
  const other = call.look(message.sendToAccount);
  demand(other && other !== player, ReplyCode.NotPossible, 'There is no such player');
  demand(!other.blocked.includes(player.account), BLOCKED, 'They take no messages from you');
  const id = conversationId(player.character.id, other.character.id);
  const earlier = call.shared(conversations).look(id)?.messages ?? [];
  call.shared(conversations).put(id, { messages: newestThatFit([...earlier, message]) });
  call.push(RequestNames.SYNC_CHAT, message, other.account);
}

function newestThatFit(messages: ChatMessage[]): ChatMessage[] {
  const kept = messages.slice(-KEPT_MESSAGES);
  while (Buffer.byteLength(JSON.stringify(kept)) > KEPT_BYTES) kept.shift();
  return kept;
}

const hideRefusedWords = (content: string): string =>
  refusedWords.reduce(
    (clean, word) => clean.replaceAll(new RegExp(word, 'giu'), '*'.repeat(word.length)),
    content,
  );

export const chatCommands = implement(chatContracts, {
  global_chat: ({ tag, typ, content, levelId = 1, uid, toAccount, channel = Channel.world }, call) => {
    const { player, clock, server } = call;
    const message: ChatMessage = {
      tag,
      typ,
      content: hideRefusedWords(content),
      levelId,
      uid,
      channel,
      chatCharacter: personOf(player, call),
      crossGroup: 'G1',
      sendAccount: player.account,
      sendSid: server,
      sendToAccount: toAccount,
      time: clock.now,
    };
    if (channel === Channel.private) sendPrivately(call, message);
    else {
      demand(channel === Channel.world, ReplyCode.NotPossible, 'You are in no guild');
      call.push(RequestNames.SYNC_CHAT, message);
    }
    return {};
  },

  /** The private messages with one player, newest first. */
  global_chat_history: ({ toAccount }, call) => {
    const other = call.card(toAccount);
    const conversation =
      other && call.shared(conversations).look(conversationId(call.player.character.id, other.id));
    return { histories: conversation?.messages.toReversed() ?? [] };
  },

  /** Lists the blocked players (1), blocks one (2) or unblocks one (3). */
  global_chat_blacklist: ({ type, account }, call) => {
    const { player } = call;
    if (type !== 1) player.blocked = player.blocked.filter((blocked) => blocked !== account);
    if (type === 2 && call.card(account)) player.blocked.push(account);
    return { blacklist: peopleOf(player.blocked, call) };
  },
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
});
