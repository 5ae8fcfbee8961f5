/*
 * Lays out the settings popup: two audio switches, two rows for entering codes, and a grid of link
 * buttons. The local helpers keep the repeated parts alike. Many captions start empty, and the
 * nodes carry names by which code can find and fill them.
 */
import type { Tone } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import type { BareUi } from '#bundles/kit/Ui';
import { heading } from '#bundles/screens/city/heading';

/**
 * The switch looks on as built. ClosedIcon is a grey copy of the icon at the same place with the
 * off mark on it, so making that one node active covers the coloured icon and shows the switch as
 * off.
 */
const audioSwitch = (ui: BareUi, name: string, icon: string) =>
  ui.tappable(
    { name, w: 420, h: 200, picture: 'kit/panel/row' },
    ui.sprite(`MorvBundle/City/${icon}`, { x: -110, y: 4, w: 140, h: 140 }),
    ui.sprite(
      `MorvBundle/City/${icon}`,
      { name: 'ClosedIcon', x: -110, y: 4, w: 140, h: 140, grayscale: true, active: false },
      ui.sprite('MorvBundle/City/off', { w: 124, h: 124 }),
    ),
    ui.text('', { name: 'Label', x: 86, w: 210, h: 120, fontSize: 42, wrap: true, overflow: 'shrink' }),
  );

/**
 * The default width of 420 fits the link grid: two buttons and the gap of 34 take 874 of its 880.
 * The code rows ask for 240 and reach the same 874 with their field of 610 and gap of 24.
 */
const button = (ui: BareUi, name: string, text: LayoutText, tone: Tone, w = 420) =>
  ui.button(text, { name, tone, w, h: 100, size: 38, caption: { name: 'TitleLabel' } });

/** A text field and its confirm button. */
const codeRow = (ui: BareUi, name: string, field: string, confirm: string) =>
  ui.row(
    { name, gapX: 24 },
    ui.editBox('', { name: field, w: 610, h: 96, fontSize: 40, maxLength: 32 }),
    button(ui, confirm, '', 'gold', 240),
  );

export default bare((ui) =>
  popup(ui, {
    title: '',
    titleLabel: { name: 'TitleLabel' },
    close: true,
    maskName: 'MaskBg',
    body: [
      heading(ui, '', 'SystemTitle'),
      ui.row(
        { name: 'Switches', gapX: 34 },
        audioSwitch(ui, 'BtnMusic', 'music'),
        audioSwitch(ui, 'BtnSound', 'sound'),
      ),
      heading(ui, '', 'CodeTitle'),
      codeRow(ui, 'Code', 'edBox', 'BtnConfirm'),
      codeRow(ui, 'Invitation', 'edBoxVx', 'BtnExchangeVx'),
      ui.grid(
        { name: 'Links', w: 880, columns: 2, gapX: 34, gapY: 26, paddingTop: 30 },
        button(ui, 'BtnFeedback', 'settings_feedback', 'blue'),
        button(ui, 'BtnCredits', 'settings_credits', 'blue'),
        button(ui, 'BtnUserNotice', '', 'tan'),
        button(ui, 'BtnPrivateNotice', '', 'tan'),
        button(ui, 'BtnDeleteAccount', 'settings_delete_account', 'red'),
      ),
    ],
  }),
);
