/*
 * Draws one tall card for FirstGiftItemCmpt, with a title plate on top and two grids laid over
 * each other below it. The lower grid starts empty, and the upper one holds three hidden stamps.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { DAY_CARD_SLOT, FirstGiftItemCmpt } from '#game/recharge/gifts/FirstGiftItemCmpt';

/**
 * Both grids spread this, so stamp n lies over item n; changing only one grid would shift them
 * apart.
 */
const LIST = { y: -22, w: DAY_CARD_SLOT, gapY: 4, scale: 1.2, fromStart: false } as const;

/**
 * The index runs from 0, so the first stamp is named stamp1 and bound as sq1.
 */
export default panel(FirstGiftItemCmpt, (ui) =>
  ui.node(
    { picture: 'kit/panel', w: 300, h: 660 },
    ui.node(
      { name: 'head', picture: 'kit/panel/title-gold', w: 240, h: 84, y: 318 },
      ui.text('', { as: 'itemName', ...oneLine(210, 42), look: 'title', y: 4 }),
    ),
    ui.label('选择其中一个领取', { as: 'xts', ...oneLine(360, 32), look: 'bad', y: 252, ...HIDDEN }),
    ui.grid({ name: 'itemlist', node: 'itemlist', ...LIST }),
    ui.grid(
      { name: 'stamps', node: 'stamps', ...LIST },
      ...(['sq1', 'sq2', 'sq3'] as const).map((stamp, i) =>
        ui.node(
          { name: `stamp${i + 1}`, nodeIn: 'isPicklist', ...square(DAY_CARD_SLOT), ...HIDDEN },
          ui.sprite('kit/dim', { ...square(116), opacity: 130 }),
          ui.sprite('', { as: stamp, w: 124, h: 50, y: -16 }),
        ),
      ),
    ),
  ),
);
