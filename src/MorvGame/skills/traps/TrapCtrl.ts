/*
 * Links a trap's view to the skill system. The view reports hits and its end here, and `affect`
 * decides what a hit does. Removal runs in steps through doUpdate: Idle, Dead, WaitingDestroy,
 * End.
 */
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { ISpecialSkill } from '#game/skills/ISpecialSkill';
import type { TrapView } from '#game/skills/traps/TrapView';

/** The battlefield layer that shows a placed object. */
export enum TrapLayer {
  Skills = 1,
  Ground,
  AmongEnemies,
}

/** The battle's side of a placed trap. This base affects nobody; subclasses override `affect`. */
export class TrapCtrl implements ISpecialSkill {
  protected attack = 0;
  private state = BulletState.Idle;

  constructor(
    protected readonly view: TrapView,
    readonly type = TrapLayer.Ground,
  ) {}

  /** Unset once the trap has left the field. */
  get node(): Node {
    return this.view.node;
  }

  setAttack(attack: number): void {
    this.attack = attack;
  }

  viewOnLoad(): void {
    // A drag preview stays unregistered, so isDrag must be set before the view loads.
    if (!this.view.isDrag) Combat.skillSystem.addSpecialSkill(this);
  }

  doUpdate(): void {
    if (this.state === BulletState.Dead) {
      // Returns the view's node now; the next doUpdate takes the trap off the skill system's list.
      this.doDestroy();
    } else if (this.state === BulletState.WaitingDestroy) {
      Combat.skillSystem.removeSpecialSkill(this);
      this.state = BulletState.End;
    }
  }

  hitTheTarget(uniqueId: number): void {
    // A finished trap can no longer affect anyone.
    if (this.state !== BulletState.Idle) return;
    const enemy = Combat.enemySystem?.getEnemyByUniqueId(uniqueId);
    if (enemy) this.affect(enemy);
  }

  finish(): void {
    // The guard keeps a late call from sending a trap that is already being removed back to Dead,
    // which would destroy its view twice.
    if (this.state === BulletState.Idle) this.state = BulletState.Dead;
  }

  doDestroy(): void {
    this.view.doDestroy();
    this.state = BulletState.WaitingDestroy;
  }

  protected affect(_enemy: CEnemyCtrl): void {}
}
