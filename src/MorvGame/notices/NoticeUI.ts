/*
 * Draws the notice tabs and the chosen text, and leaves the choice of notice to its controller.
 * The controller must be set before start runs, because start asks it for the content, and it
 * calls back into initNotice, initBtn or showEmpty. A tapped tab updates the highlight here, then
 * has the controller deliver the new text.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import type { NoticeCtrl } from '#game/notices/NoticeCtrl';
import type { NoticeDetail } from '#game/notices/NoticeModel';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/** Server announcements: one tab per notice, plus the selected notice's text. */
export class NoticeUI extends BaseView {
  private ctrl: NoticeCtrl;

  setCtrl(ctrl: NoticeCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    this.setLabelStr(this.part('TitleLabel'), textByKey('notice_title'));
  }

  override start(): void {
    // The button and the mask behind the window share this handler, which removes the screen only
    // after the closing animation.
    const close = () => TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.NoticeUI));
    BtnUtil.btnTween(this.part('BtnClose'), close);
    BtnUtil.btnClick(this.node.getChildByName('MaskBg')!, close);
    this.ctrl.viewOnStart();
  }

  initBtn(title: string, id: number): void {
    const tab = cloneNode(this.part('btnCell'));
    // The node's name carries the notice id, and onTab turns it back into a number.
    tab.name = String(id);
    tab.active = true;
    // Runs before the tab is added, so the list is still empty for the first tab, and only that
    // one starts out chosen.
    choose(tab, !this.tabs.children.length);
    this.setLabelStr(tab.getChildByName('lab'), title);
    BtnUtil.btnClick(tab, () => this.onTab(tab));
    this.tabs.addChild(tab);
  }

  private onTab(tab: Node): void {
    const id = Number(tab.name);
    // A tap on the tab already shown changes nothing, so the text keeps its scroll position.
    if (!this.ctrl.checkUpdate(id)) return;
    for (const other of this.tabs.children) choose(other, other === tab);
    this.ctrl.updateNotice(id);
  }

  initNotice({ content }: NoticeDetail): void {
    const list = this.contentOf('scroll2');
    // Without this the previous notice would stay above the new one.
    list.destroyAllChildren();
    const text = cloneNode(this.part('NoticeText'));
    text.active = true;
    ViewUtil.setRichTextStr(text, `<outline color=black width=3>${content}</outline>`);
    list.addChild(text);
    // The scroll view is shared by all notices, so a long one could leave the next scrolled down.
    this.part('scroll2').getComponent(ScrollView)!.scrollToTop();
  }

  showEmpty(): void {
    this.part('empty').active = true;
  }

  private get tabs(): Node {
    return this.contentOf('scroll');
  }

  private contentOf(scroll: string): Node {
    return this.part(scroll).getComponent(ScrollView)!.content!;
  }

  /**
   * Finds a node by its path below bg, and throws with the name if the layout lacks it.
   */
  private part(name: string): Node {
    const node = this.node.getChildByPath(`bg/${name}`);
    if (!node) throw new Error(`The layout has no "${name}"`);
    return node;
  }
}

function choose(tab: Node, chosen: boolean): void {
  tab.getChildByName('choose')!.active = chosen;
  tab.getChildByName('normal')!.active = !chosen;
}
