/*
 * Draws one row with an icon and a blank, left-aligned text. It has no component, so the list's
 * owner must set the text.
 */
import { bare } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { inBox } from '#bundles/screens/guild/pieces';

export default bare((ui) =>
  ui.node(
    { name: 'guildDTItem', picture: 'kit/panel/row', w: 880, h: 108 },
    ui.sprite('ui/Guild/news', { ...square(60), x: -390 }),
    ui.text('', { ...inBox(760, 30, 90), align: 'left', x: 40 }),
  ),
);
