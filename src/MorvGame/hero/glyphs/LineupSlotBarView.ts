/*
 * Builds the bar with its slots and tells which slot a point or a node falls on. Call init first:
 * it fills the slots array that refresh, the highlights and the hit tests read. The hit tests
 * differ in tolerance: hitTestWorldPos wants the point inside a slot, hitTestSlot falls back to
 * columns of the bar, and hitTestTouchPos and hitTestNode accept near misses.
 */
import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import { Tween, tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { glyphInSlot } from '#game/hero/glyphs/glyphViews';
import { SLOTS, type SlotNumber } from '#game/hero/glyphs/LineupMgr';
import { showSkillIcon } from '#game/hero/growthViews';
import { blink, stopBlinking } from '#main/core/view/blink';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';

/** The result of a hit test; 0 is a miss. */
export type SlotHit = SlotNumber | 0;

interface Slot {
  id: SlotNumber;
  node: Node;
  icon: Sprite;
  highlight: Node;
  label: Label;
}

export const BAR_HEIGHT = 190;
const BAR_WIDTH = 980;
const SLOT_WIDTH = 220;
/**
 * Slot 1 sits in the middle, 2 to its left and 3 to its right, one slot width apart, so neighbours
 * share an edge at 110 units from the centre.
 */
const SLOT_X = { 1: 0, 2: -SLOT_WIDTH, 3: SLOT_WIDTH };
/** How far outside a slot a finger, the dragged icon and a point near the bar still count. */
const MARGIN = { finger: 80, node: 40, bar: 30 };

/** The three slots of the active plan, onto which glyphs are dropped. Hit tests take world points. */
export class LineupSlotBarView extends Component {
  private slots: Slot[] = [];

  init(): this {
    const { node } = this;
    // Dropping the old children lets init run again without doubling the bar.
    node.destroyAllChildren();
    node.setSize(BAR_WIDTH, BAR_HEIGHT);
    node.opacity = 255;
    addPicture(addNode(node, 'plate', 0, -10, BAR_WIDTH, 216), 'lineup/bar').addComponent(TouchBlocker);
    addLabel(addNode(node, 'title', 0, 72, 400, 40), 30, '#ffdc78').string = textByKey('morv_common_tips_10');
    this.slots = SLOTS.map((id) => addSlot(node, id));
    this.refresh();
    return this;
  }

  refresh(): void {
    for (const { id, icon, label } of this.slots) {
      const glyph = glyphInSlot(id);
      // An empty name falls back to the slot number too, as a missing glyph does.
      label.string = glyph?.name || String(id);
      showSkillIcon(icon, glyph?.skillID);
    }
  }

  setBarHighlight(isOn: boolean): void {
    stopBlinking(this.node);
    if (isOn) blink(this.node, 160, 0.2, 0.6);
  }

  setSlotHighlight(slot: SlotNumber, isOn: boolean): void {
    // The slot number serves as an index, so slot 3 is slots[2]; this holds as long as SLOTS lists
    // 1, 2 and 3 in that order.
    const { node, highlight } = this.slots[slot - 1];
    Tween.stopAll(node);
    Tween.stopAll(highlight);
    // A stopped tween leaves the node at the scale it had reached, so the scale is put back before
    // a new pulse starts or the highlight ends.
    node.setScale(1);
    highlight.opacity = isOn ? 255 : 0;
    if (!isOn) return;
    blink(highlight, 120, 0.15, 0.45);
    tween(node).to(0.25, { scaleX: 1.08, scaleY: 1.08 }).to(0.25, { scaleX: 1, scaleY: 1 }).forever().start();
  }

  clearAllSlotHighlights(): void {
    for (const { id } of this.slots) this.setSlotHighlight(id, false);
  }

  /** Returns the nearest slot for a finger on or near the bar. */
  hitTestTouchPos({ x, y }: Point): SlotHit {
    const { left, right } = this.node.worldBox;
    if (!isBetween(x, left, right, MARGIN.finger)) return 0;
    // For a finger 150 to the right of the centre, slot 1 is 150 away and slot 3 is 70 away, so 3
    // wins. At an equal distance the earlier slot wins, since the sort is stable.
    const distance = ({ node }: Slot) => Math.abs(node.worldPosition.x - x);
    const level = this.slots.filter(({ node: { worldBox } }) =>
      isBetween(y, worldBox.bottom, worldBox.top, MARGIN.finger),
    );
    return level.sort((a, b) => distance(a) - distance(b))[0]?.id ?? 0;
  }

  /** Returns the slot under the point, or else the slot in whose column of the bar it lies. */
  hitTestSlot(point: Point): SlotHit {
    const under = this.hitTestWorldPos(point);
    const { left, right, bottom, top } = this.node.worldBox;
    // Outside the bar under is 0, so returning it reports the miss. The margin applies to y but
    // not to x.
    if (under || !isBetween(point.x, left, right) || !isBetween(point.y, bottom, top, MARGIN.bar))
      return under;
    const offset = point.x - this.node.worldPosition.x;
    // An offset of 110 still gives 1, while 111 gives 3 and -111 gives 2. The ends of the bar
    // beyond the outer slots count for those slots, so -480 gives 2 as well.
    if (Math.abs(offset) <= SLOT_WIDTH / 2) return 1;
    return offset < 0 ? 2 : 3;
  }

  hitTestWorldPos({ x, y }: Point): SlotHit {
    // Slot positions and sizes are in the bar's own space, so the world point is converted before
    // comparing. Edges count as inside, and on a shared edge the first slot found wins.
    const local = this.node.toLocal(x, y);
    const holds = ({ node }: Slot) =>
      Math.abs(local.x - node.x) <= node.width / 2 && Math.abs(local.y - node.y) <= node.height / 2;
    return this.slots.find(holds)?.id ?? 0;
  }

  /** Returns the first slot that the node touches or nearly touches. */
  hitTestNode({ worldBox: box }: Node): SlotHit {
    // The largest of the four gaps is negative when the boxes overlap. A node 30 to the right of a
    // slot and level with it has a largest gap of 30 and touches; at 41 it does not. The first
    // match in slot order is taken, which need not be the nearest.
    const touches = ({ node: { worldBox: slot } }: Slot) =>
      Math.max(slot.left - box.right, box.left - slot.right, slot.bottom - box.top, box.bottom - slot.top) <=
      MARGIN.node;
    return this.slots.find(touches)?.id ?? 0;
  }
}

const isBetween = (value: number, from: number, to: number, margin = 0): boolean =>
  value >= from - margin && value <= to + margin;

function addSlot(bar: Node, id: SlotNumber): Slot {
  const node = addNode(bar, `slot_${id}`, SLOT_X[id], -10, SLOT_WIDTH, 180);
  const highlight = addNode(node, 'highlight', 0, 0, 160, 160);
  // The ring is a child of this node, so setSlotHighlight shows and hides it through this one
  // opacity.
  highlight.opacity = 0;
  addPicture(addNode(highlight, 'ring', 0, 0, 146, 146), 'lineup/aim');
  addPicture(addNode(node, 'socket', 0, 0, 126, 126), id === 1 ? 'lineup/socketFirst' : 'lineup/socket');
  const icon = addNode(node, 'icon', 0, 0, 120, 120).addComponent(Sprite);
  icon.node.setScale(0.85);
  const label = addLabel(addNode(node, 'label', 0, -86, SLOT_WIDTH, 40), 30, '#e6e2f8');
  return { id, node, icon, highlight, label };
}

function addNode(parent: Node, name: string, x: number, y: number, width: number, height: number): Node {
  const node = new Node(name);
  node.setPosition(x, y);
  node.setSize(width, height);
  parent.addChild(node);
  return node;
}

function addPicture(node: Node, path: string): Node {
  ViewUtil.setSprite(node.addComponent(Sprite), 'MorvBundle', path);
  return node;
}

function addLabel(node: Node, fontSize: number, color: string): Label {
  // The caller's size is read before the Label is added and set again afterwards, so the text
  // shrinks into that size even if the label resizes its node.
  const { width, height } = node;
  const label = Object.assign(node.addComponent(Label), { fontSize, color, outlineWidth: 3, wrap: false });
  label.overflow = 'shrink';
  node.setSize(width, height);
  return label;
}
