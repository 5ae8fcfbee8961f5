/*
 * Shows a price between two pieces of text and reports whether the player agreed. `show` copies
 * the parameters into the labels, leaving title and colour alone when they are not given. Both
 * buttons close the panel first and then run their optional callback with `target` as `this`.
 */
import type { Color } from '#engine/color';
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import type { Wording } from '#main/lang/TextKey';
import { UICmpt } from '#main/ui/UICmpt';

export interface DialogParams {
  title?: string;
  /** The texts before and after the price. */
  langFront: Wording;
  langAfter: Wording;
  count: number | string;
  countColor?: Color;
  sureFun?(): void;
  cancelFun?(): void;
}

/** Asks whether to spend diamonds. */
export class DialogCmpt extends UICmpt {
  /**
   * Only states the type; `declare` creates no field on the instance.
   */
  declare _params: DialogParams;
  titleStr: Label;
  frontLabel: Label;
  afterLabel: Label;
  countLabel: Label;

  override start(): void {
    this.show();
  }

  show(): void {
    const { title, langFront, langAfter, count, countColor } = this._params;
    if (title) this.titleStr.string = title;
    this.frontLabel.string = lang.format(langFront);
    this.afterLabel.string = lang.format(langAfter);
    this.countLabel.string = String(count);
    if (countColor) this.countLabel.color = countColor;
  }

  onSure(): void {
    this.doClose();
    this._params.sureFun?.call(this.target);
  }

  onCancel(): void {
    this.doClose();
    this._params.cancelFun?.call(this.target);
  }
}
