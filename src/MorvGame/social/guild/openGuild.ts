import { GuildMgr } from '#game/social/guild/GuildMgr';
import { isGuildOpen } from '#game/social/guild/guildRules';
import { lang } from '#main/lang/Language';
import { guildSystemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** A second tap during the fetch would open a second copy. */
let isOpening = false;

/** Opens a panel of the player's guild, by default the hub, or the list of guilds for a player without one. */
export function openGuild(layer: LayerType = LayerType.UI, panel: string = UIe.Prefab.guildmain): void {
  if (!isGuildOpen()) {
    TipsMgr.show(lang.format('yhdj6', guildSystemConfigs.Guild_Open));
    return;
  }
  if (isOpening) return;
  isOpening = true;
  const guilds = GuildMgr.Instance;
  guilds.getMyGuildInfo(() => {
    isOpening = false;
    openPanel(guilds.guildData?.id ? panel : UIe.Prefab.guildNot, null, layer);
  });
}
