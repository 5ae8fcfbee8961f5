import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import { drawn } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/**
 * Dims the whole screen except its node. Touches inside the node pass through the overlay to the nodes behind
 * it; outside it, the overlay catches them as usual.
 */
export class HoleMask extends Widget {
  /** Gives the hole the shape of a picture; by default it is a rounded box. */
  @drawn frame: SpriteFrame | null = null;
  @drawn color: Color = '#000000aa';
  @drawn radius = 16;

  private static readonly shown = new Set<HoleMask>();

  /** Whether a touch on `node` at this point passes through a hole. */
  static opens(node: Node, x: number, y: number): boolean {
    for (const { node: hole } of HoleMask.shown) {
      const branch = hole.parent ?? hole;
      if ((node === hole || node === branch || node.isChildOf(hole)) && hole.contains(x, y)) return true;
    }
    return false;
  }

  override onEnable(): void {
    HoleMask.shown.add(this);
  }

  override onDisable(): void {
    HoleMask.shown.delete(this);
  }
}
