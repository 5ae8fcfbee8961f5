/*
 * Lays out one gift pack row: two alternative backgrounds, a title, the reward cells, a
 * description and a buy button with three alternative faces. The alternatives lie on top of one
 * another, and nothing here picks between them, so that choice has to be made outside the layout.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, square } from '#bundles/kit/places';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { PACK_ROW } from '#bundles/screens/tasks/pageArt';
import { cellRow } from '#bundles/screens/tasks/rows';
import { limitActivityGiftItemCmpt } from '#game/events/races/limitActivityGiftItemCmpt';

/**
 * One size for the tap area and its green, gold and grey faces, so changing face never moves or
 * resizes the button.
 */
const BUTTON = { w: 240, h: 100 } as const;

/**
 * The title and the reward cells both start at x -408, which keeps their left edges in line; move
 * them together.
 */
export default panel(limitActivityGiftItemCmpt, (ui) =>
  ui.node(
    PACK_ROW,
    ui.sprite('MorvBundle/Tasks/pack0', { node: 'BgFree', ...PACK_ROW }),
    ui.sprite('MorvBundle/Tasks/pack2', { node: 'BgPay', ...PACK_ROW }),
    ui.text('', { as: 'Title', ...fromLeft(-408, 560, 42), y: 76, look: 'title' }),
    cellRow(ui, { node: 'Rewards', x: -408, y: -30, scale: 0.82, anchor: FROM_LEFT }),
    ui.text('', { as: 'Desc', x: 296, y: 52, ...oneLine(250, 30) }),
    ui.tappable(
      { as: 'Buy', tap: 'onBuy', x: 296, y: -30, ...BUTTON },
      ui.sprite('kit/button/green', { node: 'free', ...BUTTON }),
      ui.sprite('kit/button/gold', { node: 'canPay', ...BUTTON }),
      ui.sprite('kit/button/grey', { node: 'offPay', ...BUTTON }),
      ui.row(
        { y: 4, gapX: 6 },
        ui.sprite('PropIcon/item/item_10001', { node: 'BuyZuan', ...square(56) }),
        ui.text('', { as: 'BuyCost', look: 'title', fontSize: 40, overflow: 'none' }),
      ),
      redPoint(ui, { node: 'BuyRed', x: 110, y: 42 }),
    ),
  ),
);
