import type { PersonRecord } from '#main/net/contracts/friend';
import type { RealmCall, World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';

/** The player summary shown in lists, updated on each commit. A family adds fields from its own module. */
export interface Card extends PersonRecord {}

/** Returns a player's public summary for lists. */
export function personOf({ character }: PlayerState, { server }: World): PersonRecord {
  const { id, account, name, level, avatar, login, global } = character;
  return { id, account, sid: server, name, level, avatar, frame: global.frame, login };
}

/** Whether a player has blocked another one's messages and requests. */
export const hasBlocked = (call: RealmCall, account: string, other: string): boolean =>
  call.isCounted(account, 'blocked', other);

/** Returns the cards of the accounts that exist on this realm. */
export const peopleOf = (accounts: readonly string[], call: RealmCall): Card[] =>
  accounts.flatMap((account) => call.card(account) ?? []);

/** Returns the highest campaign level that a player has passed, without reading their record. */
export const passedBy = (call: RealmCall, account: string): number =>
  call.board('server').placeOf(account)?.score ?? 0;
