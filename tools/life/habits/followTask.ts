import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { SpineIconView } from '#game/battle/enemies/icon/SpineIconView';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { isAskedFor } from '../mainTask';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** The buttons towards what no other habit does often enough, the last one first. */
const WAYS: Readonly<Partial<Record<MainTaskType, readonly string[]>>> = {
  [MainTask.dismantledGear]: ['BtnFenjie', 'equipBtn', 'ToggleEquip'],
};

/** Taps each main task on the city's strip, to claim it or to be led to where it is done. */
export const followTask: Habit = {
  act: async (player) => (await tapTask(player)) || doTask(player),
};

/** The next task, which shows after a claim, waits until nothing else in the city calls and the strip is tapped again. */
async function tapTask(player: Player): Promise<boolean> {
  const { reachable, visited } = player;
  const tasks = TaskMgr.Instance;
  const isDone = tasks.mainTaskIsFinish();
  const task = `main task ${tasks.getMainTaskId()}, ${isDone ? 'done' : 'open'}`;
  const sought = `${task}, sought`;
  const panel = shown('taskMainInfo');
  if (visited.has(task) || (panel && !isDone && !visited.has(sought))) return false;
  visited.add(panel ? task : sought);
  const next = panel ? shown('action', panel) : reachable.find(({ name }) => name === 'taskInfo');
  return !!next && player.tap(next);
}

/** Does by hand what no other habit does often enough. */
async function doTask(player: Player): Promise<boolean> {
  const { reachable } = player;
  const tasks = TaskMgr.Instance;
  const names = (!tasks.mainTaskIsFinish() && WAYS[tasks.getMainTaskType()]) || [];
  const way = isAskedFor(MainTask.viewMonster)
    ? reachable.find((node) => node.getComponent(SpineIconView))
    : names.flatMap((name) => reachable.find((node) => node.name === name) ?? [])[0];
  return !!way && player.isWorthTrying(way) && player.tryOut(way);
}
