/*
 * Deals the blast charge's damage to the enemies it affects and lights one burning field at the
 * first of them. The field is a meteor debuff, built with a meteor skill made just for it, while
 * its range, time and strength come from the trap's values.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSMeteorCtrl } from '#game/skills/meteor/CSMeteorCtrl';
import { CSMeteorModel } from '#game/skills/meteor/CSMeteorModel';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { TrapCtrl } from '#game/skills/traps/TrapCtrl';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** The id under which the damage list names it. */
const BLAST_CHARGE = 1302;

/** The blast charge's damage, and the burning field that it leaves. */
export class ExplosiveBoomCtrl extends TrapCtrl {
  /**
   * However many enemies the blast hits, only one field is left.
   */
  private hasFired = false;

  protected override affect(enemy: CEnemyCtrl): void {
    const factor = this.view.values[6];
    // Rounded up: an attack of 101 with a factor of 1.5 deals 152. A missing or zero factor leaves
    // the plain attack.
    const damage = factor ? Math.ceil(this.attack * factor) : this.attack;
    Combat.model.combatData.damageOf(BLAST_CHARGE).total += damage;
    enemy.beingHit(damage, false, 0);
    if (!this.hasFired) this.fire(enemy);
  }

  /** Borrows the meteor's burning ash. */
  private fire(enemy: CEnemyCtrl): void {
    this.hasFired = true;
    const { values } = this.view;
    const param = new DebuffParam();
    param.id = Debuff.burningGround;
    param.range = values[3] || 100;
    param.time = values[4] || 10;
    // Value 5 is a divisor: 3 gives 333, and a missing or zero one gives 1000.
    param.percentage = Math.floor(1000 / (values[5] || 1));

    const meteor = new CSMeteorModel(EmSkillGroup.Meteor, 1, LogicFormula.calculateTotalAttack());
    meteor.countFor(BLAST_CHARGE);
    const field = new CDebuffModel(Debuff.burningGround);
    field.setSkill(new CSMeteorCtrl(meteor, Combat.player, Combat.combatSystem));
    field.setTarget(enemy);
    field.setBulletType(EmBulletType.BurnMeteor);
    field.setDebuffParam(param, true);
    field.wallDamage = Math.ceil(this.attack * (values[7] ?? 0));
    field.setPosition(this.node);
    field.initProperty();
    Combat.debuffSystem.addDebuff(Debuff.burningGround, field);
  }
}
