/*
 * Puts a cloned projectile on the wall's side. On load it moves the collider to the friendly
 * bullets, lets the controller aim, and adds a trail, sparks and a ring. After that it only passes
 * contacts on: the controller decides whether an enemy or a wall ends the flight.
 */
import { Component } from '#engine/Component';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Trail, type TrailSpec } from '#engine/motion/Trail';
import { Node } from '#engine/Node';
import { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { WallView } from '#game/battle/wall/WallView';
import { DamageReboundCtrl } from '#game/skills/rebound/DamageReboundCtrl';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { CollisionGroup } from '#main/core/CollisionGroup';

const ribbon: TrailSpec = { seconds: 0.4, width: 80, colors: ['#ffffff', '#ffd54a', '#55ccff'], glow: true };

const glitter: ParticleSpec = {
  burst: 10,
  rate: 30,
  life: [0.25, 0.5],
  speed: [120, 460],
  angle: [0, 360],
  drag: 5,
  size: [60, 14],
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
  glow: true,
};

const halo: ParticleSpec = {
  burst: 1,
  rate: 12,
  life: [0.25, 0.25],
  speed: [0, 0],
  angle: [0, 0],
  size: [170, 240],
  colors: ['#ffffff', '#55ccff'],
  shape: 'ring',
  follow: true,
};

/** Turns a copy of an enemy's shot into the wall's own, gilded so that it reads as friendly. */
export class DamageReboundView extends Component {
  /**
   * Made together with the component, so the target and the damage can be set on it before
   * `onLoad` runs.
   */
  readonly ctrl: DamageReboundCtrl = new DamageReboundCtrl(this);

  override onLoad(): void {
    // The clone must carry a circle collider: without one, the next line throws.
    const collider = this.getComponent(CircleCollider)!;
    collider.group = CollisionGroup.FriendBullet;
    collider.enabled = true;
    collider.onBegin(this.onBeginContact, this);
    this.node.setScale(0.6);
    // The heading is worked out from the node's position here, so the node must already be at its
    // starting point.
    this.ctrl.viewOnLoad();

    const gilding = new Node('Gilding');
    gilding.addComponent(Trail).spec = ribbon;
    gilding.addComponent(Particles).spec = glitter;
    const ward = new Node('Ward');
    ward.addComponent(Particles).spec = halo;
    gilding.addChild(ward);
    // Index 0 places the gilding ahead of the children copied from the projectile.
    this.node.insertChild(gilding, 0);
    playEffect('S42');
  }

  private onBeginContact(_own: Collider, other: Collider): void {
    const enemy = other.getComponent(CEnemyView);
    // Contacts with anything but an enemy or a wall are ignored.
    if (enemy) this.ctrl.hitTheTarget(enemy.getEnemyUniqueId());
    else if (other.getComponent(WallView)) this.ctrl.collideWithWall(other.name);
  }
}
