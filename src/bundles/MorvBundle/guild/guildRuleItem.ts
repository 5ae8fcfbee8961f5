/*
 * Draws one rule as padded text. The column sets no height, so the row can grow with its text.
 */
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.column(
    {
      name: 'guildRuleItem',
      picture: 'kit/panel/row',
      w: 880,
      paddingLeft: 30,
      paddingRight: 30,
      paddingTop: 24,
      paddingBottom: 24,
    },
    ui.text('', { fontSize: 34, align: 'left' }),
  ),
);
