/*
 * Lets the player found a guild for diamonds. The form starts with default texts, and a tap passes
 * through the checks for a running request, payment and name before the word check and the request
 * itself. Flag, admission type and the two longer text fields come from CharterPanel, which the
 * settings panel shares.
 */
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { GameMgr } from '#game/social/GameMgr';
import { CharterPanel } from '#game/social/guild/CharterPanel';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { lang } from '#main/lang/Language';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { guildSystemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Founds a guild, and then runs its callback. */
export class GuildCreateCmpt extends CharterPanel {
  guildNameEdit: EditBox;
  guildCostLabel: Label;

  override start(): void {
    // Shows the diamonds owned against the price, such as 300/500.
    this.guildCostLabel.string = `${ItemManager.Instance.GetItemCountString(Item.diamonds)}/${guildSystemConfigs.Guild_Establish}`;
    this.guildDescEdit.string = lang.format('qdndjr');
    this.guildNoticeEdit.string = lang.format('yqnl');
    this.setFlag(this.flag);
  }

  onTap(): void {
    // A request already under way blocks another tap, so that one guild isn't founded and paid for
    // twice.
    if (isAwaiting('guild_create_new_guild')) return;
    const name = this.guildNameEdit.string.trim();
    if (!demandPayment(diamonds(guildSystemConfigs.Guild_Establish))) return;
    // The name is trimmed, so spaces alone count as no name.
    if (!name) TipsMgr.show('nameplz');
    else this.found(name, this.guildDescEdit.string, this.guildNoticeEdit.string);
  }

  private found(name: string, declaration: string, notice: string): void {
    // All three texts are checked in one call, and the guild is requested from its callback. The
    // panel closes before the callback runs, so whatever that opens doesn't lie beneath this form.
    GameMgr.Instance.checkWord(name + declaration + notice, () =>
      GuildMgr.Instance.sendCreateGuild(this.publictype, name, declaration, notice, this.flag, () => {
        this.doClose();
        this.fun?.call(this.target);
      }),
    );
  }
}
