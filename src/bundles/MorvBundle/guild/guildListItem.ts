/*
 * Draws one guild in a list of guilds: flag, name, leader, level and member count, with the means
 * of applying on the right. The row itself is tappable through onTap, apart from the button for
 * onTapReq.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { inBox, lineAt, ROW, rowButton } from '#bundles/screens/guild/pieces';
import { GuildListItemCmpt } from '#game/social/guild/join/GuildListItemCmpt';

/**
 * The label 'ysq' lies under the button 'sq' at the same spot, x 346 and y 20. Hiding reqBtnNode
 * therefore uncovers the label, with no second node to switch.
 */
export default panel(GuildListItemCmpt, (ui) =>
  ui.node(
    { name: 'guildListItem', w: ROW, h: 180 },
    rowButton(ui, 'onTap', 180),
    ui.sprite('', { as: 'guildFlagSprite', ...square(156), x: -386 }),
    ui.text('', { as: 'guildNameLabel', ...lineAt(-292, 50, 500, 40) }),
    ui.text('', { as: 'guildLeaderNameLabel', look: 'faint', ...lineAt(-292, 0, 500, 30) }),
    ui.text('', { as: 'guildLevelLabel', look: 'good', ...lineAt(-292, -48, 270, 30) }),
    ui.sprite('ui/Guild/members', { ...square(48), x: 20, y: -48 }),
    ui.text('', { as: 'guildMumberCountLabel', ...lineAt(52, -48, 140, 30) }),
    ui.label('ysq', { look: 'faint', ...inBox(180, 34), x: 346, y: 20 }),
    ui.button('sq', { node: 'reqBtnNode', tap: 'onTapReq', tone: 'green', x: 346, y: 20, w: 210, h: 92 }),
    ui.text('', { as: 'admissionLabel', look: 'faint', ...inBox(230, 30), wrap: false, x: 346, y: -56 }),
  ),
);
