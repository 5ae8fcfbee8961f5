/*
 * Lays out the end of a battle for victory and defeat alike, with both outcomes in one tree. The
 * parts that depend on the outcome mostly start inactive: the boss record, the patrol income, the
 * ways to grow stronger, the regroup button, the celebration and the victory title. Code that
 * shows the screen has to switch on what fits and can find the parts by their names. `BUTTONS_Y`,
 * `LINE_Y` and `TITLE_Y` come from the shared end screen and keep these pieces in line with its
 * forms.
 */
import {
  BUTTONS_Y,
  celebration,
  droppingStar,
  endScreen,
  failForm,
  LINE_Y,
  TITLE_Y,
  title,
  victoryForm,
} from '#bundles/battle/hud/endScreen';
import { hudArt, resultArt } from '#bundles/battle/hud/pieces';
import { adSign, freeTag } from '#bundles/kit/adSign';
import type { Art } from '#bundles/kit/art';
import { upArrow } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { Item } from '#main/player/items/Item';

/**
 * Left, middle, right. The middle star is larger and stands higher, and the outer two lean by
 * opposite angles.
 */
const STARS = [
  { ...square(200), x: -200, y: -30, angle: 16 },
  { ...square(250), y: 24 },
  { ...square(200), x: 200, y: -30, angle: -16 },
];
/**
 * Buttons at x -225 and 225 are 400 wide, which leaves a gap of 50 between them.
 */
const BUTTON = { w: 400, h: 136, size: 56, y: BUTTONS_Y };

function stars(ui: BareUi): Piece {
  // The same places serve sockets and stars, so each star comes to rest in its own socket. All the
  // sockets precede the stars in the child list. The last argument of `droppingStar` grows from
  // left to right: 0.48, 0.72, 0.96.
  return ui.node(
    { name: 'Stars', y: TITLE_Y + 196 },
    ...STARS.map((place) => ui.sprite(resultArt('starSocket'), place)),
    ...STARS.map((place, i) => droppingStar(ui, { name: `Stars_${i + 1}`, ...place }, 0.48 + 0.24 * i)),
  );
}

/** Covers the grid of rewards, which a battle against a boss leaves empty. */
function bossRecord(ui: BareUi): Piece {
  // Anchored at the left, so the three lines begin at -30, right of the boss, and end at 410,
  // inside the case's half width of 440.
  const line = { w: 440, x: -30, anchor: [0, 0.5], wrap: false } as const;
  // `ClaimHint` hangs below the case, from -311 to -481 while the case ends at -182, yet it is a
  // child so that it appears and disappears with the record.
  return ui.sprite(
    resultArt('trophyCase'),
    { name: 'Layout', w: 880, h: 364, active: false },
    ui.sprite('kit/glow', { ...square(400), x: -222, color: '#ff9a5e', opacity: 190 }),
    ui.node({ name: 'BossStand', w: 280, h: 250, x: -222, y: -152 }),
    ui.text('', { name: 'BossName', look: 'light', fontSize: 50, ...line, h: 70, y: 116 }),
    ui.text('', { name: 'Label1', look: 'gold', fontSize: 68, outlineWidth: 6, ...line, h: 96, y: -2 }),
    ui.text('', { name: 'Label2', look: 'light', fontSize: 42, ...line, h: 60, y: -96 }),
    ui.sprite(
      'kit/panel/dark',
      { name: 'ClaimHint', w: 960, h: 170, y: -396 },
      ui.sprite(hudArt('chestOpen'), { ...square(130), x: -350, y: 4 }),
      ui.label('end_claimAtBoss', { look: 'light', fontSize: 40, w: 680, h: 130, x: 80 }),
    ),
  );
}

function patrolIncome(ui: BareUi): Piece {
  // The item id names the node and also picks the picture. Both texts are called `lab`, so a
  // lookup must go through the item's node first.
  const income = (itemId: string, x: number) =>
    ui.node(
      { name: itemId, x, y: -34 },
      ui.sprite(`PropIcon/item/item_${itemId}`, square(76)),
      ui.rich('', {
        name: 'lab',
        look: 'light',
        fontSize: 38,
        x: 48,
        anchor: [0, 0.5],
        maxWidth: 340,
        align: 'left',
      }),
    );
  // The coins' text starts at -312 and its `maxWidth` of 340 stops it at 28, just short of the
  // second icon, whose left edge is at 32.
  return ui.node(
    { name: 'hourRewards', w: 900, h: 190, y: -460, picture: hudArt('tray'), active: false },
    ui.label('end_patrol', { look: 'gold', fontSize: 40, y: 50 }),
    income(Item.coins, -360),
    income(Item.exp, 70),
  );
}

function waysToGrow(ui: BareUi): Piece {
  // The caption is pushed down to -54 to leave the upper part of the button to the icon, with the
  // arrow in the corner.
  const way = (name: string, text: LayoutText, icon: Art) =>
    ui.button(
      text,
      { name, tone: 'violet', w: 260, h: 200, size: 36, caption: { y: -54, h: 50, outlineWidth: 4 } },
      ui.sprite(icon, { ...square(116), y: 32 }),
      upArrow(ui, { name: 'Up', ...square(64), x: 100, y: 72 }),
    );
  // Three buttons of 260 and two gaps of 40 make a row 860 wide.
  return ui.node(
    { name: 'wybq', y: -500, active: false },
    ui.label('end_growStronger', { name: 'Title', look: 'gold', fontSize: 42, y: 146 }),
    ui.row(
      { name: 'Layout', gapX: 40 },
      way('btn1', 'end_equipment', 'PropIcon/equipment/equip_4_5'),
      way('btn2', 'end_skills', hudArt('book')),
      way('btn3', 'end_gems', 'PropIcon/gem/Icon_gem6'),
    ),
  );
}

/**
 * `BtnSure` and `BtnSureF` occupy the same spot, so only one of them may be active at a time; the
 * screen starts with `BtnSure`.
 */
export default bare((ui) =>
  endScreen(
    ui,
    [bossRecord(ui)],
    victoryForm(ui, stars(ui), ui.text('', { name: 'WallHealth', look: 'light', fontSize: 40, y: LINE_Y })),
    failForm(ui, 'end_defeat', 'end_tryAgain'),
    patrolIncome(ui),
    waysToGrow(ui),
    ui.button(
      'end_double',
      { name: 'BtnDoubleFree', ...BUTTON, x: -225, caption: { x: 44, w: 260 } },
      adSign(ui, { ...square(76), x: -134, y: 6 }),
      freeTag(ui, { x: -164, y: 74 }),
      ui.text('', { name: 'DoubleNum', look: 'light', fontSize: 30, w: 400, y: -106 }),
    ),
    ui.button('end_collect', { name: 'BtnSure', ...BUTTON, x: 225, tone: 'green' }),
    ui.button('end_regroup', { name: 'BtnSureF', ...BUTTON, x: 225, tone: 'blue', active: false }),
    celebration(ui, { name: 'fx_shengli_004', active: false }),
    title(ui, 'end_victory', '#fff08a', { name: 'ArtTitleVictory', active: false }),
  ),
);
