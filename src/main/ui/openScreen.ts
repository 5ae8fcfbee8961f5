import type { Component } from '#engine/Component';
import { Core } from '#main/core/Core';
import type { UIID } from '#main/ui/UIID';

/** Opens a screen with its view. `prepare` runs before the view loads. */
export function openScreen<View extends Component>(
  id: UIID,
  type: new () => View,
  prepare?: (view: View) => void,
): void {
  Core.gui.open(id, null, {
    onAdded(node) {
      const view = node.addComponent(type);
      prepare?.(view);
    },
  });
}
