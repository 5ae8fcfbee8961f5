import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import guildDTItem from '#bundles/MorvBundle/guild/guildDTItem';
import { GuildDTCmpt } from '#game/social/guild/hub/GuildDTCmpt';

export default panel(
  GuildDTCmpt,
  (ui) => listPopup(ui, { title: 'guildDT', close: 'doClose', list: 'list', gap: 12 }),
  () => ({ dtItemPrefab: guildDTItem }),
);
