/*
 * Shows one fund as a tab. Names and icons are set once at the start, while the red dot is worked
 * out again at each 'FundTypeRed', which `FundMgr` emits after a claim or a purchase.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { fundArt } from '#game/recharge/funds/fundViews';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { RES } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/** A tab of the fund screen. It has a name and an icon for each of its two states. */
export class FundTypeItemCmpt extends UICell {
  declare _params: ConfigRow<'FoundationType'>;
  names: Label[];
  icons: Sprite[];
  red: Node;

  override onEnable(): void {
    this.listen(gameEvents, 'FundTypeRed', this.showRed);
  }

  override start(): void {
    for (const label of this.names) label.string = this._params.name;
    // For a fund that isn't a mage fund the path is 'Activity/jijing/守卫基金按钮'.
    for (const icon of this.icons) RES.loadImgUiAsync(`${fundArt(this.getTypeId())}按钮`, icon);
    this.showRed();
  }

  getTypeId(): string {
    return this._params._id;
  }

  /**
   * Hands over the tab itself, so the receiver can ask it for `getTypeId`.
   */
  onChosen(): void {
    this.fun?.call(this.target, this);
  }

  private showRed(): void {
    this.red.active = FundMgr.Instance.hasCanReceiveType(this.getTypeId());
  }
}
