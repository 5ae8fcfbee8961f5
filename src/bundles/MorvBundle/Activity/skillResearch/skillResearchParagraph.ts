/*
 * Lays out a rules paragraph without a component; the column has no fixed height, and its text is
 * named text.
 */
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.column(
    {
      w: 880,
      picture: 'kit/panel/row',
      align: 'start',
      paddingLeft: 32,
      paddingRight: 32,
      paddingTop: 28,
      paddingBottom: 28,
    },
    ui.text('', { name: 'text', fontSize: 36 }),
  ),
);
