import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { DeadEffectCtrl } from '#game/battle/effects/DeadEffectCtrl';
import { returnNode, takeNode } from '#game/battle/effects/pooledNodes';
import { BundleID } from '#main/core/assets/BundleID';

/** Plays a death burst for a second. Its particles start when the battlefield activates the node. */
export class DeadEffectView extends Component {
  readonly ctrl = new DeadEffectCtrl(this);
  private _duration = 1;
  private _prefabKey = '';

  setPrefabKey(path: string): void {
    this._prefabKey = path;
  }

  override update(dt: number): void {
    this._duration -= dt;
    if (this._duration > 0) return;
    const { node } = this;
    this.ctrl.viewOnDestroy();
    this.destroy();
    returnNode(BundleID.MorvBundle, this._prefabKey, node);
  }
}

/** Queues the burst of a monster's `deadAnim`: kinds 2 and 3 rise from its feet, the plain one from its body. */
export function showDeadEffect(
  kind: number,
  feet: Readonly<Point>,
  body: Readonly<Point>,
  height: number,
): void {
  const isGrounded = kind === 2 || kind === 3;
  const path = `prefab/combat/effect/DeadEffect0${isGrounded ? kind : 1}`;
  const position = { ...(isGrounded ? feet : body) };
  takeNode(BundleID.MorvBundle, path, (node) => {
    const view = node.addComponent(DeadEffectView);
    view.setPrefabKey(path);
    view.ctrl.setPosition(position);
    const particles = node.getChildByName('ParticleAnimation');
    if (particles) node.setScale(height / particles.height);
    Combat.areaCtrl.addDeadEffect(view);
  });
}
