/*
 * Builds an event's page by making a banner from the options and handing it to `tabbedPage` as the
 * top part. The banner is a row with a column of texts, then the emblem, then the help button.
 * Only the title is required; the description, clock, emblem and help button are each left out
 * when their option is missing. A separate pill shows a time in a place of fixed size.
 */
import type { Art } from '#bundles/kit/art';
import type {
  LabelOptions,
  LayoutText,
  SpriteOptions,
  TappableOptions,
  TextOptions,
} from '#bundles/kit/options';
import { PAGE_WIDTH, type TabbedPageOptions, tabbedPage } from '#bundles/kit/tabbedPage';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';

/**
 * `top` is omitted because the banner takes that slot.
 */
export interface EventPageOptions<C> extends Omit<TabbedPageOptions<C>, 'top'> {
  /** Key of the event's name. */
  title: LayoutText;
  titleLabel?: LabelOptions<C>;
  /** A sentence or two under the title. */
  description?: LabelOptions<C> & { text?: LayoutText };
  /** The time left, on dark glass. */
  time?: LabelOptions<C>;
  /** The event's emblem, on the right. */
  emblem?: SpriteOptions<C>;
  /** A question mark button that opens the rules. */
  help?: TappableOptions<C>;
  banner?: Art;
}

const EMBLEM = 280;

/** A tabbed page under a banner with the event's name, emblem and time. */
export function eventPage<C>(ui: Ui<C>, options: EventPageOptions<C>, ...placed: Piece[]): Piece {
  // `tabbedPage` receives all the options, so a new name here must not clash with one of its own.
  return tabbedPage(ui, { ...options, top: banner(ui, options) }, ...placed);
}

function banner<C>(ui: Ui<C>, options: EventPageOptions<C>): Piece {
  const {
    title,
    titleLabel,
    description,
    time,
    emblem,
    help,
    banner: picture = 'kit/button/violet',
  } = options;
  // The text is a separate argument of the label. A description without text still creates an
  // empty label, which code can fill later.
  const { text = '', ...sentence } = description ?? {};
  const lines = { name: 'description', look: 'light', fontSize: 34, h: 130, verticalAlign: 'top' } as const;
  return ui.row(
    {
      name: 'banner',
      picture,
      w: PAGE_WIDTH,
      h: 400,
      paddingLeft: 44,
      paddingRight: 44,
      paddingBottom: 10,
      gapX: 24,
    },
    ui.column(
      { name: 'texts', align: 'start', gapY: 14 },
      ui.label(title, { name: 'title', look: 'gold', outlineWidth: 6, fontSize: 72, ...titleLabel }),
      ...(description ? [ui.label(text, { ...lines, ...sentence })] : []),
      ...(time ? [clock(ui, time)] : []),
    ),
    ...(emblem ? [shining(ui, emblem)] : []),
    ...(help
      ? [
          ui.tappable({
            name: 'help',
            picture: 'kit/icon/help',
            w: 72,
            h: 72,
            edges: { right: 24, top: 24 },
            ...help,
          }),
        ]
      : []),
  );
}

/**
 * No width is set here, unlike in `timePill`, whose place must give both `w` and `h`.
 */
function clock<C>(ui: Ui<C>, time: LabelOptions<C>): Piece {
  return ui.row(
    { name: 'clock', picture: 'kit/pill', h: 64, paddingLeft: 30, paddingRight: 30 },
    ui.label('', { name: 'time', look: 'light', fontSize: 32, ...time }),
  );
}

/**
 * The outer node takes 280 in the banner's row, while the rays, 380 wide, reach 50 beyond it on
 * each side. The caller's options go to the icon alone, so a `w` given there changes neither the
 * rays nor the space taken.
 */
function shining<C>(ui: Ui<C>, emblem: SpriteOptions<C>): Piece {
  return ui.node(
    { name: 'emblem', w: EMBLEM, h: EMBLEM },
    ui.sprite('kit/rays', { name: 'rays', w: 380, h: 380 }),
    ui.sprite('', { name: 'icon', w: 240, h: 240, ...emblem }),
  );
}

/** The time left, on dark glass of a fixed size. */
export const timePill = <C>(
  ui: Ui<C>,
  place: Place & { w: number; h: number },
  time: TextOptions<C>,
): Piece =>
  ui.node(
    { name: 'clock', picture: 'kit/pill', ...place },
    ui.text('', { ...oneLine(place.w - 40, time.fontSize ?? 30), ...time }),
  );
