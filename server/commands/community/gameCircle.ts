/*
 * Lists a fixed set of community tasks and pays the reward of each task once it is submitted. Two
 * maps on the player, keyed by task id, hold all progress: a submission marks `submitted`, and a
 * pick requires that mark before it claims the task in `picked`. Every handler answers with the
 * whole state, computed afresh from these maps.
 */
import { GameCircleTaskStatus, gameCircleContracts, gameCircleTerms } from '#main/net/contracts/community';
import { textOf } from '#main/net/shape';
import type { Keyed } from '#main/player/records';
import type { Call } from '#server/Call';
import { implement, openFrom } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    gameCircle: { submitted: Keyed<boolean>; picked: Keyed<boolean> };
  }
}

function stateOf({ player: { gameCircle }, tables }: Call) {
  const taskList = gameCircleTerms.map((task) => {
    const submitted = !!gameCircle.submitted[task.id];
    const picked = !!gameCircle.picked[task.id];
    const open = submitted ? GameCircleTaskStatus.Claimable : GameCircleTaskStatus.NotMet;
    // A picked task stays submitted, so `picked` has to win here or the task would look claimable
    // again.
    return { ...task, submitted, picked, status: picked ? GameCircleTaskStatus.Picked : open };
  });
  const qrUrl = textOf(tables.settingValue('GameCircle_QrUrl'));
  return { taskList, qrUrl, hasRedPoint: taskList.some(({ submitted, picked }) => submitted && !picked) };
}

function openTask({ tables }: Call, taskId: string) {
  // Submitting and picking pass through this switch, while the info handler still lists the tasks
  // when it is off.
  demand(tables.setting('GameCircle_Switch', 1) === 1, ReplyCode.Locked, 'The game circle is switched off');
  const task = gameCircleTerms.find(({ id }) => id === taskId);
  demand(task, ReplyCode.NotPossible, `There is no task ${taskId}`);
  return task;
}

const commands = implement(gameCircleContracts, {
  global_gamecircle_info: (_, call) => stateOf(call),

  /** Stands in for the platform's report that a task is done, which a local server never gets. */
  global_gamecircle_submit: ({ taskId }, call) => {
    demand(call.developer, ReplyCode.NotPossible, 'Only the platform reports these tasks');
    // openTask throws for an unknown id before anything is stored, so `submitted` gets no stray
    // keys.
    call.player.gameCircle.submitted[openTask(call, taskId).id] = true;
    return stateOf(call);
  },

  global_gamecircle_pick: ({ taskId }, call) => {
    const { reward } = openTask(call, taskId);
    const { submitted, picked } = call.player.gameCircle;
    demand(submitted[taskId], ReplyCode.NotPossible, 'The task is not finished');
    // The claim comes before the grant, so a refused claim pays nothing.
    claimOnce(picked, taskId, true);
    grant(call, reward);
    return stateOf(call);
  },
});

export default family({
  commands: openFrom('GameCircle_unlock', commands, 'global_gamecircle_info'),
  blank: { gameCircle: { submitted: {}, picked: {} } },
});
