import { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import type { Point } from '#engine/Matrix';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Node } from '#engine/Node';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { returnNode } from '#game/battle/effects/pooledNodes';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { enemyIdOf } from '#game/skills/CBulletView';
import { BundleID } from '#main/core/assets/BundleID';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';

/** Which of a prefab's looks to show. */
export type AnimationKind = 1 | 2 | 3;

const PARTICLE_GROUPS = ['ParticleAnimation01', 'ParticleAnimation02', 'ParticleAnimation03'];
const CLIPS = ['boom', 'boom2'];

/**
 * Shows a debuff and reports the enemies that touch its collider. It stays on its pooled node and serves one debuff
 * after another, because a battle needs hundreds a second.
 */
export class CDebuffView extends Component {
  private _ctrl: CDebuffCtrl;
  private isNew = false;
  private _collider: Collider | null = null;
  private _particleCtrls: readonly (ParticleCtrl | null | undefined)[] = [];
  private _anim01: FrameAnimation | null | undefined;
  /** The enemies hit since the last `clearEnemy`: a few dozen at most, for which a set would take longer. */
  private readonly _enemies: number[] = [];
  /** Holds the range drawings of the debug switches. */
  private debugNode: Node | undefined;

  override onLoad(): void {
    const { node } = this;
    this._particleCtrls = PARTICLE_GROUPS.map((name) =>
      node.getChildByName(name)?.getComponent(ParticleCtrl),
    );
    this.hideParticles();
    this._anim01 = node.getChildByName('anim01')?.getComponent(FrameAnimation);
    if (this._anim01) this._anim01.node.active = false;
    this._collider = node.getComponent(CircleCollider) ?? node.getComponent(BoxCollider);
    this._collider?.onBegin(this.onBeginContact, this);
    this.stopDamage();
  }

  override onEnable(): void {
    if (!this.isNew) return;
    this.isNew = false;
    this._ctrl.viewOnLoaded(this);
  }

  override start(): void {
    this._ctrl.viewOnStart(this);
  }

  setCtrl(ctrl: CDebuffCtrl): void {
    this._ctrl = ctrl;
    this.isNew = true;
  }

  setParent(parent: Node): void {
    if (this.node.parent !== parent) this.node.parent = parent;
    this.node.active = true;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.node.setPosition(x, y);
  }

  /** Scales the look and the collider alike. */
  setScale(scale: number): void {
    this.node.setScale(scale);
  }

  setColliderRadius(radius: number): void {
    if (!(this._collider instanceof CircleCollider)) return;
    this._collider.radius = radius;
    if (GM.SHOWSKILLRANGE || DebugSwitch.isShowSkillAssistance) this.drawRange(radius);
  }

  setColliderEnabled(on: boolean): void {
    if (this._collider) this._collider.enabled = on;
  }

  clearEnemy(): void {
    this._enemies.length = 0;
  }

  startOnceDamage(): void {
    this.setColliderEnabled(true);
  }

  stopDamage(): void {
    this.setColliderEnabled(false);
  }

  /** The clips of "anim01" always play and set its scale; particle groups obey the battle's effects switch. */
  showAnimation(kind: AnimationKind, scale: number): void {
    this.hideParticles();
    const clip = CLIPS[kind - 1];
    if (clip && this._anim01) {
      this._anim01.node.active = true;
      this._anim01.play(clip);
      return;
    }
    const group = this._particleCtrls[kind - 1];
    if (!group || !FloatingDigitalSystem.Inst.showWord) return;
    group.node.setScale(scale);
    group.show();
  }

  /** Returns the node to the pool as the prefab made it. */
  doDestroy(): void {
    const { node } = this;
    if (!node) return;
    this.stopDamage();
    this.clearEnemy();
    this.debugNode?.destroy();
    node.removeFromParent();
    this.hideParticles();
    for (const group of this._particleCtrls) group?.node.setScale(1);
    if (this._anim01) this._anim01.node.active = false;
    this.startAgain();
    node.setPosition(0, 0);
    node.setScale(1);
    node.angle = 0;
    node.opacity = 255;
    returnNode(BundleID.MorvBundle, this._ctrl.prefabKey, node);
  }

  private onBeginContact(_own: Collider, other: Collider): void {
    const id = enemyIdOf(other);
    if (id <= 0 || this._enemies.includes(id)) return;
    this._enemies.push(id);
    this._ctrl.hitTheTarget(id);
  }

  private hideParticles(): void {
    for (const group of this._particleCtrls) group?.hide();
  }

  private drawRange(radius: number): void {
    this.debugNode?.destroy();
    this.debugNode = new Node('Range');
    this.node.addChild(this.debugNode);
    if (GM.SHOWSKILLRANGE) GM.tools?.createRange(this.debugNode, radius, '#ff0000');
    if (!DebugSwitch.isShowSkillAssistance) return;
    const drawing = this.debugNode.addComponent(VectorDrawing);
    drawing.lineWidth = 2;
    drawing.strokeColor = drawing.fillColor = '#ff0000c0';
    drawing.circle(0, 0, radius);
    drawing.stroke();
    drawing.fill();
  }
}
