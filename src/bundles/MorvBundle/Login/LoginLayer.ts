/*
 * Lays out the login screen over the night scene: the title, the buttons at the edges, the account
 * field, the server choice with the start button, and the agreement at the bottom. No component
 * class is bound to it, so its nodes are known by their names alone. The lower blocks hang on the
 * bottom edge and must be moved together: the agreement ends at 30 + 270 = 300, the server button
 * at 598, and the account field begins at 610. The blocker 'loginZZ' comes after the controls, so
 * it lies over them while active; 'StartGameNote' follows it and stays visible.
 */
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { type BareUi, part } from '#bundles/kit/Ui';
import { moving } from '#bundles/scenes/Life';
import { nightWatch } from '#bundles/scenes/nightWatch';
import { leaps, TITLE_Y } from '#bundles/scenes/title';
import { LOGO_SIZE } from '#bundles/ui/logo';
import type { Piece } from '#engine/layout';
import { Flow } from '#engine/widgets/Flow';

/** A tappable text sized to its content. */
const link = (ui: BareUi, name: string, text: LayoutText): Piece =>
  ui.tappable(
    { name, h: 64, transition: 'none', with: [part(Flow, { direction: 'row' })] },
    ui.label(text, { h: 64, color: '#9ad8ff', outlineWidth: 4, fontSize: 30 }),
  );

/**
 * A line of small print in the agreement block. `y` is the middle of its box, measured from the
 * middle of the block, so a change of `h` moves both edges and may need new values for the
 * neighbours. The default of 40 holds one line of 34; the advice passes 70, which holds two (68).
 * A text that is too long for its box shrinks instead of running into the next note.
 */
const note = (ui: BareUi, text: LayoutText, y: number, h = 40): Piece =>
  ui.label(text, { y, w: 1010, h, look: 'light', fontSize: 28, lineHeight: 34, overflow: 'shrink' });

/** The player must accept the agreement before starting. */
const agreement = (ui: BareUi): Piece =>
  ui.node(
    { name: 'LabelShow', w: 1000, h: 270, edges: { bottom: 30, centerX: 0 } },
    ui.row(
      { y: 100, w: 1000, h: 64, gapX: 14, grows: false, fromStart: false },
      ui.checkbox('', { name: 'ToggleXIeYi', w: 60, h: 60 }),
      ui.label('login_agree', { name: 'LabelAgree', h: 64, look: 'light', fontSize: 30 }),
      link(ui, 'LabelBtn1', 'login_agreement'),
      link(ui, 'LabelBtn2', 'login_privacy'),
      link(ui, 'LabelBtn3', 'login_children'),
    ),
    note(ui, 'health_title', 42),
    note(ui, 'login_advice', -10, 70),
    note(ui, 'login_age', -62),
    ui.node({ y: -108, w: 300, h: 64 }, link(ui, 'LabelRecord', 'login_record')),
  );

/** The login screen. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    nightWatch,
    ui.node({ y: TITLE_Y }, ui.sprite('', { name: 'title', ...LOGO_SIZE, with: [moving(leaps)] })),
    ui.tappable(
      {
        name: 'NoticeBtn',
        h: 88,
        picture: 'kit/button/blue',
        edges: { right: 36, top: 60 },
        with: [part(Flow, { direction: 'row', paddingLeft: 36, paddingRight: 36 })],
      },
      ui.text('', { name: 'Label', h: 80, look: 'light', fontSize: 38 }),
    ),
    ui.tappable({ name: 'gameTips', picture: 'kit/icon/help', w: 88, h: 88, edges: { left: 36, top: 60 } }),
    ui.button('login_repair', {
      name: 'btnRepair',
      w: 210,
      h: 88,
      tone: 'tan',
      edges: { right: 36, top: 170 },
    }),
    ui.node(
      { name: 'AccountEnter', w: 700, h: 96, edges: { bottom: 610, centerX: 0 } },
      ui.editBox('', { name: 'accountED', w: 700, h: 96, fontSize: 40, maxLength: 24, align: 'center' }),
    ),
    ui.node(
      { name: 'midNode', w: 1080, h: 330, edges: { bottom: 299, centerX: 0 } },
      ui.tappable(
        { name: 'serverBtn', y: 82, w: 700, h: 104, picture: 'kit/pill' },
        ui.sprite('', { name: 'serverState', x: -292, w: 36, h: 36 }),
        ui.text('', { name: 'serverName', w: 380, h: 80, look: 'light', fontSize: 40, overflow: 'shrink' }),
        ui.label('login_change', {
          x: 250,
          w: 150,
          h: 60,
          color: '#9ad8ff',
          outlineWidth: 4,
          fontSize: 32,
          overflow: 'shrink',
        }),
      ),
      ui.button('login_start', { name: 'startGame', y: -72, w: 540, h: 156, size: 66 }),
    ),
    agreement(ui),
    ui.text('', {
      name: 'version',
      w: 300,
      h: 40,
      anchor: [0, 0.5],
      align: 'left',
      look: 'light',
      fontSize: 28,
      edges: { left: 30, bottom: 20 },
    }),
    ui.blocker({ name: 'loginZZ', w: 1080, h: 2160 }),
    ui.node(
      { name: 'StartGameNote', y: 130, w: 460, h: 92, picture: 'kit/pill' },
      ui.label('login_entering', { w: 420, h: 70, look: 'light', fontSize: 38, overflow: 'shrink' }),
    ),
  ),
);
