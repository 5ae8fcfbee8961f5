/*
 * Runs one lightning strike as a countdown in one spot. The controller places the view and sizes
 * its collider on load, shows the look while active, then counts down in the working state, where
 * it opens the damage window once and leaves an afterglow. lightningStrike bundles view,
 * controller, prefab and layer for launch.
 */
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { CLightningStrokeView } from '#game/skills/lightningStroke/CLightningStrokeView';
import { EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** The radius that the looks are drawn for. */
const STRIKE_RADIUS = 90;
/** The strike hits for this last part of its life. */
const HITTING_SECONDS = 0.15;

const AFTERGLOW_PREFAB = 'prefab/combat/effect/LightningAfterglow';
const strokeGlow: Aftermath = { prefab: AFTERGLOW_PREFAB, child: 'Stroke', seconds: 0.55 };
const judgmentGlow: Aftermath = { prefab: AFTERGLOW_PREFAB, child: 'Judgment', seconds: 0.55 };

/** Lightning from the sky. After a short charge it hits every enemy in its circle once. */
export class CLightningStrokeCtrl extends CBulletCtrl<CLightningStrokeView> {
  private _duration = 0.25;
  private _waitingSetCollider = true;

  override viewOnLoaded(): void {
    this.view.setPosition(this.model.position);
    this.view.setColliderRange(this.model.damageRangeRadius);
  }

  protected override doStateActive(dt: number): void {
    this.view.showByBulletType(this.bulletType, this.lookScale);
    super.doStateActive(dt);
  }

  protected override doStateWorking(dt: number): void {
    // The end is tested before dt is taken off, so a single long step that drops 0.25 below zero
    // still hits, and the strike finishes one step later.
    if (this._duration <= 0) {
      this.finish();
      return;
    }
    this._duration -= dt;
    // Damage starts once less than 0.15 of the 0.25 seconds is left, that is after about 0.1
    // seconds of charge. The flag keeps later steps from starting it again.
    if (!this._waitingSetCollider || this._duration >= HITTING_SECONDS) return;
    this._waitingSetCollider = false;
    this.view.startOnceDamage();
    const glow = this.bulletType === EmBulletType.ThunderOfJudgment ? judgmentGlow : strokeGlow;
    showAftermath(glow, this.model.position, this.lookScale);
  }

  protected override endAtSideWall(): void {
    // The next working step finishes the strike, and one that was still charging never hits.
    this._duration = 0;
  }

  private get lookScale(): number {
    // A damage radius of 180 gives 2, so the look is drawn at twice its size.
    return this.model.damageRangeRadius / STRIKE_RADIUS;
  }
}

export const lightningStrike: BulletKind<CLightningStrokeCtrl> = {
  prefab: 'prefab/combat/Bullet/LightningStroke',
  View: CLightningStrokeView,
  Ctrl: CLightningStrokeCtrl,
  layer: ShowLayer.Skill,
};
