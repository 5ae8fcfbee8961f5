/*
 * Lists the reward rows of one rank type, each captioned with the ranks it covers. The table is
 * asked for the rows of that type, `fillCells` lays them out, and the manager works out each
 * caption.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { ActivityStriveRewardItemCmpt } from '#game/events/limit/ActivityStriveRewardItemCmpt';
import { LimitActivityMgr } from '#game/events/limit/LimitActivityMgr';
import { fillCells } from '#game/shop/RowCell';
import { limitRankingSingleRewardConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const REWARD_FAMILY = 'LRT1';

/** The rewards by rank of a championship or a Morv challenge. The parameter is its rank type. */
export class ActivityStriveRewardCmpt extends UICmpt {
  declare _params: string | number | undefined;
  list1: Node;
  rowPrefab: Prefab;

  override start(): void {
    const table = limitRankingSingleRewardConfig;
    const rows = table.GetRankTypeOrRankingTypeConfig(REWARD_FAMILY, this._params ?? '');
    fillCells(this.list1, rows, [this.rowPrefab, ActivityStriveRewardItemCmpt], (row, index) => {
      // The caption needs the whole `rows` list, since a range starts right after the previous
      // row's limit.
      row.rankText.string = LimitActivityMgr.Instance.paiRankText(table, rows, index);
    });
  }
}
