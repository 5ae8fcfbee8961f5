// The frame of the special offers, and of the pass's and the funds' own screens.

import type {
  Common,
  Fields,
  LabelOptions,
  LayoutText,
  SpriteOptions,
  TapMethod,
} from '#bundles/kit/options';
import { FROM_LEFT, square, WHOLE } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import { type OfferScene, TITLE } from '#bundles/screens/pass/art';
import { passArt } from '#bundles/screens/pass/pieces';
import { LIST_WIDTH, MEDAL_X } from '#bundles/screens/pass/tracks';
import { BANNER } from '#bundles/screens/tasks/banners';
import { closeBar, currencyPill } from '#bundles/screens/tasks/page';
import { FRAME } from '#bundles/screens/tasks/pageArt';
import type { Prefab } from '#engine/Asset';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { Flow } from '#engine/widgets/Flow';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import type { PassPanel } from '#game/recharge/pass/PassPanel';

export const BAR = { w: 880, h: 132 } as const;

/** The middle of the banner's calm left half. */
export const TEXT_X = -212;

/**
 * What differs between the offer screens. The lists keep their order, and a later piece lies over
 * an earlier one within the banner.
 */
export interface OfferScreen<C> {
  /** Behind the banner's frame. */
  scenes: readonly Piece[];
  /**
   * Drawn after the frame and the currency pill, so these pieces lie over both.
   */
  onBanner: readonly Piece[];
  /**
   * Placed in a column that takes the height left between the banner and the bottom bar.
   */
  pages: readonly Piece[];
  close: TapMethod<C>;
  /** Beside the close button. */
  bar: Piece;
}

/**
 * Stacks the banner, the pages and the close bar in one flow over the whole screen. Only the pages
 * grow, so the other two keep their height on tall and short screens alike.
 */
export function offerScreen<C>(ui: Ui<C>, { scenes, onBanner, pages, close, bar }: OfferScreen<C>): Piece {
  return ui.widget(
    Flow,
    {
      ...WHOLE,
      picture: passArt('wall'),
      paddingTop: 36,
      paddingBottom: 24,
      gapY: 16,
      with: [part(TouchBlocker)],
    },
    [
      ui.node(
        { name: 'top', ...FRAME },
        ...scenes,
        ui.sprite('MorvBundle/Tasks/frame', FRAME),
        currencyPill(ui, 'credit', { name: 'giftCards', x: 368, y: -148 }),
        ...onBanner,
      ),
      ui.column({ name: 'pages', w: FRAME.w, grow: 1 }, ...pages),
      closeBar(ui, close, bar),
    ],
  );
}

/**
 * `options` comes after `BANNER`, so a caller can bind or hide the scene and even change its size.
 */
export const scene = <C>(ui: Ui<C>, name: OfferScene, options: SpriteOptions<C>, ...on: Piece[]): Piece =>
  ui.sprite(passArt(`scene_${name}`), { ...BANNER, ...options }, ...on);

export const TITLE_PLACE = { ...TITLE, x: TEXT_X, y: 130 } as const;

/**
 * With a width of 470 around `TEXT_X` the text runs from -447 to 23, clear of the props on the
 * right of the scenes.
 */
export const PITCH = { ...fitted(470, 130, 36), x: TEXT_X, y: 4, lineHeight: 44, wrap: true } as const;

export const pitch = <C>(ui: Ui<C>, text: LayoutText, options: LabelOptions<C> = {}): Piece =>
  ui.label(text, { ...PITCH, ...options });

/**
 * Only the pill and its place. The caller adds the text through `on`, and `options` can move it.
 */
export const clock = <C>(ui: Ui<C>, options: Common<C, Component>, ...on: Piece[]): Piece =>
  ui.node({ x: TEXT_X, y: -148, w: 490, h: 68, picture: 'kit/pill', ...options }, ...on);

export const helpButton = <C>(ui: Ui<C>, tap: TapMethod<C>): Piece =>
  ui.tappable({ name: 'help', picture: 'kit/icon/help', x: 430, y: 150, ...square(72), tap });

/** A dark panel that takes the free height. */
export const board = <C>(ui: Ui<C>, options: Common<C, Flow> & Fields<Flow>, ...pieces: Piece[]): Piece =>
  ui.column(
    {
      picture: 'kit/panel/dark',
      w: FRAME.w,
      grow: 1,
      gapY: 10,
      paddingTop: 26,
      paddingBottom: 34,
      ...options,
    },
    ...pieces,
  );

/** The pass's level and its experience bar, which ends `free` points before the right edge. */
export function passProgress<C extends PassPanel>(own: Ui<C>, free: number, ...more: Piece[]): Piece {
  const ui = Ui.sharing<PassPanel, C>(own);
  // Starts the bar at -386 + 84 = -302. The medal is 140 wide and ends at -316, so 14 points stay
  // between them.
  const left = MEDAL_X + 84;
  // Half the list is 465, so the width is 767 - `free`. With `free` = 100 the bar is 667 wide and
  // ends at 365. `free` has to stay well below 703, or no room is left for the label under the
  // bar.
  const w = LIST_WIDTH / 2 - free - left;
  // Positions count from the middle of the row, hence `left + w / 2` for the bar and its text. The
  // medal follows the bar and `more` comes last, on top.
  return ui.node(
    { name: 'progress', w: LIST_WIDTH, h: 132 },
    ui.bar({ as: 'expBar', x: left + w / 2, y: -24, w, h: 52, tone: 'gold' }),
    ui.text('', { as: 'expText', ...oneLine(240, 32), x: left + w / 2, y: -24 }),
    ui.sprite('PropIcon/item/item_20002', { ...square(56), x: left + 26, y: 34 }),
    ui.label('zltltip', { ...oneLine(w - 64, 32), x: left + 62, y: 32, anchor: FROM_LEFT, align: 'left' }),
    ui.node(
      { x: MEDAL_X, ...square(140), picture: passArt('reached') },
      ui.text('', { name: 'passLevel', as: 'passLevel', ...oneLine(90, 58), look: 'title' }),
    ),
    ...more,
  );
}

/**
 * Binds the list and its render method by name on `PassPanel`. `row` should be as wide as
 * `LIST_WIDTH`, as the rows from `passRow` are.
 */
export const passList = <C extends PassPanel>(own: Ui<C>, row: Prefab): Piece =>
  Ui.sharing<PassPanel, C>(own).list({
    item: row,
    name: 'passRows',
    as: 'passRows',
    w: LIST_WIDTH,
    onRender: { method: 'onPassRow' },
  });
