import { AudioSource } from '#engine/audio/AudioSource';
import { Component } from '#engine/Component';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Collider } from '#engine/contact/Collider';
import type { Point } from '#engine/Matrix';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import type { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { isLongFrame } from '#game/battle/longFrame';
import { WallView } from '#game/battle/wall/WallView';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { returnNode, takeNode } from '#game/skills/battleNodes';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { EmBulletType } from '#game/skills/SkillConst';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** How many distinct enemies a projectile hits before `clearEnemy`. */
const MOST_ENEMIES = 31;
const mostEnemiesByType: Readonly<Partial<Record<EmBulletType, number>>> = {
  [EmBulletType.SphericalLightning]: 127,
  [EmBulletType.ElectricShock]: 127,
  [EmBulletType.SecondarySphericalLightning]: 127,
  [EmBulletType.SphericalLightning01]: 127,
  [EmBulletType.XRayScanningWallSkinSkill]: 255,
};

/** The radius that the look "Suction" is drawn for. */
const SUCTION_RADIUS = 100;
const ASSISTANCE_COLOR = '#ff0000c0';

/** Spreads many simultaneous contacts over frames. */
function hitsPerFrame(queued: number): number {
  const frames = queued >= 60 ? 40 : queued >= 40 ? 30 : queued >= 20 ? 20 : 10;
  return Math.ceil(queued / frames);
}

/** Doesn't import the enemy's view class, whose own imports lead back to subclasses of this one. */
const isEnemyView = (component: Component): component is CEnemyView => 'getEnemyUniqueId' in component;

/** Returns the unique id of the enemy that a collider belongs to, or 0. */
export function enemyIdOf({ owner }: Collider): number {
  return owner && isEnemyView(owner) ? owner.getEnemyUniqueId() : 0;
}

/**
 * A projectile's node: its collider, looks and sound. A fresh view is added to the pooled node for each use.
 * Looks are the descendants with a `ParticleCtrl`; all are hidden when the view loads.
 */
export class CBulletView extends Component {
  protected ctrl: CBulletCtrl | undefined;
  /** The node's first collider. */
  protected collider: Collider | undefined;

  private readonly enemiesMet = new Set<number>();
  private readonly hitQueue: number[] = [];
  private isInLongFrame = false;
  private readonly glideEnd: Point = { x: 0, y: 0 };
  /** The stage's step in which the current glide began. */
  private glideTick: number | undefined;
  private lastWall: WallView | undefined;
  private prefabPath: string | undefined;
  private assistance: VectorDrawing | undefined;

  override onLoad(): void {
    this.collider = this.getComponent(Collider) ?? undefined;
    this.hideLooks();
    this.prepare();
    this.ctrl?.viewOnLoaded();
  }

  override start(): void {
    this.collider?.onBegin(this.onBeginContact, this);
    this.ctrl?.viewOnStart();
  }

  override update(dt: number): void {
    if (this.glideTick !== undefined && this.glideTick < stage.ticks) this.setPosition(this.glideEnd);
    this.isInLongFrame = isLongFrame(dt);
    this.resolveHits();
    if (this.isInLongFrame) this.resolveHits();
  }

  private resolveHits(): void {
    for (let left = hitsPerFrame(this.hitQueue.length); left > 0; left--) {
      const id = this.hitQueue.shift()!;
      this.ctrl?.hitTheTarget(id);
    }
  }

  get root(): Node {
    return this.node;
  }

  /** Null once the view is destroyed. */
  get audio(): AudioSource | null {
    return this.getComponent(AudioSource);
  }

  setCtrl(ctrl: CBulletCtrl): void {
    this.ctrl = ctrl;
  }

  /** Sets the prefab path under which the node returns to the pool. */
  setPrefabKey(path: string): void {
    this.prefabPath = path;
  }

  /** Shows the projectile. One that has no node yet gets it now. */
  setParent(parent: Node): void {
    if (this.node) this.enter(parent);
    else if (this.prefabPath) this.takeNode(this.prefabPath, parent);
  }

  private takeNode(path: string, parent: Node): void {
    takeNode(path, (node) => {
      if (!node) this.ctrl?.disappear();
      else if (this.isValid) {
        node.attach(this);
        this.enter(parent);
      } else returnNode(path, node);
    });
  }

  private enter(parent: Node): void {
    if (this.node.parent !== parent) parent.addChild(this.node);
    this.node.active = true;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.glideTick = undefined;
    this.node.setPosition(x, y);
  }

  /**
   * Moves halfway now and the rest on the next frame. Projectiles usually move on every second frame only, which
   * would judder and skip over small enemies. One that also moved on the last frame goes all the way.
   */
  glideTo({ x, y }: Readonly<Point>): void {
    if (this.glideTick === stage.ticks - 1) this.node.setPosition(x, y);
    else this.node.setPosition((this.node.x + x) / 2, (this.node.y + y) / 2);
    this.glideEnd.x = x;
    this.glideEnd.y = y;
    this.glideTick = stage.ticks;
  }

  setRotate(degrees: number): void {
    this.node.angle = degrees;
  }

  /** Scales the collider too. */
  setScale(x: number, y = x): void {
    this.node.setScale(x, y);
  }

  /** Shows the look at a child path, and restarts its effects. */
  showLook(path: string, scale = 1): void {
    const look = this.look(path);
    look.node.setScale(scale);
    look.show();
  }

  /** Shows the look "Suction" as far as a pull among the debuffs reaches. */
  showSuction(debuffs: readonly DebuffParam[] | undefined): void {
    const pull = debuffs?.find(({ id }) => id === Debuff.pull);
    if (pull) this.showLook('Suction', pull.traction / SUCTION_RADIUS / this.node.scaleX);
  }

  hideLook(path: string): void {
    this.look(path).hide();
  }

  hideLooks(): void {
    for (const look of this.node.getComponentsInChildren(ParticleCtrl)) look.hide();
  }

  /** Enabling the collider reports the enemies that are already inside. */
  startOnceDamage(): void {
    if (this.collider) this.collider.enabled = true;
  }

  stopDamage(): void {
    if (this.collider) this.collider.enabled = false;
  }

  /** Resolves the contacts that are still waiting for their frame. */
  flushHits(): void {
    // A hit can end the projectile, which resolves the others first.
    while (this.hitQueue.length) {
      const id = this.hitQueue.shift()!;
      this.ctrl?.hitTheTarget(id);
    }
  }

  /** Whether contacts wait for their frame. */
  get hasHitsWaiting(): boolean {
    return this.hitQueue.length > 0;
  }

  /** Forgets the enemies met, so that their next contact hits again. */
  clearEnemy(): void {
    this.enemiesMet.clear();
  }

  setColliderRange(radius: number): void {
    const { collider } = this;
    if (!(collider instanceof CircleCollider)) return;
    collider.radius = radius;
    if (DebugSwitch.isShowSkillAssistance) this.drawAssistance(collider);
  }

  /** Resets the node and returns it to the pool. Safe to call twice, and before the view has loaded. */
  doDestroy(): void {
    if (!this.isValid) return;
    const { node, audio } = this;
    this.assistance?.node.destroy();
    this.destroy();
    if (!node) return;
    node.active = false;
    node.setPosition(0, 0);
    node.setScale(1);
    node.angle = 0;
    if (audio) {
      audio.stop();
      audio.loop = false;
      audio.clip = null;
    }
    for (const collider of node.getComponents(Collider)) {
      collider.off();
      collider.enabled = true;
    }
    if (this.prefabPath) returnNode(this.prefabPath, node);
    else node.destroy();
  }

  override onDestroy(): void {
    this.ctrl = undefined;
    this.collider = undefined;
  }

  /** Runs on load, before the controller places the view. */
  protected prepare(): void {}

  protected onBeginContact(_own: Collider, other: Collider): void {
    const { ctrl } = this;
    if (!ctrl) return;
    const enemyId = enemyIdOf(other);
    if (enemyId) {
      if (this.enemiesMet.has(enemyId)) return;
      this.enemiesMet.add(enemyId);
      const most = mostEnemiesByType[ctrl.bulletType] ?? MOST_ENEMIES;
      if (this.enemiesMet.size <= most) this.hitQueue.push(enemyId);
      // After a long frame the next one would be late, and other shots wasted on a doomed enemy.
      if (this.isInLongFrame && this.hitQueue.length === 1) this.resolveHits();
      return;
    }
    const wall = other.getComponent(WallView);
    if (!wall || wall === this.lastWall) return;
    this.lastWall = wall;
    ctrl.collisionWithWall(other.name);
  }

  private look(path: string): ParticleCtrl {
    const look = this.node.getChildByPath(path)?.getComponent(ParticleCtrl);
    if (!look) throw new Error(`"${this.node.name}" has no look "${path}"`);
    return look;
  }

  private drawAssistance({ offsetX, offsetY, radius }: CircleCollider): void {
    if (!this.assistance) {
      const node = new Node('Assistance');
      this.node.addChild(node);
      this.assistance = node.addComponent(VectorDrawing);
    }
    const drawing = this.assistance;
    drawing.clear();
    drawing.lineWidth = 2;
    drawing.strokeColor = ASSISTANCE_COLOR;
    drawing.fillColor = ASSISTANCE_COLOR;
    drawing.circle(offsetX, offsetY, radius);
    drawing.stroke();
    drawing.fill();
  }

  // Nothing calls the members below

  getWidth(): number {
    return this.node.width;
  }
}
