/*
 * Moves one projectile down the field and turns its first wall contact into damage. The start
 * position must be set before the view loads, while attack and shooter id are read only at the
 * hit. The view's start begins the flight, a contact or the lower limit ends it, and the next two
 * updates release the view and then remove the projectile from the enemy system.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { CEnemyBulletView } from '#game/battle/enemies/CEnemyBulletView';
import { getBuffType } from '#game/battle/teamRaid';
import { throwBack } from '#game/skills/rebound/throwBack';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';

/** The team buff that weakens ranged attacks. */
const RAID_FOG = 1023;

const SPEED = 512;
const SCALE = 0.6;
const STRAIGHT_DOWN = -90;
/**
 * A projectile that meets no wall ends below this height: from y = 512 it falls 1536 points, about
 * 3 seconds at SPEED.
 */
const LOWEST_Y = -1024;

/** A ranged monster's projectile. It flies straight down and damages the wall once. */
export class CEnemyBulletCtrl {
  private _state = BulletState.Idle;
  private readonly _newPosition: Point = { x: 0, y: 0 };
  private _attack = 0;
  private _enemyUniqueId = 0;

  constructor(private _view: CEnemyBulletView | undefined) {}

  setAttack(attack: number): void {
    this._attack = attack;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this._newPosition.x = x;
    this._newPosition.y = y;
  }

  setEnemyUniqueId(id: number): void {
    this._enemyUniqueId = id;
  }

  viewOnLoad(): void {
    this._view?.setPosition(this._newPosition);
    this._view?.setScale(SCALE);
    this._view?.setRotation(STRAIGHT_DOWN);
  }

  /** `Delay` is the flying state. */
  viewOnStart(): void {
    this._state = BulletState.Delay;
  }

  doUpdate(dt: number): void {
    switch (this._state) {
      case BulletState.Delay:
        this._newPosition.y -= SPEED * dt;
        this._view?.setPosition(this._newPosition);
        if (this._newPosition.y < LOWEST_Y) this._state = BulletState.Dead;
        break;
      case BulletState.Dead:
        this.doDestroy();
        this._state = BulletState.WaitingDestroy;
        break;
      case BulletState.WaitingDestroy:
        Combat.enemySystem.removeBullet(this);
    }
  }

  /** Called by the view, with the name of the wall's or the parapet's collider. */
  collideWithWall(shapeName: string): void {
    // Only the first contact in flight counts, so touching two colliders can't damage the wall
    // twice.
    if (this._state !== BulletState.Delay) return;
    this._state = BulletState.Dead;
    if (shapeName.startsWith('DefensiveWall<') && !DebugSwitch.isEnemyAttackIneffective) this.hitWall();
  }

  doDestroy(): void {
    this._view?.doDestroy();
    // Dropping the reference turns later view calls into no-ops, since the node may already serve
    // another projectile.
    this._view = undefined;
  }

  private hitWall(): void {
    const { _enemyUniqueId: enemy, _attack: attack } = this;
    // The shooter may be gone by now, in which case its attack counts in full.
    const weakness = Combat.enemySystem.getEnemyByUniqueId(enemy)?.getWeakRate() ?? 1;
    // With attack 100, a weak rate of 0.8 and a fog value of 25, the damage is 100 * 0.8 * 0.75 =
    // 60.
    const damage = attack * weakness * (1 - getBuffType(RAID_FOG) / 100);
    Core.message.dispatchEvent('AttackDefensiveWall', { damage, enemy, closeCombat: false });
    const rebound = Combat.triggerSystem.defensiveWallDamageRebound(enemy, false);
    if (rebound && this._view) throwBack(this._view.node, enemy, attack * rebound);
  }
}
