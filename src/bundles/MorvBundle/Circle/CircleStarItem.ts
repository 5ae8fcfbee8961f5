/*
 * Lays out one row of the star popup, with star marks on the left, a description and a lock.
 */
import { panel } from '#bundles/kit/Layout';
import { bookArt } from '#bundles/screens/castle/pieces';
import { starMarks } from '#bundles/screens/circle/pieces';
import { CircleStarItemCmpt } from '#game/hero/circle/CircleStarItemCmpt';

/**
 * The description runs from 84 - 280 = -196 to 364, between the pill ending at -213 and the lock
 * starting at 370.
 */
export default panel(CircleStarItemCmpt, (ui) =>
  ui.sprite(
    bookArt('line'),
    { as: 'bg', w: 870, h: 150 },
    ui.sprite('kit/pill', { x: -316, y: 2, w: 206, h: 60 }, starMarks(ui, 'stars', 34)),
    ui.rich('', {
      name: 'desc',
      as: 'desc',
      color: '#ffffff',
      fontSize: 32,
      x: 84,
      y: 3,
      w: 560,
      align: 'left',
    }),
    ui.sprite('kit/icon/lock', { node: 'lock', x: 396, y: 2, w: 52, h: 52 }),
  ),
);
