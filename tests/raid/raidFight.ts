// A raid that one player enters alone, on the fake clock of `#tests/battle/fight`.
import { afterEach } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { TeamraidCombatSystem } from '#game/modes/raid/battle/TeamraidCombatSystem';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { Item } from '#main/player/items/Item';
import { enterCity, type Fight, type FightOptions } from '#tests/battle/fight';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

// Launching takes seconds, which would count against the first test's time limit.
await HeadlessGame.open();

export const raid = TeamRaidMgr.Instance;
export const battle = () => Combat.combatSystem as TeamraidCombatSystem;

afterEach(() => {
  raid.GMBuffId = undefined;
});

/** A player in the city who has unlocked difficulty 1 and holds two tickets. */
export function beforeRaid({ items, ...options }: FightOptions = {}): Promise<Fight> {
  return enterCity({ mode: 'raid', items: { [Item.raidTickets]: 2, ...items }, ...options });
}

/** Starts a raid under a buff, or under none. The second hero is disarmed with the first. */
export async function startRaid(buff = 0, options: FightOptions = {}): Promise<Fight> {
  const fight = await beforeRaid(options);
  raid.GMBuffId = String(buff);
  await fight.begin();
  const other = Combat.skillSystemOther;
  if (options.armed === false) for (const { id } of [...other.getAllSkills()]) other.forgetSkill(id);
  return fight;
}
