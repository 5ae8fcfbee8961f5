/*
 * Serves the raid's daily buffs, tasks, point chests and battle plans. Claiming a task adds its
 * points to a running total, and that total opens the chests in order and doubles as the player's
 * ranking score. Task and chest requests work on the record that raidTasksOf returns and send it
 * back whole, so the client sees the new state at once.
 */
import { raidTaskContracts } from '#main/net/contracts/raid';
import { isRaidChain, raidTaskTarget } from '#main/tables/modes/raidTasks';
import { implement, openFrom } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import { demandPlan } from '#server/player/plans';
import { demand, ReplyCode } from '#server/Refusal';
import { dailyBuff } from '#server/raid/dailyBuff';
import { isClosed } from '#server/raid/rooms';
import { raidTasksOf } from '#server/raid/tasks';

export const raidTaskCommands = implement(raidTaskContracts, {
  task_getTeamRaidBuffList: (_, call) => {
    demand(!isClosed(call), ReplyCode.TooSoon, 'Raids are closed until half past midnight');
    const levels = call.tables.rows('TeamRaidLevels').map(({ _id }) => Number(_id));
    // The keys carry a prefix, so the row with id 3 is sent as level3.
    return { TeamRaidBuff: Object.fromEntries(levels.map((id) => [`level${id}`, dailyBuff(call, id)])) };
  },

  task_getTeamRaid: (_, call) => ({ TeamRaid: raidTasksOf(call) }),

  task_pickTeamRaidTask: ({ taskId }, call) => {
    const TeamRaid = raidTasksOf(call);
    const row = call.tables.row('TeamRaidTaskList', taskId);
    demand(row, ReplyCode.NotPossible, `There is no task ${taskId}`);
    const ofType = TeamRaid.typeList[row.type];
    const task = ofType.list[taskId];
    // Chain tasks must be claimed in order of id: while task 11 is unclaimed, task 12 of the same
    // type is refused. Types that aren't chains ignore this.
    const isSkipping = Object.values(ofType.list).some((other) => other.taskId < taskId && !other.isClaimed);
    demand(!isRaidChain(row) || !isSkipping, ReplyCode.Locked, 'An earlier task of the chain is unclaimed');
    demand(task.count >= raidTaskTarget(row), ReplyCode.Locked, 'The task is not done');
    // The result is ignored, so a repeated claim has to be stopped by a throw here, before the
    // points are added again.
    claimOnce(task, 'isClaimed', true);
    ofType.isPicked = taskId;
    TeamRaid.points += row.points;
    return { TeamRaid };
  },

  /** Points aren't spent: they add up towards all twelve chests, and for the ranking. */
  task_pickTeamRaidAchievement: ({ achievementId }, call) => {
    const TeamRaid = raidTasksOf(call);
    const row = call.tables.row('TeamRaidAchievementRewards', achievementId);
    // The first chest has no predecessor. Chest 3 needs an entry for chest 2, whose value is the
    // time of its claim.
    const isNext = achievementId === 1 || TeamRaid.pickAchievementList[achievementId - 1];
    demand(row && isNext && TeamRaid.points >= row.points, ReplyCode.Locked, 'This chest is not earned');
    claimOnce(TeamRaid.pickAchievementList, String(achievementId), call.clock.now);
    grant(call, call.tables.stacks(row, 'rewards'));
    return { TeamRaid };
  },

  global_teamRaidSetPlan: ({ type, planId }, call) => {
    const { TeamRaid } = call.player.character.global;
    demandPlan(call.player, call, planId);
    // Replaces whatever plan was stored for this type, once demandPlan has accepted the id.
    TeamRaid[type] = { planId };
    return { TeamRaid };
  },
});

export default family({
  commands: openFrom('TeamRaid_unlock', raidTaskCommands, 'task_getTeamRaid', 'task_getTeamRaidBuffList'),
  blank: {
    character: {
      global: { TeamRaid: keyed([1, 2, 3], () => ({})) },
      tasks: { TeamRaid: { teamRaidUid: '', points: 0, pickAchievementList: {}, typeList: {} } },
    },
  },
  scores: ({ character }) => ({ TeamRaid: character.tasks.TeamRaid.points ?? 0 }),
});
