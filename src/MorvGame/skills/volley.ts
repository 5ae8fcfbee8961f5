import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { awaitPrefab, returnNode, takeNode } from '#game/skills/battleNodes';
import type { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';

/** What a projectile is made of. */
export interface BulletKind<Ctrl extends CBulletCtrl = CBulletCtrl> {
  prefab: string;
  View: new () => Ctrl['view'];
  Ctrl: new (model: CBulletModel, view: Ctrl['view']) => Ctrl;
  layer: ShowLayer;
  /**
   * Gets its node when it is shown and not when it is launched. For a kind that is launched by the hundred, since
   * the skill system shows one batch at a time.
   */
  takesNodeLate?: boolean;
}

/** Optional steps of a volley. Each may run inside `launch` or on a later frame. */
export interface VolleySteps<Ctrl> {
  /** Runs for each projectile as soon as it exists. */
  built?(bullet: Ctrl, index: number): void;
  /** Runs once, when every projectile is built, dropped or has failed to load. The list may be empty. */
  done?(bullets: readonly Ctrl[]): void;
}

/**
 * Launches `count` projectiles as one batch. `aim` runs as each node arrives, and drops that projectile by
 * returning nothing. No callback runs once the battle is over.
 */
export function launch<Ctrl extends CBulletCtrl>(
  kind: BulletKind<Ctrl>,
  count: number,
  aim: (index: number) => CBulletModel | undefined,
  steps?: VolleySteps<Ctrl>,
): void {
  const bullets: Ctrl[] = [];
  const requests = Math.ceil(count);
  let answers = 0;
  if (requests <= 0) steps?.done?.(bullets);
  const build = (index: number, node?: Node) => {
    const model = aim(index);
    if (model) {
      const view = new kind.View();
      view.setPrefabKey(kind.prefab);
      node?.attach(view);
      const bullet = new kind.Ctrl(model, view);
      bullet.setShowLayer(kind.layer);
      bullets.push(bullet);
      steps?.built?.(bullet, index);
    } else if (node) returnNode(kind.prefab, node);
  };
  const answer = () => {
    if (++answers < requests) return;
    if (bullets.length) Combat.skillSystem.addBullet(bullets);
    steps?.done?.(bullets);
  };
  for (let index = 0; index < requests; index++) {
    if (kind.takesNodeLate)
      awaitPrefab(kind.prefab, (isLoaded) => {
        if (isLoaded) build(index);
        answer();
      });
    else
      takeNode(kind.prefab, (node) => {
        if (node) build(index, node);
        answer();
      });
  }
}

/** Returns the angle of a projectile in a fan: 0, -step, step, -2 step, 2 step and so on. */
export function fanAngle(index: number, step: number): number {
  return (index % 2 ? -step : step) * Math.ceil(index / 2);
}
