/*
 * Draws one row of the bargain log. The text spans -420 to 240 and the highlighted figure 255 to
 * 425, so neither overlaps the other.
 */
import { panel } from '#bundles/kit/Layout';
import { inBox, lineAt } from '#bundles/screens/guild/pieces';
import { GuildPDDItemCmpt } from '#game/social/guild/bargain/GuildPDDItemCmpt';

export default panel(GuildPDDItemCmpt, (ui) =>
  ui.node(
    { name: 'guildPDDItem', picture: 'kit/panel/row', w: 880, h: 84 },
    ui.text('', { as: 'infoLabel', ...lineAt(-420, 0, 660, 30) }),
    ui.text('', { as: 'yLabel', look: 'light', color: '#E2FF5C', ...inBox(170, 30), x: 340 }),
  ),
);
