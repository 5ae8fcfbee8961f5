/*
 * Lists the requests to join a guild under a street scene. GuildReqListCmpt gets the row layout as
 * itemPrefab.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import guildReqListItem from '#bundles/MorvBundle/guild/guildReqListItem';
import { sceneWindow } from '#bundles/screens/guild/pieces';
import { street } from '#bundles/screens/guild/scenes';
import { emptyNote } from '#bundles/screens/social/pieces';
import { GuildReqListCmpt } from '#game/social/guild/offices/GuildReqListCmpt';

/**
 * The empty note is lowered to y -200 because the header's scene takes up the upper part of the
 * popup.
 */
export default panel(
  GuildReqListCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'guildsq',
        close: 'doClose',
        h: 1560,
        header: sceneWindow(ui, street(), { h: 360, y: 150 }),
        list: 'list',
      },
      emptyNote(ui, 11, 'guildNoRequests', { node: 'emptyNode', y: -200 }),
    ),
  () => ({ itemPrefab: guildReqListItem }),
);
