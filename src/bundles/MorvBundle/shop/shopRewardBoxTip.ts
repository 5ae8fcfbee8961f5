/*
 * Builds one odds line for ShopRewardBoxTipCmpt, with name, count and rate side by side.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { ShopRewardBoxTipCmpt } from '#game/shop/boxes/ShopRewardBoxTipCmpt';

/**
 * The name is anchored at its left end, so longer text grows rightwards from -204 towards the
 * count at 82.
 */
export default panel(ShopRewardBoxTipCmpt, (ui) =>
  ui.node(
    { w: 440, h: 68, picture: 'MorvBundle/Boxes/line' },
    ui.rich('', {
      as: 'titleLabel',
      look: 'light',
      fontSize: 30,
      x: -204,
      anchor: FROM_LEFT,
      verticalAlign: 'center',
    }),
    ui.text('×1', { as: 'x1', ...oneLine(50, 30), x: 82 }),
    ui.text('', { as: 'bl', ...oneLine(100, 32), align: 'right', x: 156 }),
  ),
);
