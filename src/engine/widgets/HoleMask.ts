import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import { drawn } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/**
 * Darkens the whole screen except its node. A touch within the node falls through the branch
 * that the node belongs to, so that it reaches what lies below; outside that branch catches it as usual.
 */
export class HoleMask extends Widget {
  /** Gives the hole the outline of a picture; without one it is a box with round corners. */
  @drawn frame: SpriteFrame | null = null;
  @drawn color: Color = '#000000aa';
  @drawn radius = 16;

  private static readonly shown = new Set<HoleMask>();

  /** Whether a touch of `node` at this point goes through a hole. */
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
