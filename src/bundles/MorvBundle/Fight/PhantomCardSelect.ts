/*
 * Lays out a card pick with a limited number of choices: heading, cards, a skill tray and a panel
 * with the count of picks left.
 */
import { cardList, cardScreen, skillTray, titleRibbon } from '#bundles/battle/cards/pieces';
import { hudArt } from '#bundles/battle/hud/pieces';
import { bare } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';

/**
 * `CountLabel` is a sibling of the tray picture, so its y of -480 is measured from the screen.
 */
export default bare((ui) =>
  cardScreen(
    ui,
    ui.node({ y: 650 }, turningRays(ui, 1000, { opacity: 170 }), titleRibbon(ui, 'cardPickTitle')),
    ui.sprite(
      hudArt('tray'),
      { w: 380, h: 190, y: -450 },
      ui.label('phantom_picksLeft', { look: 'light', fontSize: 38, w: 340, y: 52 }),
    ),
    ui.text('', { name: 'CountLabel', look: 'gold', fontSize: 88, outlineWidth: 6, w: 340, y: -480 }),
    skillTray(ui, 3),
    cardList(ui, 110),
  ),
);
