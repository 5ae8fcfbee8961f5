/*
 * Shows the details of a single guild, reached from the list of suggestions or the search, and
 * lets the player apply to it. It draws from the summary passed in and fetches nothing itself,
 * apart from the flag picture. Applying goes through applyTo, as in the list.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { seatsText } from '#game/social/guild/guildRules';
import { runOn, showFlag } from '#game/social/guild/guildViews';
import { applyTo } from '#game/social/guild/join/applying';
import { lang } from '#main/lang/Language';
import type { GuildSummary } from '#main/net/contracts/guild';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** One guild's details. Its callback runs after the player has joined or applied. */
export class GuildReqInfoCmpt extends UICmpt {
  declare _params: GuildSummary;
  guildNameLabel: Label;
  guildLevelLabel: Label;
  guildLeaderNameLabel: Label;
  guildMumberCountLabel: Label;
  guildIdLabel: Label;
  guildDescLabel: Label;
  guildFlagSprite: Sprite;
  btnNode: Node;

  override start(): void {
    const guild = this._params;
    // A player who already has an entry as a guild member can read the details but gets no button
    // to apply.
    this.btnNode.active = !GuildMgr.Instance.getSelf();
    this.guildNameLabel.string = guild.name;
    this.guildLevelLabel.string = lang.format('Level', guild.level);
    this.guildLeaderNameLabel.string = lang.format('leaderName', guild.guildLeader);
    this.guildMumberCountLabel.string = seatsText(guild);
    this.guildIdLabel.string = lang.format('guildGid', guild.id);
    this.guildDescLabel.string = runOn(guild.declaration);
    showFlag(this.guildFlagSprite, guild.flag);
  }

  onTap(): void {
    // applyTo may refuse because of the wait after leaving or a full guild. Then this callback
    // doesn't run, and the panel stays open behind the message. On success the panel closes first,
    // since the callback may open the hub.
    applyTo(this._params, () => {
      this.doClose();
      this.fun?.call(this.target);
    });
  }

  onTapCopy(): void {
    NativeMgr.Inst.copy(String(this._params.id));
  }
}
