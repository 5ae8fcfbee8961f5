/*
 * Casts the skill's volleys and handles what follows from their hits and kills. Each cast picks
 * its targets, then gives `launch` a callback that creates the bullet for an index. Hits come back
 * through `hitTheTarget` and kills through `targetDead`, where the bullet's type decides what
 * happens next. Bursts and missiles sent on from a kill have types of their own, so they don't
 * burst again. The model supplies counts and cards, and its `series` records the change to flame.
 */
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { arcaneMissile } from '#game/skills/arcaneMissiles/CArcaneMissilesCtrl';
import { type CSArcaneMissilesModel, isMainMissile } from '#game/skills/arcaneMissiles/CSArcaneMissilesModel';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import {
  EmSkillCard as Card,
  EmBulletType,
  EmSkillSeries,
  EmSkillUpgradeEffect,
} from '#game/skills/SkillConst';
import { fanAngle, launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Further missiles of a volley fly straight. */
const VOLLEY_ANGLES = [0, 6, -6, 12, -12, 18];
const SHADOW_FAN = 3;
const VOLLEY_INTERVAL = 0.08;
/** Hits of a cast cycle that split. */
const SPLITTING_HITS = 6;

/**
 * Fires volleys of missiles at the nearest enemy. Without `useOldArcaneMissiles`, each missile has an enemy of
 * its own, as long as there are enough.
 */
export class CSArcaneMissilesCtrl extends CSkillCtrl<CSArcaneMissilesModel> {
  override castOnceSkill(): void {
    const isFlame = this.model.hasCard(Card.Card104);
    if (isFlame) this.model.series = EmSkillSeries.FireSystem;
    const type = isFlame ? EmBulletType.FlameArcaneMissile : EmBulletType.ArcaneMissiles;
    const count = this.model.getBulletCount(type);
    // With four missiles and two enemies found, indexes 0 and 1 fly straight at their own enemy,
    // while 2 and 3 share the first enemy at angles -6 and 12. With a single aim, that sharing
    // starts at index 1.
    const aims = UIMgrCmpt.Instance.useOldArcaneMissiles ? 1 : count;
    const chosen = this.findTargets(type, aims, { vertical: true });
    let target = chosen.at(0);
    // Has to precede `beginCast`: without an enemy no cast begins, and neither the muzzle effect
    // nor the sound plays.
    if (!target) return;
    this.beginCast();
    const from = this.shootPosition();
    this.showMuzzleEffect(from, 0.1);
    playEffect('S1');
    launch(arcaneMissile, count, (index) => {
      const own = chosen[index];
      if (own && !own.isDead()) return this.createBullet(type, { from, target: own, weakPoint: true });
      // A replacement for a dead shared target also serves the later missiles. If none is found,
      // `target` stays undefined, and the rest of the volley creates bullets only for enemies of
      // their own that still live.
      if (target?.isDead()) {
        target = this.findTarget(type, { vertical: true });
        if (!target) this._state = SkillState.Idle;
      }
      return (
        target && this.createBullet(type, { from, target, weakPoint: true, angle: VOLLEY_ANGLES[index] })
      );
    });
    this.checkExtraCasting(type, SkillState.Cast, VOLLEY_INTERVAL);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    const position = bullet.getPosition();
    if (type === EmBulletType.SecondaryArcaneMissile)
      this.createCardDebuffs(Card.Card297, type, position, enemy);
    // Secondary missiles and shadow bolts stop here, so a burst can't split again and their hits
    // don't reach `countHit`.
    if (!isMainMissile(type)) return;
    if (this.hitsInCycle(type) <= SPLITTING_HITS && this.model.hasCard(Card.Card102))
      this.castSecondaryArcaneMissile(bullet, enemy.uniqueId);
    this.createCardDebuffs(Card.Card103, type, position, enemy);
    if (type === EmBulletType.FlameArcaneMissile) this.createCardDebuffs(Card.Card104, type, position, enemy);
    this.countHit(enemy);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    // Flame missiles send nothing on. Neither does the missile created here, since its type
    // differs, so one kill can't start a chain.
    if (bullet.bulletType !== EmBulletType.ArcaneMissiles) return;
    if (this.model.checkSkillUpgradeEffect(EmSkillUpgradeEffect.Effect10102))
      this.castSkillBySkillUpgradeEffect(EmBulletType.UnreinforcedArcaneMissiles, bullet, 1, enemy);
  }

  /** Fires at the target in waves of three. */
  override castSkillByDebuff(
    _position: Readonly<Point>,
    target: CEnemyCtrl | undefined,
    type: EmBulletType,
  ): void {
    if (!target) return;
    // Index 4 is the second missile of the second wave: angle 6, delay 0.15.
    launch(arcaneMissile, this.model.getBulletCount(type), (index) =>
      this.createBullet(type, {
        from: this.shootPosition(),
        target,
        angle: VOLLEY_ANGLES[index % 3],
        delay: 0.15 * Math.floor(index / 3),
      }),
    );
  }

  /** Fires shadow bolts at one enemy. */
  override castSkillByTrigger(type: EmBulletType, count: number, skip?: CEnemyCtrl): void {
    const target = this.findTarget(type, { exclude: skip && [skip] });
    if (target) this.fireShadows(type, count, [target]);
  }

  /** Fires a shadow storm, which spreads over the enemies. */
  protected override castWave(type: EmBulletType, count: number, skip?: CEnemyCtrl): void {
    Combat.playCircle();
    const first = this.findTarget(type, { exclude: skip && [skip] });
    if (!first) return;
    // `first` already heads the list, so it is excluded here to keep it from being targeted twice.
    const further = this.findTargets(type, count - 1, { exclude: [first], vertical: true });
    this.fireShadows(type, count, [first, ...further]);
  }

  protected override flashName(name: string): string {
    return this.model.series === EmSkillSeries.FireSystem ? `${name}Flame` : name;
  }

  /** Missiles beyond the list share its last target. */
  private fireShadows(type: EmBulletType, count: number, targets: readonly CEnemyCtrl[]): void {
    // Both callers pass at least one target, so `at(-1)` finds one. Five bolts on three targets
    // send indexes 2, 3 and 4 at the third.
    launch(arcaneMissile, count, (index) =>
      this.createBullet(type, {
        from: this.shootPosition(),
        target: targets[index] ?? targets.at(-1),
        angle: fanAngle(index, SHADOW_FAN),
      }),
    );
  }

  /** Bursts into small missiles, which fan out over the half circle that faces up the field. */
  private castSecondaryArcaneMissile(bullet: CBulletCtrl, hitEnemyId: number): void {
    const type = EmBulletType.SecondaryArcaneMissile;
    // A copy, so that the burst's origin stays put if the bullet's own position changes
    // afterwards.
    const from = { ...bullet.getPosition() };
    const to = { x: from.x, y: from.y + 1000 };
    const count = this.model.hasCard(Card.Card203) ? 4 : this.model.getBulletCount(type);
    // Angles are relative to straight up. Four missiles start their slices at -90, -45, 0 and 45,
    // two at -90 and 0, and each adds a random turn of up to 45.
    const slice = count === 2 ? 90 : 45;
    launch(arcaneMissile, count, (index) =>
      this.createBullet(type, {
        from,
        to,
        exclude: [hitEnemyId],
        angle: randomInt(0, 45) - 90 + slice * index,
      }),
    );
  }

  /** Sends missiles on from a kill, roughly along the killing missile's path. */
  private castSkillBySkillUpgradeEffect(
    type: EmBulletType,
    bullet: CBulletCtrl,
    count: number,
    killed: CEnemyCtrl,
  ): void {
    const from = { ...bullet.getPosition() };
    const toward = bullet.getToward();
    const to = { x: from.x + 10 * toward.x, y: from.y + 10 * toward.y };
    const exclude = [killed.uniqueId];
    // Drawn once for the whole call, so several missiles would keep 90 degrees between them;
    // `targetDead` asks for one.
    const angle = randomInt(-45, 45);
    launch(arcaneMissile, count, (index) =>
      this.createBullet(type, { from, to, exclude, angle: angle + 90 * index }),
    );
  }
}
