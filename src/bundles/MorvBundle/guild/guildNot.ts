/*
 * Fills the screen for a player who can look for, join or found a guild. A street scene with the
 * title ribbon sits on top, a board with search and suggested guilds takes the middle, and a bar
 * of buttons closes the bottom. The touch blocker keeps taps from reaching whatever lies
 * underneath.
 */
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { WHOLE } from '#bundles/kit/places';
import { closeButton, ribbon } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import guildListItem from '#bundles/MorvBundle/guild/guildListItem';
import { board, inBox, onTop, ROW } from '#bundles/screens/guild/pieces';
import { HEIGHTS, street } from '#bundles/screens/guild/scenes';
import { emptyNote } from '#bundles/screens/social/pieces';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { GuildNotCmpt } from '#game/social/guild/join/GuildNotCmpt';
import { lang } from '#main/lang/Language';

/**
 * The board begins 6 units above the lower end of the street, so no gap shows between them, and
 * its bottom of 200 equals the bar's height; change either pair together. In the 1080 wide bar,
 * the create button spans -370 to 50 and the quick join button 86 to 506, which leaves the left
 * end to the close button. The search box asks for a number keyboard and takes at most ten
 * characters.
 */
export default panel(
  GuildNotCmpt,
  (ui) =>
    ui.node(
      { picture: 'ui/Guild/floor', ...WHOLE, with: [part(TouchBlocker)] },
      onTop(ui, street(), ribbon(ui, 'gonghui', { w: 420, edges: { top: 30 } })),
      board(
        ui,
        HEIGHTS.street - 6,
        { edges: { top: HEIGHTS.street - 6, bottom: 200 } },
        ui.label('guildPitch', inBox(ROW, 32)),
        ui.row(
          { name: 'search', gapX: 20 },
          ui.editBox(lang.format('djsrbh'), {
            name: 'editBox',
            as: 'editBox',
            w: 700,
            h: 88,
            fontSize: 36,
            inputMode: 'number',
            maxLength: 10,
          }),
          ui.button('guildFind', { tap: 'onTapFind', tone: 'blue', w: 240, h: 92 }),
        ),
        ui.label('guildSuggested', { look: 'faint', ...inBox(ROW - 20, 32), align: 'left' }),
        scrollList(ui, { list: 'list' }),
        emptyNote(ui, 15, 'guildNoneYet', { node: 'emptyNode', floats: true, y: -100 }),
      ),
      ui.node(
        { name: 'bar', w: 1080, h: 200, edges: { bottom: 0 } },
        closeButton(ui, 'doClose', { x: -466 }),
        ui.button('createGuild', { tap: 'onTapCreate', x: -160, w: 420, h: 130, size: 48 }),
        ui.button('quickJoin', { tap: 'onTapQuick', tone: 'green', x: 296, w: 420, h: 130, size: 48 }),
      ),
    ),
  () => ({ itemPrefab: guildListItem }),
);
