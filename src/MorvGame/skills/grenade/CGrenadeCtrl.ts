import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { BulletState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { rolls } from '#game/skills/chance';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { CGrenadeView } from '#game/skills/grenade/CGrenadeView';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';
import { MathUtils } from '#main/core/util/MathUtils';

const FLIGHT_SECONDS = 1.6;
const BLAST_SECONDS = 0.2;
const ABOVE_FEET = 16;

/** `arc` is the height of the flight's middle point, relative to the distance thrown. */
const THROWN = { size: 1, arc: 1.35 };
const BOUNCED = { size: 0.8, arc: 1.15 };

/** Each may give a thrown grenade an extra hit on all its victims. */
const EXTRA_HIT_TRIGGERS = [1261, 1282];

const smoke: Aftermath = { prefab: 'prefab/combat/effect/GrenadeSmoke', child: 'smoke', seconds: 0.75 };

/** Flies to where its target stood at the throw, and hurts every enemy that touches its blast. */
export class CGrenadeCtrl extends CBulletCtrl<CGrenadeView> {
  /** Seconds of flight, then the seconds left of the blast. */
  private _totalTime = FRACTIONAL_ZERO;
  private _middlePos: Point;
  private _endPos: Point;
  /** Shares of the damage in thousandths, rolled at the first hit. */
  private extraHits: number[] | undefined;
  private readonly flight = this.bulletType === EmBulletType.GrenadeBounce ? BOUNCED : THROWN;

  override viewOnLoaded(): void {
    this.view.setPosition(this.model.position);
    this.view.setScale(this.flight.size);
    this.showRange(this.model.damageRangeRadius, '#ff0000');
  }

  override collisionWithWall(): void {}

  protected override doStateActive(dt: number): void {
    const { model } = this;
    model.updateTargetPosition();
    this._endPos = { x: model.targetPosition.x, y: model.targetPosition.y + ABOVE_FEET };
    this._middlePos = MathUtils.centerPoint(model.position, this._endPos);
    this._middlePos.y += MathUtils.distancePoint(model.position, this._endPos) * this.flight.arc;
    this.view.showFlight(this._endPos, this.growth);
    super.doStateActive(dt);
  }

  /** Each step starts from the current position, so the grenade shoots up and then drops slowly. */
  protected override doStateWorking(dt: number): void {
    this._totalTime += dt;
    if (this._totalTime > FLIGHT_SECONDS) {
      this.explode();
      return;
    }
    const { position } = this.model;
    const f = this._totalTime / FLIGHT_SECONDS;
    const [here, middle, end] = [(1 - f) ** 2, 2 * f * (1 - f), f * f];
    position.x = here * position.x + middle * this._middlePos.x + end * this._endPos.x;
    position.y = here * position.y + middle * this._middlePos.y + end * this._endPos.y;
    this.view.glideTo(position);
  }

  protected override doStateWaiting(dt: number): void {
    this._totalTime -= dt;
    if (this._totalTime <= 0) this.finish();
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    const { debuffDamage } = this.model.skill.model.wallParams;
    const isWallSkill = this.bulletType === EmBulletType.GrenadeWallSkinSkill2;
    this.extraHits ??= this.rollExtraHits();
    super.hurt(enemy, (isWallSkill && debuffDamage) || damage, crit);
    for (const share of this.extraHits) super.hurt(enemy, (damage * share) / 1000, crit);
  }

  /** The factor by which cards widen the blast. */
  private get growth(): number {
    return scaled(1, this.model.skill.model.cardSum(1, EmSkillCard.Card276));
  }

  private explode(): void {
    const { model, view } = this;
    const size = this.flight.size * this.growth;
    // At a high game speed, the last step ends well above the target.
    model.setPosition(this._endPos);
    view.setPosition(model.position);
    view.setScale(size);
    view.enterPhaseTwo();
    showAftermath(smoke, model.position, size);
    this._totalTime = BLAST_SECONDS;
    this._state = BulletState.Waiting;
    this.playEffect('S11');
  }

  private rollExtraHits(): number[] {
    if (this.bulletType !== EmBulletType.Grenade) return [];
    return EXTRA_HIT_TRIGGERS.flatMap((id) => {
      const trigger = this.model.skill.getTrigger(id);
      return trigger && rolls(trigger.value()) && trigger.value(2) > 0 ? trigger.value(2) : [];
    });
  }
}

export const grenade: BulletKind<CGrenadeCtrl> = {
  prefab: 'prefab/combat/Bullet/Grenade',
  View: CGrenadeView,
  Ctrl: CGrenadeCtrl,
  layer: ShowLayer.Skill,
};
