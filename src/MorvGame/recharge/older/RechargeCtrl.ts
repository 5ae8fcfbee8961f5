/*
 * Gives the screen its model and hands the screen's own close request back to the view.
 */
import { RechargeModel } from '#game/recharge/older/RechargeModel';
import type { RechargeUI } from '#game/recharge/older/RechargeUI';

/** Runs the empty recharge screen. */
export class RechargeCtrl {
  readonly model = new RechargeModel();

  constructor(private readonly view: RechargeUI) {}

  close(): void {
    this.view.close();
  }
}
