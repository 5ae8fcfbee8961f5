import { player } from '#main/player/player';

export function highestPassedLevel(): number {
  return Number(player().hGlobal?.max_level) || 0;
}

/**
 * Whether the player has passed a campaign level. A feature is open from its unlock level on, and stays closed if its
 * setting has no value.
 */
export const hasPassed = (level: number): boolean => highestPassedLevel() >= level;
