/*
 * Checks how a page that stays open past midnight deals with the daily tasks and the player record
 * of the day before. The tests jump the clock with game.hide, let a simulated player act or wait,
 * and then read what the page shows and whether it holds its record to be stale.
 */
import { expect, it } from 'vitest';
import { screen } from '#engine/screen';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { DAY } from '#main/core/time/seconds';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { enterCity } from '#tests/battle/fight';
import { find, textsOn } from '#tests/engine/headless';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

const charter = { name: 'Owls', declaration: 'a', notice: 'b', flag: '1', publictype: 3 };

it('a page that was left open overnight offers and claims nothing that was finished yesterday', async () => {
  const { realm } = await HeadlessGame.open();
  const game = await enterCity({ level: 20, items: { 10001: 1000 } });
  realm.run(game.account, 'guild_create_new_guild', charter);
  const [claimed, waiting] = Object.entries(game.record.character.tasks.dailyTask);
  // Finishes two tasks directly in the server's record. One is then claimed there, and the reload
  // brings both states to the page.
  realm.transact(({ call }) => {
    const { dailyTask } = call.other(game.account)!.character.tasks;
    for (const [id] of [claimed, waiting]) dailyTask[id].isFinish = true;
  });
  expect(realm.run(game.account, 'task_pick_daily_task', { taskId: claimed[0] }).r).toBe(0);
  await game.reload();
  const ann = new TappingPlayer(game);
  const refused: string[] = [];
  // Notes each command answered with a non-zero code, so an empty list shows that the toast did
  // not come from a refusal.
  game.line.onReply = (command, { r }) => r && refused.push(command);
  expect(GuildMgr.Instance.getDailyCount()).toBe(1);

  // Only 23 hours pass, so a check for a full elapsed day would miss the new date.
  game.hide(DAY - 3600);
  await ann.open(UIe.Prefab.guildTask);
  expect(textsOn(find('guildTask'))).not.toContain('领取');
  TaskMgr.Instance.pickTaskReward(waiting[0]);
  await ann.wait(0.5);
  expect([ann.toasts, refused]).toEqual([['新的一天开始了，请再点一次'], []]);
  expect(TaskMgr.Instance.dailyTask[waiting[0]]).toMatchObject({ isFinish: false });
});

it('who comes back to such a page finds the new day there', async () => {
  const game = await enterCity({ level: 20 });
  const ann = new TappingPlayer(game);
  screen.setShown(false);
  game.hide(DAY);
  screen.setShown(true);
  await ann.wait(0.5);
  expect(UIMgrCmpt.Instance.isRecordStale).toBe(false);
});

it('a record that changes while it is fetched at midnight is fetched again', async () => {
  const game = await enterCity({ level: 20 });
  const ann = new TappingPlayer(game);
  game.hide(DAY);
  UIMgrCmpt.Instance.showNewDay();
  // The record changes while the first fetch is under way, so that answer may not clear the stale
  // mark.
  UIMgrCmpt.Instance.renewRecord();
  await ann.wait(1);
  expect(UIMgrCmpt.Instance.isRecordStale).toBe(true);
  await ann.wait(5);
  expect(UIMgrCmpt.Instance.isRecordStale).toBe(false);
});
