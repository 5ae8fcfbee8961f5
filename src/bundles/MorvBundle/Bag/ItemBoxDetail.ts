/*
 * Lays out the detail popup of a box item: a header, a description, a scrolling grid of contents,
 * and a stepper with a use button. The caption, cell and selection mark at the end start inactive
 * and stand outside the body's flow, as parts for the component to use.
 */
import { CELL } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
import { itemHeader, itemStepper, miniIcons } from '#bundles/screens/items/pieces';
import { ItemBoxDetailCmpt } from '#game/city/items/ItemBoxDetailCmpt';

/**
 * The gaps leave room for the caption, which hangs below a cell at y -116 and is 76 high.
 */
const GRID = { direction: 'grid', columns: 3, gapX: 130, gapY: 96, fromStart: false } as const;

/**
 * The bottom padding of 92 keeps room for captions under the last row too. The selection mark is
 * 20 larger than a cell, so it shows a rim of 10 on each side.
 */
export default panel(ItemBoxDetailCmpt, (ui) =>
  popup(
    ui,
    {
      close: 'doClose',
      header: itemHeader(ui, miniIcons(ui, { node: 'MiniIconsRoot', y: 56 })),
      body: [
        ui.text('', { as: 'Desc' }),
        ui.column(
          { node: 'itemGroupNode', picture: 'kit/panel/inset', w: 886, h: 550, padding: 22, gapY: 10 },
          ui.text('', { as: 'UseDesc', look: 'faint', fontSize: 32 }),
          ui.scroll({ list: 'ItemContent', flow: { ...GRID, paddingTop: 8, paddingBottom: 92 } }),
        ),
        ui.column(
          { node: 'useGroupNode', gapY: 28 },
          itemStepper(ui),
          ui.button('', { w: 380, h: 120, tone: 'green', tap: 'onTapUse', caption: { as: 'BtnLabel' } }),
        ),
      ],
    },
    ui.text('', {
      node: 'Caption',
      fontSize: 30,
      w: 270,
      h: 76,
      y: -116,
      wrap: true,
      verticalAlign: 'top',
      active: false,
    }),
    ui.use(item, { node: 'Item', active: false }),
    ui.sprite(
      'MorvBundle/Items/chosen',
      { node: 'Select', w: CELL.w + 20, h: CELL.h + 20, active: false },
      ui.sprite('kit/stamp/done', { w: 70, h: 70, x: 58, y: 58 }),
    ),
  ),
);
