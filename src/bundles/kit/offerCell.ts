/*
 * Lays out one shop offer as a node whose parts are placed from its centre, so edge distances are
 * written against half the width or height. The options are split by part, and the rest go to the
 * node itself. The name and the goods row are built either way, the other parts only if their
 * options are given. Those options are spread after the defaults and so override them.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { optionalButton } from '#bundles/kit/optionalButton';
import type {
  ButtonOptions,
  Common,
  LabelOptions,
  LayoutText,
  SpriteOptions,
  TextOptions,
} from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';

export interface OfferCellOptions<C> extends Common<C, Component> {
  offerName?: LabelOptions<C> & { text?: LayoutText };
  /** The container for goods cells, and its static cells. */
  goods?: Common<C, Flow>;
  /**
   * Placed in the goods row when the layout is built. The row exists even if both `goods` and this
   * are omitted.
   */
  cells?: readonly Piece[];
  /** The remaining purchase count. */
  limit?: LabelOptions<C>;
  /**
   * Without it, `price` and `priceIcon` have no effect.
   */
  buy?: ButtonOptions<C>;
  /** Price and currency on the buy button. */
  price?: TextOptions<C>;
  priceIcon?: SpriteOptions<C>;
  /** The button for getting it free by watching an ad. */
  ad?: ButtonOptions<C> & { text: LayoutText };
  claim?: ButtonOptions<C> & { text: LayoutText };
  /**
   * The stamp starts inactive, so it shows only once code activates it or these options do.
   */
  soldOut?: SpriteOptions<C>;
  /** A corner tag, such as a discount. */
  mark?: LabelOptions<C> & { text?: LayoutText };
  countdown?: TextOptions<C>;
  badge?: SpriteOptions<C>;
}

/** A shop offer: name, goods and a price button. */
export function offerCell<C>(ui: Ui<C>, options: OfferCellOptions<C>, ...children: Piece[]): Piece {
  const {
    w = 280,
    h = 400,
    offerName,
    goods,
    limit,
    buy,
    price,
    priceIcon,
    ad,
    claim,
    soldOut,
    mark,
    ...more
  } = options;
  // `rest` is spread into the node, so an option meant for a part must be taken out here or above.
  const { cells = [], countdown, badge, ...rest } = more;
  const { text: name = '', ...nameOptions } = offerName ?? {};
  // Buy, ad and claim share this box and overlap if several are active. With h = 400 the centre is
  // at y = -138, so the box lies 20 to 104 above the lower edge.
  const button = { y: 62 - h / 2, w: w - 44, h: 84, size: 34 };
  const line = { w: w - 30, h: 44, overflow: 'shrink', wrap: false } as const;
  return ui.node(
    { picture: 'kit/panel/row', ...rest, w, h },
    ui.label(name, { name: 'name', y: h / 2 - 36, fontSize: 32, ...line, ...nameOptions }),
    ui.row({ name: 'goods', y: 22, h: 130, gapX: 10, ...goods }, ...cells),
    ...(limit
      ? [ui.label('', { name: 'limit', y: 128 - h / 2, fontSize: 30, look: 'faint', ...line, ...limit })]
      : []),
    ...(countdown
      ? [ui.text('', { name: 'time', y: h / 2 - 76, fontSize: 30, look: 'good', ...countdown })]
      : []),
    ...(buy ? [priceButton(ui, { name: 'buy', ...button, ...buy }, price, priceIcon)] : []),
    ...optionalButton(ui, ad, { name: 'ad', ...button, tone: 'blue' }),
    ...optionalButton(ui, claim, { name: 'claim', ...button, tone: 'green' }),
    ...(mark ? [corner(ui, w, h, mark)] : []),
    ...(soldOut
      ? [ui.sprite('kit/stamp/done', { name: 'soldout', active: false, w: 150, h: 150, ...soldOut })]
      : []),
    ...(badge ? [redPoint(ui, { x: w / 2 - 14, y: h / 2 - 14, ...badge })] : []),
    ...children,
  );
}

/** A button that shows a price. The pieces `behind` it may change the button's face. */
export function priceButton<C>(
  ui: Ui<C>,
  options: ButtonOptions<C>,
  price: TextOptions<C> = {},
  icon: SpriteOptions<C> = {},
  ...behind: Piece[]
): Piece {
  // Sizes only the contents; the button gets its own height from `options`. A height of 84 gives a
  // row of 64, an icon of 50.4 and a font size of 35.
  const h = options.h ?? 100;
  return ui.button(
    '',
    options,
    ...behind,
    ui.row(
      { name: 'cost', y: 4, h: h - 20, gapX: 8 },
      ui.sprite('', { name: 'icon', w: h * 0.6, h: h * 0.6, ...icon }),
      ui.text('', { name: 'price', look: 'title', fontSize: Math.round(h * 0.42), ...price }),
    ),
  );
}

function corner<C>(ui: Ui<C>, w: number, h: number, mark: LabelOptions<C> & { text?: LayoutText }): Piece {
  const { text = '', ...rest } = mark;
  const label = ui.label(text, {
    name: 'Label',
    look: 'light',
    fontSize: 30,
    w: 104,
    h: 40,
    overflow: 'shrink',
    ...rest,
  });
  // With w = 280 the centre is at x = -77, so the tag, 118 wide, starts 4 inside the cell's left
  // edge.
  return ui.node({ name: 'mark', picture: 'kit/mark', w: 118, h: 52, x: 63 - w / 2, y: h / 2 - 92 }, label);
}
