import { FIRST_MAIN_TASK, mainTaskCheatContracts, mainTaskContracts } from '#main/net/contracts/tasks';
import { type Call, developerOnly, implement, type World } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { mainTaskGoals } from '#server/deeds/goals';
import { family } from '#server/family';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf } from '#server/StaticTables';
import { advance, claimTask, newTask } from '#server/tasks/taskLists';

function countMainTask(player: PlayerState, { tables }: World, deed?: Deed) {
  const { mainTask } = player.character.tasks;
  const row = tables.row('Maintask', mainTask.taskId);
  if (row) advance(mainTask, mainTaskGoals[row.tasktype], numberOf(row.number), player, deed);
  return { mainTask };
}

/** Rewards the current task and starts the next one. */
function claim(call: Call) {
  const { player, tables } = call;
  const { mainTask } = countMainTask(player, call);
  claimTask(mainTask);
  const type = tables.row('Maintask', mainTask.taskId)?.tasktype ?? '';
  grant(call, tables.stacks(tables.row('Maintasktype', type), 'Reward'));
  const taskId = String(Number(mainTask.taskId) + 1);
  if (tables.row('Maintask', taskId)) Object.assign(mainTask, newTask(), { taskId });
  else mainTask.isEnd = true;
  return countMainTask(player, call);
}

const commands = implement(mainTaskContracts, {
  task_getMainTask: (_, call) => countMainTask(call.player, call),
  task_pickMainTask: (_, call) => claim(call),
  task_watchPveMonsterDetail: (_, call) => call.did('monsterViewed'),
});

const cheats = implement(mainTaskCheatContracts, {
  task_passMainTask: (_, call) => {
    call.player.character.tasks.mainTask.isFinish = true;
    return claim(call);
  },
});

export default family({
  commands: { ...commands, ...developerOnly(cheats) },
  blank: { character: { tasks: { mainTask: { taskId: FIRST_MAIN_TASK, ...newTask(), isEnd: false } } } },
  loggedIn(call) {
    countMainTask(call.player, call);
  },
  onDeed(deed, call) {
    countMainTask(call.player, call, deed);
  },
});
