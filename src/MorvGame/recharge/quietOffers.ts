import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';

/** Returns whether there was still something to offer. */
type Open = () => boolean;

/** Seconds before another offer may open by itself. */
const PAUSE = 600;
let pause = { playerId: 0, ends: 0 };

/** By name, so that an offer waits only once. */
const waiting = new Map<string, { playerId: number; open: Open }>();

/**
 * Keeps an offer that opens by itself until the player returns to the city from another page. A defeat is then
 * followed by what helps for free, and a success by its own celebration.
 */
export function offerLater(name: string, open: Open): void {
  waiting.set(name, { playerId: SPlayer.Inst.id, open });
}

/** Opens the offer that has waited longest and still holds, and returns whether there was one. */
export function openWaitingOffer(): boolean {
  for (const [name, { playerId, open }] of waiting) {
    waiting.delete(name);
    if (playerId !== SPlayer.Inst.id || !open()) continue;
    beginPause();
    return true;
  }
  return false;
}

/** Call this when an offer has opened that the player didn't ask for. */
export function beginPause(): void {
  pause = { playerId: SPlayer.Inst.id, ends: GameTime.Now + PAUSE };
}

export const isPaused = (): boolean => pause.playerId === SPlayer.Inst.id && GameTime.Now < pause.ends;
