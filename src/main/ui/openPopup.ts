import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { UIID } from '#main/ui/UIID';

const closing = new WeakSet<Node>();

/** Opens a screen with its view, unless it is open already. `prepare` runs before the view loads. */
export function openPopup<View extends Component>(
  id: UIID,
  type: new () => View,
  prepare?: (view: View) => void,
): void {
  if (Core.gui.has(id)) return;
  Core.gui.open(id, null, {
    onAdded(node) {
      const view = node.addComponent(type);
      prepare?.(view);
    },
  });
}

/** Shrinks a pop-up away and then removes its screen. Further calls meanwhile do nothing. */
export function closePopup(id: UIID, node: Node): void {
  if (closing.has(node)) return;
  closing.add(node);
  TweenUtil.commonLayerClose(node, () => Core.gui.remove(id));
}
