/*
 * Adds one row for each chest in the reward table, in the order that GetArrConfig returns them,
 * and hands the row its table entry, from which it draws its level, points and rewards.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { addRow } from '#game/modes/raid/addRow';
import { TeamraidTaskRewardItemCmpt } from '#game/modes/raid/tasks/TeamraidTaskRewardItemCmpt';
import { teamRaidAchievementRewardsConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists all chests of the raid's tasks. */
export class TeamraidTaskRewardCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    for (const chest of teamRaidAchievementRewardsConfigs.GetArrConfig()) {
      addRow(this.list, this.itemPrefab, TeamraidTaskRewardItemCmpt, chest);
    }
  }
}
