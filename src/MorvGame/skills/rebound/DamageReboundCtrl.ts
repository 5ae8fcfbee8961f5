/*
 * Flies a returned shot from where it was thrown back to the spot its shooter held at that moment,
 * then sees to its removal. The target has to be set before `viewOnLoad`, which fixes the heading
 * once. A hit, a wall or too great a height only marks the state `Dead`; the next update destroys
 * the node, and the one after that unregisters the shot.
 */
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { ISpecialSkill } from '#game/skills/ISpecialSkill';
import type { DamageReboundView } from '#game/skills/rebound/DamageReboundView';

const SPEED = 512;
const HIGHEST = 1024;
const BOTTOM_BORDER = 'WallBottom<BoxCollider2D>';

/** An enemy's shot that the wall threw back. It flies straight to where its shooter stood, and hurts only it. */
export class DamageReboundCtrl implements ISpecialSkill {
  readonly type = 1;

  private state = BulletState.Idle;
  private attack = 0;
  private targetEnemy = 0;
  private heading = 0;

  constructor(private readonly view: DamageReboundView) {}

  get node(): Node {
    return this.view.node;
  }

  setAttack(attack: number): void {
    this.attack = attack;
  }

  setTargetEnemy(uniqueId: number): void {
    this.targetEnemy = uniqueId;
  }

  viewOnLoad(): void {
    // If the shooter is already gone, the shot starts out `Dead` and is destroyed on its first
    // update.
    const target = Combat.enemySystem.getEnemyByUniqueId(this.targetEnemy)?.getPosition();
    this.state = target ? BulletState.Delay : BulletState.Dead;
    // In radians: a target 300 to the right and 300 above gives π/4, so the node turns by 45
    // degrees.
    if (target) this.heading = Math.atan2(target.y - this.node.y, target.x - this.node.x);
    this.node.angle = (this.heading * 180) / Math.PI;
    Combat.skillSystem.addSpecialSkill(this);
  }

  doUpdate(dt: number): void {
    if (this.state === BulletState.Delay) {
      this.fly(SPEED * dt);
    } else if (this.state === BulletState.Dead) {
      this.doDestroy();
    } else if (this.state === BulletState.WaitingDestroy) {
      Combat.skillSystem.removeSpecialSkill(this);
      this.state = BulletState.End;
    }
  }

  hitTheTarget(uniqueId: number): void {
    if (this.state !== BulletState.Delay || uniqueId !== this.targetEnemy) return;
    const shooter = Combat.enemySystem?.getEnemyByUniqueId(uniqueId);
    if (!shooter || shooter.isDead()) return;
    // The state changes before the damage is dealt, so a further contact fails the check above and
    // can't hurt twice.
    this.state = BulletState.Dead;
    shooter.beingHit(this.attack, false, 0);
  }

  collideWithWall(name: string): void {
    if (this.state === BulletState.Delay && name !== BOTTOM_BORDER) this.state = BulletState.Dead;
  }

  doDestroy(): void {
    this.node?.destroy();
    this.state = BulletState.WaitingDestroy;
  }

  private fly(distance: number): void {
    const { node, heading } = this;
    node.setPosition(node.x + Math.cos(heading) * distance, node.y + Math.sin(heading) * distance);
    if (node.y > HIGHEST) this.state = BulletState.Dead;
  }
}
