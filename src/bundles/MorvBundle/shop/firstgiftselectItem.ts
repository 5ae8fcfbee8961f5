/*
 * Draws one option as a toggle with an item slot and a name, reporting clicks to onChosen of
 * FirstGiftSeletItem.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { FirstGiftSeletItem } from '#game/recharge/gifts/FirstGiftSeletItem';

/**
 * Card and Checkmark share this size so the selection frame covers the whole card. The width also
 * decides whether three options fit one row.
 */
const CARD = { w: 270, h: 290 } as const;

export default panel(FirstGiftSeletItem, (ui) =>
  ui.toggle(
    '',
    { name: 'option', picture: 'kit/panel/row', ...CARD, click: 'onChosen' },
    ui.sprite(
      'kit/select',
      { name: 'Checkmark', ...CARD },
      ui.sprite('kit/check/mark', { ...square(64), x: 100, y: 110 }),
    ),
    ui.node({ node: 'itemContent', ...square(154), y: 42 }),
    ui.text('', { name: 'lb_name', as: 'lb_name', ...fitted(240, 84, 30), look: 'ink', y: -88 }),
  ),
);
