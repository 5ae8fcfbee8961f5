/*
 * Draws one guild member as a tappable row: head, name and job on the left, last time in a pill,
 * and a figure at the right end.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { head, inBox, lineAt, ROW, rowButton } from '#bundles/screens/guild/pieces';
import { GuildMemberItemCmpt } from '#game/social/guild/hub/GuildMemberItemCmpt';

/**
 * The row button comes first so that the rest is drawn over it. Its height of 144 repeats the
 * row's own, so change both together.
 */
export default panel(GuildMemberItemCmpt, (ui) =>
  ui.node(
    { name: 'guildMemberItem', w: ROW, h: 144 },
    rowButton(ui, 'onTap', 144),
    head(ui, { node: 'playerHead', x: -400, scale: 0.88 }),
    ui.text('', { as: 'playerNameLabel', ...lineAt(-322, 28, 330, 36) }),
    ui.sprite('', { as: 'playerJobSprite', ...square(50), x: -298, y: -28 }),
    ui.text('', { as: 'playerJobLabel', look: 'faint', ...lineAt(-264, -28, 270, 30) }),
    ui.node(
      { picture: 'kit/pill', w: 220, h: 56, x: 130 },
      ui.text('', { as: 'playerLastTimeLabel', look: 'light', ...inBox(196, 28), wrap: false }),
    ),
    ui.text('', { as: 'playerGXLabel', ...inBox(200, 34), wrap: false, x: 362 }),
  ),
);
