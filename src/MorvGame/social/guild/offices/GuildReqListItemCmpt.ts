/*
 * Shows one applicant and sends the officer's answer. Agreeing and refusing are separate requests,
 * but both end in onAnswered, which removes the row and informs the list.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { showHead } from '#game/social/guild/guildViews';
import { lang } from '#main/lang/Language';
import type { JoinRequest } from '#main/net/contracts/guild';
import { SPlayer } from '#main/player/SPlayer';
import { UICmpt } from '#main/ui/UICmpt';

/** An applicant. The row removes itself once it is answered, and then runs its callback. */
export class GuildReqListItemCmpt extends UICmpt {
  declare _params: JoinRequest;
  playerHead: Node;
  playerNameLabel: Label;
  playerLevelLabel: Label;
  playerChapterLabel: Label;

  override start(): void {
    const { userdata } = this._params;
    // A request without user data leaves the row unfilled, and both buttons then do nothing.
    if (!userdata) return;
    const own = SPlayer.Inst.playerInfo;
    const { account, id = own.id, name = own.name, avatar = own.avatar, level = own.level } = userdata;
    // The names shift here: the applicant's account serves as id, and the applicant's own id as
    // role_id. The answers below use the account as well.
    showHead(this.playerHead, { id: account, role_id: id, avatar });
    this.playerNameLabel.string = name;
    // A missing or zero max_level is shown as stage 1.
    this.playerChapterLabel.string = `${lang.format('Stagek')} ${userdata.max_level || 1}`;
    this.playerLevelLabel.string = `${lang.format('Level:')}${level}`;
  }

  onTapAgree(): void {
    const { userdata } = this._params;
    if (userdata) GuildMgr.Instance.sendAgree(userdata.account, () => this.onAnswered());
  }

  onTapRefuse(): void {
    const { userdata } = this._params;
    // sendRefuse takes a list of accounts, so the single applicant is wrapped in one.
    if (userdata) GuildMgr.Instance.sendRefuse([userdata.account], () => this.onAnswered());
  }

  private onAnswered(): void {
    // The row closes before its callback, since the list counts its remaining rows there.
    this.doClose();
    this.fun?.call(this.target);
  }
}
