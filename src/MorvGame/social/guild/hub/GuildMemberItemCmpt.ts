/*
 * Draws one member from the record passed as its parameters, and redraws when items change or the
 * row is enabled again. Whether the row is the player's own matters twice: such a row reads as
 * online whatever its login time, and a tap on it never leads to the appointment panel. Other taps
 * go there or to the player's panel, depending on the viewer's office.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { absenceText, isOnline } from '#game/social/guild/guildRules';
import { openMember, showHead } from '#game/social/guild/guildViews';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { Authority, type GuildMember } from '#main/net/contracts/guild';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** A member's row in the hall. */
export class GuildMemberItemCmpt extends UICmpt {
  declare _params: GuildMember;
  playerHead: Node;
  playerNameLabel: Label;
  playerJobSprite: Sprite;
  playerJobLabel: Label;
  playerLastTimeLabel: Label;
  playerGXLabel: Label;

  private get isSelf(): boolean {
    return this._params.role_id === SPlayer.Inst.playerInfo.id;
  }

  override onEnable(): void {
    this.listen(Dispatcher, 'ITEM_MODIFIED', this.show);
    // The first enabling is left to `start`, which draws the row itself; later ones redraw here.
    if (this.isStarted) this.show();
  }

  override start(): void {
    this.show();
  }

  show(): void {
    const member = this._params;
    // The player's own login may lie more than a minute back, and `isOnline` alone would then call
    // them absent.
    const isHere = this.isSelf || isOnline(member);
    showHead(this.playerHead, member);
    this.playerNameLabel.string = member.name;
    this.playerJobLabel.string = lang.format(`guildJob${member.authority}`);
    RES.loadImgAsyncIcon(`guild/bq_${member.authority}`, this.playerJobSprite);
    this.playerLastTimeLabel.string = isHere
      ? lang.format('timeTextddBefore4')
      : absenceText(member.logintime);
    this.playerLastTimeLabel.color = isHere ? '#00ff00' : '#ffffff';
    this.playerGXLabel.string = [member.todayGCoin, member.contribute]
      .map((count) => Utils.propertyNumberToString(count))
      .join('/');
  }

  /** Officers manage the other members here. */
  onTap(): void {
    // Lower numbers are higher offices, as in `byPresence`, so this admits the vice and any office
    // numbered below it. The tapped member's office isn't compared here.
    const isManaged = GuildMgr.Instance.getJobSelf() <= Authority.vice && !this.isSelf;
    if (isManaged) openPanel(UIe.Prefab.guildAppoint, this._params);
    else openMember(this._params);
  }
}
