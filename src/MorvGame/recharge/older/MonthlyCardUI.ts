import type { Node } from '#engine/Node';
import { MonthlyCardCtrl } from '#game/recharge/older/MonthlyCardCtrl';
import { BaseView } from '#main/ui/BaseView';

/** An empty screen with a title. The cards are sold in the special offers. */
export class MonthlyCardUI extends BaseView {
  readonly ctrl = new MonthlyCardCtrl(this);
  title: Node;

  onTapClose(): void {
    this.ctrl.close();
  }
}
