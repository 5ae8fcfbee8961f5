/*
 * Lays out the popup for buying back missed stamina. The player sets an amount with the minus and
 * plus buttons around the count field, and the diamond button confirms it through onTap. Stamina,
 * count and price belong to one choice, so PhysicalPop1Cmpt has to update them together.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { countField, diamondPrice, shelf, stepButton } from '#bundles/screens/pass/pieces';
import { tray, velvetPopup } from '#bundles/screens/recharge/pieces';
import { PhysicalPop1Cmpt } from '#game/recharge/stamina/PhysicalPop1Cmpt';
import { ready } from '#main/lang/TextKey';

/**
 * In the 320 high tray the stamina row spans 0 to 140 and the stepper row -135 to -25, so they do
 * not touch. The soldOut plate starts hidden beside the buy button in the footer.
 */
export default panel(PhysicalPop1Cmpt, (ui) =>
  velvetPopup(ui, 'blue', {
    title: 'stamina_recovery',
    close: 'doClose',
    w: 900,
    header: [shelf(ui, 'missed'), ui.text('', { as: 'hint', look: 'light', fontSize: 36 })],
    body: tray(
      ui,
      { w: 820, h: 320 },
      ui.row(
        { h: 140, y: 70, gapX: 8 },
        ui.sprite('PropIcon/item/item_20002', square(130)),
        ui.label(ready('+'), { look: 'title', fontSize: 70 }),
        ui.text('', { as: 'stamina', look: 'title', fontSize: 84 }),
      ),
      ui.row(
        { h: 110, y: -80, gapX: 24 },
        stepButton(ui, '-', { as: 'minus' }, 'onEnterDown'),
        countField(ui, { name: 'count', as: 'count' }),
        stepButton(ui, '+', { as: 'plus' }, 'onEnterUp'),
      ),
    ),
    footer: [
      diamondPrice(ui, { node: 'buyButton', tap: 'onTap' }, { as: 'price' }),
      ui.node(
        { node: 'soldOut', w: 460, h: 120, picture: 'kit/button/grey', ...HIDDEN },
        ui.label('stamina_noneMissed', { ...oneLine(420, 42), y: 4 }),
      ),
    ],
  }),
);
