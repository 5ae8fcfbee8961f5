/*
 * Turns a blow against the wall into lost health and shield, and into what the player sees. A blow
 * passes the trigger system's immunity and reduction before it reaches the battle model, and the
 * view then gets the numbers that the model holds. The view creates this controller, but the model
 * comes later through `setCombatModel`, which has to run before `beAttacked` or `gSet`. Messages
 * about healing, shields and maximum health redraw the wall until `doDestroy` ends the
 * subscriptions.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { DefensiveWallView } from '#game/battle/wall/DefensiveWallView';
import { WallImmunity } from '#game/rules/triggers/TriggerSystem';
import { Core } from '#main/core/Core';

/** Passes blows through the wall's defences to the battle model, and keeps the view up to date. */
export class DefensiveWallCtrl {
  private model: CombatModel;
  /**
   * Stays true once set, so that `GameFailed` goes out once although blows may keep landing on a
   * wall without health.
   */
  private isBroken = false;

  constructor(private readonly view: DefensiveWallView) {
    Core.message.on('DefensiveWallRestoreHP', this.onDefensiveWallRestoreHPEvent, this);
    Core.message.on('initShield', this.viewOnStart, this);
    Core.message.on('DefensiveWallMaxHP', this.onDefensiveWallMaxHPEvent, this);
  }

  setCombatModel(model: CombatModel): void {
    this.model = model;
    this.draw({ initial: true });
  }

  viewOnStart(): void {
    this.draw({ initial: true });
  }

  /** Until the heroes come, the wall lacks the health that their bonuses add. */
  onHeroArrived(): void {
    this.view.showBar();
  }

  /** In the space of the battlefield area. */
  getPosition(): Readonly<Point> {
    return this.view.node;
  }

  /** `closeCombat` is false for projectiles. */
  beAttacked(damage: number, enemyUniqueId: number | null, closeCombat: boolean): void {
    const { model } = this;
    const { triggerSystem } = Combat;
    triggerSystem.enemyWalkIntoWall(true);
    // Counts dodged blows too. A shown reminder sets this to -20, so it takes 21 more blows to
    // rise above 0, where the skill buttons may remind again.
    if (Combat.combatWall) Combat.combatWall.showWallSkillGuide++;
    Core.message.dispatchEvent('OnEnemyWalkIntoWall');

    const attacks = model.defensiveWallNumberOfAttacks;
    const attackerId = enemyUniqueId ?? 0;
    const immunity = triggerSystem.defensiveWallInjuryImmunity(attacks, attackerId);
    // A dodged blow leaves before the count of attacks, while one that is reduced to nothing still
    // adds to it.
    if (immunity === WallImmunity.Dodged) return;
    const injury = immunity === WallImmunity.None ? triggerSystem.defensiveWallReduceInjury(damage) : 0;
    if (injury <= 0) {
      model.addDefensiveWallNumberOfAttacks();
      return;
    }

    // If the attacker can't be found, the chips fly at x 0.
    const attackerX = Combat.enemySystem.getEnemyByUniqueId(attackerId)?.getPosition().x ?? 0;
    triggerSystem.defensiveWallSkill(injury, attackerId, closeCombat);
    // Health and shield are summed before and after, so the number shown is what the model really
    // took. From 100 health and 30 shield to 80 and 0, the loss is 130 - 80 - 0 = 50.
    const before = model.defensiveWallRemainingHP + model.shieldNow;
    model.setDefensiveWallRemainingHP(-injury);
    const loss = before - model.defensiveWallRemainingHP - model.shieldNow;
    this.view.showBlow(loss, attackerX, closeCombat);
    if (model.defensiveWallRemainingHP <= 0 && !this.isBroken) {
      this.isBroken = true;
      Core.message.dispatchEvent('GameFailed');
    }
    this.draw();
  }

  /** Adds to the wall's health and shield; for developers. */
  gSet(hp: number, shield: number): void {
    this.model.gSetWallHPShield(hp, shield);
    this.draw();
  }

  doDestroy(): void {
    Core.message.off('DefensiveWallRestoreHP', this.onDefensiveWallRestoreHPEvent, this);
    Core.message.off('initShield', this.viewOnStart, this);
    Core.message.off('DefensiveWallMaxHP', this.onDefensiveWallMaxHPEvent, this);
    this.view.destroy();
  }

  private onDefensiveWallRestoreHPEvent(): void {
    // Drawn as initial because a healed wall may still be below its maximum, and would otherwise
    // flash as if struck.
    this.draw({ initial: true });
  }

  private onDefensiveWallMaxHPEvent(): void {
    // A higher maximum can worsen the damage stage by itself: 60 of 100 is stage 1, but 60 of 200
    // is 30 percent and stage 2.
    this.draw();
  }

  private draw({ initial = false } = {}): void {
    const { model, view } = this;
    // Messages and the view's start can ask for a drawing before the model is set, and messages
    // can outlast the node.
    if (!model || !view.isValid) return;
    view.setHP(model.defensiveWallRemainingHP, model.defensiveWallMaxHP, model.shieldNow, initial);
  }
}
