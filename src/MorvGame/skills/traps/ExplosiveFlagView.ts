import type { CircleCollider } from '#engine/contact/CircleCollider';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TrapCtrl, TrapLayer } from '#game/skills/traps/TrapCtrl';
import { TrapView } from '#game/skills/traps/TrapView';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

/** The taunting flag. Enemies that have touched its circle walk to it for as long as it stands. */
export class ExplosiveFlagView extends TrapView<CircleCollider> {
  static readonly prefab = 'prefab/combat/Bullet/ExplosiveFlag';
  static readonly skillId = 'wallskill1401';

  readonly ctrl: TrapCtrl = new TrapCtrl(this, TrapLayer.AmongEnemies);

  override update(dt: number): void {
    super.update(dt);
    this.blinkAtEnd();
  }

  protected onArmed(): void {
    this.cover(this.values[2] || 200, this.values[1] || 3);
    playEffect('S41');
  }

  protected override onEnemy({ model }: CEnemyCtrl): void {
    model.flag = this;
  }
}
