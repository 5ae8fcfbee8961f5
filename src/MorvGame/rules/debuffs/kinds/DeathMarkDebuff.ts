/*
 * Waits on a living target with no time limit, then passes its own skill, bullet type and
 * parameter to a new fire explosion at the weakness point and ends itself.
 */
import { Combat } from '#game/battle/Combat';
import { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';

/** Waits for its target to die, and explodes where it fell. */
export class DeathMarkDebuff extends CDebuffCtrl {
  protected override doStateIdle(): void {
    const { target } = this.model;
    if (!target || target.isDead()) {
      this.setToDead();
      return;
    }
    this.startWorking(Number.POSITIVE_INFINITY);
    Combat.debuffSystem.marks.show(Mark.Doomed, target, this.duration);
  }

  protected override doStateWorking(): void {
    const { target, skill, bulletType, debuffParam } = this.model;
    if (!target?.isDead()) return;
    // The blast is given a position but no target, so addDebuff finds nobody whose immunity or
    // invincibility could refuse it.
    const blast = new CDebuffModel(Debuff.fireExplosion);
    blast.setSkill(skill);
    blast.setBulletType(bulletType);
    blast.setDebuffParam(debuffParam);
    // The point is read in the update that first finds the target dead.
    blast.setBulletPosition(target.getWeaknessPointPosition());
    blast.initProperty();
    Combat.debuffSystem.addDebuff(blast.debuffType, blast);
    this.setToDead();
  }
}
