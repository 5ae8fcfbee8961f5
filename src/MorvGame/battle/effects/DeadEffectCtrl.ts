import type { Point } from '#engine/Matrix';
import type { CombatAreaCtrl } from '#game/battle/area/CombatAreaCtrl';
import type { DeadEffectView } from '#game/battle/effects/DeadEffectView';

/** The burst where an enemy died. */
export class DeadEffectCtrl {
  private _areaCtrl: CombatAreaCtrl | undefined;

  constructor(readonly view: DeadEffectView) {}

  setAreaCtrl(area: CombatAreaCtrl): void {
    this._areaCtrl = area;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.view.node.setPosition(x, y);
  }

  /** Called by the view when its time is up. */
  viewOnDestroy(): void {
    this._areaCtrl?.removeDeadEffect(this);
    this._areaCtrl = undefined;
  }

  /** Destroys an effect that still shows when the battle ends. */
  doDestroy(): void {
    this._areaCtrl = undefined;
    this.view.node?.destroy();
  }
}
