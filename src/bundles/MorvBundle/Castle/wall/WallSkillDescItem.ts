/*
 * Lays out one level of a wall skill: a numbered stud, a description and a cover with a lock. The
 * cover is added before the stud and the texts, so these stay on top of it when the level is
 * locked.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { bookArt } from '#bundles/screens/castle/pieces';
import { WallSkillDescItemCmpt } from '#game/castle/wall/skills/WallSkillDescItemCmpt';

const ROW = { w: 870, h: 116 };

export default panel(WallSkillDescItemCmpt, (ui) =>
  ui.sprite(
    bookArt('line'),
    ROW,
    ui.sprite(
      bookArt('cover'),
      { node: 'lock', ...ROW },
      ui.sprite('kit/icon/lock', { ...square(60), x: 388 }),
    ),
    ui.sprite(bookArt('stud'), { ...square(80), x: -374, y: 2 }),
    ui.text('', { as: 'lv', look: 'gold', fontSize: 38, ...square(56), x: -374, y: 2 }),
    ui.text('', {
      as: 'desc',
      color: '#ffffff',
      fontSize: 31,
      x: -316,
      y: 2,
      w: 660,
      h: 96,
      anchor: [0, 0.5],
      wrap: true,
    }),
  ),
);
