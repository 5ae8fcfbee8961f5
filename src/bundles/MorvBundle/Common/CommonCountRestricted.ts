/*
 * Lays out the popup for buying a chosen amount of an item: header with count, description,
 * stepper and a price button. The stepper works through the same component, and the button calls
 * its onTapBuy.
 */
import { frameAt } from '#bundles/kit/art';
import { CELL_COUNT } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import { priceButton } from '#bundles/kit/offerCell';
import { popup } from '#bundles/kit/popup';
import { itemHeader, itemStepper } from '#bundles/screens/items/pieces';
import { CommonCountRestrictedCmpt } from '#game/city/dialogs/CommonCountRestrictedCmpt';

/**
 * The two price icons are told apart by position alone, item_10001 at index 0 and
 * item_Star_Diamond at index 1, so keep their order.
 */
export default panel(
  CommonCountRestrictedCmpt,
  (ui) =>
    popup(ui, {
      close: 'doClose',
      header: itemHeader(ui, ui.text('', { as: 'RewardCount', ...CELL_COUNT })),
      body: [
        ui.column({ picture: 'kit/panel/inset', padding: 30 }, ui.text('', { as: 'Desc' })),
        itemStepper(ui),
      ],
      footer: priceButton(
        ui,
        { w: 380, h: 120, tap: 'onTapBuy' },
        { as: 'BuyBtnLabel' },
        { as: 'BuyBtnIcon' },
      ),
    }),
  () => ({ BuyBtnIcons: [frameAt('PropIcon/item/item_10001'), frameAt('PropIcon/item/item_Star_Diamond')] }),
);
