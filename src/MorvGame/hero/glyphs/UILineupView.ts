import { Component } from '#engine/Component';
import { ScrollView } from '#engine/widgets/ScrollView';
import { UILineupCtrl } from '#game/hero/glyphs/UILineupCtrl';

/** The glyph tab of the equipment page. The page adds it to a node with a scroll view. */
export class UILineupView extends Component {
  readonly ctrl = new UILineupCtrl();

  get scrollView(): ScrollView {
    return this.getComponent(ScrollView)!;
  }

  override onLoad(): void {
    const { ctrl, scrollView } = this;
    ctrl.setView(this);
    ctrl.setGemstoneContainer(scrollView.content!);
    ctrl.setupSlotBar(this.node, scrollView);
    ctrl.viewOnLoad();
  }

  override onEnable(): void {
    this.ctrl.viewOnEnable();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override onDisable(): void {
    this.ctrl.viewOnDisable();
  }

  updateScrollActive(isShown: boolean): void {
    this.node.active = isShown;
  }
}
