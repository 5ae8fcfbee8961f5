import { onTestFinished } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';
import type { Messages } from '#main/core/events/MessageManager';
import { combatKeys } from '#main/ui/combatKeys';
import { UIID } from '#main/ui/UIID';
import type { Fight } from '#tests/battle/fight';
import { isShown, tap } from '#tests/engine/headless';

/** Returns a list that collects the payloads of an event until the test ends. */
export function overhear<K extends keyof Messages>(event: K): Messages[K][0][] {
  const payloads: Messages[K][0][] = [];
  const collect = (_event: K, ...data: Messages[K]) => void payloads.push(data[0]);
  Core.message.on(event, collect);
  onTestFinished(() => Core.message.off(event, collect));
  return payloads;
}

export const hasStoredBattle = (): boolean => combatKeys.some((key) => Core.storage.get(key) !== '');

/** Waits for the end screen and returns whether it celebrates a victory. */
export function showsVictory(fight: Fight): boolean {
  fight.until(() => fight.screen(UIID.CombatEndDialog));
  fight.frames(2);
  return isShown(fight.screen(UIID.CombatEndDialog)!.find('BtnSure'));
}

/** Confirms the end screen and waits for the city. */
export function leave(fight: Fight): void {
  const isWon = showsVictory(fight);
  fight.run(3);
  tap(isWon ? 'BtnSure' : 'BtnSureF');
  fight.until(() => fight.isInCity);
  fight.frames(3);
}

export function hitWall(damage: number): void {
  Combat.model.setDefensiveWallRemainingHP(-damage);
}
