import { RPMailKey, RPMailRoot } from '#game/redpoint/nodeNames';
import { EmRPCondition } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';
import { SPlayer } from '#main/player/SPlayer';

const { All, NewMail, MailRead } = EmRPCondition;

/** Lit while its mail is in the mailbox and unread. */
export class RPMailChildItem extends RedPointItem {
  constructor(
    readonly mailId: string,
    parent: RedPointItem,
  ) {
    super(RPMailKey(mailId), parent, [NewMail, MailRead]);
  }

  override conditionCheck(condition: EmRPCondition, mailId?: unknown): void {
    if (condition === All || condition === NewMail || (condition === MailRead && mailId === this.mailId)) {
      this.updateShowRed(SPlayer.Inst.hMails.getMailById(this.mailId)?.isRead === false);
    }
  }
}

/** The badge of the mail button, which counts the unread mails. */
export class RPMailModule extends RedPointModule<RPMailChildItem> {
  constructor() {
    super(new RedPointItem(RPMailRoot));
  }

  /** Follows the mailbox: mails that were read or have left it, and new ones. */
  refreshRedPoint(): void {
    for (const item of this._items.values()) item.conditionCheck(MailRead, item.mailId);
    for (const item of this.addNewMails()) item.conditionCheck(NewMail);
  }

  protected override buildItems(): void {
    this.addNewMails();
  }

  private addNewMails(): RPMailChildItem[] {
    const mails = SPlayer.Inst.hMails.mailList.filter(({ id }) => !this._items.has(id));
    const items = mails.map(({ id }) => new RPMailChildItem(id, this._root));
    for (const item of items) this._items.set(item.mailId, item);
    return items;
  }
}
