/*
 * Shows the guide's mask prefab and keeps its hole over a target node. `show` stores the target
 * and resets the tap count, and the rest waits until the prefab is there. The hole moves only in
 * `update`, so the owner has to keep calling it while the target can move.
 */
import type { Node } from '#engine/Node';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { BtnUtil } from '#main/core/view/BtnUtil';

const SMALLEST_HOLE = 150;
const MARGIN = 12;
const TAPS_BEFORE_SKIP = 2;

/** The mask. It dims and blocks the screen, except for a hole that follows its target. */
export class Spotlight {
  private readonly mask: OverlayPart;
  private target: Node;
  private taps = 0;

  constructor(parent: Node, onSkip: () => void) {
    this.mask = new OverlayPart('guide/MaskGuide', parent, (mask) => BtnUtil.btnTween(skipOf(mask), onSkip));
  }

  /** The hole, while the mask is showing. */
  get hole(): Node | undefined {
    return this.mask.shown?.getChildByName('Hole') ?? undefined;
  }

  /**
   * Already true while the prefab is loading, when `hole` is still undefined.
   */
  get isWanted(): boolean {
    return this.mask.isWanted;
  }

  show(target: Node): void {
    this.target = target;
    this.taps = 0;
    this.mask.show((mask) => {
      skipOf(mask).active = false;
      this.update();
    });
  }

  hide(): void {
    this.mask.hide();
  }

  /**
   * Each call on a visible mask counts, whatever `visible` is. The first after `show` changes
   * nothing; from the second on, the button follows the argument.
   */
  showSkip(visible: boolean): void {
    const mask = this.mask.shown;
    if (mask && ++this.taps >= TAPS_BEFORE_SKIP) skipOf(mask).active = visible;
  }

  update(): void {
    const { hole, target } = this;
    if (!hole) return;
    // A destroyed target has no box to follow, so the mask goes away rather than block the screen.
    if (!target.isValid) {
      this.hide();
      return;
    }
    const { left, right, bottom, top } = target.worldBox;
    // A length of 200 gives 200 + 2 * 12 = 224. A length of 100 gives 124, which is raised to 150.
    const side = (length: number) => Math.max(SMALLEST_HOLE, length + 2 * MARGIN);
    hole.setWorldPosition((left + right) / 2, (bottom + top) / 2);
    hole.setSize(side(right - left), side(top - bottom));
  }
}

const skipOf = (mask: Node) => mask.getChildByName('Skip')!;
