/*
 * Chooses targets for the bursts, launches them and decides what follows from their hits and their
 * end. A cast waits for its burst to load, then goes on to an extra cast or closes the cycle.
 * Bursts report back through `hitTheTarget` for the ring, `hitTheTarget01` for the centre and
 * `bulletCompleted`, which may send out shards and a second burst. Extra casts share `_firstEnemy`
 * and `_centerAreaEnemies` with the cast that began the cycle.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { type CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { frostNova } from '#game/skills/frostNova/CFrostNovaCtrl';
import type { CSFrostNovaModel } from '#game/skills/frostNova/CSFrostNovaModel';
import { iceShard } from '#game/skills/iceCone/CConeOfColdCtrl';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillGroup,
} from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const CAST_INTERVAL = 0.8;
/** For a side without the ice cone skill. */
const SHARD_SPEED = 1800;
const TEAM_RANGE = 2000;
const TEAM_RADIUS_FACTOR = 4;

/** Sets off bursts of ice on enemies, bosses first. */
export class CSFrostNovaCtrl extends CSkillCtrl<CSFrostNovaModel> {
  /** The first target of this cast cycle; extra casts search around it. */
  private _firstEnemy: CEnemyCtrl | undefined;
  /** Whoever has touched an inner circle in this cast cycle. */
  private readonly _centerAreaEnemies = new Set<CEnemyCtrl>();

  override castOnceSkill(): void {
    const type = EmBulletType.FrostNova;
    const isExtra = this._extraCasting > 0;
    // An extra cast searches around the first target, or around the skill's own position if there
    // is none. The copy fixes the point at the time of the cast, since `replaceTarget` may search
    // from it again after loading.
    const from = { ...((isExtra && this._firstEnemy) || this).getPosition() };
    // Extra casts keep the set, so it covers the whole cycle.
    if (!isExtra) this._centerAreaEnemies.clear();
    const [chosen] = this.nextTargets(1, (exclude) => this.findBossFirst(type, { from, exclude }));
    if (!chosen) return;
    // An extra cast finds this already set and leaves it, so the centre of the search doesn't
    // wander from burst to burst.
    this._firstEnemy ??= chosen;
    this._state = SkillState.WaitingResource;
    const aim = () => {
      const target = chosen.isDead() ? this.replaceTarget(from) : chosen;
      if (!target) this.endWaiting(SkillState.Idle);
      return target && this.burstOn(type, target);
    };
    launch(frostNova, 1, aim, { done: (bursts) => this.finishCast(bursts.length > 0) });
  }

  /** The team raid's skill: one huge burst on a boss, or else on any enemy. */
  castTeamBurst(): void {
    const type = EmBulletType.FrostNova;
    const search = { from: { x: 0, y: this.shootPosition().y }, range: TEAM_RANGE };
    const chosen = this.findBossFirst(type, { ...search, random: true });
    if (!chosen) return;
    // The cast state and `_firstEnemy` stay as they are. The burst still has the type `FrostNova`,
    // so its hits and its end have the same follow-ups as those of a normal cast.
    launch(frostNova, 1, () => {
      const target = chosen.isDead() ? this.findBossFirst(type, search) : chosen;
      if (!target) return undefined;
      playEffect('S6');
      const burst = this.burstOn(type, target);
      // The view's look and both circles are sized from this radius, so one change scales them
      // all: 100 becomes 400, with an inner circle of 200.
      burst.damageRangeRadius *= TEAM_RADIUS_FACTOR;
      return burst;
    });
  }

  /** Sets off a burst on the enemy nearest to this one; it stays where it began. */
  override castUnreinforcedFrostNovaBySkillUpgradeEffect(type: EmBulletType, enemy: CEnemyCtrl): void {
    const neighbour = this.findTarget(type, { from: enemy.getPosition(), exclude: [enemy] });
    if (!neighbour) return;
    const from = { ...neighbour.getPosition() };
    // The model gets a position but no target, which is why the view has nothing to glide after.
    launch({ ...frostNova, layer: ShowLayer.Skill }, 1, () => this.createBullet(type, { from }));
  }

  /** A hit of the ring or of a shard. */
  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    const position = bullet.getPosition();
    // Both full kinds of burst can apply the card's debuffs and feed the hit trigger. The
    // unreinforced kind brings only the skill's own debuffs, and a shard gets neither.
    if (type === EmBulletType.FrostNova || type === EmBulletType.AnotherFrostNova) {
      this.createCardDebuffs(Card.Card140, type, position, enemy);
      this.createOwnDebuffs(type, position, enemy);
      Combat.triggerSystem.checkHitTimes(this, this._hitTimes, enemy);
    } else if (type === EmBulletType.UnreinforcedFrostNova) this.createOwnDebuffs(type, position, enemy);
  }

  /** A hit of the inner circle, after its damage. */
  hitTheTarget01(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const effect = this.model.getSkillUpgradeEffect(Effect.Effect13707);
    // Only a `FrostNova` burst may roll for the ice cone; a second or unreinforced burst never
    // does.
    if (!effect || bullet.bulletType !== EmBulletType.FrostNova || !rolls(effect.attr1)) return;
    this.ownSkillSystem
      .getSkillOrHelper(EmSkillGroup.IceConeTechnique)
      ?.castUnreinforcedIceConeBySkillUpgradeEffect(EmBulletType.UnreinforcedIceCone, effect.attr2, enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    // Among this skill's bullets, only the shards carry this debuff.
    if (bullet.bulletType !== EmBulletType.SmallBorneolA) return;
    const debuff = this.model.getSkillUpgradeEffect(Effect.Effect13702)?.debuff;
    if (debuff) this.createExactDebuff({ id: debuff.id, time: debuff.time }, enemy);
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    // The second burst has the type `AnotherFrostNova` and fails this test, so it can't set off a
    // third.
    if (bullet.bulletType === EmBulletType.FrostNova) {
      if (this.model.hasCard(Card.Card139)) this.castSmallBorneol(bullet, EmBulletType.SmallBorneolA);
      const ringHits = this.hitsInCycle(EmBulletType.FrostNova);
      if (ringHits) Combat.triggerSystem.skillCompleted(this, [], ringHits);
      if (this.model.checkSkillUpgradeEffect(Effect.Effect13705))
        this.castAnotherFrostNova(EmBulletType.AnotherFrostNova, bullet.getPosition());
    }
    super.bulletCompleted(bullet);
  }

  setCenterAreaEnemy(enemy: CEnemyCtrl): void {
    this._centerAreaEnemies.add(enemy);
  }

  override isCenterAreaEnemy(enemy: CEnemyCtrl): boolean {
    return this._centerAreaEnemies.has(enemy);
  }

  private burstOn(type: EmBulletType, target: CEnemyCtrl): CBulletModel {
    return this.createBullet(type, { from: target.getPosition(), target });
  }

  /** Finds a stand-in for a target that died while the node was loading. */
  private replaceTarget(from: Readonly<Point>): CEnemyCtrl | undefined {
    const [target] = this.nextTargets(1, (exclude) =>
      this.findBossFirst(EmBulletType.FrostNova, { from, exclude }),
    );
    // If nobody is left, this becomes undefined, and the `??=` in the next cast takes a fresh
    // target.
    this._firstEnemy = target;
    return target;
  }

  private finishCast(hasBurst: boolean): void {
    if (hasBurst) {
      this._player.doAttack();
      playEffect('S6');
      this.checkExtraCasting(EmBulletType.FrostNova, SkillState.Cast, CAST_INTERVAL);
    } else this.endWaiting();
    // Extra casts still need the first target as the centre of their search. In any other state
    // the cycle is over, and the next cast has to choose anew.
    if (this._state !== SkillState.ExtraCast) this._firstEnemy = undefined;
  }

  /** A shard that finds no enemy flies towards the middle of the field. */
  private castSmallBorneol(bullet: CBulletCtrl, type: EmBulletType): void {
    // Copied, because the shards are built in a callback that may run after the burst has moved on
    // or gone.
    const from = { ...bullet.getPosition() };
    const source = bullet.model.target;
    const search = { from, exclude: [], vertical: true };
    const cones = this.ownSkillSystem.getSkillById(EmSkillGroup.IceConeTechnique);
    launch(iceShard, this.model.getBulletCount(type), () => {
      const [target] = this.findTargets(type, 1, search);
      // The burst's own target would stop every shard before it has flown.
      const exclude = source && target && target !== source ? [source.uniqueId] : undefined;
      // The exclusion applies only to a shard aimed at someone else. One aimed at the burst's own
      // target must be able to hit it, and one without a target excludes nobody.
      const shard = this.createBullet(type, { from, target, weakPoint: true, exclude });
      // The ice cone skill sets the speed if this side has it, so its model also governs these
      // shards.
      shard.speed = cones?.model.getMoveSpeed(type) ?? SHARD_SPEED;
      return shard;
    });
  }

  private castAnotherFrostNova(type: EmBulletType, from: Readonly<Point>): void {
    // Spreading the set makes a new array, so adding the first enemy doesn't mark it as touched.
    // The second burst thus looks for an enemy that no inner circle has reached in this cycle.
    const exclude = [...this._centerAreaEnemies];
    if (this._firstEnemy) exclude.push(this._firstEnemy);
    const target = this.findTarget(type, { from, exclude, vertical: true });
    if (target) launch(frostNova, 1, () => this.burstOn(type, target));
  }
}
