import { MonthlyCardModel } from '#game/recharge/cards/MonthlyCardModel';
import type { MonthlyCardUI } from '#game/recharge/cards/MonthlyCardUI';

/** Runs the empty screen of the monthly cards. Nothing uses this class. */
export class MonthlyCardCtrl {
  readonly model = new MonthlyCardModel();

  constructor(private readonly view: MonthlyCardUI) {}

  close(): void {
    this.view.close();
  }
}
