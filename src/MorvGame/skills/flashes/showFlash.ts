/*
 * Shows short effects on the battlefield using pooled nodes. Each public function first decides
 * whether to show anything, then calls place, which takes a node, attaches the matching view and
 * passes it back to be put on a layer. The view then runs by itself and returns the node to the
 * pool.
 */
import type { Point } from '#engine/Matrix';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { takeNode } from '#game/skills/battleNodes';
import { BulletCollisionView } from '#game/skills/flashes/BulletCollisionView';
import { BulletDisappearView } from '#game/skills/flashes/BulletDisappearView';
import type { BulletEffectView } from '#game/skills/flashes/BulletEffectView';
import { BulletMuzzleView } from '#game/skills/flashes/BulletMuzzleView';

export const MUZZLE_PREFAB = 'prefab/combat/effect/Muzzle';
export const COLLISION_PREFAB = 'prefab/combat/effect/Collision';

let lastCollisionFrame = -1;

export function showMuzzle(child: string, position: Readonly<Point>, delay: number): void {
  // Drops the flash when the frame rate is marked low; the other two functions do the same.
  if (Combat.frameLow) return;
  place(BulletMuzzleView, MUZZLE_PREFAB, child, position, (view) => {
    view.setDelay(delay);
    Combat.areaCtrl.addMuzzleEffect(view.node);
  });
}

/** The battlefield shows one of these per frame. Further ones are dropped, so that none is late. */
export function showCollision(child: string, position: Readonly<Point>): void {
  if (Combat.frameLow || lastCollisionFrame === stage.frame) return;
  // Claims the frame before the node is taken. With three hits in frame 90, the first shows and
  // the other two are dropped; frame 91 can show one again.
  lastCollisionFrame = stage.frame;
  place(BulletCollisionView, COLLISION_PREFAB, child, position, (view) =>
    Combat.areaCtrl.addCollisionEffect(view.node),
  );
}

/** An effect that outlasts its projectile: a child of any prefab. */
export interface Aftermath {
  prefab: string;
  child: string;
  seconds: number;
  /** Shows under the enemies, not above them. */
  isOnGround?: boolean;
}

export function showAftermath(effect: Aftermath, position: Readonly<Point>, scale = 1): void {
  if (Combat.frameLow) return;
  place(BulletDisappearView, effect.prefab, effect.child, position, (view) => {
    // Replaces the view's default of 0.35 seconds.
    view.seconds = effect.seconds;
    view.node.setScale(scale);
    if (effect.isOnGround) Combat.areaCtrl.addGroundEffect(view.node);
    else Combat.areaCtrl.addDisappearEffect(view.node);
  });
}

function place<View extends BulletEffectView>(
  type: new () => View,
  prefab: string,
  child: string,
  { x, y }: Readonly<Point>,
  show: (view: View) => void,
): void {
  takeNode(prefab, (node) => {
    // Without a node the effect is skipped.
    if (!node) return;
    node.setPosition(x, y);
    const view = node.addComponent(type);
    // Must be the path the node was taken with, because the view returns it to the pool under this
    // key.
    view.setPrefabKey(prefab);
    // Must name a child of the prefab, otherwise the view finishes on its first active update
    // without showing anything.
    view.setShowType(child);
    show(view);
  });
}
