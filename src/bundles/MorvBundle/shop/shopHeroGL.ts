/*
 * Shows a popup of odds for ShopHeroGLCmpt, filled from rowPrefab.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import rateRow from '#bundles/MorvBundle/shop/shopRewardBoxTip';
import { ShopHeroGLCmpt } from '#game/shop/boxes/ShopHeroGLCmpt';

/**
 * Two rows of 440 and a gap of 16 take 896 of the popup's 980.
 */
export default panel(
  ShopHeroGLCmpt,
  (ui) =>
    popup(ui, {
      title: 'glNotice',
      w: 980,
      picture: 'kit/panel/dark',
      close: 'doClose',
      body: ui.grid({ node: 'list', columns: 2, gapX: 16, gapY: 12 }),
    }),
  () => ({ rowPrefab: rateRow }),
);
