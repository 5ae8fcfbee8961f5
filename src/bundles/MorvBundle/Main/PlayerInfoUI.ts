/*
 * Shows the player's profile from top to bottom: identity, the figure in its hall between the
 * equipment slots, the title with the conditions for the next one, and a row of buttons. Small
 * builders make the repeated parts, and the popup stacks the four blocks. Positions within a block
 * count from its middle. Several pieces share a place because they stand for different states, so
 * they mustn't be visible together.
 */
import { PALE } from '#bundles/kit/colors';
import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { BareUi } from '#bundles/kit/Ui';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import { cornerDot, sparks, standing } from '#bundles/screens/fashion/pieces';
import { framedHead } from '#bundles/screens/profile/playerHead';
import { footing, terrace } from '#bundles/screens/profile/terrace';
import type { Piece } from '#engine/layout';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

/**
 * Given to both the terrace and `footing`, so the figure's feet stay on the floor when the hall is
 * resized.
 */
const HALL = { w: 904, h: 630 };

/** A bar with its numbers "lab" on it. */
const gauge = (ui: BareUi, options: Parameters<BareUi['bar']>[0] & { w: number; h: number }): Piece =>
  ui.bar(
    options,
    ui.text('', {
      name: 'lab',
      ...fitted(options.w - 20, options.h, Math.max(30, options.h * 0.66)),
      outlineWidth: 3,
    }),
  );

/**
 * Used at two sizes: 40 on the portrait's badge and 50 on the rename button.
 */
const pencil = (ui: BareUi, size: number): Piece =>
  ui.sprite('ui/Profile/rename', { w: size, h: size, y: 3 });

/**
 * The experience bar is 38 high, which would give its numbers a size of 25; the gauge's minimum
 * raises that to 30.
 */
const identity = (ui: BareUi): Piece =>
  ui.node(
    { name: 'identity', w: 920, h: 180 },
    framedHead(
      ui,
      170,
      { x: -366 },
      ui.node({ picture: 'ui/Profile/level', x: 66, y: -68, w: 60, h: 52 }, pencil(ui, 40)),
    ),
    ui.text('', { name: 'Name', w: 580, h: 64, fontSize: 52, align: 'left', x: 46, y: 60 }),
    ui.button('', { name: 'RenameBtn', tone: 'blue', x: 404, y: 60, w: 96, h: 72 }, pencil(ui, 50)),
    ui.text('', { name: 'UID', look: 'faint', w: 500, h: 44, fontSize: 34, align: 'left', x: 6, y: -4 }),
    ui.button('profileCopy', { name: 'CopyBtn', tone: 'tan', x: 382, y: -14, w: 140, h: 54, size: 28 }),
    ui.text('', { name: 'Level', w: 130, h: 48, fontSize: 38, align: 'left', x: -179, y: -68 }),
    gauge(ui, { name: 'Exp', tone: 'blue', x: 176, y: -72, w: 552, h: 38 }),
  );

function slot(ui: BareUi, n: number): Piece {
  // Slots 1 to 3 go down the left side and 4 to 6 down the right, 204 apart. Slot 5 gets x 356 and
  // y 218 - 1 × 204 = 14. `n` counts from 1, and a slot 7 would land on slot 4.
  const place = { x: n <= 3 ? -356 : 356, y: 218 - ((n - 1) % 3) * 204, scale: 0.88 };
  // The number is part of the node's name, so slot 5 is found as 'Equip_5'.
  return equipSlot(
    ui,
    { name: `Equip_${n}`, ...place },
    ui.sprite('MorvBundle/Equip/mount', { w: 190, h: 216, y: -16 }),
  );
}

/**
 * One condition: caption, progress bar and a check mark for when it is met. The bar's middle is
 * computed from its width so that its left end stays at -296: a width of 660 puts the middle at 34
 * and the right end at 364, just before the mark. A shorter bar leaves room on the right for
 * `more`.
 */
const condition = (ui: BareUi, name: string, y: number, width: number, ...more: Piece[]): Piece =>
  ui.node(
    { name, y },
    ui.text('', { name: 'caption', ...fitted(130, 46, 32), color: PALE, align: 'left', x: -362 }),
    gauge(ui, { name: 'bar', x: width / 2 - 296, w: width, h: 44 }),
    ui.sprite('kit/check/mark', { name: 'met', x: 404, w: 52, h: 52 }),
    ...more,
  );

/**
 * The rays and the red dot sit together in 'ready', so switching that one node shows or hides
 * both; the dot itself is active from the start. 'ready' comes first to keep the rays behind the
 * icon, and 'picked' last to lie over it.
 */
const cornucopia = (ui: BareUi): Piece =>
  ui.tappable(
    { name: 'CornucopiaBtn', x: 346, y: 176, w: 180, h: 170 },
    ui.node(
      { name: 'ready' },
      turningRays(ui, 260, { speed: 10 }),
      redPoint(ui, { x: 76, y: 64, active: true }),
    ),
    ui.sprite('', { name: 'icon', w: 150, h: 150 }),
    gauge(ui, { name: 'bar', tone: 'gold', y: -84, w: 170, h: 40 }),
    ui.sprite('kit/stamp/done', { name: 'picked', x: 40, y: -40, w: 84, h: 84 }),
  );

/**
 * 'level' and 'highestLevel' share the row at y 24: the first has a short bar of 270 with the text
 * 'needed' beside it, the second a full one of 660. In the same way the promote button and
 * 'highest' share y -206. Show one of each pair. The rows are 66 apart.
 */
const status = (ui: BareUi): Piece =>
  ui.node(
    { name: 'status', picture: 'ui/Dress/plaque', w: 920, h: 570 },
    ui.sprite('', { name: 'crest', x: -334, y: 166, w: 200, h: 200 }, sparks()),
    ui.text('', { name: 'titleName', ...fitted(440, 76, 60), look: 'gold', align: 'left', x: 6, y: 208 }),
    ui.button('', {
      name: 'PreviewBtn',
      tone: 'blue',
      x: -114,
      y: 118,
      w: 200,
      h: 72,
      size: 34,
      caption: {},
    }),
    cornucopia(ui),
    condition(
      ui,
      'level',
      24,
      270,
      ui.text('', { name: 'needed', ...fitted(376, 44, 30), align: 'left', x: 178 }),
    ),
    condition(ui, 'highestLevel', 24, 660),
    condition(ui, 'stage', -42, 660),
    condition(ui, 'power', -108, 660),
    ui.button(
      'profilePromote',
      { name: 'UpgradeBtn', tone: 'green', y: -206, w: 400, h: 100 },
      cornerDot(ui, { name: 'RedPoint' }),
    ),
    ui.label('profileHighest', { name: 'highest', ...fitted(800, 60, 42), look: 'gold', y: -206 }),
  );

/** `grow` is its share of the row. */
const door = (ui: BareUi, name: string, icon: string, text: LayoutText = '', grow = 1): Piece =>
  ui.button(
    text,
    {
      name,
      tone: 'blue',
      grow,
      h: 96,
      size: 36,
      caption: { w: undefined, edges: { left: 68, right: 8 } },
    },
    ui.sprite(`ui/Profile/${icon}`, { w: 60, h: 60, y: 4, edges: { left: 8 } }),
  );

/**
 * The figure comes before the slots, so equipment is drawn over it where they meet. In the footer
 * the notice button takes a share of 1.4 against 1 for the others.
 */
export default bare((ui) =>
  popup(ui, {
    title: '',
    close: true,
    maskName: 'MaskBg',
    w: 1000,
    body: [
      identity(ui),
      terrace(
        ui,
        { name: 'hall', ...HALL },
        ui.node({ name: 'figure', y: footing(HALL) }, standing(ui, 500)),
        ...EQUIP_SLOTS.map((n) => slot(ui, n)),
      ),
      status(ui),
      ui.row(
        { name: 'footer', gapX: 20 },
        door(ui, 'SettingBtn', 'settings'),
        door(ui, 'NoticeBtn', 'notices', '', 1.4),
        door(ui, 'FeedbackBtn', 'feedback', 'profileFeedback'),
        door(ui, 'ServiceBtn', 'service', 'profileService'),
      ),
    ],
  }),
);
