/*
 * Lays out the lower part of the equipment screen: a chest with a row of tabs, the lists behind
 * them, the action buttons and two filter panels. bagHalf joins the pieces that the helpers build,
 * and HALF_HEIGHT from heroHalf.ts sets where the chest begins. The vertical places rest on
 * BEHIND_BAR and ACTIONS_HEIGHT, so lists, buttons and panels move together when either changes.
 * The grids, the filter panels and the choice template start inactive and have to be switched on.
 */
import { PALE, type Tone } from '#bundles/kit/colors';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { redPoint } from '#bundles/kit/itemCell';
import type { EdgeDistances, LayoutText } from '#bundles/kit/options';
import { withChildren } from '#bundles/kit/slots';
import { fitted } from '#bundles/kit/texts';
import { type BareUi, part } from '#bundles/kit/Ui';
import { HALF_HEIGHT } from '#bundles/screens/equip/heroHalf';
import { lineupScroll } from '#bundles/screens/glyphs/glyphTab';
import type { Part, Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/** The chest runs on behind the city's bottom bar, which covers this much of it. */
const BEHIND_BAR = 230;
/**
 * A button of 92 with 12 below it and 12 above it.
 */
const ACTIONS_HEIGHT = 116;
const ACTION_ROW = { bottom: 12 };
/**
 * The bottom edge comes to 230 + 116 + 8 = 354. The lining behind the lists is drawn 6 further out
 * on each side, and the glyph list replaces the bottom with 238 to run down past the button row.
 */
const LIST_EDGES = { left: 30, right: 30, top: 122, bottom: BEHIND_BAR + ACTIONS_HEIGHT + 8 };

/**
 * The gold plate for the chosen tab has the size of the dark one and comes before icon and label,
 * so both stay visible on top of it.
 */
function tab(ui: BareUi, name: string, icon: string, text: LayoutText, anchors: Part[] = []): Piece {
  // Four tabs and three gaps of 12 fill 4 * 246 + 3 * 12 = 1020, the 1080 of the chest less 30 at
  // either side.
  const size = { w: 246, h: 96 };
  return ui.node(
    { name, picture: 'kit/button/dark', ...size, with: anchors },
    ui.sprite('kit/button/gold', { name: 'choose', ...size, active: false }),
    ui.sprite(`MorvBundle/Equip/${icon}`, { x: -72, y: 6, w: 76, h: 76 }),
    ui.label(text, { name: 'Label', ...fitted(140, 70, 38), look: 'title', x: 40, y: 4 }),
    redPoint(ui, { x: 110, y: 38 }),
  );
}

/**
 * Anything passed in `more` becomes a child of the list, beside the note for an empty list, and so
 * is shown and hidden along with it.
 */
function grid(ui: BareUi, name: string, icon: string, empty: LayoutText, ...more: Piece[]): Piece {
  const list = ui.list({
    name,
    w: 1020,
    h: 560,
    edges: LIST_EDGES,
    columns: 6,
    gapX: 14,
    gapY: 14,
    margin: 14,
    active: false,
  });
  // Has its own inactive state inside the list: switching on the list alone does not show it.
  const note = ui.node(
    { name: 'empty', active: false },
    ui.sprite('kit/glow', { y: 80, w: 420, h: 340, color: '#9655ee', opacity: 150 }),
    ui.sprite(`MorvBundle/Equip/${icon}`, { y: 80, w: 190, h: 190, opacity: 190 }),
    ui.label(empty, { ...fitted(900, 130, 40), y: -100, wrap: true, color: PALE }),
  );
  return withChildren(list, note, ...more);
}

/** Stands where the other tabs have their buttons. */
const bagHint = (ui: BareUi): Piece =>
  ui.label('equipBagHint', { ...fitted(900, 60, 36), color: '#ffe9b0', edges: { bottom: -92 } });

/**
 * BtnLevelUp and BtnFenjie share the middle of the row, so they would cover each other if both
 * were shown.
 */
function actions(ui: BareUi): Piece {
  // Buttons stand in the common row unless they bring their own edges. BtnHeCheng2 does: a top of
  // -112 with a height of 92 leaves 20 between it and the chest.
  const button = (name: string, text: LayoutText, tone: Tone, x: number, edges: EdgeDistances = ACTION_ROW) =>
    ui.button(text, { name, tone, x, w: 300, h: 92, edges, caption: {} }, redPoint(ui, { x: 138, y: 36 }));
  // The height matches the edges: 1030 - 236 = 794. The row therefore stands 248 above the chest's
  // lower end and reaches up to 340, just short of the lists at 354.
  return ui.node(
    { name: 'BottomButtons', w: 1080, h: 794, edges: { top: 0, bottom: BEHIND_BAR + 6 } },
    ui.button(
      'equipFilter',
      { name: 'BtnAll', tone: 'blue', x: -370, w: 280, h: 92, edges: ACTION_ROW, caption: { x: 28, w: 170 } },
      ui.sprite('MorvBundle/Equip/filter', { x: -82, y: 4, w: 52, h: 52 }),
    ),
    button('BtnLevelUp', '', 'green', 0),
    button('BtnHeCheng', '', 'green', 360),
    // It stands in the scene above the chest, which leaves the glyph list a second row.
    button('BtnHeCheng2', 'lineupsynthesis', 'green', 370, { top: -112 }),
    button('BtnFenjie', 'equipDismantle', 'red', 0),
  );
}

/**
 * Four choices with gaps of 12 fill the 972 of a filter grid: 4 * 234 + 3 * 12.
 */
const CHOICE = { w: 234, h: 84 };

/**
 * The caption exists twice under the same name, once on the plain plate and once on the gold one
 * that covers it, so both need the same words. The icon comes last to stay above either plate.
 */
const choiceTemplate = (ui: BareUi): Piece =>
  ui.node(
    { name: 'btnCell', picture: 'kit/panel/row', ...CHOICE, active: false },
    ui.text('', { name: 'name', w: 160, h: 72, fontSize: 30, wrap: true, x: 26 }),
    ui.node(
      { name: 'choose', picture: 'kit/button/gold', ...CHOICE, active: false },
      ui.text('', { name: 'name', ...fitted(160, 72, 30), wrap: true, x: 26, y: 3 }),
    ),
    ui.sprite('', { name: 'icon', x: -84, w: 56, h: 56, active: false }),
  );

/** Opens upwards from the filter button. */
function filterPanel(ui: BareUi, name: string, familyRows: number): Piece {
  const pitch = CHOICE.h + 12;
  // Heights count upwards from the panel's lower edge, and each value is the top of a grid. Three
  // family rows give 3 * 96 + 24 = 312.
  const familyTop = familyRows * pitch + 24;
  // Leaves room for two rows of slots and 56 for the family title: 312 + 192 + 56 = 560. A third
  // row of slots would run into that title.
  const slotTop = familyTop + 2 * pitch + 56;
  // The last 76 hold the slot title, which makes the panel 636 high for three family rows and 540
  // for two.
  const h = slotTop + 76;
  // The grid hangs from y and grows downwards; its title is centred 28 above, in the middle of the
  // 56 left free.
  const row = (rowName: string, title: LayoutText, y: number) => [
    ui.label(title, { x: -480, y: y + 28, w: 400, anchor: [0, 0.5], fontSize: 32, look: 'faint' }),
    ui.grid({ name: rowName, y, w: 972, anchor: [0.5, 1], columns: 4, gapX: 12, gapY: 12 }),
  ];
  // MaskBg is far larger than the panel and comes first, so it lies behind. The plate carries a
  // TouchBlocker so that touches on the panel stop there instead of going through to MaskBg.
  return ui.node(
    {
      name,
      w: 1040,
      h,
      anchor: [0.5, 0],
      edges: { bottom: BEHIND_BAR + ACTIONS_HEIGHT + 10 },
      active: false,
    },
    ui.node({ name: 'MaskBg', w: 1400, h: 5000 }),
    ui.node({ picture: 'kit/panel', w: 1040, h, anchor: [0.5, 0], with: [part(TouchBlocker)] }),
    ...row('layout_1', 'equipFilterSlot', slotTop),
    ...row('layout_2', 'equipFilterFamily', familyTop),
  );
}

/** The chest under the hero: four tabs, their lists and their actions. */
export const bagHalf = (ui: BareUi): Piece =>
  ui.node(
    {
      name: 'UIBottom',
      picture: 'MorvBundle/Equip/chest',
      w: 1080,
      h: 1030,
      edges: { top: HALF_HEIGHT, bottom: 0 },
    },
    ui.node({
      picture: 'MorvBundle/Equip/lining',
      edges: { ...LIST_EDGES, left: 24, right: 24, top: 116, bottom: LIST_EDGES.bottom - 6 },
    }),
    ui.row(
      { name: 'btnNode', gapX: 12, anchor: [0, 0.5], edges: { left: 30, top: 10 } },
      tab(ui, 'equipBtn', 'tabEquip', 'equipTabGear'),
      tab(ui, 'gemstoneBtn', 'tabGems', 'equipTabGems', [guideAnchor('4003', 2)]),
      tab(ui, 'lineupBtn', 'tabGlyphs', 'lineup'),
      tab(ui, 'bagBtn', 'tabBag', 'equipTabBag'),
    ),
    grid(ui, 'equipScroll', 'tabEquip', 'equipNoPieces'),
    grid(ui, 'gemstoneScroll', 'tabGems', 'equipNoGems'),
    lineupScroll(ui, { ...LIST_EDGES, left: 24, right: 24, bottom: BEHIND_BAR + 8 }),
    grid(ui, 'bagScroll', 'tabBag', 'equipNoItems', bagHint(ui)),
    actions(ui),
    filterPanel(ui, 'BtnLayout', 3),
    filterPanel(ui, 'equipBtnLayout', 2),
    choiceTemplate(ui),
  );
