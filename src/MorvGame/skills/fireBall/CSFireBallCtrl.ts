/*
 * Throws balls at enemies and reacts to two kinds of hit: the contact of a ball and the explosion
 * debuff it leaves behind. A contact reaches hitTheTarget, which creates the debuffs; an explosion
 * comes back through debuffHitTarget for each enemy it strikes and through debuffCompleted when it
 * is over. Most reactions first check that the ball is a main ball, so flames and bounced balls do
 * not set off further ones. Flames, bounces and fans are launched as the same kind of projectile
 * with other bullet types.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { fireBall } from '#game/skills/fireBall/CFireBallCtrl';
import { type CSFireBallModel, isMainBall } from '#game/skills/fireBall/CSFireBallModel';
import { EmSkillCard as Card, EmBulletType, EmSkillUpgradeEffect } from '#game/skills/SkillConst';
import { fanAngle, launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

/** The ball leaves at the end of the hero's swing. */
const THROW_DELAY = 0.28;
const THROW_INTERVAL = 0.12;
const LITTLE_FLAMES = 3;
const STORM_FAN = 8;

const isExplosion = (debuff: CDebuffCtrl): boolean => debuff.model.debuffType === Debuff.explosion;

/** Throws balls of fire that explode where they hit. */
export class CSFireBallCtrl extends CSkillCtrl<CSFireBallModel> {
  /** The targets of this cast cycle. */
  private readonly _excludeEnemies: CEnemyCtrl[] = [];

  override castOnceSkill(): void {
    // With this card the skill throws a different type of ball, and the handlers below treat the
    // two types differently.
    const type = this.model.hasCard(Card.Card106) ? EmBulletType.FlameExplosion : EmBulletType.FireBall;
    const [target] = this.findTargets(type, 1, { exclude: this._excludeEnemies, vertical: true });
    if (target) {
      this.beginCast();
      const from = this.shootPosition();
      this.showMuzzleEffect(from, 0.1);
      playEffect('S2');
      launch(fireBall, 1, () =>
        this.createBullet(type, { from, target, weakPoint: true, delay: THROW_DELAY }),
      );
      this.checkExtraCasting(type, SkillState.Cast, THROW_INTERVAL);
    }
    // Ends the cycle when no target was found or no extra cast is left, so the next cycle may
    // choose the same enemies again. It comes after checkExtraCasting, so that the count is read
    // once that call has run.
    if (!target || this._extraCasting <= 0) this._excludeEnemies.length = 0;
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (!isMainBall(type)) return;
    this.createOwnDebuffs(type, bullet.getPosition(), enemy);
    // This type gets its card debuffs on contact. A plain fireball gets its own set when the
    // explosion strikes, in createExplosionDebuffs.
    if (type === EmBulletType.FlameExplosion)
      this.createCardDebuffs(Card.Card106, type, bullet.getPosition(), enemy);
    this.countHit(enemy);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    // Covers kills by contact. Kills by the explosion are reported in debuffHitTarget.
    if (isMainBall(bullet.bulletType)) Combat.triggerSystem.skillKillEnemy(this, enemy);
  }

  override debuffHitTarget(debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    if (isExplosion(debuff) && isMainBall(type)) {
      if (type === EmBulletType.FireBall) this.createExplosionDebuffs(type, enemy);
      // An explosion hit counts like a contact, so one ball can add several hits.
      this.countHit(enemy);
      if (enemy.isDead()) Combat.triggerSystem.skillKillEnemy(this, enemy);
    }
    super.debuffHitTarget(debuff, type, enemy);
  }

  override debuffCompleted(debuff: CDebuffCtrl, type: EmBulletType, position: Readonly<Point>): void {
    // Flames and the trigger follow only the explosion of a plain fireball, and once per
    // explosion, not once per enemy.
    if (!isExplosion(debuff) || type !== EmBulletType.FireBall) return;
    // The debuff's target becomes the flames' source, so they go to other enemies.
    if (this.model.hasCard(Card.Card107)) this.castLittleFlames(position, debuff.model.target);
    Combat.triggerSystem.skillDebuffCompleted(this, debuff, position);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const effect = this.model.getSkillUpgradeEffect(EmSkillUpgradeEffect.Effect10505);
    if (!effect || !isMainBall(bullet.bulletType)) return;
    // The chance comes from the upgrade here, whereas the explosion's version below passes none.
    this.createExactDebuff(
      { id: effect.debuff.id, time: effect.debuff.time, probability: effect.attr1 },
      enemy,
    );
  }

  override checkSkillUpgradeEffectInDebuffInjured(
    debuff: CDebuffCtrl,
    type: EmBulletType,
    enemy: CEnemyCtrl,
  ): void {
    const effect = this.model.getSkillUpgradeEffect(EmSkillUpgradeEffect.Effect10506);
    if (!effect || !isExplosion(debuff) || !isMainBall(type)) return;
    this.createExactDebuff({ id: effect.debuff.id, time: effect.debuff.time }, enemy);
  }

  override castSkillByTrigger(type: EmBulletType, count: number, enemy?: CEnemyCtrl): void {
    if (enemy && type === EmBulletType.SkinLittleFlames) this.castSkinLittleFlames(count, enemy);
  }

  /** Bounces balls from the enemy that was hit to others. */
  override castUnreinforcedFireballByTrigger(
    type: EmBulletType,
    count: number,
    enemy: CEnemyCtrl,
    damageAdd = 0,
  ): void {
    // Two lists are needed: this one keeps the target search away from the enemy that was hit, and
    // the list of ids goes with the ball, which starts at that enemy's position.
    const chosen = [enemy];
    const exclude = [enemy.uniqueId];
    launch(
      fireBall,
      count,
      () => {
        // Read again for each ball, so a bounce starts where the enemy is when that ball is built.
        const from = enemy.getPosition();
        const [target] = this.findTargets(type, 1, { from, exclude: chosen });
        // Without another enemy in reach this returns undefined and no ball is created.
        return target && this.createBullet(type, { from, target, exclude });
      },
      {
        built: (ball) => {
          // Set on the ball, not on the skill's model, so other balls of this skill keep their
          // normal damage.
          ball.damageAdd = damageAdd;
        },
      },
    );
  }

  /** Throws a fan of balls at a random enemy. */
  protected override castWave(type: EmBulletType, count: number): void {
    const target = this.findTarget(type, { random: true });
    if (!target) return;
    // All balls share one target, and the index alone gives each its own angle in the fan.
    launch(fireBall, count, (index) =>
      this.createBullet(type, { from: this.shootPosition(), target, angle: fanAngle(index, STORM_FAN) }),
    );
  }

  private createExplosionDebuffs(type: EmBulletType, enemy: CEnemyCtrl): void {
    const position = enemy.getPosition();
    this.createCardDebuffs(Card.Card108, type, position, enemy);
    // The second card works only together with the first; without Card108 it adds nothing here.
    if (this.model.hasCard(Card.Card108)) this.createCardDebuffs(Card.Card109, type, position, enemy);
    this.createCardDebuffs(Card.Card174, type, position, enemy);
  }

  private castLittleFlames(explosion: Readonly<Point>, source?: CEnemyCtrl): void {
    // Copies the point, so later changes to the original cannot move the start of the flames.
    this.throwFlames(EmBulletType.LittleFlames, LITTLE_FLAMES, { ...explosion }, source, true);
  }

  /** Throws sparks from an enemy. */
  private castSkinLittleFlames(count: number, source: CEnemyCtrl): void {
    this.throwFlames(EmBulletType.SkinLittleFlames, count, { ...source.getPosition() }, source, false);
  }

  /** Throws one flame at each of up to `count` enemies, passing through the `source` enemy. */
  private throwFlames(
    type: EmBulletType,
    count: number,
    from: Point,
    source: CEnemyCtrl | undefined,
    vertical: boolean,
  ): void {
    // The number of flames follows the targets found: if three are asked for and two enemies are
    // in reach, two fly. Without a source, nothing is excluded.
    const targets = this.findTargets(type, count, { from, vertical, exclude: source && [source] });
    const exclude = source && [source.uniqueId];
    launch(fireBall, targets.length, (index) =>
      this.createBullet(type, { from, target: targets[index], weakPoint: true, exclude }),
    );
  }
}
