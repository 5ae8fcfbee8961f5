import { type BuffValues, enemyRules, NO_VALUES } from '#game/modes/raid/enemyRules';
import { RaidTasks } from '#game/modes/raid/tasks/RaidTasks';
import { NetworkClient } from '#main/net/NetworkClient';
import type { Keyed } from '#main/player/records';
import { teamRaidBuffConfigs } from '#main/tables/initConfig';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { tellWhy } from '#main/ui/notices/tellWhy';

/** The buff that is on in the player's room. */
export abstract class TeamBuff extends RaidTasks {
  /** Today's buff ids, keyed "level1", "level2" and so on. */
  TeamRaidBuff: Keyed<string> | undefined;
  /** Developer tool: another buff than the room's. */
  GMBuffId: string | undefined;

  protected roomBuffId = '1010';
  /** Keyed "B1001", "B1002" and so on. */
  private readonly buffValues: Keyed<BuffValues> = {};

  abstract get isTeam(): boolean;

  get buffId(): string {
    return this.GMBuffId ?? this.roomBuffId;
  }

  /** Returns zeros for every buff but the active one, and outside a room. */
  getBuff(id: number | string): BuffValues {
    return (this.isTeam && String(id) === this.buffId && this.buffValues[`B${id}`]) || NO_VALUES;
  }

  getBuffType(id: number, n: 1 | 2 | 3 | 4 = 1): number {
    return this.isTeam ? this.getBuff(id)[`val${n}`] : 0;
  }

  /** Returns fresh affixes for one enemy. */
  createBuff(): MMonsterDebuffExcelData[] {
    return MMonsterDebuffExcelData.parseList(enemyRules[this.buffId]?.(this.getBuff(this.buffId)) ?? []);
  }

  /** Fetches the day's buffs once. `done` gets true if raids are closed. */
  teamRaidBuffList(done: (isRefused?: true) => void): void {
    if (this.TeamRaidBuff) {
      done();
      return;
    }
    NetworkClient.DoGamePostAsync('task_getTeamRaidBuffList', {}, ({ r, TeamRaidBuff }) => {
      this.TeamRaidBuff = TeamRaidBuff;
      done(r === 0 ? undefined : true);
      if (r !== 0) tellWhy(r, 'teamraidnoopen');
    });
  }

  protected initConfig(): void {
    for (const { _id, val1, val2, val3, val4 } of teamRaidBuffConfigs.GetArrConfig()) {
      this.buffValues[`B${_id}`] = { val1, val2, val3, val4 };
    }
  }

  // Nothing calls the members below

  get teamraidBuffId(): string {
    return this.buffId;
  }

  get teamraidBuff(): ConfigRow<'TeamRaidBuff'> | undefined {
    return this.isTeam ? teamRaidBuffConfigs.GetConfig(this.roomBuffId) : undefined;
  }
}
