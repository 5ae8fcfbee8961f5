/*
 * Draws one row in the list of suggested guilds and lets the player apply from it. Tapping the row
 * opens the details, while the request button applies at once through applyTo. Both ways end in
 * the callback that the list supplied.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { seatsText } from '#game/social/guild/guildRules';
import { showFlag } from '#game/social/guild/guildViews';
import { applyTo } from '#game/social/guild/join/applying';
import { lang } from '#main/lang/Language';
import { Admission, type GuildSummary } from '#main/net/contracts/guild';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** A suggested guild. Its callback runs after the player has joined or applied. */
export class GuildListItemCmpt extends UICmpt {
  declare _params: GuildSummary;
  guildNameLabel: Label;
  guildLevelLabel: Label;
  guildLeaderNameLabel: Label;
  guildMumberCountLabel: Label;
  admissionLabel: Label;
  guildFlagSprite: Sprite;
  /** Covers the text "applied". */
  reqBtnNode: Node;

  override start(): void {
    const guild = this._params;
    this.guildNameLabel.string = guild.name;
    this.guildLevelLabel.string = lang.format('GuildLevel', guild.level);
    // A missing or empty leader name is shown as a question mark.
    this.guildLeaderNameLabel.string = lang.format('leaderName', guild.guildLeader || '?');
    this.guildMumberCountLabel.string = seatsText(guild);
    this.admissionLabel.string = lang.format(guild.publictype === Admission.open ? 'yxksjr' : 'guildsh');
    // Read once when the row starts, so the list must know the player's own applications before it
    // creates its rows.
    this.reqBtnNode.active = !GuildMgr.Instance.getGuildReqed(guild.id);
    showFlag(this.guildFlagSprite, guild.flag);
  }

  onTap(): void {
    // Hands its own callback and target on, so that joining from the details panel reaches the
    // list just as joining from the row does.
    openPanel(UIe.Prefab.guildReqInfo, this._params, { onDone: this.fun, owner: this.target });
  }

  onTapReq(): void {
    applyTo(this._params, () => this.fun?.call(this.target));
  }
}
