/*
 * Builds one milestone reward cell for ShopGiftRewardItem, with pulsing rays, a done stamp and a
 * number under the goods.
 */
import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { ShopGiftRewardItem } from '#game/shop/side/ShopGiftRewardItem';

/**
 * The tap belongs to the node effect, so switching that off also ends onTap. The opacity loop ends
 * at its first value, 200, and so repeats without a jump.
 */
export default panel(ShopGiftRewardItem, (ui) =>
  ui.node(
    { w: 124, h: 160 },
    ui.node({ node: 'itemlist', y: 20, scale: 0.72 }),
    ui.tappable(
      { node: 'effect', ...square(124), y: 20, tap: 'onTap' },
      ui.sprite('kit/rays', {
        ...square(200),
        glow: true,
        with: [looping(1.2, { opacity: [200, 80, 200] })],
      }),
    ),
    ui.sprite('kit/stamp/done', { node: 'overbox', ...square(84), y: 20 }),
    ui.text('', { as: 'num', ...oneLine(120, 30), look: 'gold', y: -60 }),
  ),
);
