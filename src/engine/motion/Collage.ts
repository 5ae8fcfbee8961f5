import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { drawn } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/**
 * Draws a whole tree of pictures on its node. The tree is never in the scene, and all copies share it: its
 * sprites and the default clips of its animations only say what to draw. Cosmetic, and free in headless runs.
 */
export class Collage extends Widget {
  @drawn pictures: Node | null = null;
  /** When the clips began, in the stage's time: whenever the node is shown. */
  startedAt = FRACTIONAL_ZERO;

  override onEnable(): void {
    this.startedAt = stage.time;
  }
}
