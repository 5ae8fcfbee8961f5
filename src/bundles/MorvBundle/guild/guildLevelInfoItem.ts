/*
 * Draws one row of level details, with a title plate on the left and three lines of description on
 * the right.
 */
import { panel } from '#bundles/kit/Layout';
import { inBox } from '#bundles/screens/guild/pieces';
import { GuildLevelInfoItemCmpt } from '#game/social/guild/hub/GuildLevelInfoItemCmpt';

/**
 * Without `as const`, 'left' would widen to string and no longer fit an option that accepts set
 * words only. Wrapping is off, so a description keeps to one line.
 */
const LINE = { ...inBox(620, 30, 42), align: 'left', wrap: false } as const;

export default panel(GuildLevelInfoItemCmpt, (ui) =>
  ui.node(
    { name: 'guildLevelInfoItem', picture: 'kit/panel/row', w: 880, h: 166 },
    ui.node(
      { picture: 'kit/panel/title', w: 180, h: 80, x: -326 },
      ui.text('', { as: 'title', look: 'light', ...inBox(150, 38), y: 3 }),
    ),
    ui.column(
      { x: 110, w: 620, gapY: 2 },
      ui.text('', { as: 'desc1', ...LINE }),
      ui.text('', { as: 'desc2', look: 'good', ...LINE }),
      ui.text('', { as: 'desc3', look: 'good', ...LINE }),
    ),
  ),
);
