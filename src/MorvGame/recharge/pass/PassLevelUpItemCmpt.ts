import type { Label } from '#engine/widgets/Label';
import { UICell } from '#main/ui/UICell';

/** A reward cell for levels that the battle pass rises by. */
export class PassLevelUpItemCmpt extends UICell {
  declare _params: string | number | undefined;
  count: Label;

  override start(): void {
    this.count.string = `+${this._params ?? 1}`;
  }
}
