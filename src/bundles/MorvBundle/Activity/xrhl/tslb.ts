/*
 * Builds a violet pack popup with a showpiece, the pack's name, its rewards and a buy button
 * showing the price.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { moneyButton, seal, showcase, showpiece, tray, velvetPopup } from '#bundles/screens/recharge/pieces';
import { TslbCmpt } from '#game/recharge/push/TslbCmpt';

/**
 * The rewards row begins with one hidden item, so nothing shows there until the component acts.
 * The seal is centred 40 above the button and comes after it, so it overlaps on top.
 */
export default panel(TslbCmpt, (ui) =>
  velvetPopup(
    ui,
    'violet',
    { close: 'doClose', w: 920, h: 960, y: -70 },
    showcase(ui, 460, showpiece(ui, 'pack')),
    ui.text('', {
      name: 'packName',
      as: 'packName',
      ...oneLine(820, 70),
      look: 'title',
      color: '#ffe65e',
      y: 180,
    }),
    ui.label('pack_pitch', { ...oneLine(820, 34), y: 100 }),
    tray(
      ui,
      { w: 800, h: 250, y: -84 },
      ui.row({ node: 'rewards', h: 154, gapX: 26, scale: 1.2 }, ui.use(item, HIDDEN)),
    ),
    moneyButton(ui, { name: 'btn_buy', tap: 'onTap', y: -336 }, { as: 'price' }),
    seal(ui, { node: 'badge', x: 280, y: -296 }, { as: 'fl' }),
  ),
);
