import { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { returnNode } from '#game/battle/effects/pooledNodes';
import { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { HPBar } from '#game/battle/enemies/views/HPBar';
import { clearProminence, setProminence } from '#game/battle/enemies/views/prominence';
import { DefensiveWallView } from '#game/battle/wall/DefensiveWallView';
import { WallView } from '#game/battle/wall/WallView';
import { CountdownView } from '#game/battle_ui/enemies/CountdownView';
import type { StateStruct } from '#game/rules/debuffs/StateStruct';
import { BundleID } from '#main/core/assets/BundleID';
import { CollisionGroup } from '#main/core/CollisionGroup';

/** Shows an enemy and reports its contacts with walls. It is added to a pooled node for each spawn. */
export class CEnemyView extends Component {
  spineNode: Node | null = null;
  /** The share of its size at which the enemy is drawn. Its colliders keep their full size. */
  drawnScale = 1;

  protected _prefabKey = '';
  private _ctrl: CEnemyCtrl | undefined = undefined;
  private _collider: Collider | null = null;
  /** The collider that meets the parapet. */
  private sole: Collider | null = null;
  /** The parapet wall that it touched last. */
  private _collisionWithWall: WallView | undefined = undefined;
  /** The contact with the defensive wall has been reported. */
  private _hasCollided = false;
  private _hasCollided2 = false;
  /** The shapes of the defensive wall that it has met, each with the y at which it did. */
  private readonly wallShapes = new Map<Collider, number>();
  private _weaknessPoint: Node | null = null;
  private _headEffect: Node | null = null;
  private _hpBar: HPBar | null = null;
  private _countdownView: CountdownView | undefined = undefined;
  private readonly _weaknessPointPosition: Point = { x: 0, y: 0 };
  private readonly _headEffectPosition: Point = { x: 0, y: 0 };

  /** Created on first access, so the spawner can set it up before the node is on the field. */
  get ctrl(): CEnemyCtrl {
    return (this._ctrl ??= new CEnemyCtrl());
  }

  setPrefabKey(path: string): void {
    this._prefabKey = path;
  }

  getEnemyUniqueId(): number {
    return this._ctrl?.uniqueId ?? 0;
  }

  override onLoad(): void {
    const { node, ctrl } = this;
    ctrl.setView(this);
    setProminence(node, ctrl.model);
    this._collider = node.getComponent(BoxCollider);
    this.sole = node.getComponent(CircleCollider);
    this.own(this);
    // A contact begins only once, so none may begin before `start` listens.
    this.collisionEnabled(false);
    this._weaknessPoint = node.getChildByName('WeaknessPoint');
    this._headEffect = node.getChildByName('HeadEffect');
    this._hpBar = node.getChildByName('HPBar')?.getComponent(HPBar) ?? null;
    this.spineNode = node.getChildByName('spine');
    this.doOnLoad();
    ctrl.viewOnLoaded();
  }

  override start(): void {
    for (const collider of [this._collider, this.sole]) {
      if (!collider) continue;
      collider.onBegin(this.onBeginContact, this);
      // Most contacts are with the hero's projectiles, which see to their hits themselves.
      collider.deafTo = CollisionGroup.FriendBullet;
    }
    this.doStart();
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this._collider?.off(this.onBeginContact, this);
    this.sole?.off(this.onBeginContact, this);
    this.own(undefined);
    this.doOnDestroy();
  }

  /** Removes the view and returns the node to the pool. */
  doDestroy(): void {
    const { node, _prefabKey } = this;
    if (this.detach()) releaseEnemyNode(node, _prefabKey);
  }

  /** Ends the view of an enemy that has died. A subclass may show the fall first. */
  collapse(): void {
    this.doDestroy();
  }

  /** Takes the view off its node. Returns false if that has happened already. */
  protected detach(): boolean {
    if (!this._ctrl || !this.isValid) return false;
    this._ctrl = undefined;
    this.collisionEnabled(false);
    this.showHPBar(false);
    if (this.drawnScale < 1) this.setDrawnScale(1);
    clearProminence(this.node);
    if (this._countdownView) this._countdownView.node.active = false;
    this._countdownView?.destroy();
    this.destroy();
    return true;
  }

  // Contacts

  onBeginContact(_own: Collider, other: Collider): void {
    const { _ctrl: ctrl } = this;
    if (!ctrl) return;
    const parapet = other.getComponent(WallView);
    if (other.getComponent(DefensiveWallView)) {
      this.wallShapes.set(other, this.node.y);
      if (!this._hasCollided) ctrl.collideWithWall(other.name);
    } else if (parapet && parapet !== this._collisionWithWall) {
      this._collisionWithWall = parapet;
      ctrl.collideWithWall(other.name);
    }
  }

  /** Projectiles and debuffs ask the colliders whom they have hit. */
  private own(owner: CEnemyView | undefined): void {
    if (this._collider) this._collider.owner = owner;
    if (this.sole) this.sole.owner = owner;
  }

  collisionEnabled(on: boolean): void {
    if (this._collider) this._collider.enabled = on;
    // An enemy that walks straight down has nothing to bounce off.
    if (this.sole) this.sole.enabled = on && this.ctrl.model.dir.x !== 0;
  }

  /** Whether the wall holds the enemy back. */
  get collided(): boolean {
    return this._hasCollided2;
  }

  /** Whether it overlaps a shape of the wall that still stands, for which no new contact will begin. */
  get standsAtWall(): boolean {
    if (!this.wallShapes.size) return false;
    for (const [shape, y] of this.wallShapes) if (shape.isRunning && this.node.y <= y) return true;
    return false;
  }

  holdAtWall(): void {
    this._hasCollided = true;
    this._hasCollided2 = true;
  }

  resetCollision(): void {
    this._hasCollided = false;
  }

  resetCollision2(): void {
    this._hasCollided2 = false;
  }

  // Position

  updatePosition({ x, y }: Readonly<Point>): void {
    this.node.setPosition(x, y);
  }

  /** Mirrors the figure to match its sideways direction. */
  face(directionX: number): void {
    const { spineNode } = this;
    if (spineNode && directionX * spineNode.scaleX > 0) spineNode.scaleX = -spineNode.scaleX;
  }

  /** Draws the figure smaller, with the health bar still above its head. */
  protected setDrawnScale(scale: number): void {
    const { spineNode, _hpBar } = this;
    if (spineNode) spineNode.setScale(Math.sign(spineNode.scaleX) * scale, scale);
    if (_hpBar) _hpBar.node.y += this.node.height * (scale - this.drawnScale);
    this.drawnScale = scale;
  }

  /** In the enemy's own space. */
  getWeaknessPointPosition(): Point {
    const { x = 0, y = 0 } = this._weaknessPoint ?? {};
    return { x, y };
  }

  /** In the space of the battlefield area. */
  getWeaknessPointWorldPosition(): Readonly<Point> {
    return this.inArea(this._weaknessPoint, this._weaknessPointPosition);
  }

  getHeadEffectParentPosition(): Readonly<Point> {
    return this.inArea(this._headEffect, this._headEffectPosition);
  }

  getHeadEffectWorldPosition(): Readonly<Point> {
    return this._headEffect?.toWorld(0, 0, this._headEffectPosition) ?? this._headEffectPosition;
  }

  private inArea(anchor: Node | null, out: Point): Point {
    const { node } = this;
    if (!node || !anchor) return out;
    out.x = node.x + anchor.x * node.scaleX;
    out.y = node.y + anchor.y * node.scaleY;
    return out;
  }

  // Health and countdown

  showHPBar(on: boolean): void {
    if (this._hpBar) this._hpBar.node.active = on;
  }

  updateHPBar(current: number, maximum: number): void {
    this._hpBar?.setProgress(current / maximum);
  }

  /** Shows the seconds until the chest escapes. */
  showCountdown(seconds: number): void {
    const countdown = this.node.getChildByName('Countdown');
    if (!countdown) return;
    countdown.active = true;
    this._countdownView ??= countdown.addComponent(CountdownView);
    this._countdownView.showSendingTroopsCountdown(1, seconds);
  }

  waitResurrection(): void {
    this.node.active = false;
  }

  resurrected(): void {
    this.node.active = true;
    this.startMove();
  }

  // Hooks of the animated views

  /** Called whenever a timed state begins or ends. */
  showStates(_states: readonly StateStruct[]): void {}
  flashingDueToAttack(): void {}
  /** Pauses and resumes the animation with the battle. */
  stopAnimation(): void {}
  startAnimation(): void {}
  startAttack(): void {}
  stopAttack(): void {}
  /** Plays the walk. Callers that ask on every update pass their `dt`. */
  startMove(_dt?: number): void {}
  setAnimationTimeScale(_scale: number): void {}
  protected doOnLoad(): void {}
  protected doStart(): void {}
  protected doOnDestroy(): void {}

  // Nothing calls the members below

  setCtrl(ctrl: CEnemyCtrl): void {
    this._ctrl = ctrl;
  }
}

export function releaseEnemyNode(node: Node, path: string): void {
  node.setScale(1);
  node.setPosition(0, 0);
  returnNode(BundleID.Creature, path, node);
}
