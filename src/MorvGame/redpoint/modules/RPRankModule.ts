/*
 * Makes the rank button's badge from a single item that is the module's root, so `buildItems` has
 * nothing to add and refreshes go straight to `_root`.
 */
import { NewFeatureItem } from '#game/redpoint/modules/NewFeatureItem';
import { RPRankRoot } from '#game/redpoint/nodeNames';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointModule } from '#game/redpoint/RedPointModule';

export class RPRankRootItem extends NewFeatureItem {
  constructor() {
    super(RPRankRoot, undefined, RedPointName.Rank, [EmRPCondition.UpdateBtnRank]);
  }
}

/** The badge of the rank button. */
export class RPRankModule extends RedPointModule {
  constructor() {
    super(new RPRankRootItem());
  }

  /**
   * The default has to be among the `updates` given above, or the item would ignore it.
   */
  refreshRedPoint(condition = EmRPCondition.UpdateBtnRank): void {
    this._root.conditionCheck(condition);
  }
}
