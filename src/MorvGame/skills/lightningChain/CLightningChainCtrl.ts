import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { CLightningChainView } from '#game/skills/lightningChain/CLightningChainView';
import { EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';
import { MathUtils } from '#main/core/util/MathUtils';

const STRIKES = 3;
const FIRST_STRIKE = 0.15;
const STRIKE_INTERVAL = 0.35;

/** One link of a chain. It strikes its target three times; a `LightningChainA` hits all it touches instead. */
export class CLightningChainCtrl extends CBulletCtrl<CLightningChainView> {
  private _duration = FIRST_STRIKE + STRIKE_INTERVAL * (STRIKES - 1);
  /** Seconds until the next strike. */
  private _damageProduce = FIRST_STRIKE;
  private _damageCount = this.hitsByContact ? 0 : STRIKES;

  override viewOnLoaded(): void {
    const { position, targetPosition } = this.model;
    this.placeAndAim();
    // A chain without another enemy leaps from its victim to the same victim.
    this.view.showByBulletType(this.bulletType, MathUtils.distancePoint(position, targetPosition) || 1);
  }

  override viewOnStart(): void {
    if (this.hitsByContact) this.view.startOnceDamage();
    super.viewOnStart();
  }

  protected override doStateWorking(dt: number): void {
    this._damageProduce -= dt;
    if (this._damageCount > 0 && this._damageProduce <= 0) this.strikeTarget();
    if (this._duration > 0) this._duration -= dt;
    else this.finish();
  }

  protected override endAtSideWall(): void {
    this._duration = 0;
  }

  private get hitsByContact(): boolean {
    return this.bulletType === EmBulletType.LightningChainA;
  }

  private strikeTarget(): void {
    const { target } = this.model;
    this._damageCount--;
    // Keeps the overshoot, or long updates would push the last strike past the link's end.
    this._damageProduce += STRIKE_INTERVAL;
    if (target && !target.isDead()) this.hitTheTarget(target.uniqueId);
    else this._damageCount = 0;
  }
}

export const chainLink: BulletKind<CLightningChainCtrl> = {
  prefab: 'prefab/combat/Bullet/LightningChain',
  View: CLightningChainView,
  Ctrl: CLightningChainCtrl,
  layer: ShowLayer.Skill,
};
