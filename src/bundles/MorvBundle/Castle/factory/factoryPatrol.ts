/*
 * Popup for the workshop's patrol: an animated march, three earning rates, the progress and loot
 * of the patrol, and a row for quick sweeps. The helpers each return a piece for the body and
 * share one builder typed to the component, so their bindings and tap names refer to the same
 * instance. The scenery scrolls to the left while wagon and guards stay in place, which makes them
 * seem to move ahead.
 */
import { wave } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText, TextOptions } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import factoryHero from '#bundles/MorvBundle/Castle/factory/factoryHero';
import { type Backdrop, times, WIDTH } from '#bundles/scenes/backdrop';
import { halo, moved, prop, shown } from '#bundles/scenes/staging';
import {
  duskSky,
  loads,
  MARCH_COLORS,
  MARCH_HEIGHT,
  road,
  wagon,
  wheel,
  woods,
} from '#bundles/screens/workshop/march';
import { framedScene, pointingHand, price } from '#bundles/screens/workshop/pieces';
import type { Piece } from '#engine/layout';
import { FactoryPatrolMainCmpt } from '#game/castle/workshop/patrol/FactoryPatrolMainCmpt';

type PatrolUi = Ui<FactoryPatrolMainCmpt>;

/**
 * Ground line for the wagon and the guards, so both keep their feet on the road when it moves.
 */
const ROAD_Y = -204;
/**
 * The tick marks on the progress bar are worked out from this size.
 */
const BAR = { w: 880, h: 64 };

/**
 * Scrolls a strip without end. Two copies stand WIDTH - 1 apart, so when the offset wraps to 0 the
 * second copy is exactly where the first one begins again, and the overlap of 1 hides the seam. At
 * speed 100 the strip has moved 250 to the left after 2.5 seconds, if it hasn't wrapped before.
 */
function passing(ui: PatrolUi, strip: Backdrop, speed: number): Piece {
  const picture = shown(strip);
  // Converts a top measured down from the scene's upper edge into a centre measured up from its
  // middle. In a scene 400 high, a strip with top 100 and height 200 would get 200 - 100 - 100 =
  // 0.
  return ui.node(
    { y: MARCH_HEIGHT / 2 - strip.top - strip.height / 2 },
    moved((time) => ({ x: -((time * speed) % (WIDTH - 1)) }), picture, ui.node({ x: WIDTH - 1 }, picture)),
  );
}

/**
 * Fills the component's `boxes` list with an empty node first and the loads after it, so index 0
 * is the bare wagon and index 1 the first load.
 */
function loadedWagon(ui: PatrolUi): Piece {
  // One piece used for both wheels, so they turn in step, a full turn in about 2.8 seconds.
  const turning = moved((time) => ({ angle: time * 130 }), prop(wheel));
  // The angle jumps from 90 back to 0 on each repeat, at the moment when the star is at its
  // smallest.
  const twinkle = looping(1.2, { scale: [0.3, 1, 0.3], angle: [0, 45, 90] });
  // Goes into the last load alone, so the star shows and hides with it.
  const sparkle = ui.sprite('kit/star', { x: 56, y: 226, w: 44, h: 44, with: [twinkle] });
  // The wheels stay outside the moving node: the body sways by 2 while they keep to the road.
  return ui.node(
    { x: -270, y: ROAD_Y, scale: 1.15 },
    ui.sprite('kit/shadow', { w: 280, h: 36 }),
    moved(
      (time) => ({ y: 2 * wave(time * 2.5) }),
      ui.node({ nodeIn: 'boxes' }),
      ...loads.map((load, i) =>
        ui.node({ nodeIn: 'boxes' }, prop(load, MARCH_COLORS), ...(i === loads.length - 1 ? [sparkle] : [])),
      ),
      prop(wagon, MARCH_COLORS),
      ui.node({ x: -140, y: 164 }, halo('#ffc860')),
    ),
    ...[-66, 66].map((x) => ui.node({ x, y: 40 }, turning)),
  );
}

/**
 * Listed from back to front. The woods pass at 30 and the road at 100, which gives depth. The
 * guards stand at x -20, 170 and 360, the middle one 14 lower.
 */
const march = (ui: PatrolUi): Piece =>
  framedScene(
    ui,
    MARCH_HEIGHT,
    shown(duskSky),
    passing(ui, woods, 30),
    passing(ui, road, 100),
    loadedWagon(ui),
    ...times(3, (i) => ui.use(factoryHero, { x: -20 + i * 190, y: ROAD_Y - (i % 2) * 14, scale: 1.3 })),
    ui.label('patrol_pitch', { as: 'pitch', look: 'light', fontSize: 42, x: 30, y: 190, w: 880, h: 60 }),
    ui.tappable({ name: 'info', picture: 'kit/icon/help', x: -478, y: 190, w: 88, h: 88, tap: 'onInfo' }),
  );

/**
 * Three of these at 280 with two gaps of 20 fill the 880 of the popup's other rows. The value is
 * spread after the font size, so a caller may change it.
 */
const rate = (
  ui: PatrolUi,
  caption: LayoutText,
  icon: Art,
  value: TextOptions<FactoryPatrolMainCmpt>,
): Piece =>
  ui.sprite(
    'kit/panel/dark',
    { w: 280, h: 116 },
    ui.label(caption, { color: '#d9d0f5', fontSize: 28, w: 250, h: 36, y: 30 }),
    price(ui, icon, { fontSize: 40, ...value }, { y: -14 }),
  );

/**
 * Seven ticks cut the bar into eight equal parts: (880 - 8) / 8 gives steps of 109, from -327
 * through 0 to 327. The loot row and the patrolNoEarn label lie in the same inset, so one has to
 * give way to the other.
 */
const patrol = (ui: PatrolUi): Piece =>
  ui.column(
    { node: 'patrolNode', gapY: 20 },
    ui.bar(
      { as: 'pb', ...BAR, tone: 'gold' },
      ...times(7, (i) =>
        ui.sprite('kit/shade', {
          x: ((i - 3) * (BAR.w - 8)) / 8,
          w: 4,
          h: BAR.h - 10,
          color: '#1b1730',
          opacity: 90,
        }),
      ),
      ui.text('', { as: 'pbDesc', look: 'light', bitmap: true, fontSize: 38, w: 820, h: 56 }),
    ),
    ui.sprite(
      'kit/panel/inset',
      { w: 880, h: 246 },
      ui.row({ node: 'list1', w: 645, h: 210, gapX: 15, grows: false, fromStart: false }),
      ui.label('patrolNoEarn', { node: 'noEarnNode', look: 'faint', fontSize: 40, w: 820, h: 160 }),
    ),
    ui.button('Claim', { node: 'claimBtn', w: 380, h: 116, tap: 'onReward' }),
  );

/**
 * The text column grows into what the 270 wide button and the paddings leave, 534 of 880. The
 * checkbox calls showSweep, so a change of mode can redraw the row before anything is spent.
 */
const sweep = (ui: PatrolUi): Piece =>
  ui.row(
    {
      node: 'sweepNode',
      picture: 'kit/panel/row',
      w: 880,
      h: 210,
      gapX: 16,
      paddingLeft: 32,
      paddingRight: 28,
    },
    ui.column(
      { grow: 1, align: 'start', gapY: 6 },
      ui.label('patrol_sweep', { fontSize: 46 }),
      ui.text('', { as: 'sweepLevel', look: 'faint', fontSize: 32 }),
      ui.row(
        { node: 'psInfoGroup', gapX: 14 },
        ui.text('', { as: 'lab_time', overflow: 'none', fontSize: 34 }),
        ui.text('', { as: 'lab_quickTime', look: 'good', overflow: 'none', fontSize: 38 }),
        ui.button(
          '',
          { node: 'addBtn', tone: 'green', w: 60, h: 60, tap: 'onAdd' },
          ui.sprite('kit/icon/plus', { w: 36, h: 36, y: 3 }),
        ),
      ),
      ui.checkbox('patrol_tenTimes', { as: 'toggleTen', tap: 'showSweep' }),
    ),
    ui.button(
      '',
      {
        name: 'quickSweepBtn',
        tone: 'blue',
        w: 270,
        h: 140,
        tap: 'onQuickSweep',
        with: [guideAnchor('2003')],
      },
      ui.label('challenge_sweep', { look: 'title', fontSize: 46, y: 28, w: 230, h: 60 }),
      price(ui, 'PropIcon/item/item_20002', { as: 'psCostLabel' }, { y: -26 }),
    ),
  );

/**
 * The hand is passed beside the body, so it floats over the popup and takes no room in the flow.
 * The item panel goes to the component as the prefab for its loot.
 */
export default panel(
  FactoryPatrolMainCmpt,
  (ui) =>
    popup(
      ui,
      {
        title: 'patrol_title',
        close: 'doClose',
        body: [
          march(ui),
          ui.row(
            { gapX: 20 },
            rate(ui, 'patrol_gold', 'PropIcon/item/item_10002', { as: 'lab_10002' }),
            rate(ui, 'patrol_exp', 'PropIcon/item/item_20001', { as: 'lab_20001' }),
            rate(ui, 'patrol_bonus', 'kit/star', { as: 'starBonus', look: 'gold' }),
          ),
          patrol(ui),
          sweep(ui),
        ],
      },
      pointingHand(ui, { as: 'shoushi', x: 170, y: -402 }),
    ),
  () => ({ itemPrefab: item }),
);
