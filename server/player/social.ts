import type { ChatMessage } from '#main/net/contracts/chat';
import type { Call, World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';

/** What has passed between two friends today. */
export interface Friendship {
  isSend: 0 | 1;
  isGet: 0 | 1;
  isPick: 0 | 1;
}

/** All by account. */
export interface SocialPart {
  friends: Record<string, Friendship>;
  requests: string[];
  blocked: string[];
  /** Private messages, oldest first. */
  talks: Record<string, ChatMessage[]>;
}

export const newFriendship = (): Friendship => ({ isSend: 0, isGet: 0, isPick: 0 });

/** A player as others see one in lists. */
export function personOf({ character }: PlayerState, { server }: World) {
  const { id, account, name, level, avatar, login, global } = character;
  return { id, account, sid: server, name, level, avatar, frame: global.frame, login };
}

/** Those of these accounts who play here. */
export const peopleOf = (accounts: readonly string[], call: Call) =>
  accounts.flatMap((account) => {
    const player = call.look(account);
    return player ? [personOf(player, call)] : [];
  });
