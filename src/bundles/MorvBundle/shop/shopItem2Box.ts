/*
 * Builds the large chest panel for ShopItem2BoxCmpt. The chest stands in a niche on one side, with
 * title, promise texts and wish gauge beside it, and the three opening buttons run along the
 * bottom. The free button and its countdown occupy one place, so the component switches between
 * the two nodes. The tap on the chest, the help icon and the tenfold button all go to
 * onShowRewardBox.
 */
import { adSign } from '#bundles/kit/adSign';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import { CELL_VAULT } from '#bundles/screens/boxes/pictures';
import {
  chestSize,
  drawButton,
  lightRays,
  restless,
  twinkles,
  wishGauge,
} from '#bundles/screens/boxes/pieces';
import type { WishGauge } from '#game/shop/boxes/boxViews';
import { ShopItem2BoxCmpt } from '#game/shop/boxes/ShopItem2BoxCmpt';

const { w, h, nicheX } = CELL_VAULT;
/**
 * Common centre line for the texts beside the chest, nudged per text: the title sits at 190, the
 * name at 200 and the limit at 240.
 */
const TEXT_X = 230;
const BUTTON_Y = -192;
/**
 * Used by both btn_free and btnDjs, so the countdown appears exactly where the button was. It
 * mirrors the tenfold button at x 318, while the single one stays in the middle.
 */
const FREE = { x: -318, y: BUTTON_Y };
/** All dots of a chest lie on one another at its corner, so that it never has more than one. */
const BADGE = { x: 34 - w / 2, y: h / 2 - 30 };
const CAPTION = oneLine(270, 32);
/**
 * The const assertion keeps the alignment words as literal types, so that spreading them into the
 * text options still type-checks.
 */
const PROMISE = { look: 'light', align: 'center', verticalAlign: 'center' } as const;

/**
 * A child's position counts from its parent, so the dot inside btn_free has FREE subtracted: x
 * becomes BADGE.x + 318 and y becomes BADGE.y + 192, which puts it on the same corner as red1 and
 * red10. Being a child, it also disappears with the button. The restless motion sits on a wrapper
 * node around box_icon, leaving the icon's own offset of 162 alone.
 */
export default panel(ShopItem2BoxCmpt, (ui) =>
  ui.node(
    { w, h },
    ui.sprite('', { as: 'box_bg', w, h }),
    lightRays(ui, 440, 24, { x: nicheX, y: 40, color: '#ffe27a' }),
    ui.tappable(
      { name: 'chest', x: nicheX, y: -78, w: 320, h: 300, anchor: [0.5, 0], tap: 'onShowRewardBox' },
      ui.node({ with: [restless] }, ui.sprite('', { as: 'box_icon', ...chestSize(1.2), y: 162 })),
    ),
    twinkles(ui, { x: nicheX, y: 30 }),
    ui.sprite('', { as: 'titleImg', sizeMode: 'frame', scale: 0.74, x: TEXT_X - 40, y: 212 }),
    ui.text('', { as: 'itemName', ...oneLine(400, 26), x: TEXT_X - 30, y: 160 }),
    ui.tappable({
      name: 'odds',
      picture: 'kit/icon/help',
      ...square(64),
      x: 446,
      y: 222,
      tap: 'onShowRewardBox',
    }),
    ui.sprite(
      '',
      { as: 'qztitleImg', w: 370, h: 170, x: 160, y: 60 },
      ui.rich('', { as: 'des1', ...PROMISE, fontSize: 30, maxWidth: 340, y: 32 }),
      ui.rich('', { as: 'des2', ...PROMISE, fontSize: 42, y: -44 }),
    ),
    ui.tappable(
      { name: 'wish', w: 130, h: 190, x: 412, y: 76, scale: 0.82, tap: 'onTapWish' },
      ...wishGauge(Ui.sharing<WishGauge, ShopItem2BoxCmpt>(ui)),
    ),
    ui.text('', { as: 'limitNum', ...oneLine(420, 30), x: TEXT_X + 10, y: -70 }),
    ui.button(
      '',
      { node: 'btn_free', tone: 'green', w: 300, h: 132, ...FREE, tap: 'onFree' },
      ui.row(
        { y: 6, h: 70, gapX: 14 },
        adSign(ui, square(64)),
        ui.text('', { as: 'free', look: 'title', fontSize: 50 }),
      ),
      redPoint(ui, { x: BADGE.x - FREE.x, y: BADGE.y - FREE.y, active: true }),
    ),
    ui.node(
      { node: 'btnDjs', picture: 'MorvBundle/Boxes/line', w: 300, h: 126, ...FREE, ...HIDDEN },
      ui.label('boxFreeIn', { ...oneLine(270, 30), y: 28 }),
      ui.text('', { as: 'djsLabel', look: 'gold', fontSize: 42, bitmap: true, y: -22 }),
    ),
    drawButton(
      ui,
      { node: 'btn_Buy', tone: 'blue', y: BUTTON_Y, tap: 'onUseItem' },
      ui.label('boxOpenOne', CAPTION),
      [{ as: 'icon' }, { as: 'buyPrice' }],
    ),
    drawButton(
      ui,
      { node: 'btn_Buy10', x: 318, y: BUTTON_Y, tap: 'onShowRewardBox' },
      ui.label('boxOpenTen', CAPTION),
      [{ as: 'icon10' }, { as: 'buyPrice10' }],
    ),
    redPoint(ui, { node: 'red1', ...BADGE }),
    redPoint(ui, { node: 'red10', ...BADGE }),
    ui.sprite('', { as: 'soldout', sizeMode: 'frame', scale: 1.3, angle: 6, x: 160, y: BUTTON_Y, ...HIDDEN }),
  ),
);
