import type { PersonRecord } from '#main/net/contracts/friend';
import type { RealmCall, World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';

/** What lists show of a player, kept at each commit. A family adds fields to it in its own module. */
export interface Card extends PersonRecord {}

/** A player as others see one in lists. */
export function personOf({ character }: PlayerState, { server }: World): PersonRecord {
  const { id, account, name, level, avatar, login, global } = character;
  return { id, account, sid: server, name, level, avatar, frame: global.frame, login };
}

/** Returns the cards of those accounts that play here. */
export const peopleOf = (accounts: readonly string[], call: RealmCall): Card[] =>
  accounts.flatMap((account) => call.card(account) ?? []);
