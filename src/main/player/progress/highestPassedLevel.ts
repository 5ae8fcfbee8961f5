import { SPlayer } from '#main/player/SPlayer';

/** The highest campaign level that the player has passed. A feature is open from its unlock level on. */
export function highestPassedLevel(): number {
  return Number(SPlayer.Inst.hGlobal?.max_level) || 0;
}
