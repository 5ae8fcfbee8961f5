/** The parts of the inlay popup's two layouts, and the card of a gem. */

import { PALE, RISEN } from '#bundles/kit/colors';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { redPoint } from '#bundles/kit/itemCell';
import type { ButtonOptions, Common } from '#bundles/kit/options';
import { HIDDEN } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { type BareUi, part } from '#bundles/kit/Ui';
import gemstoneItem from '#bundles/MorvBundle/Common/GemstoneItem';
import { socketRow } from '#bundles/screens/equip/equipSlot';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';

/**
 * Width and height are required here, because the builders below compute places from them.
 */
type Box = Common<Component, Component> & { w: number; h: number };

/**
 * With the anchor on the left edge, x is where a text starts and not its middle.
 */
const LEFT = { anchor: [0, 0.5], align: 'left' } as const;
const WIDTH = 970;

/** The jewel case "bg", with brass corners and a close button. */
export function casket(ui: BareUi, { with: more = [], ...box }: Box, ...content: Piece[]): Piece {
  // The middle of a corner fitting, 48 in from both edges. The fittings are 104 wide, so they
  // stand out 4 beyond the case.
  const [x, y] = [box.w / 2 - 48, box.h / 2 - 48];
  // There are three fittings, since the close button takes the upper right corner. They share one
  // picture, turned by a further 90 degrees from corner to corner.
  const corners = [
    [-x, y, 0],
    [-x, -y, 90],
    [x, -y, 180],
  ].map(([atX, atY, angle]) =>
    ui.sprite('MorvBundle/Gems/fitting', { x: atX, y: atY, angle, w: 104, h: 104 }),
  );
  // `with` is taken out of the box beforehand and merged here. Left in `box`, it would overwrite
  // the list and drop the `TouchBlocker`. Fittings and close button follow the content and so stay
  // on top of it.
  return ui.node(
    { name: 'bg', picture: 'MorvBundle/Gems/casket', with: [part(TouchBlocker), ...more], ...box },
    ...content,
    ...corners,
    ui.tappable({ name: 'closeBtn', picture: 'kit/close', x: x + 8, y: y + 22, w: 92, h: 92 }),
  );
}

/** The piece that is worn in the slot. */
export function pieceHeader(ui: BareUi, y: number): Piece {
  const line = (name: string, x: number, atY: number, w: number, color: string) =>
    ui.text('', { name, ...fitted(w, 36, 28), ...LEFT, x, y: atY, color, outlineWidth: 3 });
  // `baseAttr` and `addAttr` both contain a `lab1` and a `lab2`, so a label has to be looked up
  // under its parent. The base lines end at -270 + 295 = 25, just before the added ones start at
  // 30. Those stand at 22, -12, -46 and -80. The lock's touch area is 84 wide around a picture of
  // 52.
  return ui.sprite(
    'ui/Equip/GemstonrPopup12',
    { name: 'top', y, w: WIDTH, h: 232 },
    ui.sprite('kit/glow', { x: -375, y: 10, w: 220, h: 220, opacity: 90 }),
    ui.sprite('', { name: 'equipIcon', x: -375, y: 14, w: 164, h: 164 }),
    ui.node(
      { name: 'levelBg', picture: 'kit/pill', x: -375, y: -78, w: 130, h: 50 },
      ui.text('', { name: 'value', ...fitted(110, 44, 34), look: 'gold' }),
    ),
    ui.node(
      { name: 'nameLayout', y: 74 },
      ui.text('', { name: 'equipName', ...fitted(420, 54, 40), ...LEFT, x: -270 }),
      socketRow(ui, { x: 248 }),
      ui.sprite(
        'ui/Equip/Unlock',
        { name: 'lock', x: 378, w: 52, h: 52 },
        ui.tappable({ name: 'Button', w: 84, h: 84 }),
      ),
    ),
    ui.sprite('MorvBundle/Equip/sword', { x: -246, y: 12, w: 52, h: 52 }),
    ui.text('', { name: 'unknowValue', ...fitted(220, 56, 46), ...LEFT, look: 'gold', x: -208, y: 12 }),
    ui.node({ name: 'baseAttr' }, line('lab1', -270, -42, 295, PALE), line('lab2', -270, -78, 295, PALE)),
    ui.node(
      { name: 'addAttr', ...HIDDEN },
      ...[1, 2, 3, 4].map((n) => line(`lab${n}`, 30, 56 - n * 34, 442, RISEN)),
    ),
  );
}

/** The five sockets, one above the other. With `removable`, each has a button that takes its gem out. */
export function sockets(ui: BareUi, { w, h, ...place }: Box, removable: boolean): Piece {
  // The box's w and h are the size of one cell, not of the column. Cell 3 sits in the middle: with
  // h = 90, cell 1 stands at 200 and cell 4 at -100.
  const cell = (n: number) => socket(ui, { name: `cell${n}`, y: (3 - n) * (h + 10), w, h }, removable);
  return ui.node({ name: 'new', ...place }, ...GEM_SOCKETS.map(cell));
}

export function socket(ui: BareUi, box: Box, removable = false): Piece {
  const { w, h } = box;
  // The stone's middle is 64 from the left edge; with w = 600 that is x = -236.
  const stone = 64 - w / 2;
  // The text starts 128 from the left edge and keeps 18 free on the right, hence 146. The button
  // takes 190 more: with w = 600 the room is 454 without it and 264 with it, which ends 16 before
  // the button.
  const room = w - 146 - (removable ? 190 : 0);
  // Shared by the gem's text, the hint for an empty socket and the label on the lock, so the three
  // replace one another in the same place.
  const text = { ...fitted(room, h - 16, removable ? 36 : 29), ...LEFT, x: stone + 64, outlineWidth: 3 };
  // `content` and `empty` are alternatives. The rim and the cover have the size of the whole
  // socket and lie over both; the remove button comes last and lies above the cover.
  return ui.sprite(
    'ui/Equip/GemstonrPopup03',
    box,
    ui.sprite('MorvBundle/Gems/setting', { x: stone, w: 104, h: 104 }),
    ui.node(
      { name: 'content' },
      ui.sprite(
        '',
        { name: 'stone', x: stone, w: 72, h: 72 },
        ui.sprite('', { name: 'family', x: 30, y: -28, w: 52, h: 52 }),
      ),
      ui.text('', { name: 'des', ...text }),
    ),
    ui.label(removable ? 'gem_socket_hint' : 'gem_socket_free', {
      name: 'empty',
      ...text,
      color: '#bba8d6',
    }),
    ui.sprite('MorvBundle/Gems/rim', { name: 'choose', w, h, ...HIDDEN }),
    ui.sprite(
      'MorvBundle/Gems/cover',
      { name: 'lock', w, h },
      ui.sprite('kit/icon/lock', { x: stone, w: 62, h: 62 }),
      ui.text('', { name: 'Label', ...text, color: PALE }),
    ),
    ...(removable
      ? [ui.button('gem_remove', { name: 'BtnRemove', tone: 'red', x: w / 2 - 104, w: 176, h: 80 })]
      : []),
  );
}

export function upgradeButton(
  ui: BareUi,
  options: ButtonOptions<Component> & { w: number; h: number },
): Piece {
  // The options follow the defaults, so a caller that passes `with` replaces the guide anchor. The
  // red point is placed from the button's size, which is why w and h are required.
  return ui.button(
    'gem_slot_upgrade',
    { tone: 'green', with: [guideAnchor('1004', 2)], ...options },
    redPoint(ui, { x: options.w / 2 - 12, y: options.h / 2 - 10 }),
  );
}

/** What the slot's next level costs, followed by `more`. */
export function upgradeCosts(ui: BareUi, y: number, ...more: Piece[]): Piece {
  // Both costs use the inner names `Icon` and `Number`, so they are told apart by the name of
  // their row.
  const cost = (name: string) =>
    ui.row(
      { name, gapX: 6 },
      ui.sprite('', { name: 'Icon', w: 60, h: 60 }),
      ui.rich('', { name: 'Number', look: 'light', fontSize: 30 }),
    );
  const caption = ui.label('gem_slot_next', { look: 'light', fontSize: 28, color: PALE });
  // The caption gives way when `more` holds anything, which leaves its room to the extra pieces.
  // The costs and `maxLevelTips` share the middle of the stripe; the latter starts hidden.
  return ui.node(
    { name: 'upgradeNode', picture: 'MorvBundle/Equip/stripe', y, w: WIDTH - 90, h: 104 },
    ui.row(
      { name: 'levelUpNode', gapX: 20 },
      ...(more.length ? [] : [caption]),
      cost('Resource01'),
      cost('Resource02'),
      ...more,
    ),
    ui.label('gem_slot_max', { name: 'maxLevelTips', look: 'gold', fontSize: 34, ...HIDDEN }),
  );
}

/** A gem's icon on a cushion, under slowly turning rays. */
export function onCushion(ui: BareUi, x: number, y: number): Piece[] {
  // Rays first, then the cushion; the caller adds the gem afterwards so that it lies on both. The
  // cushion's middle is 86 below the gem's.
  return [
    turningRays(ui, 300, { x, y, speed: 12 }),
    ui.sprite('MorvBundle/Gems/cushion', { x, y: y - 86, w: 250, h: 88 }),
  ];
}

/**
 * Two popup layouts can place the same card differently through this. `name` must have a y
 * although `Box` leaves it optional, because the pill behind the texts is placed from it.
 */
interface CardPlaces {
  icon: { x: number; y: number };
  quality: Box;
  name: Box;
  text: Box;
  align: 'left' | 'center';
}

/** The card "left" that shows a gem. */
export function gemCard(
  ui: BareUi,
  box: Box,
  { icon, quality, name, text, align }: CardPlaces,
  ...more: Piece[]
): Piece {
  // Takes just the size from a box. The place reaches the node separately, through the spread of
  // `quality` or `name`.
  const label = ({ w, h }: Box, fontSize: number) => ({ ...fitted(w, h, fontSize), align });
  // One pill backs quality and name together: with heights of 40 and 60 it is 40 + 60 + 12 = 112
  // high, and its middle lies 16 below the name's. This fits as long as the quality stands right
  // under the name.
  return ui.sprite(
    'ui/Equip/GemstonrPopup11',
    { name: 'left', ...box },
    ui.node(
      { name: 'layout2' },
      ...onCushion(ui, icon.x, icon.y),
      ui.use(gemstoneItem, { name: 'GemstoneItem', ...icon }),
      ui.node({
        picture: 'kit/pill',
        x: name.x,
        y: name.y! - 16,
        w: name.w + 12,
        h: name.h + quality.h + 12,
      }),
      ui.node({ name: 'Sprite', ...quality }, ui.text('', { name: 'Label', ...label(quality, 30) })),
      ui.text('', { name: 'gemName', ...name, ...label(name, 34), wrap: true }),
      ui.node(
        { name: 'bg', picture: 'MorvBundle/Equip/stripe', ...text },
        ui.text('', { name: 'content', ...fitted(text.w - 24, text.h - 14, 32), align, outlineWidth: 3 }),
      ),
    ),
    ...more,
  );
}
