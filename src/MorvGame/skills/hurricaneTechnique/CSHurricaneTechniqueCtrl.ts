/*
 * Fires hurricanes for the hero, cards, triggers and the wall, and reacts to what they do. A cast
 * picks its targets first, launches one hurricane for each, and replaces a target that dies before
 * the launch. Only hits by the main type set off card effects such as debuffs, a little tornado or
 * minor hurricanes, so hurricanes that split off can't split again. Bullets call back here as they
 * move, and the end of a little tornado can start another hurricane.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { WALL_LINE } from '#game/skills/drag/DragType';
import { hurricane } from '#game/skills/hurricaneTechnique/CHurricaneTechniqueCtrl';
import {
  type CSHurricaneTechniqueModel,
  minorHurricaneCards,
} from '#game/skills/hurricaneTechnique/CSHurricaneTechniqueModel';
import {
  EmSkillCard as Card,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillGroup,
} from '#game/skills/SkillConst';
import { fanAngle, launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const MAIN = EmBulletType.HurricaneTechnique;
const FROM_WALL = EmBulletType.HurricaneTechniqueWallSkinSkill;

const SHOOT_POINT = 2;
const EXTRA_CAST_INTERVAL = 0.35;
const VORTEX_FAN_STEP = 8;

/** The wall skin's volley: where a row starts, and the seconds between rows. */
const WallRow = { columns: 7, left: -495, gap: 165, y: WALL_LINE, aimAhead: 1920, delay: 0.3 } as const;

/** Fires piercing whirlwinds from the hero, spread over different enemies. */
export class CSHurricaneTechniqueCtrl extends CSkillCtrl<CSHurricaneTechniqueModel> {
  override castOnceSkill(): void {
    const targets = this.chooseTargets(this.model.getBulletCount(MAIN));
    // Leaves before `beginCast`, so an attempt without targets doesn't start a cast.
    if (!targets.length) return;
    this.beginCast();
    this.showMuzzleEffect(this.shootPosition(SHOOT_POINT), 0);
    // Each target gets a launch of its own, so a dead one can be replaced without touching the
    // others.
    for (const target of targets) this.shootAt(target);
    this.checkExtraCasting(MAIN, SkillState.Cast, EXTRA_CAST_INTERVAL);
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    // Wall hurricanes only report their hit; the next check ends the method for them.
    if (bullet.bulletType === FROM_WALL) Combat.triggerSystem.skillHitTarget(this, FROM_WALL, enemy);
    if (bullet.bulletType !== MAIN) return;
    const position = bullet.getPosition();
    this.createOwnDebuffs(MAIN, position, enemy);
    this.createCardDebuffs(Card.Card158, MAIN, position, enemy);
    // Only the hit counted as 1 in its cycle leaves a tornado, not each enemy pierced.
    if (this.hitsInCycle(MAIN) === 1) this.leaveLittleTornado(position);
    this.createCardDebuffs(Card.Card159, MAIN, position, enemy);
    // Each card held splits off its own type, so one hit can launch both minor hurricanes.
    for (const [type, card] of minorHurricaneCards)
      if (this.model.hasCard(card)) this.castMinorHurricane(position, enemy, card, type);
    this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (bullet.bulletType === MAIN) this.rollUpgradeDebuff(Effect.Effect15706, enemy, EmStateType.Vertigo);
  }

  override debuffHitTarget(debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    // Card162 answers the vacuum burst's hit, not the hurricane's own, and places its debuffs at
    // the enemy. The base handling below still runs for other debuffs and types.
    if (type === MAIN && debuff.model.debuffType === Debuff.vacuumBurst)
      this.createCardDebuffs(Card.Card162, type, enemy.getPosition(), enemy);
    super.debuffHitTarget(debuff, type, enemy);
  }

  override skillBulletMove(position: Readonly<Point>, type: EmBulletType): void {
    // Called on each working step of each hurricane type. Without Card159 there are no debuffs to
    // pass, so undefined goes to `pullEnemies`.
    this.pullEnemies(this.model.getCardById(Card.Card159)?.cardInfo?.debuffs, type, position);
  }

  /** Splits off from a hit on `enemy`, towards another one. */
  castMinorHurricane(position: Readonly<Point>, enemy: CEnemyCtrl, card: Card, type: EmBulletType): void {
    // A copy, because the hurricane flies on while the launch waits, and the split must start
    // where the hit took place.
    const from = { ...position };
    const target = this.findTarget(type, { from, exclude: [enemy] });
    if (target) launch(hurricane, 1, () => this.createBullet(type, { from, target, card }));
  }

  override littleTornadoCompleted(bullet: CBulletCtrl): void {
    if (this.model.checkSkillUpgradeEffect(Effect.Effect15705)) this.castAnotherHurricane(bullet);
  }

  /** Fires a hurricane from where a little tornado ended. */
  castAnotherHurricane(bullet: CBulletCtrl): void {
    const type = EmBulletType.AnotherHurricane;
    const from = { ...bullet.getPosition() };
    const first = this.findTarget(type, { from });
    if (!first) return;
    launch(hurricane, 1, () => {
      // The first search avoids a launch with nobody to aim at. This one replaces a target that
      // died meanwhile; if it finds none, undefined is returned and no bullet is made.
      const target = first.isDead() ? this.findTarget(type, { from }) : first;
      return target && this.createBullet(type, { from, target });
    });
  }

  override castSkillByTrigger(type: EmBulletType, count: number, enemy?: CEnemyCtrl, penetration = 0): void {
    // `count` means rows for the wall's type and bullets in a fan for the rest. Only the wall's
    // type uses `penetration`.
    if (type === FROM_WALL) this.castHurricaneTechniqueWallSkinSkill(type, count, penetration);
    else this.castSkillByTriggerOther(type, count, enemy);
  }

  /** Sends rows of hurricanes from the wall straight up the field. */
  castHurricaneTechniqueWallSkinSkill(type: EmBulletType, rows: number, penetration: number): void {
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < WallRow.columns; column++) {
        // Seven columns run from -495 to -495 + 165 * 6 = 495, so a row is centred on x = 0. Three
        // rows make 21 hurricanes.
        const from = { x: WallRow.left + WallRow.gap * column, y: WallRow.y };
        this.createIceHurricaneTechniqueWallSkinSkill(type, from, row, penetration);
      }
    }
  }

  /** Counts as a cast of the hero's own skill, and so restarts its cooldown. */
  createIceHurricaneTechniqueWallSkinSkill(
    type: EmBulletType,
    from: Readonly<Point>,
    row: number,
    penetration: number,
  ): void {
    // The aim shares the start's x, so the hurricane flies vertically.
    const to = { x: from.x, y: from.y + WallRow.aimAhead };
    // Rows 0, 1 and 2 wait 0, 0.3 and 0.6 seconds.
    launch(hurricane, 1, () => this.createBullet(type, { from, to, delay: WallRow.delay * row }), {
      built: ({ model }) => {
        // The skill model's penetration count for this type is 0, so the caller's number has to be
        // set on the bullet itself.
        model.penetrate = penetration;
      },
      done: () => {
        // A helper skill keeps its state, since it isn't the hero's own cast.
        if (!this.isHelper) this._state = SkillState.Cast;
      },
    });
  }

  /** Fires a fan from the hero that passes through `enemy`, whose hit caused it. */
  castSkillByTriggerOther(type: EmBulletType, count: number, enemy?: CEnemyCtrl): void {
    const from = this.getPosition();
    const spared = enemy ? [enemy] : [];
    const target = this.findTarget(type, { from, exclude: spared });
    if (!target) return;
    // The target search excludes enemy objects, whereas the bullet is given ids. Both are needed:
    // one keeps the fan from aiming at this enemy, the other from hitting it.
    const exclude = spared.map(({ uniqueId }) => uniqueId);
    // All bullets share one target and differ only by angle.
    launch(hurricane, count, (index) =>
      this.createBullet(type, { from, target, exclude, angle: fanAngle(index, VORTEX_FAN_STEP) }),
    );
  }

  private chooseTargets(count: number): CEnemyCtrl[] {
    return this.nextTargets(count, (exclude) => this.findTarget(MAIN, { exclude, vertical: true }));
  }

  private shootAt(chosen: CEnemyCtrl): void {
    launch(hurricane, 1, () => {
      // Takes one replacement if the chosen enemy has died; `target` is undefined when the list
      // comes back empty.
      const [target] = chosen.isDead() ? this.chooseTargets(1) : [chosen];
      if (!target) {
        this.dropCast();
        return undefined;
      }
      playEffect('S13');
      // The muzzle is read at launch, so the hurricane leaves from where it is then, not where it
      // was when the cast began.
      return this.createBullet(MAIN, { from: this.shootPosition(SHOOT_POINT), target });
    });
  }

  private leaveLittleTornado(position: Readonly<Point>): void {
    const card = this.model.getCardById(Card.Card161);
    const tornado = this.ownSkillSystem.getSkillById(EmSkillGroup.Tornado);
    // Needs both the card and a tornado skill among the owner's skills; if either is missing, the
    // hit leaves nothing.
    if (!card || !tornado) return;
    // The tornado skill gets the card first, because the cast below is made in that card's name.
    tornado.addCard(card);
    tornado.castSkillByCard(card, position, EmBulletType.LittleTornado);
  }
}
