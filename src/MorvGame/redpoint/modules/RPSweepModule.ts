/*
 * Makes the sweep button's badge from one item without a parent. As that item is the module's
 * root, it can be checked even before `buildNodeTree`.
 */
import { NewFeatureItem } from '#game/redpoint/modules/NewFeatureItem';
import { RPSweepRoot } from '#game/redpoint/nodeNames';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointModule } from '#game/redpoint/RedPointModule';

export class RPSweepRootItem extends NewFeatureItem {
  constructor() {
    super(RPSweepRoot, undefined, RedPointName.Sweep, [EmRPCondition.UpdateBtnSweep]);
  }
}

/** The badge of the sweep button. */
export class RPSweepModule extends RedPointModule {
  constructor() {
    super(new RPSweepRootItem());
  }

  // Nothing calls the members below

  refreshRedPoint(condition = EmRPCondition.UpdateBtnSweep): void {
    // While the feature is locked, the item returns early and its count stays as it was.
    this._root.conditionCheck(condition);
  }
}
