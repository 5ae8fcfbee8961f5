/*
 * Fills one mailbox row with a mail's title, date, preview and state icon, and passes taps on with
 * the mail. The caller must run init before start, because start reads the stored mail and
 * handler.
 */
import { Label } from '#engine/widgets/Label';
import { RPMailKey } from '#game/redpoint/nodeNames';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { showBeginning } from '#game/social/players/playerViews';
import { GameTime } from '#main/core/time/GameTime';
import { StringUtil } from '#main/core/util/StringUtil';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import type { HMail } from '#main/player/mail/HMail';
import { BaseView } from '#main/ui/BaseView';

/** A row of the mailbox. */
export class MailCell extends BaseView {
  private mail: HMail;
  private onTap: (mail: HMail) => void;

  init(mail: HMail, onTap: (mail: HMail) => void): void {
    this.mail = mail;
    this.onTap = onTap;
    // The pattern comes from the translated caption, with its day token changed to lower case for
    // the formatter.
    const date = StringUtil.format(
      GameTime.createLocalData(mail.time),
      textByIndex(Caption.monthAndDay).replace('DD', 'dd'),
    );
    this.setLabelStr(this.getNode('MailTitle'), mail.getTitle());
    this.setLabelStr(this.getNode('MailTime'), date);
    this.updateRedPoint();
  }

  override start(): void {
    showBeginning(this.getNode('MailPreview')!.getComponent(Label)!, this.mail.getContent());
    BtnUtil.btnClick(this.node, () => this.onTap(this.mail));
    // The key contains the mail's id, so the row's red point belongs to this mail alone.
    RedPointModuleMgr.Inst.addCommonBtn(this.node, RPMailKey(this.mail.id));
  }

  /** Shows a sealed letter, an opened one, or a parcel. */
  updateRedPoint(): void {
    const { mail } = this;
    // Being read outranks the attachment: a claimed parcel shows Stat2, not Stat3. Exactly one of
    // the three icons is on.
    this.setNodeActive(this.getNode('Stat1'), !mail.isRead && !mail.hasAttachment());
    this.setNodeActive(this.getNode('Stat2'), mail.isRead);
    this.setNodeActive(this.getNode('Stat3'), !mail.isRead && mail.hasAttachment());
    this.node.opacity = mail.isRead ? 225 : 255;
  }
}
