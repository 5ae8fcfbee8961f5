/*
 * Lets three managers fetch their activity data in a running city and compares what lands in the
 * player's record with the character that the game side keeps.
 */
import { expect, it } from 'vitest';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import type { TasksPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { cityOf } from '#tests/city/helpers';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

/** Parts that the server begins, or brings up to date, when they are asked for. */
const PARTS = ['SevenDaysTask', 'NewplayerCheckIn', 'LimitRankingType', 'hundredevent'] as const;

it("what managers fetch stands in the player's record", { timeout: 60_000 }, async () => {
  const player = new TappingPlayer(await cityOf(20));
  TaskMgr.Instance.task_seven_day_task();
  TaskMgr.Instance.sendGetXrhlInfo();
  MorvMgr.Instance.getInfo();
  SpecialActivityMgr.Instance.sendGetHundredevent();
  // The requests are not awaited themselves, so time has to pass for their answers to arrive.
  await player.wait(1);
  // Picks the parts in one fixed order, so both sides line up.
  const shown = (tasks: TasksPart) => PARTS.map((name) => tasks[name]);
  expect(shown(SPlayer.Inst.playerInfo.tasks)).toEqual(shown(player.game.record.character.tasks));
});
