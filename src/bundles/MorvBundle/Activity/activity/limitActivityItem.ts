/*
 * Builds one row of the limited event list: a name, a strip of reward cells with a rich text
 * beside them, a limit text and a buy button. The texts start empty for LimitActivityItemCmpt to
 * fill.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import { ROW_WIDTH } from '#bundles/screens/races/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { LimitActivityItemCmpt } from '#game/events/limit/LimitActivityItemCmpt';

/**
 * The soldout sprite shares x 290 with the button and starts hidden, so whatever reveals it should
 * also deal with btn beneath it. limitNum stays on one line and shrinks to fit 270.
 */
export default panel(LimitActivityItemCmpt, (ui) =>
  ui.node(
    { w: ROW_WIDTH, h: 220, picture: 'kit/panel/row' },
    ui.text('', { as: 'itemName', ...fromLeft(-410, 560, 36), y: 68 }),
    ui.row(
      { x: -410, y: -32, h: 154, gapX: 20, scale: 0.76, anchor: FROM_LEFT },
      cellRow(ui, { node: 'itemlist', scale: 1 }),
      ui.rich('', { as: 'showText', fontSize: 40, look: 'ink', maxWidth: 440 }),
    ),
    ui.text('', {
      as: 'limitNum',
      x: 290,
      y: 56,
      w: 270,
      h: 40,
      fontSize: 30,
      overflow: 'shrink',
      wrap: false,
    }),
    ui.tappable(
      { as: 'btn', tap: 'onUseItem', picture: 'kit/button/gold', x: 290, y: -24, w: 250, h: 100 },
      ui.row(
        { y: 4, gapX: 6 },
        ui.sprite('PropIcon/item/item_10001', { node: 'itemIcon', ...square(56) }),
        ui.text('', { as: 'btnLabel', look: 'title', fontSize: 38, overflow: 'none' }),
      ),
      redPoint(ui, { node: 'redIcon', x: 114, y: 42 }),
    ),
    ui.sprite('ui/Text/售罄_cn', { as: 'soldout', x: 290, y: -10, w: 230, h: 84, ...HIDDEN }),
  ),
);
