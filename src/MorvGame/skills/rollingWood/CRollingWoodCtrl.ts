/*
 * Governs one rolling projectile: sizes and shows it on load, moves it on each working update, and
 * decides whether an enemy is hurt, only debuffed or left alone. After a hit, an intercepting
 * enemy breaks it into splinters unless the triggers let it pass.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { CRollingWoodView } from '#game/skills/rollingWood/CRollingWoodView';
import { EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

const SUPER_TANK_SIZE = 1.3;

/** These give their debuffs even to the flying enemies that they can't hurt. */
const reachingTypes: ReadonlySet<EmBulletType> = new Set([
  EmBulletType.SuperTankWallSkinSkill,
  EmBulletType.SuperTankWallSkinSkill2,
  EmBulletType.SuperTankSkinSkill,
]);

const wreck: Aftermath = { prefab: 'prefab/combat/effect/Splinters', child: 'wreck', seconds: 0.8 };

/** A log or a tank: rolls through every enemy until one intercepts it or it leaves the battlefield. */
export class CRollingWoodCtrl extends CBulletCtrl<CRollingWoodView> {
  /** The intercepting enemies passed so far. */
  interceptCount = 0;

  override viewOnLoaded(): void {
    const { model, view } = this;
    view.setPosition(model.position);
    view.setScale(this.size);
    view.showByBulletType(this.bulletType);
    if (!this.isSkinTank) this.playEffect('S3', true);
    this.showRange(model.damageRangeRadius / 2);
  }

  /**
   * Does nothing, because the rollers set off at the foot of the wall and touching it must not end
   * them.
   */
  override collisionWithWall(): void {}

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
  }

  /**
   * Avoidance comes first, so an enemy that avoids the skill doesn't get the debuffs of the
   * reaching types either. For those types, `hitTheTarget` is called directly and the answer is
   * still false.
   */
  protected override canHit(enemy: CEnemyCtrl): boolean {
    const { skill } = this.model;
    if (enemy.canAvoidanceSkills(skill.model)) return false;
    if (skill.canAttackTheEnemy(enemy)) return true;
    if (reachingTypes.has(this.bulletType)) skill.hitTheTarget(this, enemy);
    return false;
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    if (this.isSkinTank) return;
    if (enemy.canBeIntercepted(this.model.skill.model)) this.intercept();
    this.playEffect('S35', true);
  }

  /** Ten of these roll at once: they are silent, and nothing stops them. */
  private get isSkinTank(): boolean {
    return this.bulletType === EmBulletType.SuperTankSkinSkill;
  }

  /**
   * `wallParams.range` holds a scale here, not a distance: a wall tank with 1.5 starts from 1.5,
   * and 0 or nothing counts as 1. The triggers' size change is applied on top.
   */
  private get size(): number {
    const { skill } = this.model;
    const base = this.bulletType === EmBulletType.SuperTank ? SUPER_TANK_SIZE : skill.model.wallParams.range;
    return scaled(base || 1, Combat.triggerSystem.skillSizeChange(skill));
  }

  /**
   * The count passed on leaves out the current enemy: the first interceptor is judged with 0, the
   * second with 1 if the first was ignored.
   */
  private intercept(): void {
    if (Combat.triggerSystem.canIgnoreInterception(this.model.skill, this.interceptCount)) {
      this.interceptCount++;
      return;
    }
    showAftermath(wreck, this.model.position, this.size);
    this.disappear();
  }
}

export const rollingWood: BulletKind<CRollingWoodCtrl> = {
  prefab: 'prefab/combat/Bullet/RollingWood',
  View: CRollingWoodView,
  Ctrl: CRollingWoodCtrl,
  layer: ShowLayer.Field,
};
