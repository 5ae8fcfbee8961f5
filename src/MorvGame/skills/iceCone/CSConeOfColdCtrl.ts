/*
 * Casts the ice cone skill and decides what follows each hit. A normal cast picks its targets
 * first and then launches one cone at each, while triggered casts choose a fan, a curtain or rows
 * of swords by bullet type. Hits come back through `hitTheTarget`, which branches on the bullet
 * type to throw shards or set debuffs. The model supplies bullet counts and the wall's push-back
 * distance, which `castFrostSwords` must store before it triggers the swords.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { WALL_LINE } from '#game/skills/drag/DragType';
import { iceCone, iceShard } from '#game/skills/iceCone/CConeOfColdCtrl';
import type { CSConeOfColdModel } from '#game/skills/iceCone/CSConeOfColdModel';
import { iceFall } from '#game/skills/iceCone/IceFallCtrl';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillGroup,
} from '#game/skills/SkillConst';
import { fanAngle, launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';

const CAST_INTERVAL = 0.15;
const STORM_FAN = 3;
const UNREINFORCED_DELAY = 0.35;
const FREEZE_TRIGGER = 1240;
const DEFAULT_PUSH_BACK = 100;

const COLUMN_GAP = 68;
const ROW_GAP = 164;
const SWORDS_PER_ROW = 15;
/**
 * Seventeen columns reach 8 * 68 = 544 to each side of the middle one.
 */
const FALLS_PER_ROW = 17;
/** From the hero to the first row of an ice curtain. */
const CURTAIN_DISTANCE = 500;

/** Returns a place in a formation whose rows fill from the middle outwards, left first. */
function placeInRows(index: number, perRow: number, firstRowY: number): Point {
  // With 15 to a row, index 16 is column 1 of row 1: one gap from the middle and 164 further in y
  // than the first row.
  return { x: fanAngle(index % perRow, COLUMN_GAP), y: firstRowY + ROW_GAP * Math.floor(index / perRow) };
}

/** Fires piercing cones of ice, and casts the ice curtain and the wall's frost swords. */
export class CSConeOfColdCtrl extends CSkillCtrl<CSConeOfColdModel> {
  override castOnceSkill(): void {
    const type = this.model.hasCard(Card.Card112) ? EmBulletType.SpeedIceGun : EmBulletType.IceConeTechnique;
    const find = (exclude: CEnemyCtrl[]) => this.findTarget(type, { exclude, vertical: true });
    const targets = this.nextTargets(this.model.getBulletCount(type), find);
    // Without a target no cast begins, so the extra casting check is skipped too.
    if (!targets.length) return;
    this.beginCast();
    launch(iceCone, targets.length, (index) => {
      // A chosen enemy can die before its cone is launched. The new search excludes all of
      // `targets`, so it can't take an enemy that another cone is already meant for. If it finds
      // nobody, this index fires no cone.
      const target = targets[index].isDead() ? find(targets) : targets[index];
      if (!target) return undefined;
      const from = this.shootPosition();
      if (index === 0) {
        this.showMuzzleEffect(from, 0.1);
        playEffect('S28');
      }
      return this.createBullet(type, { from, target, weakPoint: true });
    });
    this.checkExtraCasting(type, SkillState.Cast, CAST_INTERVAL);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    switch (type) {
      case EmBulletType.IceConeTechnique:
        this.hitWithCone(bullet, enemy);
        break;
      case EmBulletType.SmallBorneol:
        this.createCardDebuffs(Card.Card114, type, bullet.getPosition(), enemy);
        break;
      case EmBulletType.SpeedIceGun:
        // One more bullet leaves the hit point for another enemy. It has the plain cone's type, so
        // its own hit goes through `hitWithCone` and doesn't come back to this case.
        if (this.model.hasCard(Card.Card112))
          this.castSmallBorneol(bullet, EmBulletType.IceConeTechnique, 1, enemy);
        break;
      case EmBulletType.IceConeWallSkinSkill: {
        // `castFrostSwords` stores a range other than 0, so the default serves swords that are
        // cast while the range is still 0 or unset.
        const distance = this.model.wallParams.range || DEFAULT_PUSH_BACK;
        this.afflict({ id: Debuff.knockBack, distance }, bullet, enemy);
        // The last push counts, so that a worn wall skin sets its own distance.
        Combat.triggerSystem.skillHitTarget(this, type, enemy);
        break;
      }
      case EmBulletType.IceFall: {
        if (enemy.isDead()) break;
        const id = Debuff.freeze;
        // The curtain brings no freeze time of its own: what the trigger system adds up for this
        // type is the whole time.
        this.createExactDebuff(
          { id, time: Combat.triggerSystem.getDebuffTimeAddUp(this.model, type, id) },
          enemy,
        );
        break;
      }
    }
  }

  override checkSkillUpgradeEffectInInjured({ bulletType: type }: CBulletCtrl, enemy: CEnemyCtrl): void {
    const { model } = this;
    if (type === EmBulletType.IceConeTechnique) {
      // The frost nova needs both the upgrade effect and a hit for which `hitsInCycle` gives 1, so
      // later hits of the same cycle don't cast it again.
      if (this.hitsInCycle(type) !== 1 || !model.checkSkillUpgradeEffect(Effect.Effect11007)) return;
      this.ownSkillSystem
        .getSkillOrHelper(EmSkillGroup.FrostNova)
        ?.castUnreinforcedFrostNovaBySkillUpgradeEffect(EmBulletType.UnreinforcedFrostNova, enemy);
    } else if (type === EmBulletType.SmallBorneol) {
      const debuff = model.getSkillUpgradeEffect(Effect.Effect11001)?.debuff;
      if (!debuff) return;
      // The addition is looked up for freezing, whatever debuff the effect names.
      const addition = Combat.triggerSystem.getDebuffTimeAddition(model, type, Debuff.freeze);
      this.createExactDebuff({ id: debuff.id, time: scaled(debuff.time, addition) }, enemy);
    }
  }

  /** `count` is a number of rows for the curtain and the swords, and of cones otherwise. */
  override castSkillByTrigger(type: EmBulletType, count: number): void {
    // The first two types need formations. Any other type goes to `castWave` and is launched as an
    // ice cone.
    if (type === EmBulletType.IceFall) this.castIceFall(type, count);
    else if (type === EmBulletType.IceConeWallSkinSkill) this.castIceConeWallSkinSkill(type, count);
    else this.castWave(type, count);
  }

  /** Fires cones from an enemy at the nearest others. */
  override castUnreinforcedIceConeBySkillUpgradeEffect(
    type: EmBulletType,
    count: number,
    enemy: CEnemyCtrl,
  ): void {
    // The copy fixes one origin for the whole volley, even if the enemy moves before a cone is
    // launched.
    const from = { ...enemy.getPosition() };
    const targets = this.findTargets(type, count, { from, exclude: [enemy] });
    launch(iceCone, targets.length, (index) =>
      this.createBullet(type, { from, target: targets[index], delay: UNREINFORCED_DELAY }),
    );
  }

  /** Fires a fan of cones at a random enemy. */
  protected override castWave(type: EmBulletType, count: number): void {
    const target = this.findTarget(type, { random: true });
    if (!target) return;
    const from = this.shootPosition();
    // All cones share the target and differ only in angle: the first flies straight at it, the
    // next two 3 to either side, and so on.
    launch(iceCone, count, (i) => this.createBullet(type, { from, target, angle: fanAngle(i, STORM_FAN) }));
  }

  private hitWithCone(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const { model } = this;
    const type = bullet.bulletType;
    const position = bullet.getPosition();
    // Only the hit that counts as 1 in its cycle throws shards; otherwise a piercing cone would
    // throw them at each enemy on its way.
    if (this.hitsInCycle(type) === 1 && model.hasCard(Card.Card111)) {
      const shard = EmBulletType.SmallBorneol;
      this.castSmallBorneol(bullet, shard, model.getBulletCount(shard), enemy);
    }
    this.createCardDebuffs(Card.Card113, type, position, enemy);
    this.createCardDebuffs(Card.Card170, type, position, enemy);
    // This freeze lasts only as long as the trigger's own chance adds to it.
    if (!model.hasCard(Card.Card170) && this.getTrigger(FREEZE_TRIGGER))
      this.afflict({ id: Debuff.freeze, time: 0 }, bullet, enemy);
    this.createOwnDebuffs(type, position, enemy);
    this.countHit(enemy);
  }

  /** Throws splinters from a hit at the nearest other enemies. */
  private castSmallBorneol(bullet: CBulletCtrl, type: EmBulletType, count: number, enemy: CEnemyCtrl): void {
    const from = { ...bullet.getPosition() };
    const targets = this.findTargets(type, count, { from, exclude: [enemy] });
    // The search above keeps the splinters from aiming at the enemy just hit. This list of ids
    // goes with each bullet, which starts at that enemy's side.
    const exclude = [enemy.uniqueId];
    launch(iceShard, targets.length, (index) =>
      this.createBullet(type, { from, target: targets[index], weakPoint: true, exclude }),
    );
  }

  /** Replaces the standing curtain. Its pillars fall pair by pair, from the middle outwards. */
  private castIceFall(type: EmBulletType, rows: number): void {
    // This must come before the new pillars are created. They listen for the same message once
    // loaded, so a later dispatch could end them as well.
    Core.message.dispatchEvent('IceFallNew');
    const firstRowY = this.getPosition().y + CURTAIN_DISTANCE;
    for (let index = 0; index < rows * FALLS_PER_ROW; index++) {
      const from = placeInRows(index, FALLS_PER_ROW, firstRowY);
      // The middle pillar and its two neighbours share pair 0 and a delay of 0.05. At x = 136 or
      // -136 the pair is 136 / 68 - 1 = 1, which gives 0.2. Without the `Math.max` the middle one
      // would get -1 and a negative delay.
      const pair = Math.max(0, Math.abs(from.x) / COLUMN_GAP - 1);
      launch(iceFall, 1, () => this.createBullet(type, { from, delay: 0.05 + 0.15 * pair }));
    }
  }

  /** The swords rise from the wall line, so that they meet the enemies that stand at the wall. */
  private castIceConeWallSkinSkill(type: EmBulletType, rows: number): void {
    launch(iceCone, rows * SWORDS_PER_ROW, (index) => {
      const from = placeInRows(index, SWORDS_PER_ROW, WALL_LINE);
      // The aim point lies 1 further in y at the same x, so each sword flies straight along its
      // column and not towards an enemy.
      return this.createBullet(type, { from, to: { x: from.x, y: from.y + 1 } });
    });
  }
}
