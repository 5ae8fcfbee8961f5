import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';

/** Opens a layout of the older template, whose view `addView` adds. Resolves once it is open. */
export function openScreen(prefab: string, addView: (node: Node) => void): Promise<void> {
  return new Promise((resolve) => {
    const onAdded = (node: Node) => {
      addView(node);
      resolve();
    };
    Core.gui.popup.add({ layer: LayerType.PopUp, prefab, bundle: 'legacy' }, null, { onAdded });
  });
}
