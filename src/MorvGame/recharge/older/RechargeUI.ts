import type { Node } from '#engine/Node';
import { RechargeCtrl } from '#game/recharge/older/RechargeCtrl';
import { BaseView } from '#main/ui/BaseView';

/** An empty screen with a title. Each offer is sold on a screen of its own. */
export class RechargeUI extends BaseView {
  readonly ctrl = new RechargeCtrl(this);
  title: Node;

  onTapClose(): void {
    this.ctrl.close();
  }
}
