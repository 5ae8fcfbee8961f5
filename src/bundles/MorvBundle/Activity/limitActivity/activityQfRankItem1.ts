/*
 * Builds one flag card with a number, a name and a score stacked on it.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { raceArt } from '#bundles/screens/races/pieces';
import { activityQfRankItem1Cmpt } from '#game/events/races/activityQfRankItem1Cmpt';

/**
 * The flag is 390 wide on a 290 node, so it overhangs by 50 on each side; a row spaces the cards
 * by the 290.
 */
export default panel(activityQfRankItem1Cmpt, (ui) =>
  ui.node(
    { w: 290, h: 400 },
    ui.sprite(raceArt('serverFlag'), square(390)),
    ui.text('', { as: 'num', y: 100, ...oneLine(90, 60), look: 'title' }),
    ui.text('', { as: 'playerName', y: 0, ...oneLine(204, 32) }),
    ui.text('', { as: 'lv', y: -66, ...oneLine(196, 48), look: 'gold' }),
  ),
);
