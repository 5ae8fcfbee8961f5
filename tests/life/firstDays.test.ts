/*
 * Plays one simulated day with a fixed seed and checks that the player levels up, follows the main
 * tasks and leaves no better gear unworn.
 */
import { expect, it } from 'vitest';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isPageOpen } from '#game/city/pageGates';
import { EUIName } from '#main/ui/UIConst';
import { betterPieces } from '#tools/life/habits/improveGear';
import { Life } from '#tools/life/Life';

it('a new player taps through the first day without a fault, wears the best gear won and follows the tasks', {
  timeout: 600_000,
}, async () => {
  const life = await Life.begin({ seed: 2 });
  const careless: string[] = [];
  life.onTap = (tap) => {
    // Gear is judged at the moment a battle is started, and only once the equipment page is open.
    if (tap.includes('BtnStartGame') && isPageOpen(EUIName.Equip)) careless.push(...betterPieces());
  };
  const { level } = await life.playDay();
  expect(level).toBeGreaterThan(4);
  expect(careless).toEqual([]);
  expect(Number(TaskMgr.Instance.getMainTaskId())).toBeGreaterThan(110);
});
