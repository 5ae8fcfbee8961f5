/*
 * Shows a single guild in detail before the player applies: a crest panel with flag, name, leader,
 * level, member count and id, then the description and the button to apply. The component can hide
 * or change that button through btnNode.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { caption, copyButton, inBox, lineAt } from '#bundles/screens/guild/pieces';
import { GuildReqInfoCmpt } from '#game/social/guild/join/GuildReqInfoCmpt';

/**
 * Glow and flag share the centre x -280, with the 340 glow first so that it shows as a rim around
 * the 270 flag. On the level line the text ends at 30, the members icon spans 50 to 102 and the
 * count starts at 114, so widening one means shifting the next.
 */
export default panel(GuildReqInfoCmpt, (ui) =>
  popup(ui, {
    title: 'guildInfo',
    close: 'doClose',
    body: [
      ui.node(
        { name: 'crest', picture: 'kit/panel/dark', w: 880, h: 330 },
        ui.sprite('kit/glow', { ...square(340), x: -280, color: '#ffb04a' }),
        ui.sprite('', { as: 'guildFlagSprite', ...square(270), x: -280 }),
        ui.text('', { as: 'guildNameLabel', look: 'gold', ...lineAt(-120, 104, 530, 50) }),
        ui.text('', { as: 'guildLeaderNameLabel', look: 'light', ...lineAt(-120, 34, 530, 34) }),
        ui.text('', { as: 'guildLevelLabel', look: 'light', ...lineAt(-120, -28, 150, 34) }),
        ui.sprite('ui/Guild/members', { ...square(52), x: 76, y: -28 }),
        ui.text('', { as: 'guildMumberCountLabel', look: 'light', ...lineAt(114, -28, 200, 34) }),
        ui.text('', { as: 'guildIdLabel', look: 'light', ...lineAt(-120, -92, 270, 34) }),
        copyButton(ui, 'onTapCopy', { x: 190, y: -92 }),
      ),
      caption(ui, 'guildxy'),
      ui.node(
        { picture: 'kit/panel/inset', w: 880, h: 190 },
        ui.text('', { as: 'guildDescLabel', ...inBox(820, 34, 160) }),
      ),
      ui.button('sq', { node: 'btnNode', tap: 'onTap', tone: 'green', w: 380 }),
    ],
  }),
);
