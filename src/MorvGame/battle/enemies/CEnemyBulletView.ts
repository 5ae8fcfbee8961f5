/*
 * Couples a pooled node to the controller that it creates for itself. Loading places the node with
 * its collider off, and starting turns contacts on before the flight begins. Wall contacts go to
 * the controller, which later calls back to have the component destroyed and the node returned.
 * The prefab path must be set by then, because it selects the pool.
 */
import { Component } from '#engine/Component';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import type { Point } from '#engine/Matrix';
import { returnNode } from '#game/battle/effects/pooledNodes';
import { CEnemyBulletCtrl } from '#game/battle/enemies/CEnemyBulletCtrl';
import { DefensiveWallView } from '#game/battle/wall/DefensiveWallView';
import { WallView } from '#game/battle/wall/WallView';
import { BundleID } from '#main/core/assets/BundleID';
import { CollisionGroup } from '#main/core/CollisionGroup';

/** Shows an enemy's projectile and reports the walls that it touches. */
export class CEnemyBulletView extends Component {
  readonly ctrl = new CEnemyBulletCtrl(this);
  private _collider: Collider | null = null;
  private _prefabKey = '';

  setPrefabKey(path: string): void {
    this._prefabKey = path;
  }

  override onLoad(): void {
    this._collider = this.getComponent(CircleCollider);
    if (this._collider) {
      this._collider.group = CollisionGroup.EnemyBullet;
      // A shot from point-blank range overlaps the wall at once, before `start` listens.
      this._collider.enabled = false;
    }
    this.ctrl.viewOnLoad();
  }

  override start(): void {
    if (this._collider) {
      // Without a circle collider the projectile still flies, but reports no contact and ends at
      // the controller's lower limit.
      this._collider.onBegin(this.onBeginContact, this);
      this._collider.enabled = true;
    }
    this.ctrl.viewOnStart();
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.node.setPosition(x, y);
  }

  setRotation(degrees: number): void {
    this.node.angle = degrees;
  }

  setScale(scale: number): void {
    this.node.setScale(scale);
  }

  onBeginContact(_own: Collider, other: Collider): void {
    // The bottom wall never stops a projectile, so it is ruled out by name before the component
    // checks.
    if (other.name === 'WallBottom<BoxCollider2D>') return;
    if (other.getComponent(DefensiveWallView) || other.getComponent(WallView))
      this.ctrl.collideWithWall(other.name);
  }

  doDestroy(): void {
    const { node } = this;
    // A second call ends here, so the node can't enter the pool twice.
    if (!this.isValid) return;
    this._collider?.off(this.onBeginContact, this);
    // Only this component is destroyed; the node, read beforehand, outlives it in the pool while
    // the battle lasts.
    this.destroy();
    returnNode(BundleID.MorvBundle, this._prefabKey, node);
  }

  // Nothing calls the members below

  get prefabKey(): string {
    return this._prefabKey;
  }
}
