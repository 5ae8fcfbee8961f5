/*
 * Builds the page of a prize wheel as one tree of pieces, with everything placed by fixed offsets
 * from the middle of its parent. Prizes, beams and lamps all take their places from the same
 * sector angle, so they stay in step when the number of slots changes. Labels, icons and counters
 * are created empty, and their `as` and `node` names, like the `tap` names, go through a `Ui`
 * typed by `SkillResearchCmpt`. The page and several of its parts start hidden.
 */
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import type { LayoutText, TappableOptions } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square, withCaption } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { times } from '#bundles/scenes/backdrop';
import { POINTER_REACH, WHEEL_REACH } from '#bundles/screens/research/pictures';
import { art } from '#bundles/screens/research/pieces';
import type { Piece } from '#engine/layout';
import { SECTOR, SLOTS } from '#game/events/research/researchRules';
import type { SkillResearchCmpt } from '#game/events/research/SkillResearchCmpt';

type Screen = Ui<SkillResearchCmpt>;

/**
 * The dial and the beams share this square, so a beam turned about the middle still lies exactly
 * over its sector.
 */
const DIAL = square(2 * WHEEL_REACH);

/** Clockwise from the top. */
function onCircle(degrees: number, radius: number) {
  // Sine goes to x and cosine to y, with y growing upwards, so 0 degrees is the top. For example,
  // 90 degrees at radius 282 gives x 282 and y 0, the right-hand side.
  const turn = (degrees * Math.PI) / 180;
  return { x: radius * Math.sin(turn), y: radius * Math.cos(turn) };
}

/**
 * Names count from 1 while the index counts from 0, so index 0 is `item1`, at the top. The hidden
 * `grand` group comes first so that its rays stay behind the item.
 */
const slot = (ui: Screen, index: number): Piece =>
  ui.node(
    { name: `item${index + 1}`, ...onCircle(index * SECTOR, 282) },
    ui.node(
      { name: 'grand', ...HIDDEN },
      turningRays(ui, 270, { speed: 30, glow: true }),
      ui.label('research_grand', { y: 88, ...oneLine(150, 32), look: 'gold' }),
    ),
    ui.use(item, { name: 'item', scale: 0.88 }),
  );

/**
 * The half step puts each lamp between two slots. Odd and even lamps fade in opposite directions,
 * which alternates all the way round only if `SLOTS` is even.
 */
const lamp = (ui: Screen, index: number): Piece =>
  ui.sprite('kit/glow', {
    ...onCircle((index + 0.5) * SECTOR, 404),
    ...square(110),
    color: '#5cf2d0',
    glow: true,
    with: [looping(1.6, { opacity: index % 2 ? [255, 30, 255] : [30, 255, 30] })],
  });

/**
 * The order is the stacking order: glow, dial, beams, lamps, prizes, and the pointer on top. Slots
 * run clockwise but a positive angle turns the other way, hence the minus in the beam's angle;
 * without it `select2` would light the wrong side of the wheel.
 */
const wheel = (ui: Screen): Piece =>
  ui.node(
    { node: 'wheelNode', y: 170, ...DIAL },
    turningRays(ui, 1200, { speed: 5, color: '#5cf2d0', opacity: 70, glow: true }),
    ui.sprite(art('dial'), DIAL),
    ui.node(
      { name: 'center' },
      ...times(SLOTS, (i) =>
        ui.sprite(art('beam'), { name: `select${i + 1}`, ...DIAL, angle: -i * SECTOR, ...HIDDEN }),
      ),
    ),
    ...times(SLOTS, (i) => lamp(ui, i)),
    ...times(SLOTS, (i) => slot(ui, i)),
    ui.sprite(art('pointer'), { node: 'pointerNode', ...square(2 * POINTER_REACH) }),
  );

/**
 * `icon` is both the node's name and the name of its picture. `options` is spread last, so it
 * supplies x and can also override the name, height and size set here.
 */
const sideButton = (
  ui: Screen,
  icon: string,
  text: LayoutText,
  options: TappableOptions<SkillResearchCmpt>,
  ...more: Piece[]
): Piece =>
  ui.tappable(
    { name: icon, y: 560, ...withCaption(140, 92), ...options },
    ui.sprite(art(icon), square(124)),
    ui.label(text, { y: -68, ...oneLine(140, 34), look: 'title' }),
    ...more,
  );

const drawButton = (ui: Screen): Piece =>
  ui.button(
    '',
    { name: 'draw', tap: 'draw', y: -370, w: 400, h: 160 },
    ui.text('', { as: 'btnLabel', y: 34, ...oneLine(360, 52), look: 'title' }),
    ui.row(
      { y: -30, w: 230, h: 54, gapX: 8, picture: 'kit/pill', paddingLeft: 24, paddingRight: 28 },
      ui.sprite('', { as: 'drawCostIcon', ...square(52) }),
      ui.rich('', { as: 'drawCostLabel', look: 'light', fontSize: 36 }),
    ),
    redPoint(ui, { node: 'redDraw', x: 188, y: 70 }),
  );

/**
 * The label has the same position as the bar and is listed after it, so the text lies over the
 * bar. The bar's left edge is at -52 - 295 = -347, which is why the title above starts at -346.
 */
const pointsBar = (ui: Screen): Piece =>
  ui.node(
    { name: 'points', y: -586, w: 1000, h: 136, picture: art('glass') },
    ui.sprite('PropIcon/item/item_DailyActivity', { x: -420, ...square(108) }),
    ui.label('research_points', { x: -346, y: 32, ...oneLine(590, 32), anchor: FROM_LEFT, align: 'left' }),
    ui.bar({ as: 'activityProgress', x: -52, y: -26, w: 590, h: 48 }),
    ui.rich('', { as: 'activityLabel', x: -52, y: -26, look: 'light', fontSize: 32 }),
    ui.button(
      '',
      { name: 'claim', tap: 'getActivityReward', tone: 'green', x: 374, w: 200, h: 104 },
      ui.sprite('PropIcon/item/item_Event_SR_draw', { x: -38, y: 4, ...square(80) }),
      ui.text('', { as: 'activityCountLabel', x: 46, y: 4, ...oneLine(76, 46), look: 'title' }),
      redPoint(ui, { node: 'redActivity', x: 92, y: 44 }),
    ),
  );

export const wheelPage = (ui: Screen): Piece =>
  ui.node(
    { name: 'Node2', node: 'Node2', w: 1080, h: 1360, y: -252, ...HIDDEN },
    wheel(ui),
    ui.node(
      { y: 662, w: 900, h: 64, picture: 'kit/pill' },
      ui.rich('', { as: 'drawCountLabel', look: 'gold', fontSize: 32 }),
    ),
    sideButton(ui, 'odds', 'research_odds', { tap: 'onTapHelp2', x: -450 }),
    sideButton(
      ui,
      'packs',
      'research_packs',
      { tap: 'onTapShop', x: 450 },
      redPoint(ui, { node: 'redPack', x: 50, y: 46 }),
    ),
    drawButton(ui),
    pointsBar(ui),
    ui.checkbox('research_ten', { as: 'isTen', tap: 'onTapToggleTen', look: 'light', x: -366, y: -370 }),
    ui.checkbox('research_skip', { as: 'isSkip', tap: 'onTapToggleSkip', look: 'light', x: 370, y: -370 }),
    ui.node(
      { node: 'hundredGMNode', x: -366, y: -456, ...HIDDEN },
      ui.checkbox('research_hundred', { as: 'hundredGM', tap: 'onTapToggleHundred', look: 'light' }),
    ),
    ui.rich('', { as: 'drawLeftLabel', y: -484, look: 'light', fontSize: 30 }),
  );
