/*
 * Lays out one level of the reward track: the item above, and a level plate below joined to the
 * next by a bar.
 */
import { CELL, receivedMask } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import item from '#bundles/MorvBundle/Base/item';
import { claimMarks } from '#bundles/screens/challenge/pieces';
import { MorvRewardItemCmpt } from '#game/modes/morv/screen/MorvRewardItemCmpt';

/**
 * The distance from one cell to the next. It holds only while the list puts no gap between cells,
 * as the main screen's reward list does.
 */
const PITCH = 204;
/**
 * Shared by the item, its tap area and the received mask, which must stay centred on one another.
 */
const CELL_Y = 46;
/**
 * The bar, both plates and the level text follow this line.
 */
const TRACK_Y = -92;

export default panel(MorvRewardItemCmpt, (ui) =>
  ui.node(
    { w: PITCH, h: 284 },
    ui.bar({ as: 'phantomProgressBar', w: PITCH - 110, h: 26, x: PITCH / 2, y: TRACK_Y }),
    ui.use(item, { as: 'itemNode', y: CELL_Y }),
    ui.sprite('kit/button/tan', { w: 136, h: 64, y: TRACK_Y }),
    ui.node(
      { node: 'selectNode' },
      ui.sprite('kit/button/green', { w: 136, h: 64, y: TRACK_Y }),
      ui.tappable(
        { node: 'getNode', w: CELL.w + 20, h: CELL.h + 20, y: CELL_Y, tap: 'onTap' },
        ...claimMarks(ui),
      ),
    ),
    ui.text('', { as: 'nowLvLb', look: 'light', fontSize: 34, w: 120, h: 50, y: TRACK_Y + 4, wrap: false }),
    ui.use(receivedMask(ui), { name: 'okNode', node: 'okNode', y: CELL_Y, active: true }),
  ),
);
