/*
 * Lays out a tip with one wrapped text on a dark panel. CommonItemTips also receives the frame
 * `kit/panel` through `bgs`.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { tipSheet } from '#bundles/screens/items/pieces';
import { CommonItemTips } from '#game/city/items/CommonItemTips';

export default panel(
  CommonItemTips,
  (ui) =>
    tipSheet(
      ui,
      ui.sprite(
        'kit/panel/dark',
        { name: 'bg', w: 550, h: 160 },
        ui.text('', { node: 'des', look: 'light', fontSize: 34, w: 480, y: 4, wrap: true }),
      ),
    ),
  () => ({ bgs: frameAt('kit/panel') }),
);
