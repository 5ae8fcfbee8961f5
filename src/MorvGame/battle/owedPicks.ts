import { Combat } from '#game/battle/Combat';
import { endOffer } from '#game/battle/cards/offers';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

// Picks, wheels and chests are stored until they are done, so that closing the page meanwhile loses no cards. They
// open one after another, because each draws its cards for what the hero has by then.

/** By the key of the cards that it has drawn. */
const SCREENS = {
  CombatPickOffer: UIID.CombatCardSelect,
  CombatWheelOffer: UIID.CombatCardWheel,
  CombatChestOffer: UIID.CombatCardBox,
};

const KEY = 'CombatPicksOwed';
const WHEEL_KEY = 'CombatWheelOwed';
const CHEST_KEY = 'CombatChestOwed';

/** Pauses the battle and opens this many card picks, one after another. The entrance of a boss is played first. */
export function offerCards(picks: number): void {
  if (!Core.gui.has(UIID.BossAppears)) Combat.combatSystem.playPause();
  offerCardsUnpaused(picks);
}

export function offerCardsUnpaused(picks: number): void {
  Core.storage.setSoon(KEY, Core.storage.getNumber(KEY) + picks);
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
  Core.storage.setSoon(KEY, 0);
  return owed;
}

export const areCardsOpen = (): boolean => Object.values(SCREENS).some((id) => Core.gui.has(id));

/** Whether this screen may open now, without covering another. After a reload, the one that was open comes first. */
export function isNextOffer(offer: keyof typeof SCREENS): boolean {
  if (areCardsOpen() || Combat.combatCtrl.isHeld) return false;
  const interrupted = Object.keys(SCREENS).find((key) => Core.storage.get(key));
  return !interrupted || interrupted === offer;
}

/** Opens the card wheel, and records the field so that a resume doesn't bring back the boss that earned it. */
export function offerWheel(): void {
  Core.storage.setSoon(WHEEL_KEY, Core.storage.getNumber(WHEEL_KEY) + 1);
  Combat.enemySystem.recordEnemies();
  openOwedPrize();
}

/** Opens the next wheel or chest. */
export function openOwedPrize(): void {
  if (Core.storage.getNumber(WHEEL_KEY) > 0 && isNextOffer('CombatWheelOffer')) {
    if (Combat.model.isPVE) Combat.combatSystem.playPause();
    Combat.uiRootCtrl.showCardWheelUI();
  } else if (Core.storage.getBoolean(CHEST_KEY) && isNextOffer('CombatChestOffer')) {
    Combat.combatSystem.playPause();
    Combat.uiRootCtrl.showChestUI();
  }
}

export function noteWheelSpun(): void {
  endOffer('CombatWheelOffer');
  Core.storage.remove('CombatWheelWins');
  const owed = Core.storage.getNumber(WHEEL_KEY);
  if (owed > 0) Core.storage.set(WHEEL_KEY, owed - 1);
}

/** Opens a treasure chest, and records the field without it. */
export function offerChest(): void {
  Core.storage.setSoon(CHEST_KEY, 1);
  Combat.enemySystem.recordEnemies();
  openOwedPrize();
}

export function noteChestDone(): void {
  endOffer('CombatChestOffer');
  Core.storage.remove(CHEST_KEY);
}
