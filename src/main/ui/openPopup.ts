import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import type { UIID } from '#main/ui/UIID';

const closing = new WeakSet<Node>();

/** Like `openScreen`, unless the screen is open already. */
export function openPopup<View extends Component>(
  id: UIID,
  type: new () => View,
  prepare?: (view: View) => void,
): void {
  if (!Core.gui.has(id)) openScreen(id, type, prepare);
}

/** Shrinks a pop-up away and then removes its screen. Further calls meanwhile do nothing. */
export function closePopup(id: UIID, node: Node): void {
  if (closing.has(node)) return;
  closing.add(node);
  TweenUtil.commonLayerClose(node, () => Core.gui.remove(id));
}
