import type { ProgressLine } from '#game/recharge/ProgressLine';
import { PassWordItemCmpt } from '#game/recharge/pass/PassWordItemCmpt';
import { currentPass } from '#game/recharge/pass/passState';

/** A level of the battle pass on the special offers, with its stretch of the progress line. */
export class PassWordItemNewCmpt extends PassWordItemCmpt {
  line: ProgressLine;

  override show(): void {
    if (!this.isValid) return;
    super.show();
    const ahead = Number(this._params) - Number(currentPass()?.level);
    this.line.show({ isFirst: this._params === '1', isReached: ahead <= 0, isNext: ahead === 1 });
  }
}
