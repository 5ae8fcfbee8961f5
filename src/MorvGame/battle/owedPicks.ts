import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';

// Picks and the wheel are stored until they are done, so that closing the page meanwhile loses no cards.
const KEY = 'CombatPicksOwed';
const WHEEL_KEY = 'CombatWheelOwed';

/** Pauses the battle and opens this many card picks, one after another. */
export function offerCards(picks: number): void {
  Combat.combatSystem.playPause();
  offerCardsUnpaused(picks);
}

export function offerCardsUnpaused(picks: number): void {
  Core.storage.set(KEY, Core.storage.getNumber(KEY) + picks);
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

/** Opens the card wheel, and records the field so that a resume doesn't bring back the boss that earned it. */
export function offerWheel(): void {
  Core.storage.set(WHEEL_KEY, true);
  Combat.enemySystem.recordEnemies();
  if (Combat.model.isPVE) Combat.combatSystem.playPause();
  Combat.uiRootCtrl.showCardWheelUI();
}

export function noteWheelSpun(): void {
  Core.storage.remove(WHEEL_KEY);
}

export function isWheelOwed(): boolean {
  return Core.storage.getBoolean(WHEEL_KEY);
}
