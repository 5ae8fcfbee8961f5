import { Combat } from '#game/battle/Combat';
import { endOffer } from '#game/battle/cards/offers';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

// Picks, wheels and chests are stored until they are done, so that closing the page meanwhile loses no cards.
const KEY = 'CombatPicksOwed';
const WHEEL_KEY = 'CombatWheelOwed';
const CHEST_KEY = 'CombatChestOwed';

/** Pauses the battle and opens this many card picks, one after another. The entrance of a boss is played first. */
export function offerCards(picks: number): void {
  if (!Core.gui.has(UIID.BossAppears)) Combat.combatSystem.playPause();
  offerCardsUnpaused(picks);
}

export function offerCardsUnpaused(picks: number): void {
  Core.storage.set(KEY, Core.storage.getNumber(KEY) + picks);
  for (let i = 0; i < picks; i++) Combat.uiRootCtrl.showCardSelectUI();
}

export function notePickMade(): void {
  endOffer('CombatPickOffer');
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
  Core.storage.set(WHEEL_KEY, Core.storage.getNumber(WHEEL_KEY) + 1);
  Combat.enemySystem.recordEnemies();
  openOwedWheel();
}

/** Picks and wheels open one after another: in a raid, a boss can die behind either. */
export const isOfferOpen = (): boolean =>
  Core.gui.has(UIID.CombatCardSelect) || Core.gui.has(UIID.CombatCardWheel);

export function openOwedWheel(): void {
  if (Core.storage.getNumber(WHEEL_KEY) <= 0 || isOfferOpen()) return;
  if (Combat.model.isPVE) Combat.combatSystem.playPause();
  Combat.uiRootCtrl.showCardWheelUI();
}

export function noteWheelSpun(): void {
  endOffer('CombatWheelOffer');
  Core.storage.remove('CombatWheelWins');
  const owed = Core.storage.getNumber(WHEEL_KEY);
  if (owed > 0) Core.storage.set(WHEEL_KEY, owed - 1);
}

/** Opens a treasure chest, and records the field without it. */
export function offerChest(): void {
  Core.storage.set(CHEST_KEY, true);
  Combat.enemySystem.recordEnemies();
  openOwedChest();
}

export function openOwedChest(): void {
  if (!Core.storage.getBoolean(CHEST_KEY)) return;
  Combat.combatSystem.playPause();
  Combat.uiRootCtrl.showChestUI();
}

export function noteChestDone(): void {
  endOffer('CombatChestOffer');
  Core.storage.remove(CHEST_KEY);
}
