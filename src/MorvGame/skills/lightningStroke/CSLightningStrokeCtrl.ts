/*
 * Chooses where lightning falls and answers what the strikes and their debuffs do. A cast picks a
 * victim, launches one strike and then asks for extra casts, which search around the first victim;
 * _firstEnemy and _exclude carry that cycle and are dropped when no extra cast is left. Hits,
 * deaths and finished debuffs come back through the overrides, where cards and upgrades may add
 * debuffs, bolts or further strikes. Those reactions are mostly limited to the two main strike
 * types, which keeps secondary strikes from setting off more of the same.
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
import { lightningBolt } from '#game/skills/lightningBolt/CLightningBoltCtrl';
import { lightningStrike } from '#game/skills/lightningStroke/CLightningStrokeCtrl';
import type { CSLightningStrokeModel } from '#game/skills/lightningStroke/CSLightningStrokeModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const STRIKE_INTERVAL = 0.5;
/** The fan of bolts is turned by up to this many degrees either way. */
const FAN_TURN = 45;

/**
 * Secondary strikes fail this test, so they skip the card debuffs, hit counting and kill reports
 * below.
 */
const isMainStrike = (type: EmBulletType): boolean =>
  type === EmBulletType.LightningStroke || type === EmBulletType.ThunderOfJudgment;

/** Strikes one enemy at a time from the sky, bosses first. Extra strikes fall around the first victim. */
export class CSLightningStrokeCtrl extends CSkillCtrl<CSLightningStrokeModel> {
  /** The first target of this cast cycle, and all of its targets. */
  private _firstEnemy: CEnemyCtrl | undefined;
  private readonly _exclude: CEnemyCtrl[] = [];

  override castOnceSkill(): void {
    const type = this.model.hasCard(Card.Card118)
      ? EmBulletType.ThunderOfJudgment
      : EmBulletType.LightningStroke;
    // An extra cast searches around the first victim. If there is none, the search falls back to
    // the skill's own position.
    const from = (this._extraCasting > 0 && this._firstEnemy?.getPosition()) || this.getPosition();
    const findVictim = () => this.findBossesFirst(type, 1, { from, exclude: this._exclude }).at(0);
    let target = findVictim();
    if (!target) {
      // With nobody left to strike, the list is emptied so that enemies excluded so far can be
      // chosen again by the next cast.
      this._exclude.length = 0;
      return;
    }
    // Extra casts leave this alone, so they keep gathering around the victim of the opening
    // strike.
    if (this._extraCasting <= 0) this._firstEnemy = target;
    this.beginCast();
    // The strike may be built later than the victim was chosen, so a victim that has died by then
    // is replaced here. If the new search finds nobody, no bullet is created, target stays
    // undefined and done below sends the skill to Idle instead of Cast.
    const aim = () => {
      if (target?.isDead()) {
        target = findVictim();
        // Without a replacement the dead enemy is kept as the centre for extra strikes.
        this._firstEnemy = target ?? this._firstEnemy;
      }
      return target && this.createBullet(type, { from: target.getPosition() });
    };
    launch(lightningStrike, 1, aim, {
      built: () => this.finishStrike(type),
      done: () => this.endWaiting(target ? SkillState.Cast : SkillState.Idle),
    });
  }

  override castSkillByDebuff(
    position: Readonly<Point>,
    target: CEnemyCtrl | undefined,
    type: EmBulletType,
  ): void {
    // The copy pins the strike to this point even if the caller changes its own object before the
    // bullet is built.
    const from = { ...position };
    launch(lightningStrike, 1, () => this.createBullet(type, { from, target }));
  }

  /** Strikes a random enemy around another enemy, which it spares, or else around a point. */
  castSkillBySkillUpgradeEffect(type: EmBulletType, enemy?: CEnemyCtrl, point?: Readonly<Point>): void {
    // The enemy's position wins over the point when both are given.
    const from = enemy?.getPosition() ?? point;
    const target = this.findTarget(type, { from, exclude: enemy && [enemy], random: true });
    if (target) launch(lightningStrike, 1, () => this.createBullet(type, { from: target.getPosition() }));
  }

  /** Throws bolts from a strike, evenly in all directions. */
  castLightningBolt(strike: CBulletCtrl): void {
    const type = EmBulletType.LightningBolt;
    const from = strike.getPosition();
    // A point straight above the strike gives the bolts a common heading, which the angle of each
    // bolt then turns.
    const to = { x: from.x, y: from.y + 10 };
    const count = this.model.getBulletCount(type);
    // One random turn serves the whole fan, so the gaps stay even: 4 bolts with a turn of 10 leave
    // at 10, 100, 190 and 280 degrees.
    const turn = randomInt(-FAN_TURN, FAN_TURN);
    launch(lightningBolt, count, (index) =>
      this.createBullet(type, { from, to, angle: turn + (360 * index) / count }),
    );
  }

  override AdditionalRangeDamage(perMille: number, enemy: CEnemyCtrl): void {
    const { model } = this;
    // Thousandths of the range damage, rounded down: 250 at 300 per mille gives 75. A result of 0
    // stops here and hurts nobody.
    const damage = Math.floor((model.rangeDamageValue * perMille) / 1000);
    if (damage <= 0) return;
    const radius = model.getDamageRangeRadius(EmBulletType.LightningStroke);
    for (const each of this._enemySystem.getEnemiesWithinRange(enemy.getPosition(), radius))
      model.hurt(each, damage);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    const position = bullet.getPosition();
    if (type === EmBulletType.LightningBolt) this.createCardDebuffs(Card.Card301, type, position, enemy);
    if (!isMainStrike(type)) return;
    this.createCardDebuffs(Card.Card116, type, position, enemy);
    // A fan is thrown only when the count stands at 1, so further enemies caught by the same
    // cycle, with higher counts, don't throw another.
    if (this.hitsInCycle(type) === 1 && this.model.hasCard(Card.Card120)) this.castLightningBolt(bullet);
    this.createOwnDebuffs(type, position, enemy);
    this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const type = bullet.bulletType;
    if (!isMainStrike(type)) return;
    const repeated = this.model.getSkillUpgradeEffect(Effect.Effect11505)?.debuff;
    // Applies the upgrade's debuff a further time, with the skill's own parameters, besides the
    // createOwnDebuffs call in hitTheTarget.
    for (const param of this.model.debuffs)
      if (param.id === repeated?.id) this.createOneDebuff(param, type, bullet.getPosition(), enemy);
    const another = this.model.getSkillUpgradeEffect(Effect.Effect11507);
    // The added strike has a type that fails isMainStrike, so its own hits return early above and
    // can't roll for yet another strike.
    if (another && rolls(another.attr1))
      this.castSkillBySkillUpgradeEffect(EmBulletType.UnreinforcedIndividualLightningStrikes, enemy);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    // Direct kills and debuff kills share reportKill, so both get the same card debuff and
    // trigger.
    this.reportKill(bullet.bulletType, bullet.getPosition(), enemy);
  }

  override debuffKillTarget(_debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    // There is no bullet to ask here, so the place of death is the enemy's own position.
    this.reportKill(type, enemy.getPosition(), enemy);
  }

  override debuffCompleted(debuff: CDebuffCtrl, type: EmBulletType, position: Readonly<Point>): void {
    // When thunder from a main strike runs out, Card119 leaves its debuffs at that place, with no
    // enemy attached.
    if (debuff.model.debuffType === Debuff.thunder && isMainStrike(type))
      this.createCardDebuffs(Card.Card119, type, position);
  }

  /**
   * Runs once the strike is built. _extraCasting is read after checkExtraCasting, and while at
   * least 1 remains the first victim and the excluded enemies are kept for the next strike, 0.5
   * seconds later.
   */
  private finishStrike(type: EmBulletType): void {
    playEffect('S16');
    this.checkExtraCasting(type, SkillState.Cast, STRIKE_INTERVAL);
    if (this._extraCasting >= 1) return;
    this._firstEnemy = undefined;
    this._exclude.length = 0;
  }

  private reportKill(type: EmBulletType, position: Readonly<Point>, enemy: CEnemyCtrl): void {
    // Kills by bolts or secondary strikes stop here and reach neither Card117 nor the trigger
    // system.
    if (!isMainStrike(type)) return;
    this.createCardDebuffs(Card.Card117, type, position, enemy);
    Combat.triggerSystem.skillKillEnemy(this, enemy);
  }
}
