/*
 * Fills a purchase dialog with texts, a price and an item icon, and reports the confirmation to
 * the caller. Nothing is paid here: the callback `fun` has to do that.
 */
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { itemIconPath, showIcon } from '#game/city/cells/cellParts';
import { UICmpt } from '#main/ui/UICmpt';

interface TipsCostParams {
  title: string;
  info: string;
  btnSureLabel?: string;
  btnCancelLabel?: string;
  cost: string | number;
  icon: string;
}

/** Purchase confirmation dialog. */
export class TipsCostCmpt extends UICmpt {
  declare _params: TipsCostParams;
  title: Label;
  info: Label;
  btnSureLabel: Label;
  btnCancelLabel: Label;
  costLabel: Label;
  itemSprite: Sprite;

  override start(): void {
    const { title, info, btnSureLabel, btnCancelLabel, cost, icon } = this._params;
    this.title.string = title;
    this.info.string = info;
    this.costLabel.string = String(cost);
    // Without a label of its own, the button keeps the text it already has.
    if (btnSureLabel) this.btnSureLabel.string = btnSureLabel;
    if (btnCancelLabel) this.btnCancelLabel.string = btnCancelLabel;
    showIcon(this.itemSprite, itemIconPath({ icon }));
  }

  onTap(): void {
    // Closing comes before the callback, so whatever the callback opens isn't affected by this
    // call.
    this.doClose();
    this.fun?.call(this.target);
  }
}
