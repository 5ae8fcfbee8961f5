/*
 * Connects the glyph tab's scroll view with a slot bar that lies beside it in the node tree, and
 * with a drag controller that uses both. The setters and `setupSlotBar` must run before
 * `viewOnLoad`, which reads the view and the bar at once. From then on, glyph changes and a new
 * day refresh the bar, and a resize moves it. The list itself is built once, from a pooled prefab.
 */
import { gameEvents } from '#engine/EventBus';
import { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { LineupDragController } from '#game/hero/glyphs/LineupDragController';
import { LineupGroupItemCmpt } from '#game/hero/glyphs/LineupGroupItemCmpt';
import { BAR_HEIGHT, LineupSlotBarView } from '#game/hero/glyphs/LineupSlotBarView';
import type { UILineupView } from '#game/hero/glyphs/UILineupView';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';

const BAR_NAME = 'lineupSlotBar';
const GROUP_PREFAB = 'lineup/lineupGroupItem';

/** Fills the glyph tab with its list, and keeps the slot bar on the list's top edge. */
export class UILineupCtrl {
  private view: UILineupView;
  private container: Node;
  private scrollView: ScrollView;
  private slotBar: LineupSlotBarView;
  private drag: LineupDragController;

  setView(view: UILineupView): void {
    this.view = view;
  }

  /** Sets the node that receives the glyph group. */
  setGemstoneContainer(container: Node): void {
    this.container = container;
  }

  setupSlotBar(scrollNode: Node, scrollView: ScrollView): void {
    this.scrollView = scrollView;
    // The cells tell a scroll from a long press themselves.
    scrollView.cancelInnerEvents = false;
    const root = scrollNode.parent ?? scrollNode;
    // A bar left by an earlier setup is reused, whether it hangs under the parent or the scroll
    // node, so that no second one appears.
    const node = root.getChildByName(BAR_NAME) ?? scrollNode.getChildByName(BAR_NAME) ?? new Node(BAR_NAME);
    node.parent = root;
    this.slotBar = node.getComponent(LineupSlotBarView) ?? node.addComponent(LineupSlotBarView).init();
    this.drag = new LineupDragController(this.slotBar, scrollView, root);
  }

  viewOnLoad(): void {
    const { view, slotBar } = this;
    const refresh = () => slotBar.refresh();
    view.listen(Core.message, 'updateLineup', refresh);
    view.listen(Dispatcher, EventNames.LINEUP_USE, refresh);
    view.listen(gameEvents, 'newDay', refresh);
    view.listen(view.node, 'resized', () => this.placeBarSoon());
  }

  viewOnEnable(): void {
    this.slotBar.node.active = true;
    this.slotBar.refresh();
    this.placeBarSoon();
    this.scrollView.scrollToTop();
  }

  viewOnStart(): void {
    this.updateGemstones();
  }

  viewOnDisable(): void {
    // The bar is a sibling of the view's node, so hiding the view doesn't hide it. The drag ends
    // first, while the tab is being disabled.
    this.drag.cancelDrag();
    if (this.slotBar.isValid) this.slotBar.node.active = false;
  }

  updateScrollActive(isShown: boolean): void {
    this.view.updateScrollActive(isShown);
  }

  /** Builds the glyph list unless it exists. */
  updateGemstones(): void {
    PoolSystem.Inst.getPrefab('MorvBundle', GROUP_PREFAB, (error, prefab) => {
      // The prefab can arrive after the tab is gone or after another call has filled the
      // container, so both are checked here and not before the request.
      const { container } = this;
      if (!prefab) console.error(error);
      else if (container.isValid && container.children.length === 0)
        LineupGroupItemCmpt.add(prefab, container, 1);
    });
  }

  /** Places the bar again on the next frame, when the page's own layout has run. */
  private placeBarSoon(): void {
    this.placeBar();
    this.view.scheduleOnce(() => this.placeBar());
  }

  private placeBar(): void {
    const scroll = this.view.node;
    const bar = this.slotBar.node;
    if (scroll.height === 0) return;
    // Takes the top edge in the node's own space: with height 800 and anchorY 0.5 it is 800 * 0.5
    // = 400 above the anchor. The bar's anchor at its top then makes it hang down from there.
    const { x, y } = scroll.toWorld(0, scroll.height * (1 - scroll.anchorY));
    bar.setAnchor(0.5, 1);
    bar.setSize(scroll.width, BAR_HEIGHT);
    bar.setWorldPosition(x, y);
    bar.moveToTop();
  }
}
