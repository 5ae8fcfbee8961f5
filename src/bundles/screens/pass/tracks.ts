// The three lanes of rewards that the pass and the funds share, with their heads and rows.

import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import type { Common, LabelOptions, LayoutText, TapMethod, TextOptions } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { passArt, twoForms } from '#bundles/screens/pass/pieces';
import { seal } from '#bundles/screens/recharge/pieces';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { FundRewardItemCmpt } from '#game/recharge/funds/FundRewardItemCmpt';
import type { FundRowView } from '#game/recharge/funds/FundRowView';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { ProgressLine } from '#game/recharge/ProgressLine';
import type { PassWordItemCmpt } from '#game/recharge/pass/PassWordItemCmpt';
import { RewardSlot } from '#game/recharge/RewardSlot';

/**
 * Positions in a row count from its middle, so its edges are at -465 and 465.
 */
export const LIST_WIDTH = 930;
/**
 * With `MEDAL` = 132 the medal spans -452 to -320, left of the first lane, which begins at -301.
 */
export const MEDAL_X = -386;
/**
 * In the order of the lanes, since `trackHeads` picks the name by the lane's number.
 */
export const TRACK_NAMES = ['free', 'pass_advanced', 'pass_luxury'] as const;

const LANE_WIDTH = 246;
const LANES = [0, 1, 2] as const;
const ROW_GAP = 12;
const MEDAL = 132;
const HEAD_HEIGHT = 216;

/**
 * Gives -178, 79 and 336. Lanes are 246 wide and 257 apart, so 11 points stay between them, and
 * the last one ends at 459, just inside the row.
 */
const laneX = (lane: number) => -178 + 257 * lane;

/**
 * Builds one reward cell. The order is the stacking: reward, `holders`, claimed veil, lock, claim
 * tag, and the tap area on top so that nothing covers it. The veil, lock, tag and tap area start
 * hidden, and the component reaches them through the fields they are bound to.
 */
function slot<C extends RewardSlot>(
  own: Ui<C>,
  lane: number,
  pitch: number,
  claimArea: Piece,
  ...holders: Piece[]
): Piece {
  const ui = Ui.sharing<RewardSlot, C>(own);
  const size = { w: LANE_WIDTH, h: pitch - ROW_GAP };
  return ui.node(
    { name: `lane${lane}`, x: laneX(lane), ...size, picture: passArt(`lane${lane}`) },
    ui.use(item, { as: 'item', y: 4 }),
    ...holders,
    ui.node(
      { name: 'claimedMark', node: 'claimedMark', ...size, picture: passArt('veil'), ...HIDDEN },
      ui.sprite('', { as: 'stamp', w: 200, h: 80 }),
    ),
    ui.sprite('kit/icon/lock', { node: 'lock', ...square(66), x: 84, y: 60, ...HIDDEN }),
    ui.node(
      {
        node: 'claimTag',
        picture: 'kit/button/green',
        w: 124,
        h: 52,
        x: -52,
        y: 70,
        angle: 8,
        ...HIDDEN,
        with: [looping(1.2, { scale: [1, 1.1, 1] })],
      },
      ui.label('draw', { ...oneLine(104, 28), y: 3 }),
    ),
    ui.use(claimArea, { node: 'cover', ...size, ...HIDDEN }),
  );
}

/**
 * The method belongs to the component of the `ui` passed in, which need not be the cell's.
 * `passRow` hands in the row's `ui`, while `fundSlot` uses the cell's own.
 */
const tapArea = <C>(ui: Ui<C>, tap: TapMethod<C>): Piece =>
  ui.tappable({ name: 'cover', tap, transition: 'color' });

const medal = <C>(
  ui: Ui<C>,
  art: 'reached' | 'unreached',
  options: Common<C, Component>,
  ...on: Piece[]
): Piece => ui.node({ x: MEDAL_X, ...square(MEDAL), picture: passArt(art), ...options }, ...on);

export const GOAL = oneLine(108, 30);

/** Dims the lanes of a row that isn't reached. */
export const unreachedVeil = <C>(ui: Ui<C>, pitch: number, options: Common<C, Component>): Piece[] => [
  ui.node(
    options,
    ...LANES.map((lane) =>
      ui.sprite(passArt('veil'), { x: laneX(lane), w: LANE_WIDTH, h: pitch - ROW_GAP, opacity: 150 }),
    ),
  ),
];

/** The upper bar joins the row's medal to the one above it. */
export const progressLine = panel(ProgressLine, (ui) => {
  // The fill hangs from the bar's top edge by its anchor, which suits the downward direction.
  const bar = (as: 'upper' | 'lower', y: number, h: number) =>
    ui.bar(
      { name: as, as, y, w: 28, h, direction: 'down' },
      ui.sprite(passArt('line'), { w: 28, h }),
      ui.sprite(passArt('lineFill'), { name: 'Bar', w: 18, h, y: h / 2, anchor: [0.5, 1] }),
    );
  // The free space between two medals plus 8, so a bar reaches 4 points under each. With a pitch
  // of 232 the gap is 108, and the upper bar spans 62 to 170 between medal edges at 66 and 166.
  // The lower bar is a stub a quarter as long.
  const gap = ROW_PITCH.page - MEDAL + 8;
  return ui.node(
    { x: MEDAL_X },
    bar('upper', ROW_PITCH.page / 2, gap),
    bar('lower', 4 - MEDAL / 2 - gap / 8, gap / 4),
  );
});

/**
 * The medals' two forms share one place, and the component chooses between them through
 * `lockedMark` and `unlockedMark`. The veil comes after the lanes so that it dims them, but before
 * the medals, which stay bright.
 */
export function passRow<C extends PassWordItemCmpt>(own: Ui<C>, pitch: number, ...behind: Piece[]): Piece {
  const ui = Ui.sharing<PassWordItemCmpt, C>(own);
  // Same order as `LANES`: the lane's number picks the method of the row that its tap calls.
  const taps = ['onTapFree', 'onTap1', 'onTap2'] as const;
  // A function, because each of the two medals needs a text of its own. Both go into `levels`.
  const level = () => ui.text('', { in: 'levels', ...oneLine(88, 34) });
  return ui.node(
    { w: LIST_WIDTH, h: pitch },
    ...behind,
    ...LANES.map((lane) =>
      ui.use(
        panel(RewardSlot, (inner) => slot(inner, lane, pitch, tapArea(ui, taps[lane]))),
        { in: 'slots' },
      ),
    ),
    ...unreachedVeil(ui, pitch, { node: 'unreachedMark' }),
    medal(ui, 'unreached', { node: 'lockedMark' }, level()),
    medal(ui, 'reached', { node: 'unlockedMark' }, level()),
  );
}

/**
 * Here the cell handles its own tap. The two empty holders come after the reward and before the
 * marks, so their content is veiled along with it.
 */
const fundSlot = (lane: number, pitch: number) =>
  panel(FundRewardItemCmpt, (ui) =>
    slot(
      ui,
      lane,
      pitch,
      tapArea(ui, 'onReceive'),
      ui.node({ node: 'equipHolder' }),
      ui.node({ node: 'gemHolder' }),
    ),
  );

export interface FundRowParts {
  behind?: Piece;
  /** On the medal of an unreached row, and of a reached one. */
  goals?: readonly [Piece, Piece];
  /**
   * Laid over the whole row, medals included. `fundRow` adds no veil itself, so one for unreached
   * rows can be passed here.
   */
  over: readonly Piece[];
}

/**
 * `slice` hands the first goal to the unreached medal and the second to the reached one. Without
 * `goals` both medals stay empty.
 */
export function fundRow<C extends FundRowView>(
  own: Ui<C>,
  pitch: number,
  { behind, goals, over }: FundRowParts,
): Piece {
  const ui = Ui.sharing<FundRowView, C>(own);
  return ui.node(
    { w: LIST_WIDTH, h: pitch },
    ...(behind ? [behind] : []),
    ...LANES.map((lane) => ui.use(fundSlot(lane, pitch), { in: 'cells' })),
    medal(ui, 'unreached', { node: 'lockedMark' }, ...(goals?.slice(0, 1) ?? [])),
    medal(ui, 'reached', { node: 'unlockedMark' }, ...(goals?.slice(1) ?? [])),
    ...over,
  );
}

export interface TrackSale<C> {
  tap: TapMethod<C>;
  /**
   * Passed along with the tap, so that one method can serve both paid tracks.
   */
  data?: string;
  price: TextOptions<C>;
  /** With these the button turns grey and loses its rebate once the track is bought. */
  forms?: Common<C, Component>;
  /**
   * Has an effect only together with `forms`.
   */
  rebate?: TextOptions<C>;
  /** A tag under the button. */
  perk?: LabelOptions<C>;
}

const BUY = { w: 216, h: 92 } as const;

function buyButton<C>(ui: Ui<C>, { tap, data = '', price, forms, rebate }: TrackSale<C>): Piece {
  const label = ui.text('', { ...oneLine(186, 40), look: 'title', y: 4, ...price });
  const name = `${String(tap)}${data}`;
  // Both `forms` and `rebate` are needed for the version with two forms. If either is missing, a
  // plain green button is returned and the other one is ignored.
  if (!forms || !rebate) return ui.button('', { ...BUY, y: -44, tone: 'green', tap, data }, label);
  // Goes inside the green form only, so it disappears along with that form.
  const badge = ui.use(seal(ui, {}, rebate, 'fanli'), { scale: 0.66, x: 80, y: 158 });
  // The price is passed as `over`, so one label serves both forms. The name joins method and data:
  // `onBuy` with `1` would give `onBuy1` and `onBuy1Bought`, which keeps the two tracks apart.
  return twoForms(
    ui,
    { y: -44, ...forms },
    ui.button('', { name, ...BUY, tone: 'green', tap, data }, badge),
    ui.button('', { name: `${name}Bought`, ...BUY, tone: 'grey', tap, data }),
    label,
  );
}

/** The names and prices above the lanes. `corner` stands above the medals. */
export function trackHeads<C>(
  ui: Ui<C>,
  sales: readonly [TrackSale<C>, TrackSale<C>],
  ...corner: Piece[]
): Piece {
  const head = (lane: 0 | 1 | 2, name: LayoutText) => {
    // Lane 0 is free and has no sale, so the paid lanes are shifted by one: lane 1 takes
    // `sales[0]` and lane 2 takes `sales[1]`. Without a sale the head shows a plain pill instead
    // of a button.
    const sale = lane ? sales[lane - 1] : undefined;
    return ui.node(
      { x: laneX(lane), y: -10 },
      ui.sprite(passArt(`lane${lane}`), { w: LANE_WIDTH, h: HEAD_HEIGHT }),
      ui.sprite(passArt(`icon_track${lane}`), { ...square(76), x: -80, y: 52 }),
      ui.label(name, { ...oneLine(150, 36), look: 'title', x: 36, y: 36 }),
      sale
        ? buyButton(ui, sale)
        : ui.node({ ...BUY, h: 72, y: -44, picture: 'kit/pill' }, ui.label('pass_yours', oneLine(180, 34))),
      ...(sale?.perk
        ? [
            ui.node(
              { picture: 'kit/mark', w: 210, h: 50, y: -106 },
              ui.label('', { ...oneLine(194, 30), y: 2, ...sale.perk }),
            ),
          ]
        : []),
    );
  };
  // The heads use the same `laneX` as the rows, so they line up with a list of the same width
  // below them.
  return ui.node(
    { name: 'heads', w: LIST_WIDTH, h: HEAD_HEIGHT + 44 },
    ...LANES.map((lane) => head(lane, TRACK_NAMES[lane])),
    ...corner,
  );
}
