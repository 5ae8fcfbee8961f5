import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';

// Picks are stored until they are made, so that closing the page during a pick doesn't lose the card.
const KEY = 'CombatPicksOwed';

/** Pauses the battle and opens this many card picks, one after another. */
export function offerCards(picks: number): void {
  Core.storage.set(KEY, Core.storage.getNumber(KEY) + picks);
  Combat.combatSystem.playPause();
  for (let i = 0; i < picks; i++) Combat.uiRootCtrl.showCardSelectUI();
}

export function notePickMade(): void {
  const owed = Core.storage.getNumber(KEY);
  if (owed > 0) Core.storage.set(KEY, owed - 1);
}

/** Returns the number of picks that were open when the battle was interrupted, and forgets them. */
export function takeOwedPicks(): number {
  const owed = Core.storage.getNumber(KEY);
  Core.storage.remove(KEY);
  return owed;
}
