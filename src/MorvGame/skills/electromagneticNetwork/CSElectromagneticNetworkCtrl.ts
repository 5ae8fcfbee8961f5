/*
 * Finds targets, launches nets at them and turns what a net does to enemies into follow-ups:
 * debuffs, lightning chains, blasts and shocks. A normal cast runs from castOnceSkill through
 * launch, and the hooks for hits, injuries and deaths later receive the net as their bullet. Those
 * hooks check its type, so a wall net gets fewer effects than the skill's own net. The end of a
 * net and the end of a chain both lead to startCooldown, which works through the shared skill
 * state.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { type Aim, CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { net } from '#game/skills/electromagneticNetwork/CElectromagneticNetworkCtrl';
import type { CSElectromagneticNetworkModel } from '#game/skills/electromagneticNetwork/CSElectromagneticNetworkModel';
import { shootBolts } from '#game/skills/lightningBolt/shootBolts';
import { chainLink } from '#game/skills/lightningChain/CLightningChainCtrl';
import { nextLink } from '#game/skills/lightningChain/nextLink';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

/** The net spreads at the end of the hero's swing. */
const THROW_DELAY = 0.25;
const THROW_INTERVAL = 1.7;
const CHAIN_LINKS = 2;
const BOLT_RANGE = 1200;
const BURNING_BLAST_RANGE = 32;
const WALL_SKIN_REACH = 1920;
const WALL_SKIN_INTERVAL = 1.55;

/** Spreads nets of lightning from the wall. The cooldown starts when a net ends. */
export class CSElectromagneticNetworkCtrl extends CSkillCtrl<CSElectromagneticNetworkModel> {
  override castOnceSkill(): void {
    const type = EmBulletType.ElectromagneticNetwork;
    let target = this.findTarget(type, { random: true });
    // Leaves before beginCast, so a cast without a target does not change the state here.
    if (!target) return;
    this.beginCast();
    const aim = () => {
      // The target can die before the net is built, so a dead one is replaced here. If no
      // replacement is found, the variable becomes undefined and no net is created.
      if (target?.isDead()) target = this.findTarget(type, { random: true });
      return target && this.createBullet(type, { from: this.shootPosition(), target, delay: THROW_DELAY });
    };
    launch(net, 1, aim, {
      built: () => {
        playEffect('S10');
        // Passes a waiting state, not Cast, because the cooldown must not begin while the net is
        // still out.
        this.checkExtraCasting(type, SkillState.WaitingCastFinish, THROW_INTERVAL);
      },
      // Reads the same variable that aim may have changed: a cast that lost its target without a
      // replacement ends in Idle, otherwise in Cast.
      done: () => this.endWaiting(target ? SkillState.Cast : SkillState.Idle),
    });
  }

  /** Spreads a net for a wall skill or a team skill. It leaves the skill's state alone. */
  spreadNet(aim: Aim, type = EmBulletType.ElectromagneticNetworkWallSkinSkill): void {
    launch(net, 1, () => this.createBullet(type, aim), { built: () => playEffect('S10') });
  }

  /**
   * Bolts need an enemy to start from, so that type does nothing without one. Types other than
   * these two are ignored.
   */
  override castSkillByTrigger(type: EmBulletType, count: number, enemy?: CEnemyCtrl, penetration = 0): void {
    if (type === EmBulletType.ElectromagneticNetworkWallSkinSkill)
      this.castElectromagneticNetworkWallSkinSkill(type, count);
    else if (type === EmBulletType.SphericalLightning01 && enemy)
      this.castElectromagneticNetworkSkill(type, count, enemy, penetration);
  }

  /** Shoots bolts from an enemy at random others; one may be picked twice. */
  castElectromagneticNetworkSkill(
    type: EmBulletType,
    count: number,
    enemy: CEnemyCtrl,
    penetration: number,
  ): void {
    const from = enemy.getPosition();
    const picks = Array.from({ length: count }, () =>
      this._enemySystem.getEnemiesWithinRangeRandom(from, BOLT_RANGE, enemy),
    );
    // A pick is undefined when no enemy was found, so fewer bolts than asked may fly: three picks
    // with one miss leave two targets.
    const targets = picks.filter((pick) => pick !== undefined);
    shootBolts(this, type, from, targets, penetration);
  }

  /** Spreads nets towards different enemies, one after the other. */
  castElectromagneticNetworkWallSkinSkill(type: EmBulletType, count: number): void {
    // Adds to the model's range, so an attack range of 600 lets these nets look for targets up to
    // 2520 away.
    const range = this.model.getAttackRange(type) + WALL_SKIN_REACH;
    this.findTargets(type, count, { range, random: true }).forEach((target, index) => {
      // The first net also waits. Three targets get delays of 1.55, 3.1 and 4.65 seconds.
      this.spreadNet({ from: this.shootPosition(), target, delay: WALL_SKIN_INTERVAL * (index + 1) }, type);
    });
  }

  castLightningChain(enemy: CEnemyCtrl): void {
    // The chain starts with the enemy that was hit, and each link is given this same array. A card
    // bonus of 1 raises the number of links from 2 to 3.
    const chain = [enemy];
    launch(
      chainLink,
      CHAIN_LINKS + this.model.cardSum(1, Card.Card305),
      () => nextLink(this, EmBulletType.ENLightningChain, chain, { random: false }),
      { done: () => this.startCooldown() },
    );
  }

  /**
   * The spared enemy is left out of the target search. When a net kills, targetDead passes the
   * dead enemy here, so the shock starts at its weak point and goes to others.
   */
  castElectricShock(point: Readonly<Point>, count: number, range: number, spared: CEnemyCtrl): void {
    this.launchShocks(count, { from: point, range, exclude: [spared] });
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (type === EmBulletType.ElectromagneticNetwork) {
      this.createOwnDebuffs(type, bullet.getPosition(), enemy);
      this.createCardDebuffs(Card.Card153, type, bullet.getPosition(), enemy);
      const chaining = this.model.getCardById(Card.Card304);
      // Without the card no roll is made. The chain sets off from the enemy hit, and its end calls
      // startCooldown too.
      if (chaining && rolls(chaining.getAttrValue(1))) this.castLightningChain(enemy);
      Combat.triggerSystem.checkHitTimes(this, this._hitTimes, enemy);
    } else if (type === EmBulletType.ElectromagneticNetworkWallSkinSkill) {
      // Wall nets apply their own debuffs and report to the trigger system, but they take no card
      // debuffs and start no chain.
      this.createOwnDebuffs(type, bullet.getPosition(), enemy);
      Combat.triggerSystem.skillHitTarget(this, type, enemy);
    }
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType !== EmBulletType.ElectromagneticNetwork) return;
    const blast = this.model.getSkillUpgradeEffect(Effect.Effect15203);
    // The blast needs an enemy that is already burning, while the burst below has no such
    // condition. Both can come from the same injury.
    if (blast && enemy.hasDebuff(EmStateType.Burning))
      this.createExactDebuff({ id: blast.debuff.id, range: BURNING_BLAST_RANGE }, enemy);
    const burst = this.model.getSkillUpgradeEffect(Effect.Effect15205);
    if (!burst) return;
    const { attr1: range, attr3: tractionForce, debuff } = burst;
    this.createExactDebuff({ id: Debuff.electricBurst, range }, enemy);
    // Uses the burst's range for the area and for the traction, so the pull covers the same reach
    // around the enemy's position at this moment.
    this.createExactDebuff(
      { id: Debuff.steadyPull, time: debuff.time, range, traction: range, tractionForce },
      enemy,
      enemy.getPosition(),
    );
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const effect = this.model.getSkillUpgradeEffect(Effect.Effect15207);
    if (effect && bullet.bulletType === EmBulletType.ElectromagneticNetwork)
      this.castElectricShock(enemy.getWeaknessPointPosition(), 1, effect.attr1, enemy);
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    if (bullet.bulletType === EmBulletType.ElectromagneticNetwork) this.startCooldown();
    super.bulletCompleted(bullet);
  }

  /** Does nothing while nets of this cast are still to come, because the cooldown would cancel them. */
  private startCooldown(): void {
    if (this._state !== SkillState.ExtraCast && this._state !== SkillState.WaitingResource)
      this._state = SkillState.Cast;
  }
}
