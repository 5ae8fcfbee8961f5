import { Component } from '#engine/Component';
import type { CircleCollider } from '#engine/contact/CircleCollider';
import { Collider } from '#engine/contact/Collider';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { reserve, valuesOf, type WallSkillRecord, type WallSkillValues } from '#game/battle/wall/charges';
import { returnNode } from '#game/skills/battleNodes';
import { enemyIdOf } from '#game/skills/CBulletView';
import type { TrapCtrl } from '#game/skills/traps/TrapCtrl';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

export enum TrapState {
  Arming,
  /** Waiting for an enemy. */
  Armed,
  /** Blasting, or working as a field. */
  Active,
  Finished,
}

/** A kind of trap: its view class, which names its prefab and the wall skill that pays for it. */
export interface TrapKind<View extends TrapView = TrapView> {
  new (): View;
  readonly prefab: string;
  readonly skillId?: string;
}

/** How long a blast hurts the enemies that touch it. */
export const BLAST_SECONDS = 0.6;

/** A timed look blinks for this long before it goes. */
const WARNING_SECONDS = 0.9;

/**
 * A trap on the field: it arms, waits for enemies and finishes, on frame time.
 * Its prefab shows the child "Idle" until it goes off, and "Active" while it works.
 */
export abstract class TrapView<Shape extends Collider = Collider> extends Component {
  abstract readonly ctrl: TrapCtrl;
  /** A preview that rides on the aim of a drag; it never arms. */
  isDrag = false;
  /** The wall skill's record; mines have none. */
  data: WallSkillRecord | undefined;
  values: WallSkillValues = [];

  protected collider: Shape;
  protected state = TrapState.Arming;
  protected timer = 0.3;
  private prefabKey = '';
  private readonly alreadyHit = new Set<number>();

  setPrefabKey(path: string): void {
    this.prefabKey = path;
  }

  setRecord(record: WallSkillRecord | undefined): void {
    this.data = record;
    this.values = valuesOf(record);
  }

  override onLoad(): void {
    this.collider = this.getComponent(Collider) as Shape;
    this.collider.enabled = false;
    this.node.opacity = 255;
    this.child('Idle').active = true;
    this.child('Active').active = false;
    this.ctrl.viewOnLoad();
  }

  override start(): void {
    if (this.isDrag) return;
    this.collider.onBegin(this.onBeginContact, this);
    playEffect('S36');
  }

  override update(dt: number): void {
    if (this.isDrag || this.state === TrapState.Finished) return;
    this.timer -= dt;
    if (this.timer >= 0) return;
    if (this.state === TrapState.Arming) this.arm();
    else this.onTimeout();
  }

  doDestroy(): void {
    const { node } = this;
    if (!node) return;
    this.collider?.off(this.onBeginContact, this);
    this.destroy();
    returnNode(this.prefabKey, node);
  }

  /** Sets the state and its timer once the collider is on. */
  protected abstract onArmed(): void;

  protected onEnemy(_enemy: CEnemyCtrl): void {}

  protected onTimeout(): void {
    this.state = TrapState.Finished;
    this.collider.enabled = false;
    this.ctrl.finish();
  }

  protected onBeginContact(_own: Collider, other: Collider): void {
    if (this.state !== TrapState.Armed && this.state !== TrapState.Active) return;
    const uniqueId = enemyIdOf(other);
    const enemy = uniqueId ? Combat.enemySystem?.getEnemyByUniqueId(uniqueId) : undefined;
    // A frozen body stays on the field, and must not set off a trap.
    if (enemy && !enemy.isDead()) this.onEnemy(enemy);
  }

  protected enter(state: TrapState, seconds: number): void {
    this.state = state;
    this.timer = seconds;
  }

  /** Returns false if this trap has hit the enemy before. */
  protected hitOnce({ model: { uniqueId } }: CEnemyCtrl): boolean {
    if (this.alreadyHit.has(uniqueId)) return false;
    this.alreadyHit.add(uniqueId);
    this.ctrl.hitTheTarget(uniqueId);
    return true;
  }

  protected goOff(this: TrapView<CircleCollider>, radius: number, seconds: number): void {
    this.child('Idle').active = false;
    this.cover(radius, seconds);
  }

  /** Works on a circle. Restarting the collider reports everyone inside, also those who were already touching. */
  protected cover(this: TrapView<CircleCollider>, radius: number, seconds: number): void {
    this.enter(TrapState.Active, seconds);
    this.collider.enabled = false;
    this.collider.radius = radius;
    this.collider.enabled = true;
    this.node.opacity = 255;
    this.child('Active').active = true;
    fitToRadius(this.child('Active'), radius);
  }

  /** Warns that the trap is about to go. */
  protected blinkAtEnd(): void {
    if (this.isDrag || this.state === TrapState.Arming || this.timer > WARNING_SECONDS) return;
    this.node.opacity = 175 + 80 * Math.cos(this.timer * 28);
  }

  protected child(path: string): Node {
    return this.node.getChildByPath(path)!;
  }

  private arm(): void {
    reserve(this.data, -1);
    if (this.data) this.data.initialquantity--;
    this.collider.enabled = true;
    this.onArmed();
  }
}

/** Looks that cover an area are drawn for this radius. */
export const LOOK_RADIUS = 100;

export function fitToRadius(look: Node, radius: number): void {
  look.setScale(radius / LOOK_RADIUS);
}
