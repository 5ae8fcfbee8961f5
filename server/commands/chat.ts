import type { ChatMessage } from '#main/net/contracts/chat';
import { chatContracts } from '#main/net/contracts/chat';
import { type Call, implement } from '#server/commands/command';
import { refusedWords } from '#server/content/refusedWords';
import type { PlayerState } from '#server/player/PlayerState';
import { peopleOf, personOf } from '#server/player/social';
import { demand, Refusal, ReplyCode } from '#server/Refusal';

const CHAT_PUSH = 40;
const KEPT_MESSAGES = 50;
const BLOCKED = 44;

const Channel = { world: 1, private: 2 } as const;

function keep({ social }: PlayerState, partner: string, message: ChatMessage): void {
  social.talks[partner] = [...(social.talks[partner] ?? []), message].slice(-KEPT_MESSAGES);
}

function sendPrivately(call: Call, message: ChatMessage): void {
  const { player } = call;
  const other = call.other(message.sendToAccount);
  demand(other && other !== player, ReplyCode.NotPossible, 'There is no such player');
  if (other.social.blocked.includes(player.account))
    throw new Refusal(BLOCKED, 'They take no messages from you');
  keep(player, other.account, message);
  keep(other, player.account, message);
  call.push(CHAT_PUSH, message, other.account);
}

const hideRefusedWords = (content: string): string =>
  refusedWords.reduce(
    (clean, word) => clean.replaceAll(new RegExp(word, 'giu'), '*'.repeat(word.length)),
    content,
  );

export const chatCommands = implement(chatContracts, {
  global_chat: ({ tag, typ, content, levelId = 1, uid, toAccount, channel }, call) => {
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
      call.push(CHAT_PUSH, message);
    }
    return {};
  },

  /** The private messages with one player, newest first. */
  global_chat_history: ({ toAccount }, { player }) => ({
    histories: [...(player.social.talks[toAccount] ?? [])].reverse(),
  }),

  /** Shows the list of blocked players (1), adds one (2) or takes one off (3). */
  global_chat_blacklist: ({ type, account }, call) => {
    const { social } = call.player;
    if (type !== 1) social.blocked = social.blocked.filter((blocked) => blocked !== account);
    if (type === 2 && call.look(account)) social.blocked.push(account);
    return { blacklist: peopleOf(social.blocked, call) };
  },
});
