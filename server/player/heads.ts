/*
 * Stores avatar frames and avatars in the player's `headerInfo`, each with an end time in seconds.
 * Frames last as many days as their `PlayerHead` row says, while avatars granted here never
 * expire.
 */
import { DAY } from '#main/core/time/seconds';
import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';

/** Everybody has this frame. */
export const PLAIN_FRAME = '2000';
const FOR_GOOD = -1;

/** Grants avatar frames; one that hasn't expired is extended. */
export function grantFrames(player: PlayerState, { clock, tables }: World, frameList: string[]) {
  const held = player.character.global.headerInfo.frameList;
  for (const id of frameList) {
    const length = tables.number('PlayerHead', id, 'parameter1') * DAY;
    // Adds to any time left: a 7-day frame with 2 days to go ends 9 days from now.
    const start = Math.max(clock.now, held[id]?.endTime ?? 0);
    held[id] = { id, endTime: length > 0 ? start + length : FOR_GOOD };
  }
  return { frameList };
}

export function dropExpiredFrames({ character }: PlayerState, { clock }: World): void {
  const held = character.global.headerInfo.frameList;
  for (const [id, { endTime }] of Object.entries(held)) {
    // Permanent frames have -1, which the first check keeps from counting as expired.
    if (endTime > 0 && endTime <= clock.now) delete held[id];
  }
}

/** Grants the avatar that shows this icon, if there is one. */
export function grantAvatar(player: PlayerState, { tables }: World, icon: unknown): void {
  // Without the check, an undefined icon would match a row that has none.
  const row = icon ? tables.rows('PlayerHead').find((head) => head.icon === icon) : undefined;
  if (!row) return;
  const id = String(row._id);
  player.character.global.headerInfo.avatarList[id] = { id, endTime: FOR_GOOD };
}
