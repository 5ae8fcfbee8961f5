import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import guildReqListItem from '#bundles/MorvBundle/guild/guildReqListItem';
import { GuildReqListCmpt } from '#game/social/guild/offices/GuildReqListCmpt';

export default panel(
  GuildReqListCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'guildsq',
      close: 'doClose',
      list: 'list',
      empty: 'guildNoRequests',
      emptyNode: 'emptyNode',
    }),
  () => ({ itemPrefab: guildReqListItem }),
);
