/*
 * Lays out the arena shop as a list popup in three columns, with the coin purse on the stall
 * front. ShopArenaCmpt gets the cell as shopArenaItemPrefab and fills the list itself.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { HIDDEN } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import arenaItem from '#bundles/MorvBundle/shop/shopArenaItem';
import { purse, SIGN_X, stallFront } from '#bundles/screens/boxes/stall';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopArenaCmpt } from '#game/shop/older/ShopArenaCmpt';

/**
 * The whole purse is tappable and calls showtips; the tips label beneath it starts hidden, so the
 * purse looks the same until then.
 */
export default panel(
  ShopArenaCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'jjcShop',
      close: 'doClose',
      h: 1770,
      header: stallFront(
        ui,
        'arena',
        ui.tappable(
          { x: SIGN_X, y: 30, w: 340, h: 84, tap: 'showtips' },
          ...purse(ui, 'PropIcon/item/item_jjcCoin', { as: 'num' }),
        ),
        ui.label('jjcCoinTips', {
          node: 'tips',
          ...fitted(520, 100, 32),
          wrap: true,
          x: SIGN_X,
          y: -70,
          ...HIDDEN,
        }),
      ),
      list: 'list',
      columns: 3,
    }),
  () => ({ shopArenaItemPrefab: arenaItem }),
);
