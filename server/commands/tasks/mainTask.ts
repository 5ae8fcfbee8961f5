/*
 * Keeps the player's one current main task: measures its progress, pays it out on a claim and
 * moves on to the following id. A deed is counted twice, for the current task and in `doneToday`,
 * the day's tally for the rationed types. A task that starts later in the day takes its first
 * count from that tally, which each new day empties.
 */
import { FIRST_MAIN_TASK, mainTaskCheatContracts, mainTaskContracts } from '#main/net/contracts/tasks';
import type { Keyed } from '#main/player/records';
import { type Call, developerOnly, implement, type World } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { mainTaskGoals, RATIONED_TASKS } from '#server/deeds/goals';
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

function countForToday(player: PlayerState, deed: Deed): void {
  const { doneToday } = player;
  for (const type of RATIONED_TASKS) {
    // The goal function takes the old count and returns the new one. Zeros are not stored, so the
    // tally holds only types with progress.
    const count = mainTaskGoals[type](doneToday[type] ?? 0, player, deed);
    if (count > 0) doneToday[type] = count;
  }
}

/** Rewards the current task and starts the next one. */
function claim(call: Call) {
  const { player, tables } = call;
  // Progress is measured once more, so that the claim is judged by the player's present state.
  const { mainTask } = countMainTask(player, call);
  claimTask(mainTask);
  const type = tables.row('Maintask', mainTask.taskId)?.tasktype ?? '';
  grant(call, tables.stacks(tables.row('Maintasktype', type), 'Reward'));
  // Ids follow each other by one, so after 7 comes 8. If the table has no such row, `taskId` stays
  // and only `isEnd` is set.
  const taskId = String(Number(mainTask.taskId) + 1);
  const next = tables.row('Maintask', taskId);
  // Later sources win in `Object.assign`, so the new id and today's count must come after
  // `newTask()`.
  if (next) Object.assign(mainTask, newTask(), { taskId, count: player.doneToday[next.tasktype] ?? 0 });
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

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** How often what the rationed main tasks ask for was done today, by their `tasktype`. */
    doneToday: Keyed<number>;
  }
}

export default family({
  commands: { ...commands, ...developerOnly(cheats) },
  blank: {
    doneToday: {},
    character: { tasks: { mainTask: { taskId: FIRST_MAIN_TASK, ...newTask(), isEnd: false } } },
  },
  newDay(player) {
    player.doneToday = {};
  },
  loggedIn(call) {
    countMainTask(call.player, call);
  },
  onDeed(deed, call) {
    countMainTask(call.player, call, deed);
    countForToday(call.player, deed);
  },
});
