/*
 * Lays out one skill line with a lock or star mark, a condition, the text and a flash over the
 * whole cell. Its size comes from the constants exported with `SkillCell`.
 */
import { once } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { bookArt } from '#bundles/screens/castle/pieces';
import { CELL_WIDTH, LOW_CELL } from '#game/castle/book/details/SkillCell';

const SIZE = { w: CELL_WIDTH, h: LOW_CELL };
/**
 * The lock and the star occupy the same spot, so only one is meant to show.
 */
const MARK = { x: -376, y: 2, w: 48, h: 48 };

/**
 * The flash is added last to lie above the text. Its opacity peaks at 230 three times and ends at
 * 0, so nothing stays tinted afterwards.
 */
export default bare((ui) =>
  ui.sprite(
    bookArt('line'),
    SIZE,
    ui.sprite(bookArt('cover'), { name: 'cover', ...SIZE }),
    ui.sprite('kit/icon/lock', { name: 'lock', ...MARK }),
    ui.sprite('kit/star', { name: 'reached', ...MARK }),
    ui.text('', { name: 'condition', look: 'gold', fontSize: 30, w: 130, h: 50, x: -280, y: 2 }),
    ui.rich('', {
      name: 'text',
      fontSize: 31,
      lineHeight: 40,
      maxWidth: 600,
      x: -200,
      y: 2,
      anchor: FROM_LEFT,
    }),
    ui.sprite('kit/panel/row', {
      name: 'flash',
      ...SIZE,
      color: '#ffd86a',
      glow: true,
      opacity: 0,
      active: false,
      with: [once(2.2, { opacity: [0, 230, 40, 230, 40, 230, 0] })],
    }),
  ),
);
