/*
 * Lays out an opened mail: title, text on a sheet that grows with it, and a tray of attachments.
 * Its start wires the buttons and then asks the controller, which must be set by then, to call
 * back init and fill the tray.
 */
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import { addPlace } from '#game/activity/tasks/showStacks';
import type { MailDetailCtrl } from '#game/social/mail/MailDetailCtrl';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import type { HMail } from '#main/player/mail/HMail';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/** Heights. A text that exceeds the largest sheet scrolls. */
const PAPER = { margins: 200, min: 420, max: 900 } as const;

/**
 * The part of a prop cell that the tray needs, so head frames and items can share the same row.
 */
interface Attachment {
  getNode(): Node;
}

/** An opened mail with its attachments. */
export class MailDetailUI extends BaseView {
  private ctrl: MailDetailCtrl;

  setCtrl(ctrl: MailDetailCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    BtnUtil.btnTween(this.getNode('bg/BtnClose')!, () => this.close());
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.close());
    BtnUtil.btnTween(this.getNode('bg/BtnGet')!, () => this.ctrl.getReward());
    this.ctrl.viewOnLoaded();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  init(mail: HMail): void {
    const [isCode, hasAttachment] = [mail.isCDKey(), mail.hasAttachment()];
    const caption = textByKey(isCode ? 'morv_common_tips_24' : 'morv_common_tips_14');
    this.setLabelStr(this.getNode('bg/Paper/MailTitleLabel'), mail.getTitle());
    this.showText(mail.getContent());
    this.setLabelStr(this.getNode('bg/BtnGet/TitleLabel'), caption);
    // An unread mail with something to take shows the button, and a read one with attachments
    // shows the icon. A plain letter shows neither, nor does a code that was taken.
    this.setNodeActive(this.getNode('bg/BtnGet'), !mail.isRead && (hasAttachment || isCode));
    this.setNodeActive(this.getNode('bg/GetIcon'), mail.isRead && hasAttachment && !isCode);
    this.setNodeActive(this.getNode('bg/Tray'), hasAttachment);
  }

  /** Holds the row's next place for a cell, so that cells which load late keep their order. */
  reserveProp(): (cell: Attachment) => void {
    const place = addPlace(this.row.content!);
    // If the window closes while a cell loads, its place is gone, and the cell would be left
    // without a parent; so it is destroyed.
    return (cell) => (place.isValid ? this.addProp(cell, place) : cell.getNode().destroy());
  }

  /**
   * Without a reserved place the cell goes to the end of the row.
   */
  addProp(cell: Attachment, place = addPlace(this.row.content!)): void {
    const node = cell.getNode();
    // Fits the cell to the place by width: a cell of 120 in a place of 90 is scaled to 0.75.
    node.setScale(place.width / node.width);
    place.addChild(node);
    this.row.scrollToLeft();
  }

  override close(): void {
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.MailDetail));
  }

  private showText(text: string): void {
    const node = this.getNode('bg/Paper/Letter/view/content/MailText')!;
    this.setLabelStr(node, text);
    const { margins, min, max } = PAPER;
    // The text must be set before its height is read. A height of 100 gives 300, raised to 420;
    // 500 gives 700; 800 gives 1000, cut to 900, and the text scrolls.
    this.getNode('bg/Paper')!.height = Math.min(max, Math.max(min, node.height + margins));
  }

  private get row(): ScrollView {
    return this.getNode('bg/Tray/Attachments')!.getComponent(ScrollView)!;
  }
}
