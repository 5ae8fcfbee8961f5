import type { Node } from '#engine/Node';
import { MonthlyCardCtrl } from '#game/recharge/cards/MonthlyCardCtrl';
import { BaseView } from '#main/ui/BaseView';

/** An empty screen with a title. Nothing uses this class: the cards are sold in the special offers. */
export class MonthlyCardUI extends BaseView {
  readonly ctrl = new MonthlyCardCtrl(this);
  title: Node;

  onTapClose(): void {
    this.ctrl.close();
  }
}
