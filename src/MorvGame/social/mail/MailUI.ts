/*
 * Builds the mailbox window's rows and buttons, and leaves decisions to its controller. The
 * controller must be set before start, which hands it control; it then calls back to clear the
 * list, add cells and switch the empty state.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { MailCell } from '#game/social/mail/MailCell';
import type { MailCtrl } from '#game/social/mail/MailCtrl';
import { openMailDetail } from '#game/social/mail/openMailDetail';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import type { HMail } from '#main/player/mail/HMail';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/**
 * Node paths and the keys of their texts. A path must match the node's name letter for letter, as
 * TitleLabe does.
 */
const TEXTS = {
  'bg/MailTitleBg/TitleLabe': 'mail_title',
  'bg/TipsLabel': 'mail_tips_1',
  'bg/BtnGet/TitleLabel': 'morv_common_tips_13',
} as const;

/** The mailbox: one cell for each mail, and a button that claims them all. */
export class MailUI extends BaseView {
  private ctrl: MailCtrl;

  setCtrl(ctrl: MailCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    for (const [path, key] of Object.entries(TEXTS)) this.setLabelStr(this.getNode(path), textByKey(key));
  }

  override start(): void {
    BtnUtil.btnTween(this.getNode('bg/BtnClose')!, () => this.ctrl.close());
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.ctrl.close());
    BtnUtil.btnTween(this.getNode('bg/BtnGet')!, () => this.ctrl.getAllReward());
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  removeAllCell(): void {
    this.list.destroyAllChildren();
  }

  createMailCell(mail: HMail, onTap: (mail: HMail) => void): void {
    // The row inside the window serves as a template: it is copied and the copy switched on.
    const node = cloneNode(this.getNode('bg/MailItem')!);
    node.active = true;
    // The cell gets its mail before it joins the list, as its start reads it.
    node.addComponent(MailCell).init(mail, onTap);
    this.list.addChild(node);
  }

  showEmpty(isEmpty: boolean): void {
    this.setNodeActive(this.getNode('bg/empty'), isEmpty);
    // With no mails there is nothing to claim, so the button gives way to the empty notice.
    this.setNodeActive(this.getNode('bg/BtnGet'), !isEmpty);
  }

  openMailDetail(mail: HMail): void {
    // This calls the imported function, not the method itself: a bare name doesn't refer to a
    // class member.
    openMailDetail(mail);
  }

  override close(): void {
    // The window is removed in the callback of the closing motion, so the motion still has its
    // node.
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.MailUI));
  }

  private get list(): Node {
    return this.getScrollContent(this.getNode('bg/ScrollMailContent'))!;
  }
}
