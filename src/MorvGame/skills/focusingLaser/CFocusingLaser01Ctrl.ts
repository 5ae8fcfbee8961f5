/*
 * Lets a beam start at the end of another one and move to new enemies without disturbing the main
 * beam. Each working step first checks the beam it is joined to, if there is one, takes its start
 * from that beam's target point, and then runs the base class's tick logic. `skinBeam` keeps the
 * prefab and view of the base beam and swaps in this controller.
 */
import { Combat } from '#game/battle/Combat';
import type { Damage } from '#game/battle/damage';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CFocusingLaserCtrl, focusingBeam } from '#game/skills/focusingLaser/CFocusingLaserCtrl';
import { EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** A gem's additional beam, or the one that is chained to its end. */
export class CFocusingLaser01Ctrl extends CFocusingLaserCtrl {
  private ctrlBegin: CFocusingLaserCtrl | undefined;

  /** This beam then starts where the other one ends, and dies with it. */
  setBeginBullet(beam: CFocusingLaserCtrl): void {
    this.ctrlBegin = beam;
  }

  protected override doStateWorking(dt: number): void {
    if (this.ctrlBegin?.isDead()) {
      this.dead();
      return;
    }
    const start = this.ctrlBegin?.getTargetPosition();
    if (start) this.setNewPosition(start);
    super.doStateWorking(dt);
  }

  protected override lengthen(): void {
    super.lengthen();
    // These are whole ticks, so they skip the conversion from seconds that the base class makes.
    const ticks = Combat.triggerSystem.getDamageCount(this.skill.model, this.bulletType);
    if (ticks > 0) this.model.increaseDamageCount(ticks);
  }

  /**
   * Only the beam from the hero moves on; a chained one ends with its target. Unlike the base
   * version, this leaves the skill's `_enemy` and `_flag` alone, which belong to the main beam.
   */
  protected override takeNewTarget(): CEnemyCtrl | undefined {
    return this.bulletType === EmBulletType.FocusingLaserSkinSkill ? this.turnToNextEnemy() : undefined;
  }

  protected override bystanderDamage(enemy: CEnemyCtrl): Damage {
    return Combat.combatSystem.calcSkillDamage(this, enemy);
  }
}

export const skinBeam: BulletKind<CFocusingLaser01Ctrl> = { ...focusingBeam, Ctrl: CFocusingLaser01Ctrl };
