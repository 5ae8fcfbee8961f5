import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { SpineIconView } from '#game/battle/enemies/icon/SpineIconView';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { isAskedFor } from '../mainTask';
import { shown } from '../Person';
import type { Habit } from './Habit';

/** The buttons towards what no other habit does often enough, the last one first. */
const WAYS: Readonly<Partial<Record<MainTaskType, readonly string[]>>> = {
  [MainTask.dismantledGear]: ['BtnFenjie', 'equipBtn', 'ToggleEquip'],
};

/** Taps each main task on the city's strip, to claim it or to be led to where it is done. */
export const followTask: Habit = {
  async act(player) {
    const { reachable, visited } = player;
    const tasks = TaskMgr.Instance;
    const isDone = tasks.mainTaskIsFinish();
    const task = `main task ${tasks.getMainTaskId()}, ${isDone ? 'done' : 'open'}`;
    const panel = shown('taskMainInfo');
    // The next task that shows after a claim can wait until nothing else in the city calls.
    const isSought = isDone || !panel || visited.has(`${task}, sought`);
    if (!visited.has(task) && isSought) {
      visited.add(panel ? task : `${task}, sought`);
      const next = panel ? shown('action', panel) : reachable.find(({ name }) => name === 'taskInfo');
      if (next) return player.tap(next);
    }
    const names = (!isDone && WAYS[tasks.getMainTaskType()]) || [];
    const way = isAskedFor(MainTask.viewMonster)
      ? reachable.find((node) => node.getComponent(SpineIconView))
      : names.flatMap((name) => reachable.find((node) => node.name === name) ?? [])[0];
    return !!way && player.isWorthTrying(way) && player.tryOut(way);
  },
};
