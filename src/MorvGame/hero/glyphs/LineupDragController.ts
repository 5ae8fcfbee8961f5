import type { Point } from '#engine/Matrix';
import { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { SLOTS } from '#game/hero/glyphs/LineupMgr';
import { LineupSkillItem2Cmpt } from '#game/hero/glyphs/LineupSkillItem2Cmpt';
import type { LineupSlotBarView, SlotHit } from '#game/hero/glyphs/LineupSlotBarView';
import { LineupWearHelper } from '#game/hero/glyphs/LineupWearHelper';
import { showSkillIcon } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { punch } from '#main/core/view/punch';
import { lang } from '#main/lang/Language';

type Id = number | string;

const GHOST_SIZE = 120;
const SUPPRESS_MS = 120;

/**
 * Drags a glyph from the list onto the slot bar. A touch stays with the cell on which it began, so that cell
 * reports the finger wherever it goes.
 */
export class LineupDragController {
  /** The controller that was created last. */
  static instance: LineupDragController | undefined;
  private static suppressesTap = false;

  private ghost: Sprite | undefined;
  private dragged: { cell: Node; glyphId: Id } | undefined;
  private highlighted: SlotHit = 0;

  constructor(
    private readonly slotBar: LineupSlotBarView,
    private readonly scrollView: ScrollView,
    private readonly root: Node,
  ) {
    LineupDragController.instance = this;
  }

  /** Returns true, once, if a tap must be ignored because it belongs to a drag. */
  static consumeTapSuppress(): boolean {
    const wasSet = LineupDragController.suppressesTap;
    LineupDragController.suppressesTap = false;
    return wasSet;
  }

  /** Whether a cell lies in this controller's list. */
  serves(cell: Node): boolean {
    return cell.isChildOf(this.root);
  }

  isDraggingItem(cell: Node): boolean {
    return this.dragged?.cell === cell;
  }

  /** Returns whether the drag began. */
  beginItemDrag(cell: Node, glyphId: Id, skillId: Id, point: Point): boolean {
    const { ok, tip } = LineupWearHelper.canWearToSlot(glyphId);
    if (tip) Core.gui.toast(tip);
    if (!ok || this.dragged) return false;
    LineupDragController.suppressesTap = true;
    this.dragged = { cell, glyphId };
    this.scrollView.enabled = false;
    this.slotBar.setBarHighlight(true);
    this.ghost ??= createGhost(this.root);
    showSkillIcon(this.ghost, skillId);
    this.ghost.node.moveToTop();
    punch(this.ghost.node, 1.25);
    this.updateDrag(point);
    return true;
  }

  updateDrag(point: Point): void {
    if (!this.dragged) return;
    const slot = this.moveGhost(point);
    if (slot === this.highlighted) return;
    if (this.highlighted) this.slotBar.setSlotHighlight(this.highlighted, false);
    if (slot) this.slotBar.setSlotHighlight(slot, true);
    this.highlighted = slot;
  }

  finishDrag(point: Point): void {
    if (!this.dragged) return;
    const { glyphId } = this.dragged;
    const slot = this.moveGhost(point) || this.highlighted;
    this.cancelDrag();
    if (!slot) {
      Core.gui.toast(lang.format('glyphNoSlot'));
      return;
    }
    LineupWearHelper.wearToSlot(glyphId, `${slot}`, (isWorn) => {
      if (!isWorn) Core.gui.toast(lang.format('glyphWearFailed'));
      else if (this.slotBar.isValid) this.slotBar.refresh();
    });
  }

  /** Ends the drag without wearing the glyph. */
  cancelDrag(): void {
    if (!this.dragged) return;
    this.dragged = undefined;
    this.highlighted = 0;
    setTimeout(() => this.dragged || LineupDragController.consumeTapSuppress(), SUPPRESS_MS);
    if (!this.slotBar.isValid || !this.ghost?.isValid) return;
    this.scrollView.enabled = true;
    this.slotBar.setBarHighlight(false);
    this.slotBar.clearAllSlotHighlights();
    this.ghost.node.active = false;
  }

  /** Returns the slot that a release there would fill. */
  private moveGhost(point: Point): SlotHit {
    const { slotBar } = this;
    const { node } = this.ghost!;
    node.setWorldPosition(point.x, point.y);
    return (
      slotBar.hitTestTouchPos(point) ||
      slotBar.hitTestNode(node) ||
      slotBar.hitTestSlot(point) ||
      this.stoneAt(point)
    );
  }

  /** The standing stones above the list show the same slots as the bar, so they take a drop too. */
  private stoneAt({ x, y }: Point): SlotHit {
    const stones = this.root.parent?.getComponentsInChildren(LineupSkillItem2Cmpt) ?? [];
    const stone = stones.findLast(({ node }) => node.isLive && node.contains(x, y));
    return SLOTS.find((slot) => `${slot}` === stone?.type) ?? 0;
  }
}

function createGhost(root: Node): Sprite {
  const node = new Node('lineupDragGhost');
  node.setSize(GHOST_SIZE, GHOST_SIZE);
  root.addChild(node);
  return node.addComponent(Sprite);
}
