import { RechargeModel } from '#game/recharge/screen/RechargeModel';
import type { RechargeUI } from '#game/recharge/screen/RechargeUI';

/** Runs the empty recharge screen. Nothing uses this class. */
export class RechargeCtrl {
  readonly model = new RechargeModel();

  constructor(private readonly view: RechargeUI) {}

  close(): void {
    this.view.close();
  }
}
