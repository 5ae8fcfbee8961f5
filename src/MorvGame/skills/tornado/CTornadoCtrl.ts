/*
 * Drives a single tornado of any type from loading to its wind-down. Loading settles the pulses,
 * radius and looks, and the start then derives the working time from those pulses unless a card
 * sets it. Each working update reduces the time, moves the types that wander, reports to the skill
 * and then pulses. Time and pulses run out separately, and whichever is first ends the tornado. A
 * short list of visited enemies keeps it from turning straight back.
 */
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { type Attribute, scaled } from '#game/skills/CSkillModel';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';
import { isMainTornado } from '#game/skills/tornado/CSTornadoModel';
import { CTornadoView } from '#game/skills/tornado/CTornadoView';
import type { BulletKind } from '#game/skills/volley';
import { MathUtils } from '#main/core/util/MathUtils';

const { Tornado, BigTornado, LightningTornado, LittleTornado, LittleTornadoSkinSkill } = EmBulletType;

/** The radius that the looks are drawn for. */
const FUNNEL_RADIUS = 106;
const ARRIVAL_DISTANCE = 32;
/**
 * Larger values keep a tornado from returning to an enemy for longer, but leave it fewer to choose
 * from.
 */
const ENEMIES_REMEMBERED = 3;
/** Makes the second half-time trigger fire before the tornado ends. */
const PERIOD_MARGIN = 0.05;

const fixedSizes: Readonly<Partial<Record<EmBulletType, number>>> = {
  [BigTornado]: 1.3,
  [LittleTornado]: 0.4,
  [LittleTornadoSkinSkill]: 0.4,
};

/** A second hit, in thousandths of the first, on enemies near the funnel's axis. */
const CentreHit = { trigger: 1281, reach: 60, share: 200 } as const;

const windDown: Aftermath = { prefab: 'prefab/combat/effect/WindDown', child: 'Tornado', seconds: 0.45 };
const stormDown: Aftermath = { ...windDown, child: 'Storm' };

/** A funnel that wanders from enemy to enemy and hits in pulses, until its time or its pulses run out. */
export class CTornadoCtrl extends CBulletCtrl<CTornadoView> {
  private remainingTime = FRACTIONAL_ZERO;
  private totalTime = 0;
  /** Its working time before cards lengthen it. */
  private baseTime = FRACTIONAL_ZERO;
  private lookScale = 1;
  /** The enemies that it visited last. */
  private readonly _excludes: CEnemyCtrl[] = [];

  override viewOnLoaded(): void {
    const { model, view, bulletType } = this;
    view.setPosition(model.position);
    // Has to come before the next step, which raises damageCount. The timed triggers need the time
    // without cards.
    this.baseTime = model.damageCount * model.damageInterval;
    if (isMainTornado(bulletType)) model.damageCount = scaled(model.damageCount, this.pulseAddition);
    // The types with a fixed size ignore Card268.
    const size = fixedSizes[bulletType] ?? scaled(1, this.cardValue(1, Card.Card268) ?? 0);
    const radius = model.damageRangeRadius * size;
    // Kept for the aftermath, so that the funnel winds down at the size it had.
    this.lookScale = radius / FUNNEL_RADIUS;
    view.showByBulletType(bulletType, this.lookScale);
    if (bulletType === Tornado) view.showSuction(model.skill.model.debuffs);
    view.setColliderRange(radius);
    model.calcToward();
    this.showRange(model.damageRangeRadius);
  }

  override viewOnStart(): void {
    const { target, damageCount, damageInterval } = this.model;
    // The first target counts as visited, so the first choice on arrival is another enemy.
    if (target) this._excludes.push(target);
    // Loading has already added the cards' pulses to damageCount, so they lengthen this time as
    // well. A time set by a card replaces the product and leaves the pulses alone.
    this.totalTime = this.timeSetByCard ?? damageCount * damageInterval;
    this.remainingTime = this.totalTime;
    super.viewOnStart();
  }

  /** Adds pulses for the added time too. */
  override increaseDuration(seconds: number): void {
    this.remainingTime += seconds;
    this.totalTime += seconds;
    // Two more seconds at an interval of 0.5 bring four more pulses. Without them the tornado
    // would run out of pulses and end before its new time.
    this.model.increaseDamageCount(seconds / this.model.damageInterval);
  }

  /** Tornadoes pass through the battlefield's edges. */
  override collisionWithWall(_wallName: string): void {}

  protected override doStateWorking(dt: number): void {
    const { model, bulletType } = this;
    const { skill, position } = model;
    this.remainingTime -= dt;
    if (this.remainingTime <= 0) this.finish();
    if (this.isLeader) {
      skill.skillShowCtrl?.updateDuration(this.remainingTime, this.totalTime);
      // Ten pulses of 0.5 seconds make a base time of 5 and a period of 2.45, so the second firing
      // comes at 4.9, just before the end.
      Combat.triggerSystem.skillWorking(dt, this, skill, this.baseTime / 2 - PERIOD_MARGIN, position);
    }
    // Big and little tornadoes stay where they were set down, while the skin skill's little ones
    // do wander.
    if (bulletType !== BigTornado && bulletType !== LittleTornado) this.wander(dt);
    skill.skillBulletMove(position, bulletType);
    if (this.isSpent) this.finish();
    else this.pulse(dt);
  }

  protected override doStateDead(dt: number): void {
    const { skill, position } = this.model;
    // The pulses can run out with time left, so the slot is emptied here explicitly.
    if (this.isLeader) skill.skillShowCtrl?.updateDuration(0, this.totalTime);
    showAftermath(this.bulletType === LightningTornado ? stormDown : windDown, position, this.lookScale);
    super.doStateDead(dt);
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    const { skill, position } = this.model;
    super.hurt(enemy, damage, crit);
    const trigger = skill.getTrigger(CentreHit.trigger);
    // Only the horizontal distance counts, so an enemy far up or down the funnel's axis is hit
    // too. A hit of 500 adds a second of 500 * 200 / 1000 = 100 when the trigger gives no value.
    if (trigger && Math.abs(enemy.getPosition().x - position.x) < CentreHit.reach)
      super.hurt(enemy, (damage * (trigger.value() || CentreHit.share)) / 1000, crit);
  }

  /** The first tornado of a cast drives the skill's slot and the timed triggers. */
  private get isLeader(): boolean {
    return isMainTornado(this.bulletType) && this.model.sequenceNumber === 0;
  }

  private get pulseAddition(): number {
    const longer = (this.cardValue(1, Card.Card264) ?? 0) + (this.cardValue(2, Card.Card265) ?? 0);
    return longer + this.model.skill.model.cardDrawback(Card.Card269);
  }

  private get timeSetByCard(): number | undefined {
    // Undefined leaves the time to the pulses. This also happens when the card asked for below
    // isn't held.
    if (this.bulletType === BigTornado) return undefined;
    if (this.bulletType === LittleTornado) return this.cardValue(3, Card.Card161);
    return this.cardValue(2, Card.Card150);
  }

  private cardValue(attribute: Attribute, id: Card): number | undefined {
    return this.model.skill.model.getCardById(id)?.getAttrValue(attribute);
  }

  private wander(dt: number): void {
    const { model } = this;
    // The target's position is refreshed before the heading is worked out, so the funnel follows
    // an enemy that moves.
    model.updateTargetPosition();
    model.calcToward();
    this.doMove(dt);
    if (MathUtils.distancePoint(model.position, model.targetPosition) <= ARRIVAL_DISTANCE) this.chooseNext();
  }

  private chooseNext(): void {
    const { model, _excludes } = this;
    const range = model.skill.model.getAttackRange(this.bulletType);
    const next = Combat.enemySystem.getNextEnemyForTornado(model.position, range, _excludes);
    if (!next) {
      // Forgetting the visited enemies lets a later update choose one of them again. The current
      // target stays until then.
      _excludes.length = 0;
      return;
    }
    // The oldest drops out first: after A, B and C, adding D leaves B, C and D.
    if (_excludes.push(next) > ENEMIES_REMEMBERED) _excludes.shift();
    model.setTarget(next);
  }
}

export const tornado: BulletKind<CTornadoCtrl> = {
  prefab: 'prefab/combat/Bullet/Tornado',
  View: CTornadoView,
  Ctrl: CTornadoCtrl,
  layer: ShowLayer.Field,
};
