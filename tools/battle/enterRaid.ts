import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { teamRaidLevelsConfigs } from '#main/tables/initConfig';

/** Starts a raid alone, at the highest difficulty that a player at this campaign level may play. */
export function enterRaid(level: number): void {
  const raid = TeamRaidMgr.Instance;
  const difficulty = Number(teamRaidLevelsConfigs.GetConfigUnlock(level - 1) ?? 1);
  raid.withRoom(difficulty, () => raid.sendGameStart());
}
