import type { Label } from '#engine/widgets/Label';
import { UICmpt } from '#main/ui/UICmpt';

/** A title between the cells of a shop list. Its parameter is the text. */
export class ShopItemTitleCmpt extends UICmpt {
  declare _params: string;
  title: Label;

  override start(): void {
    this.title.string = this._params;
  }
}
