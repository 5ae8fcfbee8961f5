/*
 * Draws one row with a name and a time. With no component, its texts are found by node name.
 */
import { bare } from '#bundles/kit/Layout';
import { inBox, lineAt } from '#bundles/screens/guild/pieces';

export default bare((ui) =>
  ui.node(
    { name: 'guildPDDNotItem', picture: 'kit/panel/row', w: 880, h: 92 },
    ui.text('', { name: 'name', ...lineAt(-410, 0, 520, 34) }),
    ui.text('', { name: 'time', look: 'faint', ...inBox(280, 30), x: 280 }),
  ),
);
