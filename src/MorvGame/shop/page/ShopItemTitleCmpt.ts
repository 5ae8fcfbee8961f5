import type { Label } from '#engine/widgets/Label';
import { UICell } from '#main/ui/UICell';

/** A title between the cells of a shop list. Its parameter is the text. */
export class ShopItemTitleCmpt extends UICell {
  declare _params: string;
  title: Label;

  override start(): void {
    this.title.string = this._params;
  }
}
