import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import { UICell } from '#main/ui/UICell';

/** A reward cell for levels that the battle pass rises by. */
export class PassLevelUpItemCmpt extends UICell {
  declare _params: string | number | undefined;
  count: Label;

  override start(): void {
    this.count.string = lang.format('zsdj', this._params ?? '1');
  }
}
