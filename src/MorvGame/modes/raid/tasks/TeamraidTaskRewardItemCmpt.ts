/*
 * Draws a chest's table entry once, when the row starts, with one item cell created for each
 * reward. The claimed mark comes from the raid record and isn't updated while the row stays open.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { nextChestLevel } from '#game/modes/raid/tasks/taskRules';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

/** One chest: its level, the points that it needs and its rewards. */
export class TeamraidTaskRewardItemCmpt extends UICmpt {
  declare _params: ConfigRow<'TeamRaidAchievementRewards'>;
  level: Label;
  count: Label;
  itemList: Node;
  itemPrefab: Prefab;
  claimed: Node;

  override start(): void {
    const { _id, points, rewards } = this._params;
    this.level.string = String(_id);
    this.count.string = String(points);
    // Chests count as claimed in order of level: if the next one is 3, then 1 and 2 carry the
    // mark.
    this.claimed.active = Number(_id) < nextChestLevel();
    for (const { id, count } of rewards) {
      const cell = this.itemPrefab.create();
      this.itemList.addChild(cell);
      cell.getComponent(ItemCmpt)!.showReward(id, count);
    }
  }
}
