import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

/** Opens a tip on the system layer, unless it is open already. */
export function openTip(id: UIID, onAdded: (tip: Node) => void): void {
  if (Core.gui.has(id)) return;
  // That layer shows one screen at a time, and a tip must not wait for an effect.
  Core.gui.remove(UIID.CommonAttackUpgrade);
  Core.gui.open(id, null, { onAdded });
}
