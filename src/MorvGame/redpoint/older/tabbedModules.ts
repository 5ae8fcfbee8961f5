/*
 * Builds badge trees of two levels under a root: a group for each tab and three cells in each
 * group. A refresh names the tab and the cell, and the group passes the module's one update
 * condition on to that cell, whose rule then takes 1 off its count.
 */
import { keyMaker } from '#game/redpoint/nodeNames';
import { CellGroup } from '#game/redpoint/older/RuleItem';
import { EmRPCondition } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';

export const RPActivityRoot = 'ActivityRoot';
export const RPActivityDaily = 'ActivityDaily';
export const RPActivityFuLi = 'ActivityFuLi';
export const RPActivityRecharge = 'ActivityRecharge';
/** The same as the funds'; the groups' names keep the cells apart. */
export const RPActivityPrefix = 'RPFundPrefix';
export const RPActivityKey = keyMaker(RPActivityPrefix);

export const RPFundRoot = 'FundRoot';
export const RPGrowFund_1 = 'GrowFund_1';
export const RPGrowFund_2 = 'GrowFund_2';
export const RPGrowFund_3 = 'GrowFund_3';
export const RPLevelFund_1 = 'LevelFund_1';
export const RPLevelFund_2 = 'LevelFund_2';
export const RPLevelFund_3 = 'LevelFund_3';
export const RPFundPrefix = 'RPFundPrefix';
export const RPFundKey = keyMaker(RPFundPrefix);

/** The badges of a screen whose tabs have three cells each. */
class TabbedModule extends RedPointModule<CellGroup> {
  constructor(
    rootName: string,
    private readonly groups: readonly string[],
    private readonly prefix: string,
    private readonly update: EmRPCondition,
  ) {
    super(new RedPointItem(rootName));
  }

  /**
   * Cells are numbered from 1 to 3. An unknown tab or cell is ignored.
   */
  refreshRedPoint(group: string, cell: number): void {
    this._items.get(group)?.refreshRedPoint(this.update, cell);
  }

  /**
   * Reads fields that are assigned only after `super` returns, so the base constructor must not
   * call this.
   */
  protected override buildItems(): void {
    for (const group of this.groups)
      this._items.set(group, new CellGroup(group, this._root, this.prefix, this.update));
  }
}

export class RPActivityModule extends TabbedModule {
  constructor() {
    const groups = [RPActivityDaily, RPActivityFuLi, RPActivityRecharge];
    super(RPActivityRoot, groups, RPActivityPrefix, EmRPCondition.UpdateActivityData);
  }
}

export class RPFundModule extends TabbedModule {
  constructor() {
    // Each name is the key for a refresh and also goes into the cells' node names, so a duplicate
    // would replace the earlier group in the map.
    const groups = [RPGrowFund_1, RPGrowFund_2, RPGrowFund_3, RPLevelFund_1, RPLevelFund_2, RPLevelFund_3];
    super(RPFundRoot, groups, RPFundPrefix, EmRPCondition.UpdateFundData);
  }
}
