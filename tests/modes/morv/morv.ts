/*
 * Logs players in for the Morv tests, reads their season record on the server and taps controls by
 * name, in the order given.
 */
import { recordIn } from '#server/morv/seasons';
import { enterCity, type Fight, type FightOptions } from '#tests/battle/fight';
import { press as pressOne } from '#tests/battle/screens/controls';
import { raiseTo } from '#tools/bench/balance/expectedPlayer';

/** Logs in a player of campaign level 14, whose skills are at this level. */
export const enterAs = (options: FightOptions = {}, skillLevel = 12): Promise<Fight> =>
  enterCity({
    mode: 'morv',
    ...options,
    // The caller's build runs last, so it can override the campaign level and the skill levels set
    // here. It is called by hand because this build replaces the one spread from the options.
    build(player, world) {
      raiseTo(14, player, world);
      for (const skill of Object.values(player.character.skills.list)) skill.level = skillLevel;
      options.build?.(player, world);
    },
  });

export const serverRecord = (fight: Fight, season = fight.world.clock.week) =>
  recordIn(fight.record, season)!;

export function press(fight: Fight, ...names: string[]): void {
  for (const name of names) pressOne(fight, name);
}
