import { Collider } from '#engine/contact/Collider';
import type { Node } from '#engine/Node';
import { BossView } from '#game/battle_ui/enemies/BossView';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/**
 * Stands a monster on the origin of `holder`, scaled to fit the holder's size. `prepare` adds its figure
 * component before it loads.
 */
export function showFigure(
  holder: Node,
  image: string,
  maxScale: number,
  prepare: (figure: Node) => void = (figure) => figure.addComponent(BossView),
): void {
  PoolSystem.Inst.getPrefab(BundleID.Creature, `prefab/enemies/${image}`, (error, prefab) => {
    if (!prefab) console.error(error);
    if (!prefab || !holder.isValid) return;
    const figure = prefab.create();
    // Projectiles must not hit it.
    figure.removeComponent(Collider);
    figure.setScale(Math.min(maxScale, holder.width / figure.width, holder.height / figure.height));
    prepare(figure);
    holder.addChild(figure);
  });
}
