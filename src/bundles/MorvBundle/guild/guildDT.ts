/*
 * Shows a list of guild entries under an illustrated scene, in a popup of fixed height. The row
 * layout goes to GuildDTCmpt as dtItemPrefab, from which the component can fill the list.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import guildDTItem from '#bundles/MorvBundle/guild/guildDTItem';
import { sceneWindow } from '#bundles/screens/guild/pieces';
import { errands } from '#bundles/screens/guild/scenes';
import { GuildDTCmpt } from '#game/social/guild/hub/GuildDTCmpt';

export default panel(
  GuildDTCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'guildDT',
      close: 'doClose',
      h: 1560,
      header: sceneWindow(ui, errands(), { h: 400, y: 20 }),
      list: 'list',
      gap: 12,
    }),
  () => ({ dtItemPrefab: guildDTItem }),
);
