/*
 * Builds one section of a gift list for ShopGiftListItemCmpt: a title strip, a grid of three
 * columns and a refresh row, stacked in a column.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import { ShopTitle } from '#game/shop/ShopTitle';
import { ShopGiftListItemCmpt } from '#game/shop/side/ShopGiftListItemCmpt';

const WIDTH = 930;

/**
 * The grid has no cells of its own here; the component has to fill it. Price icon, tips and button
 * share the row updateBtn, so hiding that node hides them together.
 */
export default panel(ShopGiftListItemCmpt, (ui) =>
  ui.column(
    { w: WIDTH, gapY: 18, paddingBottom: 16 },
    ui.node(
      { name: 'title', picture: 'kit/panel/title', w: WIDTH - 20, h: 84, with: [part(ShopTitle)] },
      ui.text('', { as: 'TitleName', ...oneLine(600, 40), y: 4 }),
    ),
    ui.grid({ node: 'list', w: WIDTH, columns: 3, spread: true, gapY: 16 }),
    ui.row(
      { node: 'updateBtn', h: 90, gapX: 14 },
      ui.text('', { as: 'updateTips', fontSize: 34 }),
      ui.sprite('PropIcon/item/item_10001', { node: 'zsIcon', ...square(52) }),
      ui.button('mallRefresh', { as: 'refreshBtn', tone: 'green', w: 240, h: 86, tap: 'onUpdateBtn' }),
    ),
  ),
);
