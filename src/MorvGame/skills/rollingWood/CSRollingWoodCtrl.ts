/*
 * Chooses what to roll, where it starts and what its hits inflict. A normal cast finds the closest
 * enemy in range and lays out a row of starting points from its column; casts by trigger skip the
 * search and use fixed formations. Both end in `roll`, which launches one bullet per point. On a
 * hit, the bullet type selects the debuffs that follow the base class's handling. `_extraCasting`
 * holds the casts still to come and is shared by the normal cast, the row layout and the burst
 * near the wall.
 */
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { rollingWood } from '#game/skills/rollingWood/CRollingWoodCtrl';
import type { CSRollingWoodModel } from '#game/skills/rollingWood/CSRollingWoodModel';
import { centredRow, fullRows, WALL_TANK_SPACING } from '#game/skills/rollingWood/formations';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillSeries,
} from '#game/skills/SkillConst';
import { fanAngle, launch } from '#game/skills/volley';

const SHOOT_POINT = 3;
const CAST_INTERVAL = 1.2;
/** Added to an enemy's distance, so that logs don't set off for enemies at the very limit of the range. */
const RANGE_MARGIN = 189;
const LOG_SPACING = 120;
const SKIN_TANK_SPACING = 120;
/** Within this distance of the middle, a row may extend to either side. */
const MIDDLE = 60;

const STUN_TRIGGER = 1279;
const STUN_SECONDS = 2;

/** Rolls logs and tanks from the foot of the wall straight up the battlefield. */
export class CSRollingWoodCtrl extends CSkillCtrl<CSRollingWoodModel> {
  /**
   * Carried in the tally, so a resumed battle doesn't grant the burst a second time.
   */
  private _card125Used = false;

  override get tally() {
    return { ...super.tally, card125Used: this._card125Used };
  }

  override resumeTally(tally: CSRollingWoodCtrl['tally']): void {
    super.resumeTally(tally);
    this._card125Used = tally.card125Used;
  }

  override castOnceSkill(): void {
    if (this.model.hasCard(Card.Card126)) this.model.series = EmSkillSeries.FireSystem;
    const type = this.castType();
    // With no enemy left at all, the remaining extra casts are dropped and the skill goes idle. If
    // enemies exist but the closest is out of range, the method returns further down with the
    // state untouched.
    if (!this._enemySystem.getClosestEnemy()) {
      this._extraCasting = 0;
      this._state = SkillState.Idle;
      return;
    }
    const [enemy] = this.nextTargets(1, (exclude) => this.closestInRange(type, exclude));
    if (!enemy) return;
    const start = { x: enemy.getPosition().x, y: this.shootPosition(SHOOT_POINT).y };
    this.roll(type, this.rowFrom(start, this.model.getBulletCount(type)));
    // The player's attack goes with a cast that has no extras pending, so the extra casts don't
    // repeat it.
    if (this._extraCasting < 1) this._player.doAttack();
    this.checkExtraCasting(type, SkillState.Cast, CAST_INTERVAL);
  }

  /** Once per battle, the first enemy near the wall sets off a burst of casts, whatever the cooldown. */
  override checkSpecialCard(): void {
    const card = this._card125Used ? undefined : this.model.getCardById(Card.Card125);
    if (!card || !this._enemySystem.checkEnemyDistanceFromDefenseWallPosition(card.getAttrValue(1))) return;
    this._card125Used = true;
    this.castOnceSkill();
    // Set after the cast, because `castOnceSkill` changes both fields itself. A card value of 3
    // means one cast now and two extra ones.
    this._extraCasting = card.getAttrValue(2) - 1;
    this._state = SkillState.ExtraCast;
  }

  /** `count` is the number of tanks around `x` for the wall and skin skills, and of full rows otherwise. */
  override castSkillByTrigger(type: EmBulletType, count: number, _target?: CEnemyCtrl, x = 0): void {
    if (type === EmBulletType.SuperTankWallSkinSkill2) this.castSuperTankWallSkinSkill2(type, count, x);
    else if (type === EmBulletType.SuperTankSkinSkill) this.castSuperTankWallSkinSkill3(type, count, x);
    else this.castSuperTankWallSkinSkill(type, count);
  }

  /**
   * Logs and flame tanks inflict the skill's or the cards' debuffs and may stun. The wall and skin
   * tanks report to the trigger system instead, and take their times and distances from
   * `wallParams`. `SuperTank` has no case, so it gets the base handling alone.
   */
  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    const { time, radius } = this.model.wallParams;
    switch (type) {
      case EmBulletType.RollingWood:
        this.createOwnDebuffs(type, bullet.getPosition(), enemy);
        this.createCardDebuffs(Card.Card122, type, bullet.getPosition(), enemy);
        this.stunByTrigger(bullet, enemy);
        break;
      case EmBulletType.FlameThrowingTank:
        this.createCardDebuffs(Card.Card126, type, bullet.getPosition(), enemy);
        this.stunByTrigger(bullet, enemy);
        break;
      case EmBulletType.SuperTankWallSkinSkill:
        Combat.triggerSystem.skillHitTarget(this, type, enemy);
        break;
      case EmBulletType.SuperTankWallSkinSkill2:
        Combat.triggerSystem.skillHitTarget(this, type, enemy);
        this.afflict({ id: Debuff.burning, time: time || 3 }, bullet, enemy);
        break;
      case EmBulletType.SuperTankSkinSkill:
        Combat.triggerSystem.skillHitTarget(this, type, enemy);
        // A skin skill with distance 200 sets radius 200 and time 2, so the push covers 200 in 2
        // seconds. Zeros fall back to 70 and 0.5.
        this.afflict({ id: Debuff.knockBack, time: time || 0.5, distance: radius || 70 }, bullet, enemy);
        break;
    }
  }

  override checkSkillUpgradeEffectInInjured({ bulletType }: CBulletCtrl, enemy: CEnemyCtrl): void {
    const { RollingWood, FlameThrowingTank } = EmBulletType;
    if (bulletType !== RollingWood && bulletType !== FlameThrowingTank) return;
    const stun = this.model.getSkillUpgradeEffect(Effect.Effect12105);
    if (stun)
      this.createExactDebuff({ id: stun.debuff.id, probability: stun.attr1, time: stun.debuff.time }, enemy);
    const blast = this.model.getSkillUpgradeEffect(Effect.Effect12107)?.debuff;
    // The blast goes off while the cycle's hit count of either type stands at 1.
    if (blast && (this.hitsInCycle(RollingWood) === 1 || this.hitsInCycle(FlameThrowingTank) === 1))
      this.createExactDebuff({ id: blast.id, range: blast.range }, enemy);
  }

  override checkSkillUpgradeEffectInDebuffInjured(
    debuff: CDebuffCtrl,
    type: EmBulletType,
    enemy: CEnemyCtrl,
  ): void {
    if (type !== EmBulletType.FlameThrowingTank || debuff.model.debuffType !== Debuff.burning) return;
    const burn = this.model.getSkillUpgradeEffect(Effect.Effect12106)?.debuff;
    // The burn adds a share of the enemy's full health: 2 percent of 5000 is 100, however much is
    // left.
    if (burn) debuff.hurtBy(enemy, (enemy.model.maxHP * burn.lifePercentage) / 100);
  }

  /**
   * The number counts rows here, not tanks: 2 rows start 12 tanks.
   */
  private castSuperTankWallSkinSkill(type: EmBulletType, rows: number): void {
    this.roll(type, fullRows(rows));
  }

  /**
   * Lanes widen with the tanks, since the same `range` scales both: at size 1.5 the tanks stand
   * 240 apart.
   */
  private castSuperTankWallSkinSkill2(type: EmBulletType, count: number, x: number): void {
    this.roll(type, centredRow(count, x, WALL_TANK_SPACING * (this.model.wallParams.range || 1)));
  }

  private castSuperTankWallSkinSkill3(type: EmBulletType, count: number, x: number): void {
    this.model.series = EmSkillSeries.FireSystem;
    this.roll(type, centredRow(count, x, SKIN_TANK_SPACING));
  }

  /**
   * Card293 takes precedence over Card126 when both are held.
   */
  private castType(): EmBulletType {
    if (this.model.hasCard(Card.Card293)) return EmBulletType.SuperTank;
    return this.model.hasCard(Card.Card126) ? EmBulletType.FlameThrowingTank : EmBulletType.RollingWood;
  }

  /**
   * Only the closest enemy is tested, and only its vertical distance counts. With an attack range
   * of 1000, it may be at most 811 away.
   */
  private closestInRange(type: EmBulletType, exclude: readonly CEnemyCtrl[]): CEnemyCtrl | undefined {
    const enemy = this._enemySystem.getClosestEnemy(exclude);
    if (!enemy) return undefined;
    const distance = Math.abs(enemy.getPosition().y - this.shootPosition(SHOOT_POINT).y);
    return distance + RANGE_MARGIN <= this.model.getAttackRange(type) ? enemy : undefined;
  }

  /** Several logs extend from `start` towards the middle. The extra casts of a single log alternate sides. */
  private rowFrom({ x, y }: Point, count: number): Point[] {
    const spacing = LOG_SPACING + randomInt(16, 32);
    if (count <= 1) {
      // Numbers the extra casts from 0: with a maximum of 2, the pending counts 2 and 1 give 0 and
      // 1. The first cast also uses 0.
      const index = this._extraCasting > 0 ? this._maxExtraCasting - this._extraCasting : 0;
      return [{ x: x + fanAngle(index, -LOG_SPACING), y }];
    }
    // The side is the sign of `x`, or a random one near the middle, and the row grows away from
    // it. From x = 200 with a spacing of 140, three logs start at 200, 60 and -80.
    const side = Math.abs(x) > MIDDLE ? Math.sign(x) : 2 * randomInt(0, 2) - 1;
    return Array.from({ length: count }, (_, i) => ({ x: x - i * spacing * side, y }));
  }

  private roll(type: EmBulletType, starts: readonly Point[]): void {
    launch(rollingWood, starts.length, (index) => this.createBullet(type, { from: starts[index] }));
  }

  private stunByTrigger(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const trigger = this.getTrigger(STUN_TRIGGER);
    if (trigger && rolls(trigger.value()))
      this.afflict({ id: Debuff.stun, time: STUN_SECONDS }, bullet, enemy);
  }
}
