import { isUnseen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { EmRPCondition, type RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointHelper } from '#game/redpoint/RedPointHelper';
import { RedPointItem } from '#game/redpoint/RedPointItem';

const { All, Open, UpdateLocalStorage } = EmRPCondition;

/** Lit from the unlocking of a feature until the player has seen it. */
export class NewFeatureItem extends RedPointItem {
  /** `updates` are checked in the same way as `All` and `Open`. */
  constructor(
    nodeName: string,
    parent: RedPointItem | undefined,
    private readonly feature: RedPointName,
    private readonly updates: readonly EmRPCondition[] = [],
  ) {
    super(nodeName, parent, [...updates, UpdateLocalStorage]);
  }

  /** The argument of `UpdateLocalStorage`, if any, names the feature that was seen. */
  override conditionCheck(condition: EmRPCondition, argument?: unknown): void {
    const { feature } = this;
    if (!isFeatureOpen(feature)) return;
    if (condition === UpdateLocalStorage && typeof argument === 'string' && argument !== feature) return;
    RedPointHelper.Inst.setCheckedRed(feature);
    if (condition === UpdateLocalStorage) this.updateShowRed(false);
    else if ([All, Open, ...this.updates].includes(condition)) {
      this.updateCount(isUnseen(feature) ? 1 : -this.count);
    }
  }
}
