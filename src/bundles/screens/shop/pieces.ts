import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { priceButton } from '#bundles/kit/offerCell';
import type {
  ButtonOptions,
  Common,
  FieldFor,
  LabelOptions,
  LayoutText,
  SpriteOptions,
  TextOptions,
} from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import { AWNING_HEIGHT, COUNTER_HEIGHT, COUNTER_TOP } from '#bundles/screens/shop/bazaar';
import { CARD, MERCHANT_SCALE, merchantParts } from '#bundles/screens/shop/pictures';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { AdSign } from '#game/shop/AdSign';
import { ShopTitle } from '#game/shop/ShopTitle';

export const shopArt = (name: string): Art => `ui/Shop/${name}`;

export const cardArt = (number: number): Art => `ui/Activity/shangcheng/ziyuan/CardBg_${number}`;

/** Where things go on a ware's card. */
export const onCard = {
  name: { ...oneLine(312, 34), y: 182 },
  goods: { y: 42 },
  limit: { ...oneLine(284, 33), look: 'ink', y: -96 },
  button: { w: 268, h: 84, y: -158 },
  /** The band below the goods. Without a limit the button stands in its middle. */
  foot: { w: CARD.w, h: 130, y: -136 },
  stamp: { w: 230, h: 84, y: -142, angle: 6, ...HIDDEN },
  badge: { ...square(40), x: 130, y: -120, ...HIDDEN },
} as const;

/** A ware's card on its shelf. */
export function shelved<C>(ui: Ui<C>, card: SpriteOptions<C>, ...pieces: Piece[]): Piece {
  return ui.node(
    CARD,
    ui.sprite(shopArt('shelf'), { w: 352, h: 56, y: -240 }),
    ui.sprite('', { ...CARD, ...card }),
    ...pieces,
  );
}

export function diamondButton<C>(
  ui: Ui<C>,
  button: ButtonOptions<C>,
  price: TextOptions<C>,
  icon: SpriteOptions<C>,
  ...behind: Piece[]
): Piece {
  return priceButton(ui, button, price, { picture: 'PropIcon/item/item_10001', ...icon }, ...behind);
}

/** Covers a buy button's face while the offer is free. */
export const freeFace = <C>(ui: Ui<C>, node: FieldFor<C, Node>, { w, h }: Place, ...words: Piece[]): Piece =>
  ui.sprite('kit/button/green', { node, w, h, ...HIDDEN }, ...words);

/** The button of an offer that an ad pays for. */
export function adButton<C>(
  ui: Ui<C>,
  button: ButtonOptions<C>,
  text: TextOptions<C>,
  icon: SpriteOptions<C> = {},
): Piece {
  return priceButton(ui, { tone: 'green', ...button }, text, {
    name: 'adIcon',
    picture: 'kit/icon/ad',
    with: [part(AdSign)],
    ...icon,
  });
}

/** A clock and the time until an offer returns. */
export function countdown<C>(ui: Ui<C>, w: number, time: TextOptions<C>): Piece[] {
  return [
    ui.sprite('ui/Workshop/clock', { ...square(50), x: 42 - w / 2 }),
    ui.text('', { ...oneLine(w - 90, 34), x: 26, ...time }),
  ];
}

/** A tilted tag for a bonus or a discount. */
export function tag<C>(ui: Ui<C>, options: Common<C, Sprite>, ...pieces: Piece[]): Piece {
  return ui.sprite('kit/mark', { w: 132, h: 56, angle: 10, ...HIDDEN, ...options }, ...pieces);
}

/** A wooden sign with a text. */
export function sign<C>(ui: Ui<C>, text: LayoutText, label: LabelOptions<C> = {}, place = {}): Piece {
  return ui.sprite(
    shopArt('sign'),
    { w: 560, h: 104, ...place },
    ui.label(text, { ...oneLine(500, 50), look: 'gold', outlineWidth: 5, y: 2, ...label }),
  );
}

/** The awning and the sign over a section. The page scrolls to it by its number. */
export function sectionTitle<C>(
  ui: Ui<C>,
  section: number,
  text: LayoutText,
  options: { root?: Common<C, Component>; awning?: SpriteOptions<C>; label?: LabelOptions<C> } = {},
): Piece {
  return ui.node(
    { name: 'title', w: 1080, h: 150, with: [part(ShopTitle, { type: section })], ...options.root },
    ui.sprite(shopArt(`awning_${section}`), { w: 1080, h: AWNING_HEIGHT, y: 10, ...options.awning }),
    sign(ui, text, options.label, { y: 6 }),
  );
}

/** The merchant, with the top of his counter at the piece's origin. */
export function merchant<C>(ui: Ui<C>, place: Common<C, Component>, counter: readonly Piece[] = []): Piece {
  const limb = (name: keyof typeof merchantParts, x: number, y: number, more: SpriteOptions<C> = {}) => {
    const { w, h } = merchantParts[name];
    const [width, height, left, up] = [w, h, x, y].map((length) => length * MERCHANT_SCALE);
    return ui.sprite(shopArt(`merchant_${name}`), { w: width, h: height, x: left, y: up, ...more });
  };
  return ui.node(
    { name: 'merchant', ...place },
    limb('waving', 46, 48, { with: [looping(2.4, { angle: [0, 7, 10, 7, 0, -7, -10, -7, 0] })] }),
    limb('body', 0, 0),
    ...counter,
    limb('resting', 0, 0),
    limb('head', 0, 96, { with: [looping(4.8, { angle: [0, 2, 3, 2, 0, -2, -3, -2, 0] })] }),
  );
}

/** The scene at the top of the shop page. */
export function shopFront<C>(ui: Ui<C>): Piece {
  const whole = { w: 1080, h: COUNTER_HEIGHT };
  const counterY = COUNTER_HEIGHT / 2 - COUNTER_TOP;
  const lantern = (x: number, seconds: number) =>
    ui.sprite(
      shopArt('lantern'),
      {
        w: 100,
        h: 160,
        x,
        y: 235,
        anchor: [0.5, 1],
        with: [looping(seconds, { angle: [0, 3, 4, 3, 0, -3, -4, -3, 0] })],
      },
      ui.sprite('kit/glow', { ...square(230), y: -96, color: '#ffb050', opacity: 130, glow: true }),
    );
  return ui.node(
    { name: 'front', ...whole },
    ui.sprite(shopArt('backRoom'), whole),
    lantern(-196, 3.4),
    lantern(196, 3.9),
    merchant(ui, { y: counterY }, [ui.sprite(shopArt('counter'), { ...whole, y: -counterY })]),
    ui.label('shop_greeting', { ...oneLine(900, 30), color: '#ffe6b8', y: -208 }),
  );
}

/** The merchant beside what he says, for the top of a pop-up. */
export function salesTalk<C>(ui: Ui<C>, text: LayoutText, ...pieces: Piece[]): Piece {
  const board = ui.sprite(shopArt('shelf'), { w: 470, h: 66, y: -18 });
  return ui.node(
    { w: 880, h: 290 },
    merchant(ui, { x: -262, y: -116, scale: 0.74 }, [board]),
    ui.sprite(
      shopArt('speech'),
      { w: 500, h: 150, x: 186, y: 56 },
      ui.label(text, { ...fitted(450, 124, 32), look: 'ink', wrap: true }),
    ),
    ...pieces,
  );
}

/** Advertises the special card. Its first label is the advertisement. */
export function cardTip<C>(ui: Ui<C>, options: Common<C, Component>, button: ButtonOptions<C>): Piece {
  const w = options.w ?? 880;
  return ui.node(
    { picture: 'kit/panel/dark', h: 110, ...options, w },
    ui.sprite(shopArt('emblem_8'), { ...square(84), x: 66 - w / 2, y: 4 }),
    ui.label('NoAdsPrivilege', { ...oneLine(w - 380, 36), look: 'gold', x: -55, y: 4 }),
    ui.button('shop_viewCard', { w: 200, h: 74, x: w / 2 - 122, y: 6, tone: 'violet', ...button }),
  );
}

const SMALL = 0.88;

/** A card of which three fit across a pop-up. */
export function smallCard<C>(ui: Ui<C>, ...pieces: Piece[]): Piece {
  return ui.node(
    { w: CARD.w * SMALL, h: CARD.h * SMALL },
    ui.node({ name: 'card', ...CARD, scale: SMALL }, ...pieces),
  );
}
