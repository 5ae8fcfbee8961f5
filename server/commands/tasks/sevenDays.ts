/*
 * Runs a newcomers' challenge that starts by itself once `max_level` reaches a setting. `follow`
 * starts it and keeps its tasks counted, both for requests and for deeds. Claimed tasks add points
 * to `activityNum`, and these points open the reward tiers. The new-day hook works out the current
 * day and, after the end, mails what was earned but not claimed.
 */
import { DAY } from '#main/core/time/seconds';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import {
  CHALLENGE_DAYS,
  type SevenDaysRecord,
  sevenDaysContracts,
  TierRefusal,
} from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import { type Call, implement, type World } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { eventDay, mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { grant, totalled } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';
import { advance, claimTask, claimTiers, isDue, newTask, takeTiers } from '#server/tasks/taskLists';

/**
 * Starts the challenge once the player has unlocked it, and counts a deed while it runs. The tasks of later
 * days count from the start too, so nothing has to be saved up for them.
 */
function follow({ player, tables, clock }: Call, deed?: Deed): SevenDaysRecord {
  const { global, tasks } = player.character;
  const challenge = tasks.SevenDaysTask;
  // Without the setting the threshold is infinite, so the challenge does not start. A `startTime`
  // of 0 means that it has not started yet, which also keeps a running challenge from being
  // started again.
  if (
    !challenge.startTime &&
    global.max_level >= tables.setting('Sevendays_open', Number.POSITIVE_INFINITY)
  ) {
    challenge.startTime = clock.today;
    challenge.endTime = clock.today + CHALLENGE_DAYS * DAY;
  }
  // Before the start `endTime` is 0, so this returns then too and no tasks are created.
  if (clock.now >= challenge.endTime) return challenge;
  for (const { _id, taskDay, taskType, taskCondition } of tables.rows('SevenDaysTask')) {
    // Only missing tasks are created, so existing progress is kept and a row that is new in the
    // table still gets its task.
    challenge.taskList[_id] ??= { ...newTask(), taskDay: numberOf(taskDay) };
    advance(challenge.taskList[_id], taskGoals[taskType], numberOf(taskCondition.value), player, deed);
  }
  return challenge;
}

/**
 * Refuses before the start as well as after the end, since `endTime` is 0 until the challenge
 * begins.
 */
function running(call: Call): SevenDaysRecord {
  const challenge = follow(call);
  demand(call.clock.now < challenge.endTime, ReplyCode.Locked, 'The challenge is not running');
  return challenge;
}

/** Adds a claimed task's points, and returns its reward. */
function earn(challenge: SevenDaysRecord, taskId: string, { tables }: World): Stack {
  // Nothing here checks whether the task was earned before, so callers must claim it first.
  challenge.activityNum += tables.number('SevenDaysTask', taskId, 'activityReward');
  return { id: Item.diamonds, count: tables.number('SevenDaysTask', taskId, 'DOReward') };
}

/** Claims the finished tasks and the tiers that they reach, and returns their rewards. */
function takeDue(challenge: SevenDaysRecord, world: World): Stack[] {
  const due = Object.entries(challenge.taskList).filter(([, task]) => isDue(task));
  for (const [, task] of due) claimTask(task);
  const diamonds = due.map(([taskId]) => earn(challenge, taskId, world));
  // `points` is a copy of the number at this moment, so this must follow the calls of `earn`.
  // Built earlier, it would miss the tiers that the tasks claimed just now have opened.
  const progress = { points: challenge.activityNum, claims: challenge.activityList };
  return totalled([
    ...diamonds,
    ...takeTiers(world.tables.rows('SevenDaysReward'), progress, world.clock.now),
  ]);
}

const commands = implement(sevenDaysContracts, {
  task_seven_day_task: (_, call) => ({ SevenDaysTask: follow(call) }),

  task_pick_seven_day_task: ({ taskId }, call) => {
    const challenge = running(call);
    const task = challenge.taskList[taskId];
    claimTask(task);
    demand(task.taskDay <= challenge.day, ReplyCode.Locked, `Day ${task.taskDay} has not come yet`);
    grant(call, [earn(challenge, taskId, call)]);
  },

  task_pick_seven_day_activity: ({ activityId }, call) => {
    const { activityNum: points, activityList: claims } = running(call);
    claimTiers(
      call,
      call.tables.rows('SevenDaysReward'),
      activityId,
      { points, claims },
      TierRefusal.claimed,
    );
  },
});

export default family({
  commands,
  blank: {
    character: {
      tasks: {
        SevenDaysTask: { activityNum: 0, day: 1, startTime: 0, endTime: 0, taskList: {}, activityList: {} },
      },
    },
  },
  // The end stays: if the clock is behind now instead, the challenge would be over once that is mended.
  capTimes: ({ character }, { clock }) => capTime(character.tasks.SevenDaysTask, 'startTime', clock.today),
  newDay: eventDay('sevenDays', (player, world) => {
    const challenge = player.character.tasks.SevenDaysTask;
    // An unstarted challenge must stop here: its `endTime` of 0 would make it look finished below.
    if (!challenge.startTime) return;
    // Days count from 1. Two days after the start this gives 1 + 2 = 3, and tasks with a `taskDay`
    // of up to 3 can be claimed.
    challenge.day = 1 + Math.floor((world.clock.today - challenge.startTime) / DAY);
    // This can hold on later days as well, so it relies on `takeDue` claiming what it returns.
    if (world.clock.now >= challenge.endTime)
      mailUnclaimed(player, world, takeDue(challenge, world), {
        event: captionKey(Caption.newcomerChallenge),
      });
  }),
  onDeed(deed, call) {
    follow(call, deed);
  },
});
