import type { Point } from '#engine/Matrix';
import { BEAM_LENGTH, CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { CElectricShockView } from '#game/skills/electricShock/CElectricShockView';
import type { BulletKind } from '#game/skills/volley';
import { MathUtils } from '#main/core/util/MathUtils';

/** A short arc from a point to one enemy, which it strikes once. Several skills launch it. */
export class CElectricShockCtrl extends CBulletCtrl<CElectricShockView> {
  private _duration = 0.25;
  /** Seconds until the strike. */
  private _damageProduce = 0.15;

  /** Moves the arc's start; the view follows on the next update. */
  setNewPosition(point: Readonly<Point>): void {
    this.model.setPosition(point);
  }

  override viewOnLoaded(): void {
    this.view.setPosition(this.model.position);
    this.view.setScale(0.4);
  }

  override viewOnStart(): void {
    this.stretch();
    super.viewOnStart();
  }

  protected override doStateWorking(dt: number): void {
    const { target } = this.model;
    if (target?.isDead() || this._duration <= 0) {
      this.disappear();
      return;
    }
    this._duration -= dt;
    this.stretch();
    if (this._damageProduce <= 0) return;
    this._damageProduce -= dt;
    if (target && this._damageProduce <= 0) this.hitTheTarget(target.uniqueId);
  }

  /** The length follows the target, while the direction stays on the point aimed at. */
  private stretch(): void {
    const { target, position } = this.model;
    this.view.setPosition(position);
    if (!target || target.isDead()) return;
    this.placeAndAim();
    this.view.setScale(MathUtils.distancePoint(position, target.getWeaknessPointPosition()) / BEAM_LENGTH, 1);
  }
}

export const electricShock: BulletKind<CElectricShockCtrl> = {
  prefab: 'prefab/combat/Bullet/ElectricShock',
  View: CElectricShockView,
  Ctrl: CElectricShockCtrl,
  layer: ShowLayer.Field,
  takesNodeLate: true,
};
