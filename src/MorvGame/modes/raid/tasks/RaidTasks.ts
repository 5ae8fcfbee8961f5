/*
 * Holds the server's record of raid tasks, answers questions about it, and sends claims and plan
 * choices. Until a record has arrived, the getters answer 0, false or undefined. Task replies
 * replace the record whole, so don't keep references into it. The chosen plans live apart from it,
 * in the player's hGlobal.TeamRaid, although the reply's field has the same name.
 */
import { showGains } from '#game/city/rewards/showGains';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import type { RaidTasksRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { tellWhy } from '#main/ui/notices/tellWhy';

/** The player's raid tasks, their chests and the plans for raids. */
export abstract class RaidTasks extends ModuleBase {
  TeamRaid: RaidTasksRecord | undefined;

  getTaskValue(taskId: number | string, type: number | string): number {
    return this.TeamRaid?.typeList?.[type]?.list?.[taskId]?.count ?? 0;
  }

  isTaskClaimed(taskId: number | string, type: number | string): boolean {
    return !!this.TeamRaid?.typeList?.[type]?.list?.[taskId]?.isClaimed;
  }

  /** Returns the first unclaimed task of a chain. */
  getTaskId(type: number | string): number | undefined {
    const chain = this.TeamRaid?.typeList?.[type];
    if (!chain?.list) return undefined;
    const ids = Object.values(chain.list).map(({ taskId }) => Number(taskId));
    // isPicked acts as the highest claimed id. With tasks 9, 10 and 11 and isPicked 9 this gives
    // 10, and with isPicked 11 undefined. The numeric sort matters, as the default one would put
    // 10 before 9.
    return ids.sort((a, b) => a - b).find((id) => id > chain.isPicked);
  }

  teamRaidInfo(done?: () => void): void {
    NetworkClient.DoGamePostAsync('task_getTeamRaid', {}, ({ r, TeamRaid }) => {
      // A refusal keeps the old record, and done isn't called.
      if (r !== 0) return;
      this.TeamRaid = TeamRaid;
      done?.();
    });
  }

  teamRaidPickTask(taskId: number, done?: () => void): void {
    const onClaimed = ({ TeamRaid }: ReplyOf<'task_pickTeamRaidTask'>) => {
      this.TeamRaid = TeamRaid;
      done?.();
    };
    postOnce('task_pickTeamRaidTask', { taskId }, onClaimed, (code) => tellWhy(code, 'Unfinished'));
  }

  teamRaidPickBox(achievementId: number, done?: () => void): void {
    postOnce('task_pickTeamRaidAchievement', { achievementId }, (reply) => {
      const claimed = this.TeamRaid?.pickAchievementList;
      // A reply without a record still has to mark the chest, so the time of the claim goes into
      // the old record under the chest's id.
      if (reply.TeamRaid) this.TeamRaid = reply.TeamRaid;
      else if (claimed) claimed[achievementId] = GameTime.Now;
      showGains(reply);
      done?.();
    });
  }

  teamRaidSetPlan(type: number, planId: number, done?: () => void): void {
    NetworkClient.DoGamePostAsync('global_teamRaidSetPlan', { type, planId }, ({ r, TeamRaid }) => {
      if (r !== 0) return;
      // Stored before done runs, because the plan rows redraw their marks from this record.
      if (TeamRaid) SPlayer.Inst.hGlobal.TeamRaid = TeamRaid;
      done?.();
    });
  }
}
