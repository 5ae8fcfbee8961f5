/*
 * Lays out the nodes of the outfit tab: a stage with the hero above, a wardrobe strip below and
 * one card that starts inactive. Sizes and places run from constants through small builders into
 * the single tree that `dressTab` puts together. No tap handler or component field is bound here,
 * except that `slotPanel` brings its own component along. Node names and nesting are therefore
 * what other code has to go by. Later siblings lie over earlier ones, so the order of children
 * matters too.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import { upArrow } from '#bundles/kit/itemCell';
import { square, WHOLE } from '#bundles/kit/places';
import { starRow } from '#bundles/kit/starRow';
import { fitted } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import { cornerDot, pageArrow, sparks, standing } from '#bundles/screens/fashion/pieces';
import { BAR_HEIGHT, ON_STAGE, PODIUM, STAGE_BOTTOM, slotPanel } from '#bundles/screens/fashion/skillPanels';
import type { Piece } from '#engine/layout';
import { STARS } from '#game/hero/fashion/fashionRules';

/**
 * Frame, face and shade take their size from this, and the corner badge is placed from its halves:
 * 230 / 2 - 26 = 89 and 310 / 2 - 30 = 125. The quality pictures are drawn at the same 230 by 310.
 */
const CARD = { w: 230, h: 310 };
const BUTTON = { w: 330, h: 112, size: 48, caption: {} };

/**
 * Hanger and selection frame come before `quality`, so the card's face covers their inner parts:
 * the hanger shows above the card's top edge, the frame as a border 13 wide at the sides.
 * `starRow` and the `copies` bar share one strip near the lower edge, so only one of them can be
 * readable at a time. The node `redPoint` is an up arrow despite its name.
 */
const card = (ui: BareUi): Piece =>
  ui.tappable(
    { name: 'DressCard', ...CARD, active: false },
    ui.sprite('ui/Dress/hanger', { y: 172, w: 110, h: 110 }),
    ui.sprite('kit/select', { name: 'SelectedIcon', w: CARD.w + 26, h: CARD.h + 28, y: -2, active: false }),
    ui.sprite('', { name: 'quality', ...CARD }),
    ui.sprite('', { name: 'DressSD', w: 204, h: 204, y: 44 }),
    ui.sprite('ui/Dress/cardShade', { name: 'Mask', ...CARD }),
    ui.text('', { name: 'Name', ...fitted(204, 40, 30), y: -84 }),
    starRow(ui, { size: 34, y: -123 }),
    ui.bar(
      { name: 'copies', w: 200, h: 42, y: -124 },
      ui.text('', { name: 'count', ...fitted(180, 42, 32), outlineWidth: 3 }),
    ),
    ui.sprite('kit/icon/lock', { name: 'lock', x: -78, y: 116, w: 56, h: 56 }),
    ui.sprite('', { name: 'equip', x: -56, y: 124, sizeMode: 'frame', scale: 0.62 }),
    upArrow(ui, { name: 'redPoint', x: CARD.w / 2 - 26, y: CARD.h / 2 - 30, ...square(60) }),
  );

function stars(ui: BareUi): Piece {
  // Star 3 stands in the middle and its neighbours 72 apart: n = 1 gives x = -144, n = 4 gives 72.
  const place = (n: number) => ({ x: (n - 3) * 72, w: 66, h: 66 });
  // The empty stars come first and the full ones lie exactly over them, so hiding `Stars_4`
  // uncovers the empty star in the same place.
  return ui.node(
    { name: 'Stars', y: 1096 },
    ...STARS.map((n) => ui.sprite('kit/star/empty', place(n))),
    ...STARS.map((n) => ui.sprite('kit/star', { name: `Stars_${n}`, ...place(n) })),
  );
}

function skill(ui: BareUi): Piece {
  // Shared by `useNode` and its red and green backgrounds, so that whichever background shows
  // fills the node exactly.
  const toggle = { w: 230, h: 88 };
  // The texts are centred on x = -46 and 560 wide, so they run from -326 to 234, between the
  // socket's right edge at -350 and the toggle's left edge at 255. Widening them needs room on
  // both sides. `LockLabel` and `useNode` share x = 370 and are alternatives.
  return ui.node(
    { name: 'LockSkill', picture: 'ui/Dress/plaque', y: 262, w: 1020, h: 176 },
    ui.sprite('ui/Dress/socket', { x: -418, w: 136, h: 136 }),
    ui.sprite('', { name: 'SkillIcon', x: -418, w: 98, h: 98 }),
    ui.sprite('kit/icon/help', { x: -368, y: -46, w: 40, h: 40 }),
    ui.text('', { name: 'SkillName', ...fitted(560, 50, 38), look: 'gold', align: 'left', x: -46, y: 46 }),
    ui.text('', { name: 'SkillDesc', ...fitted(560, 90, 33), wrap: true, align: 'left', x: -46, y: -26 }),
    ui.text('', { name: 'LockLabel', ...fitted(230, 100, 30), wrap: true, color: PALE, x: 370 }),
    ui.node(
      { name: 'useNode', x: 370, ...toggle },
      ui.sprite('kit/button/red', { name: 'bg', ...toggle }),
      ui.sprite('kit/button/green', { name: 'bg1', ...toggle }),
      ui.text('', { name: 'equipTips', ...fitted(204, 66, 36), y: 4 }),
    ),
  );
}

/**
 * The price pill is a child of the button, so its x of -350 counts from the button's middle at
 * 170. On the stage it spans -335 to -25 and the button 5 to 335, which centres the pair.
 */
const activation = (ui: BareUi): Piece =>
  ui.button(
    '',
    { name: 'BtnUnLock', x: 170, y: 90, ...BUTTON },
    ui.node(
      { name: 'iconBg', picture: 'kit/pill', x: -350, w: 310, h: 88 },
      ui.sprite('', { name: 'icon', x: -106, y: 4, w: 96, h: 96 }),
      ui.rich('', { name: 'richTxt', x: 40, w: 200, fontSize: 42 }),
    ),
    cornerDot(ui),
  );

/**
 * All heights count from the stage's lower edge, because `ON_STAGE` is a node without size.
 * `About` and the plaque from `skill` fill the same rectangle at y = 262, and `BtnUnLock` and
 * `unLockNode` share y = 90, so whoever drives the tab has to show one of each pair. The sparks
 * start 300 above the podium, half the height of the 600 high hero.
 */
const stage = (ui: BareUi): Piece =>
  ui.node(
    { name: 'topBg', ...ON_STAGE },
    ui.node({ name: 'Shadow', y: PODIUM }, standing(ui, 600)),
    ui.node(
      { name: 'DressTitle', picture: 'kit/panel/title-gold', y: 1190, w: 560, h: 104 },
      ui.text('', { name: 'DressName', ...fitted(510, 84, 56), look: 'title', y: 5 }),
    ),
    stars(ui),
    ui.node(
      { name: 'Data', picture: 'kit/pill', y: 400, w: 380, h: 68 },
      ui.text('', { name: 'atk', ...fitted(340, 56, 40), color: RISEN }),
    ),
    ui.node(
      { name: 'About', picture: 'ui/Dress/plaque', y: 262, w: 1020, h: 176 },
      ui.text('', { name: 'desc', ...fitted(940, 58, 42), look: 'gold', y: 36 }),
      ui.label('fashionHint', { ...fitted(940, 76, 34), wrap: true, y: -32 }),
    ),
    skill(ui),
    ui.use(slotPanel),
    pageArrow(ui, -1, { name: 'BtnArrowLeft', x: -340, y: 570 }),
    pageArrow(ui, 1, { name: 'BtnArrowRight', x: 340, y: 570 }),
    activation(ui),
    ui.row(
      { name: 'unLockNode', y: 90, gapX: 40 },
      ui.row(
        { name: 'worn', picture: 'kit/pill', h: 96, gapX: 14, paddingLeft: 36, paddingRight: 48 },
        ui.sprite('kit/check/mark', { w: 60, h: 60 }),
        ui.label('fashionWorn', { look: 'light', fontSize: 42, color: RISEN }),
      ),
      ui.button('', { name: 'BtnDress', ...BUTTON }),
      ui.button('', { name: 'BtnStarUp', tone: 'green', ...BUTTON }, cornerDot(ui)),
    ),
    sparks(PODIUM + 300),
  );

/**
 * The height is 660 - 160 = 500, so the wardrobe fills the gap between the bottom bar and the
 * stage's lower edge. The scroll comes after the rail, so the cards' hangers pass in front of it.
 */
const wardrobe = (ui: BareUi): Piece =>
  ui.node(
    {
      name: 'bottomBg',
      picture: 'ui/Dress/wardrobe',
      w: 1080,
      h: STAGE_BOTTOM - BAR_HEIGHT,
      edges: { bottom: BAR_HEIGHT },
    },
    ui.node(
      { name: 'bg' },
      ui.sprite('ui/Dress/rail', { y: 201, w: 1044, h: 14 }),
      ui.scroll({
        name: 'scroll',
        horizontal: true,
        w: 1040,
        h: 452,
        flow: { gapX: 24, paddingLeft: 22, paddingRight: 26 },
      }),
      ui.text('', { name: 'title', ...fitted(980, 50, 36), look: 'gold', y: -204 }),
    ),
  );

/** The nodes of a `FashionUI`. */
export const dressTab = (ui: BareUi): Piece =>
  ui.node({ name: 'DressUI', ...WHOLE }, wardrobe(ui), stage(ui), card(ui));
