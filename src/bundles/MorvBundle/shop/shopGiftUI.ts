/*
 * Assembles the gift mall popup for ShopGiftUICmpt: a stall front with a milestone row above a
 * scrolling list.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { oneLine } from '#bundles/kit/texts';
import section from '#bundles/MorvBundle/shop/shopGiftListItem';
import milestone from '#bundles/MorvBundle/shop/shopGiftRewardItem';
import { SIGN_X, stallFront } from '#bundles/screens/boxes/stall';
import { ShopGiftUICmpt } from '#game/shop/side/ShopGiftUICmpt';

/**
 * Row and list start empty, and the two prefabs are what fills them. The milestones row is 160
 * high, the same as one milestone cell, so resize both together.
 */
export default panel(
  ShopGiftUICmpt,
  (ui) =>
    listPopup(ui, {
      title: 'mallTitle',
      close: 'onClose',
      w: 1020,
      h: 1800,
      header: stallFront(
        ui,
        'gifts',
        ui.label('mallDays', { ...oneLine(540, 30), x: SIGN_X, y: 64 }),
        ui.row({ node: 'milestones', h: 160, gapX: 12, x: SIGN_X, y: -46 }),
      ),
      list: 'list',
    }),
  () => ({ milestonePrefab: milestone, sectionPrefab: section }),
);
