import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { skinBeam } from '#game/skills/focusingLaser/CFocusingLaser01Ctrl';
import { type CFocusingLaserCtrl, focusingBeam } from '#game/skills/focusingLaser/CFocusingLaserCtrl';
import type { CSFocusingLaserModel } from '#game/skills/focusingLaser/CSFocusingLaserModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';

/** A beam starts this far above the hero's feet. */
const START_HEIGHT = 64;
const CHAIN_INTERVAL = 0.17;
/** Hits between two that draw arcane missiles. */
const RESONANCE_PAUSE = 2;
const debuffCards = [Card.Card134, Card.Card135];

/** Keeps one beam on an enemy, bosses first. The cooldown starts when the beam ends. */
export class CSFocusingLaserCtrl extends CSkillCtrl<CSFocusingLaserModel> {
  /** The main beam, followed by the links of its refraction chain. */
  private _lasers: CFocusingLaserCtrl[] = [];
  /** This cast's refractions off frozen enemies, which all start at the main beam's end. */
  private _lasers01: CFocusingLaserCtrl[] = [];
  /** The main beam's target. */
  private _enemy: CEnemyCtrl | undefined;
  /** Whether the beam has refracted off its frozen target. */
  private _flag = false;
  /** Hits until the next one that draws arcane missiles. */
  private _interval = FRACTIONAL_ZERO;
  /** Seconds until the next refraction chain. */
  private _zsInterval = CHAIN_INTERVAL;

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    this.updateLasers();
    this.countDownToChain(dt);
    this.updateFollowers();
  }

  override castOnceSkill(): void {
    this._interval = 0;
    this._lasers.length = 0;
    this._lasers01.length = 0;
    if (!this.lockOn()) return;
    this._state = SkillState.WaitingResource;
    launch(focusingBeam, 1, () => this.aimMainBeam(), {
      built: (beam) => {
        this._lasers = [beam];
        this._player.doAttack();
      },
      done: (beams) => this.endWaiting(beams.length ? SkillState.WaitingCastFinish : SkillState.Cast),
    });
    Combat.triggerSystem.skillStartCast(this);
  }

  setNewTarget(enemy: CEnemyCtrl | undefined): void {
    this._enemy = enemy;
    this._flag = false;
  }

  /** Returns an enemy that neither the main beam nor its chain aims at. */
  getEnemiesWithinAttackRange(from: Readonly<Point>, range: number): CEnemyCtrl | undefined {
    return this.findTarget(undefined, { from, range, exclude: targetsOf(this._lasers), vertical: true });
  }

  /** Joins each link of the chain to the one before it. A dead link takes the rest with it. */
  updateLasers(): void {
    const lasers = this._lasers;
    if (lasers.length < 2 || !lasers[0].isStart()) return;
    let joint = lasers[0].getTargetPosition();
    for (let i = 1; i < lasers.length; i++) {
      const link = lasers[i];
      if (!joint || link.isDead()) {
        link.dead();
        joint = undefined;
      } else if (link.isStart()) {
        link.setNewPosition(joint);
        joint = link.getTargetPosition();
      }
    }
    if (!joint) this._lasers = lasers.filter((beam, index) => index === 0 || !beam.isDead());
  }

  /**
   * Refracts the beam from enemy to enemy for one tick, once for each refraction card. The links are one batch:
   * shown one by one, the first would die and end the chain before the third has struck.
   */
  zs(enemy: CEnemyCtrl, range: number, sequence: number): void {
    const [main] = this._lasers;
    const chain = [enemy];
    for (const _ of this.model.getCardsById(Card.Card172)) {
      const from = chain[chain.length - 1].getPosition();
      const next = this.findTarget(undefined, { from, range, exclude: chain, vertical: true });
      if (!next) break;
      chain.push(next);
    }
    const aim = (index: number) => {
      if (this._lasers[0] !== main) return undefined;
      const link = this.leap(
        EmBulletType.FocusingLaserRefraction,
        chain[index],
        chain[index + 1],
        sequence + index,
      );
      link.damageCount = 1;
      return link;
    };
    launch(focusingBeam, chain.length - 1, aim, { built: (link) => this._lasers.push(link) });
  }

  override castLaserRefractionByTrigger(type: EmBulletType, _count: number, enemy: CEnemyCtrl): void {
    const aim = () => {
      const exclude = [enemy, ...targetsOf(this._lasers01)];
      const target = this.findTarget(type, { from: enemy.getPosition(), exclude });
      return target && this.leap(type, enemy, target, 1);
    };
    launch(focusingBeam, 1, aim, { built: (beam) => this._lasers01.push(beam) });
  }

  override castSkillByTrigger(type: EmBulletType, count: number): void {
    if (type === EmBulletType.FocusingLaserSkinSkill) this.castFocusingLaserSkinSkill(type, count);
  }

  /** Fires beams at up to `count` further enemies; each leaps on to one more. */
  castFocusingLaserSkinSkill(type: EmBulletType, count: number): void {
    for (const target of this.findBossesFirst(type, count, { exclude: this._enemy ? [this._enemy] : [] })) {
      launch(skinBeam, 1, () => this.beamFromHero(type, target), {
        done: ([beam]) => beam && this.chainSkinBeam(beam, target),
      });
    }
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (type !== EmBulletType.FocusingLaser) return;
    for (const card of debuffCards) this.createCardDebuffs(card, type, bullet.getPosition(), enemy);
    if (this.model.hasCard(Card.Card136) && this._interval-- < 1) {
      this._interval = RESONANCE_PAUSE;
      this.createCardDebuffs(Card.Card136, type, bullet.getPosition(), enemy);
    }
    this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType !== EmBulletType.FocusingLaser) return;
    for (const { id, debuff } of this.model.upgradeEffects) {
      if (id === Effect.Effect13305 && !enemy.hasDebuff(EmStateType.Burning))
        this.createExactDebuff({ id: debuff.id, time: debuff.time }, enemy);
      else if (id === Effect.Effect13306) this.refractOffFrozenTarget(enemy);
      else if (id === Effect.Effect13307 && !enemy.hasDebuff(EmStateType.Repel))
        this.createExactDebuff({ id: debuff.id, distance: debuff.distance }, enemy);
    }
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType === EmBulletType.FocusingLaser) Combat.triggerSystem.skillKillEnemy(this, enemy);
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    if (bullet.bulletType === EmBulletType.FocusingLaser) {
      for (const beam of this._lasers.splice(0)) beam.dead();
      this._state = SkillState.Cast;
    }
    super.bulletCompleted(bullet);
  }

  private lockOn(): CEnemyCtrl | undefined {
    this.setNewTarget(this.findBossFirst(EmBulletType.FocusingLaser));
    return this._enemy;
  }

  /** The target may have died while the node loaded. */
  private aimMainBeam(): CBulletModel | undefined {
    const target = this._enemy?.isDead() ? this.lockOn() : this._enemy;
    if (target) return this.beamFromHero(EmBulletType.FocusingLaser, target);
    this.endWaiting(SkillState.Idle);
    return undefined;
  }

  private beamFromHero(type: EmBulletType, target: CEnemyCtrl): CBulletModel {
    const { x, y } = this.getPosition();
    return this.createBullet(type, {
      from: { x, y: y + START_HEIGHT },
      target,
      weakPoint: true,
      sequenceNumber: 0,
    });
  }

  private leap(
    type: EmBulletType,
    source: CEnemyCtrl,
    target: CEnemyCtrl,
    sequenceNumber: number,
  ): CBulletModel {
    return this.createBullet(type, {
      from: source.getWeaknessPointPosition(),
      target,
      weakPoint: true,
      sequenceNumber,
    });
  }

  private chainSkinBeam(begin: CFocusingLaserCtrl, enemy: CEnemyCtrl): void {
    const target = this.findTarget(begin.bulletType, { from: enemy.getPosition(), exclude: [enemy] });
    if (!target) return;
    launch(skinBeam, 1, () => this.leap(EmBulletType.FocusingLaserSkinSkill01, enemy, target, 1), {
      built: (beam) => beam.setBeginBullet(begin),
    });
  }

  private refractOffFrozenTarget(enemy: CEnemyCtrl): void {
    if (this._flag || enemy !== this._enemy || !enemy.hasDebuff(EmStateType.Frozen)) return;
    this._flag = true;
    this.castLaserRefractionByTrigger(EmBulletType.FocusingLaserRefraction, 1, enemy);
  }

  private countDownToChain(dt: number): void {
    if (this._zsInterval > 0) {
      this._zsInterval -= dt;
      return;
    }
    this._zsInterval = CHAIN_INTERVAL;
    const main = this._lasers.at(0);
    if (this._enemy && main && main.duration > 0)
      this.zs(this._enemy, this.model.getAttackRange(EmBulletType.FocusingLaser), 0);
  }

  /** Refractions off frozen enemies last while the main beam burns its target. */
  private updateFollowers(): void {
    const main = this._lasers.at(0);
    if (!main?.isStart()) return;
    const joint = main.isDead() ? undefined : main.livingTarget?.getWeaknessPointPosition();
    for (const beam of this._lasers01) {
      if (!joint) beam.dead();
      else if (beam.isStart() && !beam.isDead()) beam.setNewPosition(joint);
    }
  }
}

const targetsOf = (beams: readonly CBulletCtrl[]): CEnemyCtrl[] =>
  beams.flatMap(({ model }) => model.target ?? []);
