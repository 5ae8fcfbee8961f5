/*
 * Lays out a small tip card with three empty text lines over a background node that spans all
 * edges.
 */
import { panel } from '#bundles/kit/Layout';
import { tipCard, tipSheet } from '#bundles/screens/items/pieces';
import { CommonAttrTips } from '#game/city/tips/CommonAttrTips';

/**
 * The index is raised by one, so the lines are named lab1 to lab3.
 */
export default panel(CommonAttrTips, (ui) =>
  tipSheet(
    ui,
    ui.node({ name: 'BackGround', edges: 'all' }),
    tipCard(
      ui,
      { w: 460 },
      ...['#ffffff', '#a5ec85', '#9fd8ff'].map((color, i) =>
        ui.text('', { name: `lab${i + 1}`, look: 'light', color, fontSize: 36 }),
      ),
    ),
  ),
);
