/*
 * Displays a dialog whose text comes from its controller. Loading looks up the parts of the node;
 * starting wires the close button and backdrop, then asks the controller for the content, which
 * comes back through `init`. Closing also passes through the controller, and destruction makes it
 * drop this view.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { ScrollView } from '#engine/widgets/ScrollView';
import type { AgreementCtrl, AgreementType } from '#game/states/AgreementCtrl';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';

/** A longer text scrolls. */
const MAX_HEIGHT = 1100;

/** Shows one agreement text under its title. */
export class AgreementUI extends BaseView {
  /**
   * This has to be set before `start`, which calls it without a check.
   */
  private ctrl: AgreementCtrl;
  private title: Label;
  private template: Node;
  private scroll: ScrollView;

  setCtrl(ctrl: AgreementCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    this.title = this.node.find('TitleLabel')!.getComponent(Label)!;
    this.template = this.node.find('NoticeText')!;
    this.scroll = this.node.find('scroll2')!.getComponent(ScrollView)!;
  }

  override start(): void {
    BtnUtil.btnTween(this.node.find('BtnClose')!, () => this.ctrl.close());
    BtnUtil.btnClick(this.node.getChildByName('maskBg')!, () => this.ctrl.close());
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl?.viewOnDestroy();
  }

  override close(): void {
    Core.gui.removeByNode(this.node, true);
  }

  init(type: AgreementType, content: string): void {
    const list = this.scroll.content!;
    list.destroyAllChildren();
    // A copy is filled, so the template stays unchanged for another call.
    const text = cloneNode(this.template);
    text.active = true;
    ViewUtil.setRichTextStr(text, content);
    list.addChild(text);
    // The height is read after the text is set. A text 600 high gets an area of 600, one of 1500
    // gets 1100.
    this.scroll.node.height = Math.min(text.height, MAX_HEIGHT);
    this.title.string = textByKey(type);
  }
}
