import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

/** Opens a tip on the system layer, unless another screen is there: a queued tip would appear long after its tap. */
export function openTip(id: UIID, onAdded: (tip: Node) => void): void {
  // That layer shows one screen at a time, and a tip must not wait for an effect.
  Core.gui.remove(UIID.CommonAttackUpgrade);
  if (!Core.gui.system.current) Core.gui.open(id, null, { onAdded });
}
