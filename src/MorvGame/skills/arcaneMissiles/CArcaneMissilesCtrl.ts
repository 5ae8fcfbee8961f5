/*
 * Aims a missile once, when its view has loaded, then moves it on each working update; a hit
 * spends penetration and plays a sound or effect by key, and the exported kind ties this
 * controller to its prefab, view and layer.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CArcaneMissilesView } from '#game/skills/arcaneMissiles/CArcaneMissilesView';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import type { BulletKind } from '#game/skills/volley';

/** A missile that flies straight, without following its target. */
export class CArcaneMissilesCtrl extends CBulletCtrl<CArcaneMissilesView> {
  override viewOnLoaded(): void {
    this.placeAndAim();
    // One prefab serves several bullet types, so the look depends on this call.
    this.view.showByBulletType(this.bulletType);
  }

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    this.usePenetration(enemy);
    this.playEffect('S34');
  }
}

export const arcaneMissile: BulletKind<CArcaneMissilesCtrl> = {
  prefab: 'prefab/combat/Bullet/ArcaneMissiles',
  View: CArcaneMissilesView,
  Ctrl: CArcaneMissilesCtrl,
  layer: ShowLayer.Skill,
};
