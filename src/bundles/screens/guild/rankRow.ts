import type { Art } from '#bundles/kit/art';
import { type Layout, panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { inBox, lineAt, ROW } from '#bundles/screens/guild/pieces';
import { GuildRankItemCmpt } from '#game/social/guild/hub/GuildRankItemCmpt';

/** A row of the guild ranking; the own guild's has another `picture` and `type`. */
export const rankRow = (picture: Art, type = ''): Layout =>
  panel(
    GuildRankItemCmpt,
    (ui) =>
      ui.tappable(
        { name: 'guildRankItem', picture, w: ROW, h: 160, tap: 'onTap', transition: 'color' },
        ui.sprite('', { as: 'otsBg', ...square(96), x: -404, y: -26, ...HIDDEN }),
        ui.sprite('', { as: 'ots', ...square(96), x: -404, y: 14, ...HIDDEN }),
        ui.text('', { as: 'guildRankLabel', look: 'light', ...inBox(104, 46, 100), x: -404, y: 14 }),
        ui.sprite('', { as: 'guildFlagSprite', ...square(136), x: -274 }),
        ui.text('', { as: 'guildNameLabel', ...lineAt(-196, 42, 450, 38) }),
        ui.text('', { as: 'leaderNameLabel', look: 'faint', ...lineAt(-196, -4, 450, 28) }),
        ui.text('', { as: 'guildLevelLabel', look: 'good', ...lineAt(-196, -44, 120, 30) }),
        ui.sprite('ui/Guild/members', { ...square(44), x: -40, y: -44 }),
        ui.text('', { as: 'guildMembersLabel', ...lineAt(-10, -44, 140, 30) }),
        ui.sprite('PropIcon/item/item_GExp', { ...square(64), x: 370, y: 30 }),
        ui.text('', { as: 'expLabel', ...inBox(180, 36), x: 370, y: -32 }),
      ),
    () => ({ type }),
  );
