/*
 * Builds one exchange card for ShopWishItemCmpt: the goods on top, and the price in bottles beside
 * the redeem button.
 */
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { bottle, lightRays } from '#bundles/screens/boxes/pieces';
import { ShopWishItemCmpt } from '#game/shop/boxes/ShopWishItemCmpt';

/**
 * This bottle is given no name to bind, so it serves as a fixed price icon next to xyp_count. The
 * count ends at -57 and the button begins at -43, which leaves little room for a wider number.
 */
export default panel(
  ShopWishItemCmpt,
  (ui) =>
    ui.node(
      { w: 420, h: 420, picture: 'MorvBundle/Boxes/promise' },
      lightRays(ui, 360, 20, { y: 46, color: '#b06cff' }),
      ui.text('', { as: 'itemName', ...oneLine(380, 38), y: 168 }),
      ui.node({ node: 'itemlist', y: 52 }),
      ui.text('', { as: 'rewardName', ...oneLine(380, 30), y: -56 }),
      ui.node({ x: -160, y: -132, scale: 0.5 }, bottle(ui, {})),
      ui.text('', { as: 'xyp_count', ...oneLine(70, 42), x: -92, y: -140 }),
      ui.button('redeem', { as: 'btn_Buy', w: 230, h: 96, x: 72, y: -136, tap: 'onUseItem' }),
    ),
  () => ({ itemPrefab: item }),
);
