/*
 * Flies a lightning dart along the line set at loading, and spends its penetration on the enemies
 * it hits. `shootBolts` sets that penetration on the model.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { CLightningBoltView } from '#game/skills/lightningBolt/CLightningBoltView';
import type { BulletKind } from '#game/skills/volley';

const SPEED_SHARE = 0.8;
const DEFAULT_SPEED = 440;
const SCALE = 0.3;

/** A dart of lightning that flies straight and pierces. Several skills launch it. */
export class CLightningBoltCtrl extends CBulletCtrl<CLightningBoltView> {
  override viewOnLoaded(): void {
    const { model, view } = this;
    // A speed of 0 or none falls back to the default, so such a bolt flies at 0.8 * 440 = 352.
    model.speed = SPEED_SHARE * (model.speed || DEFAULT_SPEED);
    this.placeAndAim();
    view.setScale(SCALE);
    view.showByBulletType(this.bulletType);
  }

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    this.usePenetration(enemy);
  }
}

export const lightningBolt: BulletKind<CLightningBoltCtrl> = {
  prefab: 'prefab/combat/Bullet/LightningBolt',
  View: CLightningBoltView,
  Ctrl: CLightningBoltCtrl,
  layer: ShowLayer.Skill,
};
