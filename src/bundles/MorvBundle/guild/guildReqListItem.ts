/*
 * Draws one request to join, with the applicant's head, name, level and chapter, and a button each
 * to refuse and to agree.
 */
import { panel } from '#bundles/kit/Layout';
import { head, lineAt } from '#bundles/screens/guild/pieces';
import { GuildReqListItemCmpt } from '#game/social/guild/offices/GuildReqListItemCmpt';

/**
 * At x 150 and 334, buttons 170 wide span 65 to 235 and 249 to 419, clear of the texts, which end
 * at 50.
 */
const BUTTON = { w: 170, h: 88, size: 34 };

export default panel(GuildReqListItemCmpt, (ui) =>
  ui.node(
    { name: 'guildReqListItem', picture: 'kit/panel/row', w: 880, h: 170 },
    head(ui, { node: 'playerHead', x: -354, scale: 0.94 }),
    ui.text('', { as: 'playerNameLabel', ...lineAt(-270, 44, 320, 36) }),
    ui.text('', { as: 'playerLevelLabel', look: 'faint', ...lineAt(-270, -4, 320, 28) }),
    ui.text('', { as: 'playerChapterLabel', look: 'faint', ...lineAt(-270, -44, 320, 28) }),
    ui.button('jj', { tap: 'onTapRefuse', tone: 'red', ...BUTTON, x: 150 }),
    ui.button('pz', { tap: 'onTapAgree', tone: 'green', ...BUTTON, x: 334 }),
  ),
);
