/*
 * Fills the list with a row for each kind of plan, in the order of the array; the row gets its
 * kind as a parameter and handles choosing and saving by itself.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { addRow } from '#game/modes/raid/addRow';
import { TeamraidPlanItemCmpt } from '#game/modes/raid/lobby/TeamraidPlanItemCmpt';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import { UICmpt } from '#main/ui/UICmpt';

/** Chooses the plans that the player raids with. */
export class TeamraidPlanCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    for (const type of [RaidPlan.Equipment, RaidPlan.Lineup, RaidPlan.Skin]) {
      addRow(this.list, this.itemPrefab, TeamraidPlanItemCmpt, type);
    }
  }
}
