/*
 * Builds one shop section for ShopListItemCmpt: a titled column with a milestone area, a grid of
 * three columns and a card tip. The component receives four prefabs, for ordinary, limited and
 * free cards and for the milestone area.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import shopFreeCent, { MILESTONES } from '#bundles/MorvBundle/shop/shopFreeCent';
import shopFreeItem from '#bundles/MorvBundle/shop/shopFreeItem';
import shopItem from '#bundles/MorvBundle/shop/shopItem';
import shopLimitGiftItem from '#bundles/MorvBundle/shop/shopLimitGiftItem';
import { cardTip, sectionTitle } from '#bundles/screens/shop/pieces';
import { ShopListItemCmpt } from '#game/shop/page/ShopListItemCmpt';

/**
 * The milestone area and the tip start hidden, so a plain section shows just title and grid.
 */
export default panel(
  ShopListItemCmpt,
  (ui) =>
    ui.column(
      { w: 1080, gapY: 20, paddingBottom: 80 },
      sectionTitle(ui, 3, '', { awning: { as: 'awning' }, label: { as: 'TitleName' } }),
      ui.node({ node: 'cnetent', ...MILESTONES, ...HIDDEN }),
      ui.grid({ node: 'list', w: 1008, columns: 3, spread: true, gapY: 56 }),
      cardTip(ui, { node: 'cardTip', w: 988, ...HIDDEN }, { tap: 'onTapYk' }),
    ),
  () => ({
    itemShopPrefab: shopItem,
    itemcbShopPrefab: shopLimitGiftItem,
    itemFreeShopPrefab: shopFreeItem,
    freeShopCentPrefab: shopFreeCent,
  }),
);
