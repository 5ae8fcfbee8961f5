import type { CharacterRecord } from '#main/player/records';
import { findFamilies } from '#server/findFamilies';
import { blankPlayer } from '#server/player/newPlayer';
import { characterOf } from '#server/player/PlayerState';

const families = await findFamilies();

export const BORN = 1_700_000_000;

/** A new character as the server sends it, with the test's overrides. */
export function newCharacter(changes: Partial<CharacterRecord> = {}): CharacterRecord {
  const player = blankPlayer({ id: 42, account: 'ann', platform: '' }, BORN, families);
  return { ...structuredClone(characterOf(player)), name: 'Ann', ...changes };
}
