/*
 * Lays out the popup that tells where an item can be obtained. The item with its name, number and
 * description stands at the top, and the list of sources below starts empty.
 */
import { panel } from '#bundles/kit/Layout';
import { listRow } from '#bundles/kit/listRow';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
import { CommonItemFromCmpt } from '#game/city/items/CommonItemFromCmpt';

/**
 * `sourceRow` is an inactive pattern for the entries of `sourceList`. The parts inside it carry
 * plain names instead of field bindings, so they can be looked up in any copy of the row, and its
 * `go` button has no tap handler here.
 */
export default panel(CommonItemFromCmpt, (ui) =>
  popup(ui, {
    title: 'item_sources',
    close: 'doClose',
    body: [
      ui.row(
        { picture: 'kit/panel/inset', padding: 26, gapX: 28, align: 'start' },
        ui.use(item, { node: 'itemNode' }),
        ui.column(
          { align: 'start', gapY: 6 },
          ui.text('', { as: 'nameLabel', fontSize: 46 }),
          ui.text('', { as: 'numLabel', look: 'good', fontSize: 32 }),
          ui.text('', { as: 'descLabel', look: 'faint', fontSize: 32, wrap: true }),
        ),
      ),
      ui.column({ node: 'sourceList', gapY: 16 }),
      listRow(
        ui,
        { name: 'CommonItemInfoItem', node: 'sourceRow', active: false },
        ui.sprite('', { name: 'icon', w: 110, h: 110 }),
        ui.column(
          { align: 'start' },
          ui.text('', { name: 'name', fontSize: 40 }),
          ui.text('', { name: 'lock', look: 'bad', fontSize: 28 }),
        ),
        ui.button('item_go', { name: 'go', tone: 'green', w: 200, h: 96 }),
      ),
    ],
  }),
);
