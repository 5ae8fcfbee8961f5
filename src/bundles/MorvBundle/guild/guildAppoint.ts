/*
 * Shows one guild member above a column of five actions, each tied by name to a handler of
 * GuildAppointCmpt. Three buttons have fixed captions; the other two start blank and expose their
 * caption labels, so the component can word them to suit the member.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { head, lineAt } from '#bundles/screens/guild/pieces';
import { GuildAppointCmpt } from '#game/social/guild/offices/GuildAppointCmpt';

const BUTTON = { w: 760, h: 108, size: 38 };

export default panel(GuildAppointCmpt, (ui) => {
  // The number picks the picture, so badge(2) asks for PropIcon/guild/bq_2. The last button uses
  // other art at the same size and place, so move both together.
  const badge = (authority: number) =>
    ui.sprite(`PropIcon/guild/bq_${authority}`, { ...square(76), x: -320, y: 4 });
  // A centred caption 550 wide spans -275 to 275, and the 76 wide badge at x -320 ends at -282, so
  // the two stay apart.
  return popup(ui, {
    title: 'cyrm',
    close: 'doClose',
    header: ui.node(
      { name: 'member', picture: 'kit/panel/inset', w: 880, h: 220 },
      head(ui, { node: 'playerHead', x: -320, scale: 1.25 }),
      ui.text('', { as: 'playerNameLabel', ...lineAt(-200, 58, 600, 44) }),
      ui.text('', { as: 'gxTodayLabel', look: 'faint', ...lineAt(-200, -4, 600, 32) }),
      ui.text('', { as: 'gxAllLabel', look: 'faint', ...lineAt(-200, -54, 600, 32) }),
    ),
    body: [
      ui.button('zrhz', { tap: 'onTapZr', ...BUTTON }, badge(1)),
      ui.button(
        '',
        { tap: 'onTapFh', tone: 'blue', ...BUTTON, caption: { as: 'fhBtnLabel', w: 550 } },
        badge(2),
      ),
      ui.button(
        '',
        { tap: 'onTapJy', tone: 'violet', ...BUTTON, caption: { as: 'jyBtnLabel', w: 550 } },
        badge(3),
      ),
      ui.button('rmcy', { tap: 'onTapCy', tone: 'green', ...BUTTON }, badge(4)),
      ui.button(
        'tcgh',
        { tap: 'onTapTc', tone: 'red', ...BUTTON },
        ui.sprite('ui/Guild/leave', { ...square(76), x: -320, y: 4 }),
      ),
    ],
  });
});
