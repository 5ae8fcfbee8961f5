/*
 * Builds a list popup for FriendReceiveCmpt, with a gift button worked into its introduction and
 * one green button in the footer. The layout names the component's handlers and fields by string,
 * while the second function hands over the prefab from which the list rows are made.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { square } from '#bundles/kit/places';
import { turningRays } from '#bundles/kit/turningRays';
import friendItem from '#bundles/MorvBundle/friend/friendItem';
import { emptyNote, listIntro } from '#bundles/screens/social/pieces';
import { FriendReceiveCmpt } from '#game/social/friends/FriendReceiveCmpt';

export default panel(
  FriendReceiveCmpt,
  (ui) => {
    // The 210 rays come before the 124 icon so that the icon lies over them; they spill past the
    // 140 button.
    const gift = ui.node(
      { name: 'gift', node: 'lwbtn', ...square(140) },
      turningRays(ui, 210),
      ui.sprite('PropIcon/item/item_20002', square(124)),
    );
    // Strings such as 'palyerList' and 'decsLb' are names the component shares, so their spelling
    // has to change on both sides together.
    return listPopup(
      ui,
      {
        title: 'friendGifts',
        close: 'doClose',
        header: listIntro(ui, gift, 'friendGiftNote', { as: 'decsLb' }),
        list: 'palyerList',
        footer: ui.button('friendCollectAll', { tap: 'onTapYJLQ', tone: 'green', w: 380 }),
      },
      emptyNote(ui, 25, 'zwhyzl', { node: 'notNode', y: -60 }),
    );
  },
  () => ({ playerItem: friendItem }),
);
