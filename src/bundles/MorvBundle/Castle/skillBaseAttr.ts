/*
 * Lays out one attribute cell with an icon, a name, and a current and next value side by side. The
 * two values sit in a row, so the second moves along as the first gets wider.
 */
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { bookArt } from '#bundles/screens/castle/pieces';

const SIZE = { w: 438, h: 100 };
/**
 * Shared left edge of the name and the numbers: the icon ends at -168 + 36 = -132, which leaves 16
 * between them.
 */
const TEXT_X = -116;

export default bare((ui) =>
  ui.sprite(
    'kit/panel/inset',
    SIZE,
    ui.sprite(bookArt('gain'), { name: 'bg', ...SIZE }),
    ui.sprite('', { name: 'icon', w: 72, h: 72, x: -168 }),
    ui.text('', {
      name: 'name',
      fontSize: 28,
      w: 320,
      h: 36,
      x: TEXT_X,
      y: 25,
      anchor: FROM_LEFT,
    }),
    ui.row(
      { name: 'numbers', x: TEXT_X, y: -17, h: 50, gapX: 18, anchor: FROM_LEFT },
      ui.text('', { name: 'value', fontSize: 42 }),
      ui.text('', { name: 'next', color: '#1a6020', fontSize: 36 }),
    ),
  ),
);
