/*
 * Builds the equipment button's badge from a root and one child, which combines the possible
 * merges with the first visit. The condition passed to `refreshRedPoint` selects the child's rule.
 * Until `buildNodeTree` has made the child, refreshes do nothing.
 */
import { isUnseen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { keyMaker, RPEquipRoot } from '#game/redpoint/nodeNames';
import { RuleItem } from '#game/redpoint/older/RuleItem';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointHelper } from '#game/redpoint/RedPointHelper';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

export const RPEquipPrefix = 'EquipPrefix';
export const RPEquipKey = keyMaker(RPEquipPrefix);

const { All, Open, EquipMergerBtn, Update, UpdateLocalStorage } = EmRPCondition;

/** Returns how many of the two one-tap merges have something to merge. */
function merges(): number {
  return Number(LogicFormula.canMergeEquipment()) + Number(LogicFormula.canMergeGems());
}

/** Counts the possible merges and the first visit of the equipment page. */
export class RPEquipChildItem extends RuleItem {
  constructor(parent: RedPointItem) {
    // Ranges from 0 to 3: up to two merges, and one more while the page is unseen.
    const check = () => merges() + Number(isUnseen(RedPointName.Equipment));
    super(RPEquipKey('1'), parent, [EquipMergerBtn], {
      [All]: check,
      [Open]: check,
      // With both merges possible, a count of 0 gives 2 and a count of 2 gives 1. With none
      // possible, a lit badge gives -1.
      [EquipMergerBtn]: ({ count }) => merges() - Math.min(count, 1),
      [UpdateLocalStorage]: () => -1,
      // A lit badge gives -1 without looking at the merges; they matter only when the count is 0.
      [Update]: ({ count }) => (count > 0 ? -1 : merges()),
    });
  }

  override conditionCheck(condition: EmRPCondition): void {
    if (!isFeatureOpen(RedPointName.Equipment)) return;
    RedPointHelper.Inst.setCheckedRed(RedPointName.Equipment);
    super.conditionCheck(condition);
  }
}

export class RPEquipModule extends RedPointModule {
  constructor() {
    super(new RedPointItem(RPEquipRoot));
  }

  refreshRedPoint(condition: EmRPCondition): void {
    this._items.get(1)?.conditionCheck(condition);
  }

  protected override buildItems(): void {
    this._items.set(1, new RPEquipChildItem(this._root));
  }
}
