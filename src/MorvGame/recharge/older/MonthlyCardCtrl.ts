import { MonthlyCardModel } from '#game/recharge/older/MonthlyCardModel';
import type { MonthlyCardUI } from '#game/recharge/older/MonthlyCardUI';

/** Runs the empty screen of the monthly cards. */
export class MonthlyCardCtrl {
  readonly model = new MonthlyCardModel();

  constructor(private readonly view: MonthlyCardUI) {}

  close(): void {
    this.view.close();
  }
}
