import { Combat } from '#game/battle/Combat';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { IceFallView } from '#game/skills/iceCone/IceFallView';
import type { BulletKind } from '#game/skills/volley';
import { Core } from '#main/core/Core';

/** After this long, an enemy that has left can be hit again. */
const CONTACT_RESET = 0.2;

/** One pillar of an ice curtain. It stands until its hits are used up or the next curtain falls. */
export class IceFallCtrl extends CBulletCtrl<IceFallView> {
  private contactReset = CONTACT_RESET;

  override viewOnLoaded(): void {
    const { model } = this;
    this.view.setPosition(model.position);
    model.penetrate = Combat.triggerSystem.getDamageCount(model.skill.model, this.bulletType);
    this.onMsg();
  }

  doDestroyWithNew(): void {
    this.offMsg();
    if (this.isDead()) return;
    this.view.stopDamage();
    this.disappear();
  }

  override doDestroy(): void {
    super.doDestroy();
    this.offMsg();
  }

  protected override doStateActive(dt: number): void {
    super.doStateActive(dt);
    this.view.fall();
  }

  protected override doStateWorking(dt: number): void {
    this.contactReset -= dt;
    if (this.contactReset > 0) return;
    this.contactReset = CONTACT_RESET;
    this.view.clearEnemy();
  }

  /** Unlike a cone, it can't be intercepted. */
  protected override afterHit(): void {
    this.view.shake();
    if (this.model.penetrate > 0) this.model.penetrate--;
    else this.doDestroyWithNew();
  }

  private onMsg(): void {
    Core.message.on('IceFallNew', this.doDestroyWithNew, this);
  }

  private offMsg(): void {
    Core.message.off('IceFallNew', this.doDestroyWithNew, this);
  }
}

export const iceFall: BulletKind<IceFallCtrl> = {
  prefab: 'prefab/combat/Bullet/IceFall',
  View: IceFallView,
  Ctrl: IceFallCtrl,
  layer: ShowLayer.Skill,
};
