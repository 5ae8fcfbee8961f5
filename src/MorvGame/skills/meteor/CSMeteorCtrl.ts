/*
 * Picks the meteor type by card, finds the targets and drops one meteor on each. Casts and
 * triggers meet in dropMeteors, which launches the bullets in groups of three. _exclude is handed
 * to the searches of one cast cycle and emptied at its end. Hits and finished bullets return
 * through the overrides, which add the debuffs; little meteors are left out of these extras.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { meteor } from '#game/skills/meteor/CMeteorCtrl';
import type { CSMeteorModel } from '#game/skills/meteor/CSMeteorModel';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillSeries,
} from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const CAST_INTERVAL = 0.35;

/** Calls meteors down on enemies, bosses first. */
export class CSMeteorCtrl extends CSkillCtrl<CSMeteorModel> {
  /** The targets of this cast cycle. */
  private readonly _exclude: CEnemyCtrl[] = [];

  override castOnceSkill(): void {
    const type = this.castType();
    // The series is set to fire before the search and the launch, and is not set back here when a
    // later cast has another type.
    if (type === EmBulletType.BurnMeteor) this.model.series = EmSkillSeries.FireSystem;
    const targets = this.findBossesFirst(type, this.model.getBulletCount(type), { exclude: this._exclude });
    if (targets.length) {
      this.beginCast();
      playEffect('S30');
      // Groups of three follow each other by 0.15 seconds, while triggered meteors use a tighter
      // 0.05.
      this.dropMeteors(type, targets, 0.15);
      this.checkExtraCasting(type, SkillState.Cast, CAST_INTERVAL);
    }
    // The cycle ends when nobody was found or no extra cast remains. _extraCasting must be read
    // after checkExtraCasting has run for this cast.
    if (!targets.length || this._extraCasting < 1) this._exclude.length = 0;
  }

  /** Drops meteors on the enemies around an enemy, or around the hero. */
  override castSkillByTrigger(type: EmBulletType, count: number, around?: CEnemyCtrl): void {
    const from = around?.getPosition() ?? this.getPosition();
    // The enemy at the centre is spared. Around the hero there is nobody to leave out, and exclude
    // stays undefined.
    const targets = this.findTargets(type, count, { from, exclude: around && [around], vertical: true });
    this.dropMeteors(type, targets, 0.05);
  }

  /** Drops one meteor on each target: three at a time, `interval` seconds apart. */
  dropMeteors(type: EmBulletType, targets: readonly CEnemyCtrl[], interval = 0): void {
    // One launch per target, so an empty list drops nothing.
    launch(meteor, targets.length, (index) => {
      const target = targets[index];
      // With 7 targets and an interval of 0.15, meteors 0 to 2 fall at once, 3 to 5 after 0.15
      // seconds and the last after 0.3.
      const delay = interval * Math.floor(index / 3);
      return this.createBullet(type, { from: target.getPosition(), target, delay });
    });
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    // Little meteors do their damage through the base call above, but bring no debuffs and don't
    // count as hits.
    if (type === EmBulletType.LittleMeteor) return;
    this.createOwnDebuffs(type, bullet.getPosition(), enemy);
    // Big and burning meteors apply debuffs without being counted.
    if (type === EmBulletType.Meteor || type === EmBulletType.SkinMeteor) this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType === EmBulletType.LittleMeteor) return;
    const push = this.model.getSkillUpgradeEffect(Effect.Effect14602)?.debuff;
    // The push carries just an id and a distance and needs no roll, unlike the stun below, which
    // depends on attr1.
    if (push) this.createExactDebuff({ id: push.id, distance: push.distance }, enemy);
    const stun = this.model.getSkillUpgradeEffect(Effect.Effect14605);
    if (stun && rolls(stun.attr1))
      this.createExactDebuff({ id: stun.debuff.id, time: stun.debuff.time }, enemy);
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    // The burning ground is laid where the meteor ends, before the base class completes the
    // bullet.
    if (bullet.bulletType === EmBulletType.BurnMeteor)
      this.createCardDebuffs(Card.Card148, bullet.bulletType, bullet.getPosition());
    super.bulletCompleted(bullet);
  }

  /** Burning ground slows for as long as it still burns. */
  override debuffHitTarget(debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    // Other debuffs, and ground left by other types, do not slow.
    if (type !== EmBulletType.BurnMeteor || debuff.model.debuffType !== Debuff.burningGround) return;
    const slow = this.model.getSkillUpgradeEffect(Effect.Effect14603)?.debuff;
    if (slow)
      this.createExactDebuff({ id: slow.id, percentage: slow.percentage, time: debuff.duration }, enemy);
  }

  private castType(): EmBulletType {
    // Card148 wins when both cards are held.
    if (this.model.hasCard(Card.Card148)) return EmBulletType.BurnMeteor;
    return this.model.hasCard(Card.Card147) ? EmBulletType.BigMeteor : EmBulletType.Meteor;
  }
}
