import { bundles } from '#bundles/bundles';
import { Layout } from '#bundles/kit/Layout';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { EResPath } from '#main/ui/EResPath';

const [game, resources, plot, legacy] = await Promise.all([
  bundles.MorvBundle(),
  bundles.resources(),
  bundles.Plot(),
  bundles.legacy(),
]);

/** Every layout file by its path. */
export const layouts = new Map(
  Object.entries({
    ...game.default.prefabs,
    ...resources.default.prefabs,
    ...legacy.default.prefabs,
    [EResPath.PlotUI]: plot.default.prefabs?.Plot,
  }).filter((entry): entry is [string, Layout] => entry[1] instanceof Layout),
);

/**
 * Returns a map that receives each layout's root whenever it is shown, including embedded and cloned ones.
 */
export function watchLayouts(): Map<string, Node> {
  const shown = new Map<string, Node>();
  for (const [path, layout] of layouts) {
    class Witness extends Component {
      override onEnable(): void {
        shown.set(path, this.node);
      }
    }
    const get = () => [{ type: Witness }, ...Reflect.get(Layout.prototype, 'parts', layout)];
    Object.defineProperty(layout, 'parts', { get });
  }
  return shown;
}
