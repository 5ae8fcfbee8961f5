/*
 * Runs a skill built around one main ball, which starts near the field's middle and is aimed at a
 * random enemy. After the launch the skill waits until `bulletCompleted` moves its state on. As a
 * ball flies, its moves can pull enemies and release shocks that travel along; hits of the main
 * ball add debuffs and advance upgrade counters that each cast resets. Its end can bring secondary
 * balls, a lightning stroke and paralysis. The hooks for hits and completion do their extra work
 * for the main ball alone, so the bullet type has to be right.
 */
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { CarriedShocks } from '#game/skills/electricShock/CarriedShocks';
import type { CElectricShockCtrl } from '#game/skills/electricShock/CElectricShockCtrl';
import { shootBolts } from '#game/skills/lightningBolt/shootBolts';
import { CSLightningStrokeCtrl } from '#game/skills/lightningStroke/CSLightningStrokeCtrl';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillGroup,
} from '#game/skills/SkillConst';
import { lightningBall } from '#game/skills/sphericalLightning/CSphericalLightningCtrl';
import type { CSSphericalLightningModel } from '#game/skills/sphericalLightning/CSSphericalLightningModel';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const MAIN_BALL = EmBulletType.SphericalLightning;
const SECONDARY_BALLS = 2;
const SHOCK_RANGE = 256;

const Trigger = { Expose: 1285, ParalyseAtEnd: 1142 } as const;
const EXPOSURE = { id: Debuff.exposure, time: 5, percentage: 150 };
const END_PARALYSIS_SECONDS = 4;

/** Releases a ball of lightning in the middle of the field. The cooldown starts when the ball ends. */
export class CSSphericalLightningCtrl extends CSkillCtrl<CSSphericalLightningModel> {
  /**
   * Filled by `castElectricShock`, moved along by `discharge`, and given the elapsed time on each
   * update.
   */
  private readonly shocks = new CarriedShocks();

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    this.shocks.doUpdate(dt);
  }

  override castOnceSkill(): void {
    this.shocks.recharge();
    let target = this.findTarget(MAIN_BALL, { random: true, vertical: true });
    // Returns before `beginCast`, so without a target no cast begins and the upgrade counters keep
    // their values.
    if (!target) return;
    this.beginCast();
    // Makes the counts run per cast: the singularity can happen again, and the hits towards the
    // next thunder start from 0.
    for (const effect of this.model.upgradeEffects) effect.reset();
    const aim = () => {
      // The target may have died between the cast and the moment the ball is made, so another is
      // sought. If none is found, `target` becomes undefined and no ball is created.
      if (target?.isDead()) target = this.findTarget(MAIN_BALL, { vertical: true });
      return target && this.createBullet(MAIN_BALL, { from: nearFieldCentre(), target });
    };
    launch(lightningBall, 1, aim, {
      built: (ball) => {
        ball.size = this.model.getBallSize(MAIN_BALL);
        playEffect('S14');
        this.checkExtraCasting(MAIN_BALL, SkillState.WaitingCastFinish, 0);
      },
      // Reads the same `target` that `aim` may have replaced: with none left, the skill goes idle
      // instead of counting as cast.
      done: () => this.endWaiting(target ? SkillState.Cast : SkillState.Idle),
    });
  }

  /** Splits bolts off a flying ball, each at a different enemy. */
  override castSkillByTrigger(
    type: EmBulletType,
    count: number,
    _target?: CEnemyCtrl,
    penetration = 0,
    ball?: CBulletCtrl,
  ): void {
    if (!ball) return;
    const from = ball.getPosition();
    shootBolts(this, type, from, this.findTargets(type, count, { from }), penetration);
  }

  castElectricShock(from: Readonly<Point>, count: number): void {
    // Each shock is handed over as soon as it is built, so that later moves of the ball carry it
    // along.
    const built = (shock: CElectricShockCtrl) => this.shocks.add(shock);
    this.launchShocks(count, { from, range: SHOCK_RANGE }, { weakPoint: true, built });
  }

  /** Sends balls from an ending one towards different enemies. */
  secondarySphericalLightning(parent: CBulletCtrl, type: EmBulletType, count: number): void {
    const from = parent.getPosition();
    // Shared by all the searches of this call. A list made inside `aim` would start empty each
    // time, and several balls could pick the same enemy.
    const exclude: CEnemyCtrl[] = [];
    const aim = () => {
      const [target] = this.findTargets(type, 1, { from, exclude, random: true });
      return target && this.createBullet(type, { from, target });
    };
    launch(lightningBall, count, aim, {
      built: (ball) => {
        ball.size = this.model.getBallSize(type);
      },
    });
  }

  override skillBulletMove(position: Readonly<Point>, type: EmBulletType): void {
    // Without Card165 there is no pull, but the discharge below still takes place.
    const debuffs = this.model.getCardById(Card.Card165)?.cardInfo?.debuffs;
    if (debuffs) this.pullEnemies(debuffs, type, position, this.model.getBallReach(type));
    this.discharge(position);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    if (bullet.bulletType !== MAIN_BALL) return;
    this.createOwnDebuffs(MAIN_BALL, bullet.getPosition(), enemy);
    const percentage = this.triggeredExposure;
    // The trigger's percentage comes last and so replaces the default in `EXPOSURE`.
    if (percentage) this.afflict({ ...EXPOSURE, percentage }, bullet, enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType !== MAIN_BALL) return;
    const thunder = this.model.getSkillUpgradeEffect(Effect.Effect16402);
    // With `attr1` at 3, the first two hits only count; the third sets off the thunder at the
    // ball's position and starts again from 0.
    if (thunder && ++thunder.count >= thunder.attr1) {
      thunder.count = 0;
      const { id, range } = thunder.debuff;
      this.createExactDebuff({ id, range }, undefined, bullet.getPosition());
    }
    // With `attr3` at 100 and the trigger at 150, the enemy gets 250; without the trigger, 100.
    const expose = this.model.getSkillUpgradeEffect(Effect.Effect16405);
    // An enemy keeps its first exposure, so this one includes the trigger's.
    if (expose && !enemy.hasDebuff(EmStateType.IncreasedDamage))
      this.createExactDebuff(
        {
          id: Debuff.exposure,
          time: expose.attr1,
          percentage: expose.attr3 + this.triggeredExposure,
        },
        enemy,
      );
    const singularity = this.model.getSkillUpgradeEffect(Effect.Effect16407);
    // The count serves as a flag here: the first hit of a cast sets it to 1, which bars the later
    // ones.
    if (singularity && singularity.count === 0) {
      singularity.count = 1;
      this.createExactDebuff({ id: Debuff.singularity, time: singularity.attr1 }, enemy, enemy.getPosition());
    }
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    // Secondary balls stop here, so their end neither changes the skill's state nor sends out
    // further balls.
    if (bullet.bulletType !== MAIN_BALL) return;
    const position = bullet.getPosition();
    this._state = SkillState.Cast;
    if (this.model.hasCard(Card.Card166))
      this.secondarySphericalLightning(bullet, EmBulletType.SecondarySphericalLightning, SECONDARY_BALLS);
    this.callLightning(position);
    this.createCardDebuffs(Card.Card168, MAIN_BALL, position);
    if (Combat.triggerSystem.getHas(Trigger.ParalyseAtEnd, this.other)) {
      for (const enemy of this._enemySystem.getEnemiesWithinRange(
        position,
        this.model.getBallReach(MAIN_BALL),
      )) {
        // Skipped before the mark is shown, so an immune enemy never looks paralysed.
        if (enemy.immuneDebuff(Debuff.paralysis)) continue;
        enemy.doParalysis(END_PARALYSIS_SECONDS, this.id, this.other);
        Combat.debuffSystem.marks.show(Mark.Paralysed, enemy, END_PARALYSIS_SECONDS);
      }
    }
    super.bulletCompleted(bullet);
  }

  private discharge(position: Readonly<Point>): void {
    const card = this.model.getCardById(Card.Card296);
    if (!card) return;
    // Card296's second value governs when a release is due, and its first is the number of shocks.
    // `follow` runs either way, so shocks released earlier stay with the ball.
    if (this.shocks.release(card.getAttrValue(2))) this.castElectricShock(position, card.getAttrValue(1));
    this.shocks.follow(position);
  }

  /** Per mille; 0 without the trigger. */
  private get triggeredExposure(): number {
    const trigger = this.getTrigger(Trigger.Expose);
    // A trigger whose value is 0 counts as 150, that is 15 percent.
    return trigger ? trigger.value() || EXPOSURE.percentage : 0;
  }

  private callLightning(position: Readonly<Point>): void {
    // The chance is that of the card's first debuff; without the card, or with a chance of 0,
    // nothing is cast.
    const chance = this.model.getCardById(Card.Card167)?.cardInfo?.debuffs[0]?.probability;
    if (!chance || !rolls(chance)) return;
    const stroke = this.ownSkillSystem.getSkillById(EmSkillGroup.LightningStroke);
    // The strike is cast by the player's own lightning stroke skill, so nothing happens unless
    // that skill is present.
    if (stroke instanceof CSLightningStrokeCtrl)
      stroke.castSkillBySkillUpgradeEffect(
        EmBulletType.UnreinforcedIndividualLightningStrikes,
        undefined,
        position,
      );
  }
}

/**
 * Picks a point on a ring around the origin, at least 128 away from it. The angle is measured from
 * straight up: radius 200 at 90 degrees gives x = 200 and y = 0.
 */
function nearFieldCentre(): Point {
  const radius = randomInt(128, 256);
  const angle = (randomInt(0, 360) * Math.PI) / 180;
  return { x: radius * Math.sin(angle), y: radius * Math.cos(angle) };
}
