/*
 * Builds the shared layout of the race screens: the page with its board and bottom bar, the tier
 * rows, the podium and the banner in the hub. Each builder takes the screen's `Ui` and returns
 * pieces, and the names in `as`, `node`, `in` and `nodeIn` tie them to the fields of the component
 * that fills them. Where a builder serves several components, `Ui.sharing` narrows `own` to what
 * they have in common. Texts and sprites left empty here are filled in by that component.
 */
import { looping } from '#bundles/battle/wall/motion';
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import type { Art } from '#bundles/kit/art';
import { timePill } from '#bundles/kit/eventPage';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { Common, LayoutText, TapMethod, TappableOptions } from '#bundles/kit/options';
import { HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import { BANNER } from '#bundles/screens/tasks/banners';
import { BOARD, closeBar } from '#bundles/screens/tasks/page';
import { FRAME } from '#bundles/screens/tasks/pageArt';
import { cellRow } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import { Flow } from '#engine/widgets/Flow';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import type { limitActivityItemBoxCmpt } from '#game/events/races/limitActivityItemBoxCmpt';
import { PodiumStep } from '#game/events/races/PodiumStep';
import type { RankTierRow } from '#game/events/shared/RankTierRow';

export const ROW_WIDTH = 880;

/**
 * The name must match an entry under `Races/` in the pictures of this folder: `raceArt('cup1')`
 * asks for the picture `Races/cup1`.
 */
export const raceArt = (name: string): Art => `MorvBundle/Races/${name}`;

/** A score at the right end of a row. */
export const SCORE = { x: 300, y: 2, ...oneLine(220, 48), look: 'gold', align: 'right' } as const;

/** A whole screen whose pieces are stacked. */
export const racePage = <C>(
  ui: Ui<C>,
  options: Common<C, Flow> & { paddingTop?: number },
  ...pieces: Piece[]
): Piece =>
  ui.widget(Flow, { ...WHOLE, paddingBottom: 36, gapY: 18, with: [part(TouchBlocker)], ...options }, pieces);

export const board = <C>(ui: Ui<C>, ...pieces: Piece[]): Piece =>
  ui.column({ name: 'board', ...BOARD }, ...pieces);

/** The close button, and the tabs beside it. */
export const bottomBar = <C>(ui: Ui<C>, close: TapMethod<C>, ...tabs: Piece[]): Piece =>
  closeBar(ui, close, ui.toggleGroup({ name: 'tabs', w: ROW_WIDTH, h: 132, gap: 14 }, ...tabs));

/** An icon with a caption that leads to a shop. */
export const shopButton = <C>(ui: Ui<C>, icon: Art, text: LayoutText, options: TappableOptions<C>): Piece =>
  ui.tappable(
    { ...square(150), ...options },
    ui.sprite(icon, { ...square(116), y: 14 }),
    ui.label(text, { y: -52, ...oneLine(160, 30) }),
    redPoint(ui, { name: 'Red', x: 52, y: 56 }),
  );

/** The layout of a `RankTierRow`: its cup, its ranks and its rewards, in front of the pieces given. */
export function rankTierRow<C extends RankTierRow>(own: Ui<C>, ...behind: Piece[]): Piece {
  const ui = Ui.sharing<RankTierRow, C>(own);
  // The pieces in `behind` must come first to lie under the rest. The four cups share one spot and
  // all start hidden. They join `cups` in order, so `cups[0]` is the picture `cup1`. The rewards
  // are anchored at their right end, 24 from the row's edge.
  return ui.node(
    { w: ROW_WIDTH, h: 156, picture: 'kit/panel/row' },
    ...behind,
    ...[1, 2, 3, 4].map((n) =>
      ui.sprite(raceArt(`cup${n}`), { nodeIn: 'cups', x: -364, ...square(112), ...HIDDEN }),
    ),
    ui.text('', { as: 'rankText', ...fromLeft(-290, 330, 40), y: 4 }),
    cellRow(ui, { node: 'list1', x: 416, anchor: [1, 0.5] }),
  );
}

/**
 * Indexed by place - 1, like `STEP_PLACES`, so the first place has the tallest step.
 */
const STEP_HEIGHTS = [180, 146, 126] as const;
/**
 * First in the middle, second on the left, third on the right. The steps are 296 wide and 304
 * apart, which leaves a gap of 8.
 */
const STEP_PLACES = [0, -304, 304] as const;

/** The podium's three steps, which stand on the origin. */
export const podiumSteps = <C extends { steps: PodiumStep[] }>(own: Ui<C>): Piece[] => {
  const ui = Ui.sharing<{ steps: PodiumStep[] }, C>(own);
  // The order of the places is also the order in which the steps join `steps`, so index 0 belongs
  // to the winner. `as const` keeps the numbers as the literal types that `podiumStep` demands.
  return ([1, 2, 3] as const).map((place) =>
    ui.use(podiumStep(place), { in: 'steps', x: STEP_PLACES[place - 1] }),
  );
};

/**
 * Everything is measured from the step's foot at y 0. For the first place h is 180: the figure's
 * feet are at 164, a little below the upper edge, its top is at 474 and the name is at 494. The
 * score box sits at h - 96, which on the lowest step is 30, so its lower edge is still 7 above the
 * foot.
 */
function podiumStep(place: 1 | 2 | 3): Piece {
  const h = STEP_HEIGHTS[place - 1];
  const size = place === 1 ? 310 : 270;
  // Each step is a `PodiumStep` of its own, so the names below belong to it and not to the screen.
  // The figure and the score start hidden and the vacant label doesn't, so a step looks empty
  // until it is filled.
  return panel(PodiumStep, (ui) =>
    ui.node(
      { name: `step${place}` },
      ui.sprite(raceArt(`step${place}`), { y: h / 2, w: 296, h }),
      ui.text(String(place), { y: h - 42, look: 'title', fontSize: 60, overflow: 'none' }),
      ui.label('race_vacant', { node: 'topRankNot', y: h + 70, ...oneLine(260, 42) }),
      ui.sprite(`PropIcon/skin/${oldWizard.image}`, {
        as: 'topRankSkin',
        y: h - 16,
        anchor: [0.5, 0],
        ...square(size),
        ...HIDDEN,
        with: [looping(1.6 + place * 0.2, { scaleY: [1, 1.025, 1] })],
      }),
      ui.rich('', { as: 'topRankName', y: h + size + 4, fontSize: 32, align: 'center', maxWidth: 300 }),
      ui.node(
        { node: 'topRankValueBox', y: h - 96, w: 292, h: 46, picture: 'kit/pill', ...HIDDEN },
        ui.text('', { as: 'topRankValue', ...oneLine(284, 30) }),
      ),
    ),
  );
}

/** A race's banner in the hub, which is its button. */
export function hubBanner<C extends limitActivityItemBoxCmpt>(own: Ui<C>, y = 0): Piece {
  const ui = Ui.sharing<limitActivityItemBoxCmpt, C>(own);
  // Every text starts at -448 and ends by 72, which leaves the right side to the painted emblem.
  // What follows the spread wins, so the title turns gold in spite of the `light` given here.
  const left = (w: number, fontSize: number) => ({ ...fromLeft(-448, w, fontSize), look: 'light' }) as const;
  // `y` comes after `FRAME`, so the argument decides the height at which the banner hangs. The
  // picture `bg` lies beneath the frame, and the pitch has room for two lines of 42 in its 96.
  return ui.tappable(
    { name: 'raceBanner', ...FRAME, y, tap: 'onTap', transition: 'color' },
    ui.sprite('', { as: 'bg', ...BANNER }),
    ui.sprite('MorvBundle/Tasks/frame', FRAME),
    ui.text('', { as: 'limitName', ...left(520, 76), y: 136, look: 'gold', outlineWidth: 7 }),
    ui.text('', { as: 'pitch', ...left(500, 34), y: 36, h: 96, lineHeight: 42, wrap: true }),
    ui.text('', { as: 'limittime', ...left(500, 30), y: -80 }),
    timePill(ui, { x: -190, y: -150, w: 540, h: 66 }, { as: 'status', fontSize: 32 }),
    redPoint(ui, { node: 'redIcon', x: 462, y: 184, ...square(60) }),
  );
}
