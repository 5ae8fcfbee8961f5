/*
 * Enters the city with a prepared player, fights one boss, and takes the result from the server's
 * record of the week rather than from the battle.
 */
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { UIID } from '#main/ui/UIID';
import { recordIn, startSeason } from '#server/morv/seasons';
import { enterCity } from '#tests/battle/fight';
import { makeExpected } from './expectedPlayer';
import type { Attempt } from './playModes';

/** Lets the automatic player fight one type's boss, as strong as the curves expect after a campaign level. */
export async function playMorv(passed: number, type: number, giveUpAfter = 200): Promise<Attempt> {
  const fight = await enterCity({
    mode: 'morv',
    level: passed + 1,
    auto: true,
    strictServer: true,
    build(player, world) {
      makeExpected(passed, player, world);
      player.character.tasks.LimitRankingType = {};
      startSeason(player, world);
    },
  });
  // Chosen before the battle begins; `measureMode` passes its run number, so run 2 fights type 2.
  MorvMgr.Instance.limitRankingNow!.typ = type;
  await fight.begin();
  const seconds = fight.until(() => fight.isOver, giveUpAfter);
  // The record is read only after the end dialog shows, and a week without one would throw there.
  await fight.eventually(() => fight.screen(UIID.CombatEndDialog));
  return { beaten: recordIn(fight.record, fight.world.clock.week)!.maxLevel, seconds };
}
