/*
 * Builds the wish shop popup for ShopWishPopCmpt. The header pairs a large bottle with the wish
 * count and the hints, and the grid below takes the exchange cards made from itemPrefab.
 */
import { PALE } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import wishItem from '#bundles/MorvBundle/shop/shopWishItem';
import { bottle, lightRays, twinkles } from '#bundles/screens/boxes/pieces';
import { ShopWishPopCmpt } from '#game/shop/boxes/ShopWishPopCmpt';

/**
 * Rays, bottle and twinkles share x -260 so that they stay centred on one another. The texts at x
 * 170 reach at most from -80 to 420, inside the header's half width of 430.
 */
export default panel(
  ShopWishPopCmpt,
  (ui) =>
    popup(ui, {
      title: 'wishShop',
      picture: 'kit/panel/dark',
      close: 'doClose',
      header: ui.node(
        { w: 860, h: 330 },
        lightRays(ui, 460, 24, { x: -260, color: '#e07bff' }),
        ui.node({ x: -260, scale: 1.8 }, bottle(ui, { as: 'progress' })),
        twinkles(ui, { x: -260 }),
        ui.label('boxFullBottles', { ...oneLine(480, 36), color: PALE, x: 170, y: 130 }),
        ui.text('', { as: 'wishNum', ...oneLine(480, 84), look: 'gold', x: 170, y: 56 }),
        ui.label('wihtTips', { ...fitted(500, 90, 32), wrap: true, x: 170, y: -44 }),
        ui.label('boxHowToFill', { ...fitted(500, 60, 28), color: PALE, x: 170, y: -120 }),
      ),
      body: ui.grid({ node: 'list', columns: 2, gapX: 24, gapY: 24, fromStart: false }),
    }),
  () => ({ itemPrefab: wishItem }),
);
