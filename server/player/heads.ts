import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';

const FOR_GOOD = -1;

/** Grants avatar frames; one that hasn't expired is extended. */
export function grantFrames(player: PlayerState, { clock, tables }: World, frameList: string[]) {
  const held = player.character.global.headerInfo.frameList;
  for (const id of frameList) {
    const length = tables.number('PlayerHead', id, 'parameter1') * 86400;
    const start = Math.max(clock.now, held[id]?.endTime ?? 0);
    held[id] = { id, endTime: length > 0 ? start + length : FOR_GOOD };
  }
  return { frameList };
}
