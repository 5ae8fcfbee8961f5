/*
 * Lays out one circle card, which CircleMainUI hands to its component as `cardPrefab`. The whole
 * card is a single tap target, and the lock, worn tag, red arrow and check mark are bound as
 * nodes.
 */
import { upArrow } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { circleLook, starMarks } from '#bundles/screens/circle/pieces';
import { CARD_WIDTH, CircleCardCmpt } from '#game/hero/circle/CircleCardCmpt';

/**
 * The check mark comes before the background and is 24 units larger both ways, so when active it
 * shows as a rim of 12 units.
 */
export default panel(CircleCardCmpt, (ui) =>
  ui.tappable(
    { name: 'card', w: CARD_WIDTH, h: 420, tap: 'onTap' },
    ui.sprite('kit/select', { node: 'checkMark', w: 484, h: 400, active: false }),
    ui.sprite('MorvBundle/Circle/card', { as: 'bg', w: 460, h: 376 }),
    circleLook(ui, { as: 'look', w: 340, tilt: 0.42, y: -4 }),
    ui.sprite('', { name: 'emblem', as: 'icon', y: 76, w: 164, h: 164 }),
    ui.text('', { ...oneLine(420, 36), as: 'nameLabel', y: -104 }),
    starMarks(ui, 'stars', 38, { y: -152 }),
    ui.sprite('kit/icon/lock', { node: 'lock', x: -174, y: 134, w: 64, h: 64 }),
    ui.sprite(
      'MorvBundle/lineup/tag',
      { node: 'worn', x: -148, y: 146, w: 136, h: 52 },
      ui.label('circleWorn', { ...oneLine(120, 28), y: 2 }),
    ),
    upArrow(ui, { node: 'red', x: 196, y: 150, ...square(64) }),
  ),
);
