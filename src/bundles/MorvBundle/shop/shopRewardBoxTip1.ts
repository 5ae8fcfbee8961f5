/*
 * Builds the wide guarantee line for ShopRewardBoxTipCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { ShopRewardBoxTipCmpt } from '#game/shop/boxes/ShopRewardBoxTipCmpt';

/**
 * Unlike the odds line for this component, it has no x1 or bl text.
 */
export default panel(ShopRewardBoxTipCmpt, (ui) =>
  ui.node(
    { name: 'guarantee', w: 896, h: 96, picture: 'MorvBundle/Boxes/promise' },
    ui.rich('', {
      as: 'titleLabel',
      look: 'light',
      fontSize: 36,
      maxWidth: 860,
      align: 'center',
      verticalAlign: 'center',
    }),
  ),
);
