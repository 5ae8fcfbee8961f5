/*
 * Draws one task with its title, rewards and claim button.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { lineAt } from '#bundles/screens/guild/pieces';
import { GuildTaskItemCmpt } from '#game/social/guild/work/GuildTaskItemCmpt';

/**
 * The reward row is anchored at its left edge, so it grows rightwards from x -410 however many
 * items it holds. The hidden 'draw' stamp shares the claim button's centre, so it can take the
 * button's place.
 */
export default panel(GuildTaskItemCmpt, (ui) =>
  ui.node(
    { name: 'guildTaskItem', picture: 'kit/panel/row', w: 880, h: 210 },
    ui.text('', { as: 'titleLabel', ...lineAt(-410, 68, 820, 34) }),
    ui.row({ name: 'itemList', node: 'itemList', x: -410, y: -28, anchor: [0, 0.5], scale: 0.72, gapX: 20 }),
    ui.button('Claim', {
      node: 'receiveBtn',
      tap: 'onTap',
      tone: 'green',
      x: 306,
      y: -24,
      w: 210,
      h: 92,
      caption: { as: 'caption' },
    }),
    ui.sprite('kit/stamp/done', { name: 'draw', node: 'draw', ...square(110), x: 306, y: -24, ...HIDDEN }),
  ),
);
