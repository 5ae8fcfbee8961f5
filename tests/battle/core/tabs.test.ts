/*
 * Checks that a tab which has lost the stored battle to a newer tab no longer writes to it. A
 * second StorageManager for the same user plays the newer tab, and the combat keys read through it
 * must stay as they were whatever the old tab does.
 */
import { expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { StorageManager } from '#main/core/storage/StorageManager';
import { SPlayer } from '#main/player/SPlayer';
import { combatKeys } from '#main/ui/combatKeys';
import { hitWall } from '#tests/battle/core/helpers';
import { enterCity, startFight } from '#tests/battle/fight';
import { retreat } from '#tests/modes/modes';
import { hasBegun } from '#tools/battle/staging';

/** The player logs in on another tab, which takes over the stored battle. */
function openNewerTab(): StorageManager {
  const tab = new StorageManager('newer tab');
  tab.setUser(String(SPlayer.Inst.base.uin));
  return tab;
}

const battleOf = (tab: StorageManager) => combatKeys.map((key) => tab.get(key));

it.each([
  ['fights on', () => hitWall(Combat.model.defensiveWallMaxHP / 2)],
  ['retreats', retreat],
])('an old tab that %s leaves the same battle on a newer one as it is', async (_, act) => {
  const fight = await startFight({ auto: true });
  fight.run(10);
  const tab = openNewerTab();
  const before = battleOf(tab);
  // Guards the comparison below, which would prove nothing if hardly any keys were filled.
  expect(before.filter(Boolean).length).toBeGreaterThan(8);
  act();
  fight.run(10);
  expect(battleOf(tab)).toEqual(before);
});

it('an old tab that enters a battle from the city leaves the one on a newer tab alone', async () => {
  const fight = await enterCity();
  const tab = openNewerTab();
  for (const key of combatKeys) tab.set(key, 1);
  await fight.begin();
  expect(hasBegun()).toBe(true);
  fight.run(3);
  // The 1 written above reads back as a string. A key overwritten or removed by the old tab would
  // add another member to the set.
  expect(new Set(battleOf(tab))).toEqual(new Set(['1']));
});
