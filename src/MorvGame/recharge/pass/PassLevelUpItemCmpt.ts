import type { Label } from '#engine/widgets/Label';
import { textByIndex } from '#main/lang/textByKey';
import { UICell } from '#main/ui/UICell';

const LEVELS = 69;

/** A reward cell for levels of the battle pass. */
export class PassLevelUpItemCmpt extends UICell {
  declare _params: string | number | undefined;
  count: Label;

  override start(): void {
    this.count.string = textByIndex(LEVELS, this._params ?? '1');
  }
}
