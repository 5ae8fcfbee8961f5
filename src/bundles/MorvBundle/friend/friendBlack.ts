/*
 * Lays out the black list as a popup with an introduction, a list and a note for when it is empty.
 * Its rows are the same `friendItem` that the chat popup uses, which has a `blacklistNode` with
 * the restore button.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { square } from '#bundles/kit/places';
import friendItem from '#bundles/MorvBundle/friend/friendItem';
import { emptyNote, listIntro } from '#bundles/screens/social/pieces';
import { FriendBlackCmpt } from '#game/social/friends/FriendBlackCmpt';

export default panel(
  FriendBlackCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'friendBlackList',
        close: 'doClose',
        h: 1300,
        header: listIntro(ui, ui.sprite('PropIcon/bq/21', square(150)), 'friendBlackNote', { as: 'decsLb' }),
        list: 'palyerList',
      },
      emptyNote(ui, 27, '暂无黑名单', { node: 'notNode', y: -120 }),
    ),
  () => ({ playerItem: friendItem }),
);
