/*
 * Casts the tornado skill and answers what its funnels report back. A cast picks an enemy,
 * launches the main tornadoes and waits until one of them completes or a timer runs out. While
 * they work, the funnels call skillBulletMove, which pulls enemies in or sends out electric
 * shocks, and at their end bulletCompleted, which closes the wait. Big and little tornadoes are
 * set down at a point by cards, triggers or a finished tornado, and launching them leaves the
 * skill's state alone. The shocks are kept in one collection that all tornadoes of the skill
 * share.
 */
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { CarriedShocks } from '#game/skills/electricShock/CarriedShocks';
import type { CElectricShockCtrl } from '#game/skills/electricShock/CElectricShockCtrl';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillGroup,
  EmSkillSeries,
} from '#game/skills/SkillConst';
import { type CSTornadoModel, isMainTornado } from '#game/skills/tornado/CSTornadoModel';
import { tornado } from '#game/skills/tornado/CTornadoCtrl';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const { Tornado, BigTornado, LightningTornado, LittleTornado, LittleTornadoSkinSkill } = EmBulletType;

const SHOCK_INTERVAL = 0.5;
const SHOCK_RANGE = 256;
/** Shocks leave the funnel between this height and twice it. */
const SHOCK_HEIGHT = 256;

/** How far from their parent a trigger's little tornadoes appear, and how far inside an edge they are moved. */
const SCATTER = 128;
const EDGE_MARGIN = 32;
const WALL_MARGIN = 256;

/**
 * Little tornadoes fall outside this, so their hits bring no debuffs of this skill, no hit
 * triggers and no freezing roll.
 */
const isFullSize = (type: EmBulletType) => isMainTornado(type) || type === BigTornado;

/** Sets tornadoes down on a random enemy. The cooldown starts when one of them ends. */
export class CSTornadoCtrl extends CSkillCtrl<CSTornadoModel> {
  private readonly shocks = new CarriedShocks();
  /** Seconds until it stops waiting for a tornado to end. */
  private _waiting = FRACTIONAL_ZERO;

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    this.shocks.doUpdate(dt);
    // The timer runs only in the two waiting states. It is the way out when no tornado ever
    // reports its end, which would otherwise leave the skill waiting.
    if (this._state !== SkillState.WaitingResource && this._state !== SkillState.WaitingCastFinish) return;
    this._waiting -= dt;
    if (this._waiting <= 0) this._state = SkillState.Idle;
  }

  override castOnceSkill(): void {
    const { model } = this;
    this.shocks.recharge();
    const type = model.hasCard(Card.Card151) ? LightningTornado : Tornado;
    if (type === LightningTornado) model.series = EmSkillSeries.ElectricalSystem;
    const first = this.findTarget(type, { random: true, vertical: true });
    // Leaving before beginCast keeps the state, the timer and the upgrade effects untouched when
    // there is no enemy.
    if (!first) return;
    this.beginCast();
    this._waiting = model.maxCD;
    for (const effect of model.upgradeEffects) effect.reset();
    // One less than the bullet count, but at least one: a count of 3 launches two tornadoes, and a
    // count of 1 still launches one.
    this.setDownOn(first, type, Math.max(1, model.getBulletCount(type) - 1));
    this.showMuzzleEffect(this.shootPosition(), 0);
    playEffect('S9');
  }

  castBigTornado(position: Readonly<Point>): void {
    this.setDownAt(position, BigTornado);
  }

  override castSkillByCard(card: CCardModel, position: Readonly<Point>, type: EmBulletType): void {
    if (type !== LittleTornado) return;
    // The card goes in first, because the new tornado reads its damage and its working time from
    // the cards in the model.
    this.model.addCard(card);
    this.setDownAt(position, type);
  }

  override castSkillByTrigger(
    type: EmBulletType,
    count: number,
    _target?: CEnemyCtrl,
    _penetration?: number,
    parent?: CBulletCtrl,
  ): void {
    if (type === LittleTornadoSkinSkill && parent) this.castLittleTornadoSkinSkill(type, count, parent);
  }

  /** Scatters little hunting tornadoes around a working one. */
  castLittleTornadoSkinSkill(type: EmBulletType, count: number, parent: CBulletCtrl): void {
    for (let i = 0; i < count; i++) this.setDownAt(scatteredAround(parent.getPosition()), type);
  }

  /** Shocks up to `count` different enemies near a tornado, from the top of its funnel. */
  castElectricShock(position: Readonly<Point>, count: number): void {
    // Collecting each shock as it is built lets discharge move it along with the funnel, and lets
    // bulletCompleted end it.
    const built = (shock: CElectricShockCtrl) => this.shocks.add(shock);
    this.launchShocks(count, { from: position, range: SHOCK_RANGE }, { startAt: highAbove, built });
  }

  override skillBulletMove(position: Readonly<Point>, type: EmBulletType): void {
    if (type === Tornado) this.pullEnemies(this.model.debuffs, type, position);
    else if (type === LightningTornado) this.discharge(position);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    if (!isFullSize(bullet.bulletType)) return;
    this.createOwnDebuffs(bullet.bulletType, bullet.getPosition(), enemy);
    // Tornadoes run the triggers of every hit, but their hits aren't counted.
    Combat.triggerSystem.checkHitTimes(this, this._hitTimes, enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (isFullSize(bullet.bulletType)) this.rollUpgradeDebuff(Effect.Effect14905, enemy, EmStateType.Frozen);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType === Tornado) Combat.triggerSystem.skillKillEnemy(this, enemy);
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    const type = bullet.bulletType;
    // A big tornado isn't a main one, so its own end neither touches the state here nor sets down
    // another big one.
    if (isMainTornado(type)) {
      this._state = SkillState.Cast;
      if (this.model.hasCard(Card.Card150)) this.castBigTornado(bullet.getPosition());
    }
    if (type === LightningTornado) this.shocks.endAll();
    if (type === LittleTornado)
      this.ownSkillSystem.getSkillById(EmSkillGroup.HurricaneTechnique)?.littleTornadoCompleted(bullet);
    super.bulletCompleted(bullet);
  }

  protected override flashName(name: string): string {
    return this.model.hasCard(Card.Card151) ? `${name}Charged` : name;
  }

  /** Starts a cast's tornadoes on one enemy, each heading for a different next one. */
  private setDownOn(enemy: CEnemyCtrl, type: EmBulletType, count: number): void {
    const exclude = [enemy];
    let first: CEnemyCtrl | undefined = enemy;
    // Runs for each tornado when it is about to be made, by which time the chosen enemy may have
    // died. A replacement is kept in the outer variable, so the later tornadoes of the cast start
    // from it too.
    const aim = (sequenceNumber: number) => {
      if (first?.isDead()) [first] = this.findTargets(type, 1, { exclude });
      if (!first) {
        // With nobody left to stand on, the cast is given up and the skill goes idle at once
        // instead of waiting for the timer.
        this.endWaiting(SkillState.Idle);
        return undefined;
      }
      const from = first.getPosition();
      const target = this._enemySystem.getNextEnemyForTornado(from, this.model.getAttackRange(type), exclude);
      // Excluding each destination sends the next tornado of the cast towards another enemy.
      if (target) exclude.push(target);
      return this.createBullet(type, { from, target, sequenceNumber });
    };
    launch(tornado, count, aim, {
      built: () => {
        this._state = SkillState.WaitingCastFinish;
        // The wait starts afresh with each tornado built, so time spent before that doesn't
        // shorten it.
        this._waiting = this.model.maxCD;
      },
    });
  }

  private setDownAt({ x, y }: Readonly<Point>, type: EmBulletType): void {
    // The coordinates are taken out when this is called, so the spot stays put even if the
    // caller's point moves on before the tornado is built. It gets no target enemy.
    launch(tornado, 1, () => this.createBullet(type, { from: { x, y }, to: { x, y } }));
  }

  private discharge(position: Readonly<Point>): void {
    const card = this.model.getCardById(Card.Card151);
    if (!card) return;
    if (this.shocks.release(SHOCK_INTERVAL)) this.castElectricShock(position, card.getAttrValue(1));
    // Shocks already under way follow the funnel on each of its moves, not just when new ones are
    // released.
    this.shocks.follow(position, highAbove);
  }
}

function highAbove({ x, y }: Readonly<Point>): Point {
  // For a tornado at y = 100 the start lies between 356 and 612.
  return { x, y: y + SHOCK_HEIGHT + randomInt(0, SHOCK_HEIGHT) };
}

function scatteredAround(centre: Readonly<Point>): Point {
  const { left, right, top, bottom } = Combat.model.wallRect;
  let x = centre.x + randomInt(-SCATTER, SCATTER);
  let y = centre.y + randomInt(-SCATTER, SCATTER);
  // Only a point beyond an edge is moved; one just inside stays where it is. With the left edge at
  // 0, x = -40 becomes 32.
  if (x < left) x = left + EDGE_MARGIN;
  else if (x > right) x = right - EDGE_MARGIN;
  // The bottom edge pushes further in than the others: with the bottom at -600, y = -650 becomes
  // -344.
  if (y > top) y = top - EDGE_MARGIN;
  else if (y < bottom) y = bottom + WALL_MARGIN;
  return { x, y };
}
