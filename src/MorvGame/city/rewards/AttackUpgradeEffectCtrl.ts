/*
 * Holds the old power, the new power and their difference until the banner starts, then starts its
 * animation. Without an earlier setData the difference is 0, and the banner stays hidden.
 */
import type { AttackUpgradeEffectView } from '#game/city/rewards/AttackUpgradeEffectView';

export class AttackUpgradeEffectCtrl {
  private start = 0;
  private end = 0;
  private difference = 0;

  constructor(private view: AttackUpgradeEffectView) {}

  setData(start: number, end: number, difference: number): void {
    this.start = start;
    this.end = end;
    this.difference = difference;
  }

  onViewStart(): void {
    this.view.numberTween(this.start, this.end, this.difference);
  }

  // Nothing calls the members below

  setView(view: AttackUpgradeEffectView): void {
    this.view = view;
  }
}
